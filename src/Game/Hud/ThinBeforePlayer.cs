using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>Lets the player be seen through what lies over it on the screen.</summary>
public sealed class ThinBeforePlayer : Component
{
    private const float Thin = .3f;
    private const float ChangeInSecond = 5;

    /// <summary>From the player's feet to its middle.</summary>
    private static readonly Vector3 Middle = new(0, 1.1f, 0);

    /// <summary>Half of what is seen of the player, in canvas units.</summary>
    private static readonly Vector2 Player = new(26, 40);

    /// <summary>What lies over the player.</summary>
    public required GameObject Panel { get; init; }

    public required CanvasGroup Group { get; init; }

    protected override void OnLateFrame()
    {
        if (!Panel.IsActive)
            return;

        var wanted = IsPlayerBehind() ? Thin : 1;
        Group.Alpha = Numbers.MoveTowards(Group.Alpha, wanted, ChangeInSecond * Time.Delta);
    }

    private bool IsPlayerBehind()
    {
        if (PlayerFacade.Instance is not { } player || Camera.Main is not { } camera)
            return false;

        var seen = camera.ToScreen(player.Transform.Position + Middle);
        var rect = Panel.Rect;
        var fromCentre = rect.FromScreen(new(seen.X, seen.Y)) + (rect.Pivot - new Vector2(.5f)) * rect.Size;
        var room = rect.Size / 2 + Player;
        return MathF.Abs(fromCentre.X) < room.X && MathF.Abs(fromCentre.Y) < room.Y;
    }
}
