using Torvik.Combat;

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

    /// <summary>Canvas units from the top of the screen to the end of the player's bars.</summary>
    private const float Bars = 106;

    /// <summary>Below the bar of a boss, with what a panel lies higher than its anchor.</summary>
    private const float Gap = 14;

    /// <summary>From the left edge of the screen to the end of the player's.</summary>
    private const float PlayersBars = 335;

    /// <summary>What he carries, a rune or frenzy, hangs below them: from the corner of the screen to the end of it.</summary>
    private static readonly Vector2 Carried = new(264, 192);

    /// <summary>The belt with the player's skills ends so high.</summary>
    private const float Belt = 190;

    /// <summary>Tea and the way home stand at the right: so high, and so far from the edge.</summary>
    private static readonly Vector2 Tools = new(282, 262);

    /// <summary>Half of what a tail needs below its panel.</summary>
    private const float TailRoom = 30;

    /// <summary>Its owner's way into the picture, in which a sign slides to its place: it would leap there.</summary>
    private const float Entry = 80;

    /// <summary>From the tip of a tail to its panel.</summary>
    private const float TailHeight = 20;

    /// <summary>Of the way from the feet of whoever speaks to the place of the words: higher up are the eyes.</summary>
    private const float Shoulders = .7f;

    private bool _isSeen;

    /// <summary>From the middle of the canvas to where its foot may be at most.</summary>
    [Runtime]
    public float Highest { get; private set; }

    /// <summary>Stands at its owner's feet, and its tail points upwards.</summary>
    [Runtime]
    public bool IsBelow { get; private set; }

    public required Transform Owner { get; init; }

    /// <summary>Hangs upwards from the anchor.</summary>
    public required GameObject Panel { get; init; }

    /// <summary>Below a panel that is somebody's words: goes on pointing at its owner.</summary>
    public GameObject? Tail { get; init; }

    /// <summary>The owner was in the picture, and is no longer.</summary>
    public Signal Left { get; } = [];

    protected override void OnLateFrame()
    {
        if (!Panel.IsActive || !Owner.Exists() || Camera.Main is not { } camera || GameObject.Parent is not { } canvas)
        {
            _isSeen = false;
            return;
        }
        var room = canvas.Rect.Size / 2;
        var at = Transform.LocalPosition;
        var wasSeen = _isSeen;
        _isSeen = camera.Shows(Owner.Position);
        // Close-ups show who speaks without the feet.
        if (Tail.Exists())
            _isSeen |= MathF.Abs(at.X) < room.X && MathF.Abs(at.Y) < room.Y;
        if (!_isSeen)
        {
            if (wasSeen)
                Left.Raise();
            return;
        }

        var panel = Panel.Rect.Size;
        var aside = MathF.Max(room.X - panel.X / 2 - Dock, 0);
        var x = Math.Clamp(at.X, -aside, aside);
        if (!Tail.Exists())
            x = float.Lerp(at.X, x, Math.Clamp((room.X - MathF.Abs(at.X)) / Entry, 0, 1));
        // In languages that begin on the right the player's bars stand there, and the tail's place counts from there.
        var along = canvas.Rect.IsMirrored ? -1 : 1;
        var start = room.X + along * x - panel.X / 2;
        // Words may lie over what he carries. Banners come and go beside the bars.
        var top =
            Tail.Exists() ? Bars
            : start < Carried.X ? Carried.Y
            : start < PlayersBars ? Bars
            : Purse;
        if (GlobalHealthBarView.Instance?.Foot is { } bar)
            top = MathF.Max(top, room.Y - canvas.Rect.FromScreen(new(0, bar)).Y + Gap);
        // Films are seen without all that.
        if (CameraRig.Main is { Timeline: not null })
            top = Gap + TailHeight;
        Highest = room.Y - top - panel.Y;
        var place = new Vector2(x, MathF.Min(at.Y, Highest));
        if (Tail.Exists())
        {
            var isOverTools = x + panel.X / 2 > room.X - Tools.X;
            var lowest = (isOverTools ? Tools.Y : Belt) - room.Y;
            // At the top of the picture words would hide who says them: they stand at the feet until there is room above.
            var feet = canvas.Rect.FromScreen(camera.ToScreen(Owner.Position).AsXY()).Y;
            var below = feet - panel.Y - TailHeight * 2;
            IsBelow = below > lowest && place.Y + TailHeight < float.Lerp(feet, at.Y, IsBelow ? 1 : Shoulders);
            place.Y = MathF.Max(IsBelow ? MathF.Min(Highest, below) : place.Y, lowest);
            var reach = MathF.Max(panel.X / 2 - TailRoom, 0);
            Tail.Rect.Position = new(
                along * Math.Clamp(at.X - place.X, -reach, reach),
                IsBelow ? panel.Y + TailHeight * 2 : 0
            );
            Tail.Transform.LocalAngles = new(0, 0, IsBelow ? 180 : 0);
        }
        Transform.LocalPosition = new(place, at.Z);
    }
}
