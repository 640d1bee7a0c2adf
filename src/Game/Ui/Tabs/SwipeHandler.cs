namespace Torvik.Ui;

/// <summary>
/// Turns to the next or the last page by a swipe to the side, wherever below its object that begins. Lists that scroll
/// up and down leave such swipes to it.
/// </summary>
public sealed class SwipeHandler : Component, IPointerDrag
{
    /// <summary>Canvas units; a shorter swipe is only a tremble.</summary>
    private const float ShortestSwipe = 60;

    private readonly BoolRemoteValue _isAllowed = new("AllowChangeTabsWithSwipe", true);

    /// <summary>Raised with 1 for the next page and -1 for the last one, in reading direction.</summary>
    public Signal<int> Swiped { get; } = [];

    public void OnDragStart(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.Start;
        if (MathF.Abs(way.X) <= MathF.Abs(way.Y) || !_isAllowed.Value)
            pointer.PassOn();
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnDragEnd(PointerEvent pointer)
    {
        var way = (pointer.Position.X - pointer.Start.X) / Canvases.Current.ScaleOf(GameObject);
        if (MathF.Abs(way) < ShortestSwipe)
            return;

        // The page moves with the finger, and the next one follows it.
        Swiped.Raise(way < 0 == Rect.IsMirrored ? -1 : 1);
    }
}
