namespace Torvik.Ui;

/// <summary>
/// Turns to the neighbouring page by a swipe to the side, wherever below its object that begins. Lists that go up and down
/// leave such swipes to it.
/// </summary>
public sealed class SwipeHandler : Component, IPointerDrag
{
    /// <summary>Canvas units; less is a tremble.</summary>
    private const float ShortestSwipe = 60;

    private readonly BoolRemoteValue _isAllowed = new("AllowChangeTabsWithSwipe", true);

    /// <summary>With 1 for the next page and -1 for the one before, as the player reads.</summary>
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

        // The page goes where the finger goes, and the next one follows it.
        Swiped.Raise(way < 0 == Rect.IsMirrored ? -1 : 1);
    }
}
