using Torvik.Combat;
using Torvik.Turbo;

namespace Torvik.Hud;

/// <summary>
/// Beside a <see cref="WorldAnchor"/>. While its owner is in the picture, this keeps what hangs over him on the screen, clear
/// of purse, dock and a boss's bar.
/// </summary>
[Order(WorldAnchor.Turn + 1)]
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

    /// <summary>The same while a film is offered there for new frenzy.</summary>
    private const float Offered = 258;

    /// <summary>The height at which the belt with the player's skills ends.</summary>
    private const float Belt = 190;

    /// <summary>The height of the tea and the way home at the right, and their distance from the edge.</summary>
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
        var (at, room, wasSeen) = (Transform.LocalPosition, canvas.Rect.Size / 2, _isSeen);
        _isSeen = camera.Shows(Owner.Position);
        // Close-ups show who speaks without the feet.
        if (Tail.Exists())
            _isSeen |= MathF.Abs(at.X) < room.X && MathF.Abs(at.Y) < room.Y;
        if (!_isSeen)
        {
            if (wasSeen)
                Left.Raise();
            // Otherwise a part of the words would be in the picture without their speaker.
            if (Tail.Exists())
                Transform.LocalPosition = new(at.AsXY() * 2, at.Z);
            return;
        }

        var x = FindAside(at.X, room.X);
        Highest = room.Y - FindTop(canvas.Rect, x) - Panel.Rect.Size.Y;
        var place = new Vector2(x, MathF.Min(at.Y, Highest));
        if (Tail.Exists())
        {
            var feet = canvas.Rect.FromScreen(camera.ToScreen(Owner.Position).AsXY()).Y;
            place.Y = StandBesideSpeaker(place, at.Y, feet, room);
            Point(Tail, at.X - place.X, canvas.Rect.IsMirrored);
        }
        Transform.LocalPosition = new(place, at.Z);
    }

    /// <summary>Signs slide to their place while their owner comes into the picture; words are there at once.</summary>
    private float FindAside(float at, float room)
    {
        var most = MathF.Max(room - Panel.Rect.Size.X / 2 - Dock, 0);
        var x = Math.Clamp(at, -most, most);
        return Tail.Exists() ? x : float.Lerp(at, x, Math.Clamp((room - MathF.Abs(at)) / Entry, 0, 1));
    }

    /// <returns>How much of the top is taken where the panel hangs.</returns>
    private float FindTop(Rect canvas, float x)
    {
        // Films are seen without all that.
        if (CameraRig.Main is { Timeline: not null })
            return Gap + TailHeight;

        // In languages that begin on the right the player's bars stand there, and the tail's place counts from there.
        var start = canvas.Size.X / 2 + (canvas.IsMirrored ? -x : x) - Panel.Rect.Size.X / 2;
        // Words may lie over what he carries. Banners come and go beside the bars.
        var top =
            Tail.Exists() ? Bars
            : start < Carried.X ? (TurboModeAdPanel.IsAnyShown ? Offered : Carried.Y)
            : start < PlayersBars ? Bars
            : Purse;
        return GlobalHealthBarView.Instance?.Foot is { } bar
            ? MathF.Max(top, canvas.Size.Y / 2 - canvas.FromScreen(new(0, bar)).Y + Gap)
            : top;
    }

    /// <summary>
    /// At the top of the picture words would hide who says them: they stand at the feet until there is room above.
    /// </summary>
    /// <param name="head">Where the words would hang.</param>
    /// <returns>How high they stand instead, clear of belt and tools.</returns>
    private float StandBesideSpeaker(Vector2 place, float head, float feet, Vector2 room)
    {
        var panel = Panel.Rect.Size;
        var isOverTools = place.X + panel.X / 2 > room.X - Tools.X;
        var lowest = (isOverTools ? Tools.Y : Belt) - room.Y;
        var below = feet - panel.Y - TailHeight * 2;
        IsBelow = below > lowest && place.Y + TailHeight < float.Lerp(feet, head, IsBelow ? 1 : Shoulders);
        return MathF.Max(IsBelow ? MathF.Min(Highest, below) : place.Y, lowest);
    }

    private void Point(GameObject tail, float aside, bool isMirrored)
    {
        var panel = Panel.Rect.Size;
        var reach = MathF.Max(panel.X / 2 - TailRoom, 0);
        tail.Rect.Position = new(
            (isMirrored ? -1 : 1) * Math.Clamp(aside, -reach, reach),
            IsBelow ? panel.Y + TailHeight * 2 : 0
        );
        tail.Transform.LocalAngles = new(0, 0, IsBelow ? 180 : 0);
    }
}
