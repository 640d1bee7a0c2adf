namespace Torvik.Hud;

/// <summary>
/// Beside a <see cref="WorldAnchor"/>: keeps what hangs over somebody's head on the screen, and below the bar of a boss, as
/// long as that somebody is in the picture.
/// </summary>
[Order(1001)]
public sealed class StaysInPicture : Component
{
    private const float Margin = 8;

    /// <summary>Canvas units from the top of the screen to the end of a boss's bar.</summary>
    private const float BossBar = 106;

    /// <summary>Canvas units that others need at the top and at both sides of the screen.</summary>
    public Vector2 Kept { get; init; } = new(Margin);

    public required Transform Owner { get; init; }

    /// <summary>Hangs upwards from the anchor.</summary>
    public required GameObject Panel { get; init; }

    protected override void OnLateFrame()
    {
        if (!Panel.IsActive || !Owner.Exists() || Camera.Main is not { } camera || GameObject.Parent is not { } canvas)
            return;
        if (camera.ToViewport(Owner.Position) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
            return;

        var panel = Panel.Rect.Size;
        var top = GlobalHealthBarView.Instance is { IsAnyShown: true } ? BossBar : Kept.Y;
        var room = canvas.Rect.Size / 2;
        var aside = MathF.Max(room.X - panel.X / 2 - Kept.X, 0);
        var at = Transform.LocalPosition;
        Transform.LocalPosition = new(Math.Clamp(at.X, -aside, aside), MathF.Min(at.Y, room.Y - top - panel.Y), at.Z);
    }
}
