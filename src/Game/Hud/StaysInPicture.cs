using Torvik.Combat;
using Torvik.Turbo;

namespace Torvik.Hud;

/// <summary>
/// Keeps the panel of the <see cref="WorldAnchor"/> beside it on the screen while its owner is in the picture. The
/// panel stays clear of the purse, the buttons and a boss's bar.
/// </summary>
[Order(WorldAnchor.Turn + 1)]
public sealed class StaysInPicture : Component
{
    /// <summary>The height of the purse along the top of the screen, in canvas units.</summary>
    private const float Purse = 66;

    /// <summary>The width of the buttons at the right; the panel keeps the same distance from the other side.</summary>
    private const float Dock = 150;

    /// <summary>Canvas units from the top of the screen to the end of the player's bars.</summary>
    private const float Bars = 106;

    /// <summary>The gap below the bar of a boss, with the distance between a panel and its anchor.</summary>
    private const float Gap = 14;

    /// <summary>Canvas units from the left edge of the screen to the end of the player's bars.</summary>
    private const float PlayersBars = 335;

    /// <summary>
    /// The room that a rune or the frenzy needs below the player's bars, from the corner of the screen.
    /// </summary>
    private static readonly Vector2 Carried = new(264, 192);

    /// <summary>The same height while a film is offered there for new frenzy.</summary>
    private const float Offered = 258;

    /// <summary>The height of the player's skills at the foot of the screen.</summary>
    private const float Belt = 190;

    /// <summary>The height of the tea and the way home at the right, and their distance from the edge.</summary>
    private static readonly Vector2 Tools = new(282, 262);

    /// <summary>Half the width that a tail needs below its panel.</summary>
    private const float TailRoom = 30;

    /// <summary>
    /// Canvas units in which a sign slides to its place while its owner comes into the picture: without them it would
    /// leap there.
    /// </summary>
    private const float Entry = 80;

    /// <summary>The distance from the tip of a tail to its panel.</summary>
    private const float TailHeight = 20;

    /// <summary>
    /// The part of the way from a speaker's feet to the place of the words that must stay free: higher up are the eyes.
    /// </summary>
    private const float Shoulders = .7f;

    private bool _isSeen;

    /// <summary>The highest place of the panel's foot, seen from the middle of the canvas.</summary>
    [Runtime]
    public float Highest { get; private set; }

    /// <summary>True if the panel is at its owner's feet, with a tail that points upwards.</summary>
    [Runtime]
    public bool IsBelow { get; private set; }

    public required Transform Owner { get; init; }

    /// <summary>The panel, which is above the anchor.</summary>
    public required GameObject Panel { get; init; }

    /// <summary>
    /// A tail below a panel with somebody's words: it goes on pointing at its owner. Null for other panels.
    /// </summary>
    public GameObject? Tail { get; init; }

    /// <summary>Raised when the owner has left the picture.</summary>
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
        // Close-ups show a speaker without his feet, so his words count as well.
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

    /// <summary>
    /// Finds the place to the side. Signs slide there while their owner comes into the picture; words are there at
    /// once.
    /// </summary>
    private float FindAside(float at, float room)
    {
        var most = MathF.Max(room - Panel.Rect.Size.X / 2 - Dock, 0);
        var x = Math.Clamp(at, -most, most);
        return Tail.Exists() ? x : float.Lerp(at, x, Math.Clamp((room - MathF.Abs(at)) / Entry, 0, 1));
    }

    /// <returns>The height that is taken at the top where the panel is.</returns>
    private float FindTop(Rect canvas, float x)
    {
        // In films, none of these things is shown.
        if (CameraRig.Main is { Timeline: not null })
            return Gap + TailHeight;

        // In languages that begin on the right, the player's bars are there, and distances count from there.
        var start = canvas.Size.X / 2 + (canvas.IsMirrored ? -x : x) - Panel.Rect.Size.X / 2;
        // Words may lie over the things that he carries. Banners come and go beside the bars.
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
    /// Finds the height of words. At the top of the picture they would hide their speaker: then they are at his feet
    /// until there is room above.
    /// </summary>
    /// <param name="head">The height at which the words would usually be.</param>
    /// <returns>The height at which they are instead, clear of skills and tools.</returns>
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
