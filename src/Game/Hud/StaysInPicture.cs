namespace Torvik.Hud;

/// <summary>
/// Beside a <see cref="WorldAnchor"/>: keeps what hangs over somebody or something on the screen, clear of purse, dock and the
/// bar of a boss, as long as its owner is in the picture.
/// </summary>
[Order(1001)]
public sealed class StaysInPicture : Component
{
    /// <summary>The purse lies along the top of the screen.</summary>
    private const float Purse = 66;

    /// <summary>At the right of it; the other side keeps as much.</summary>
    private const float Dock = 150;

    /// <summary>Canvas units from the top of the screen to the end of a boss's bar.</summary>
    private const float BossBar = 106;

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
        var top = GlobalHealthBarView.Instance is { IsAnyShown: true } ? BossBar : Purse;
        var room = canvas.Rect.Size / 2;
        var aside = MathF.Max(room.X - panel.X / 2 - Dock, 0);
        var at = Transform.LocalPosition;
        Transform.LocalPosition = new(Math.Clamp(at.X, -aside, aside), MathF.Min(at.Y, room.Y - top - panel.Y), at.Z);
    }
}
