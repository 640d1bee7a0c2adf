namespace Torvik.Ui;

/// <summary>Shows one page of several at a time, each as wide as the window.</summary>
public sealed class ScrollSnapRect : ScrollRectHelper
{
    private ScrollSnapRectItemBase?[] _snapItems = [];
    private ScrollSnapRectItemBase? _currentSnapItem;

    /// <summary>The pages in reading order. Only the controls of the page in sight can be used.</summary>
    public required IReadOnlyList<CanvasGroup> Pages { get; init; }

    public override int PagesCount => Pages.Count;

    protected override float PlaceOf(int page) => page * MathF.Max(1, IsHorizontal ? Rect.Width : Rect.Height);

    protected override void OnCreate()
    {
        base.OnCreate();
        _snapItems = [.. Pages.Select(static page => page.Get<ScrollSnapRectItemBase>())];
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        for (var i = 0; i < _snapItems.Length; i++)
            _snapItems[i]?.DistanceToFocus(MathF.Abs(Place - PlaceOf(i)));
    }

    protected override void OnPageChanged()
    {
        for (var i = 0; i < Pages.Count; i++)
            Pages[i].IsInteractable = i == CurrentPage;
        var item = _snapItems.ElementAtOrDefault(CurrentPage);
        if (item == _currentSnapItem)
            return;
        _currentSnapItem?.Unfocus();
        _currentSnapItem = item;
        item?.Focus();
    }
}
