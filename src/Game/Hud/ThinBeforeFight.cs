using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>
/// Makes buttons transparent, so that the player sees himself, his opponents and the ground of coming blows.
/// </summary>
public sealed class ThinBeforeFight : ThinBefore
{
    protected override bool IsHiding(Camera camera)
    {
        // In a fight with a boss the player can be anywhere in the picture, and he has to see himself most of all.
        var player = PlayerFacade.Instance;
        if (player is not null && IsBefore(camera, player.Transform.Position))
            return true;

        var fighters = Skirmish.Current.Fighters;
        for (var i = 0; i < fighters.Count; i++)
            if (IsBefore(camera, fighters[i].Transform.Position))
                return true;

        return AttackField.IsAnyShown
            && player is not null
            && AttackField.IsAnyAt(GroundBehind(camera, player.Transform.Position.Y));
    }

    private Vector3 GroundBehind(Camera camera, float height)
    {
        var (from, way) = camera.ScreenRay(Panel.Rect.Middle);
        return from + way * ((height - from.Y) / way.Y);
    }
}
