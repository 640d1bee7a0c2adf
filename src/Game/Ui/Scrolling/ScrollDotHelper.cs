namespace Torvik.Ui;

/// <summary>
/// Shows a dot for each page or card beside it, which may come and go. If there is only one, there are no dots.
/// </summary>
public sealed class ScrollDotHelper : Component
{
    private readonly List<GameObject> _dots = [];

    public required ScrollRectHelper ScrollHelper { get; init; }

    /// <summary>Makes the dot of a page, as a <see cref="ScrollSnapButton"/>.</summary>
    public required Func<ScrollRectHelper, int, GameObject> DotOrigin { get; init; }

    protected override void OnEnable() => Refresh();

    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        var count = ScrollHelper.PagesCount;
        while (_dots.Count < count)
        {
            var dot = DotOrigin(ScrollHelper, _dots.Count);
            _dots.Add(dot);
            GameObject.Add(dot);
        }
        for (var i = 0; i < _dots.Count; i++)
            _dots[i].Active = i < count && count > 1;
    }
}
