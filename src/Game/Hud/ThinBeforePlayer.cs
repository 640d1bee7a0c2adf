using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>Lets the player be seen through what lies over it on the screen.</summary>
public sealed class ThinBeforePlayer : ThinBefore
{
    /// <summary>Words can still be read.</summary>
    protected override float Thin => .6f;

    protected override bool IsHiding(Camera camera) =>
        PlayerFacade.Instance is { } player && IsBefore(camera, player.Transform.Position);
}
