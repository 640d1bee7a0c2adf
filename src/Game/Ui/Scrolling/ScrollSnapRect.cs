namespace Torvik.Ui;

/// <summary>
/// Shows one page of several at a time. A drag ends on the nearest page and a quick one on the next; buttons lead there too.
/// </summary>
public sealed class ScrollSnapRect : Scroll
{
    private const float FastSwipeSeconds = 0.3f;

    /// <summary>Canvas units.</summary>
    private const float FastSwipeDistance = 60;

    /// <summary>The larger, the sooner a page has arrived.</summary>
    private const float Haste = 11;

    private bool _isDragging;
    private float _dragSeconds;
    private float _dragStart;

    /// <summary>From left to right as one reads. Only the page that is seen can be operated.</summary>
    public required IReadOnlyList<CanvasGroup> Pages { get; init; }

    public event Action<int>? CurrentPageChanged;

    [Runtime]
    public int CurrentPage { get; private set; }

    public bool CanGoPrevScreen => CurrentPage > 0;

    public bool CanGoNextScreen => CurrentPage < Pages.Count - 1;

    private float PageWidth => MathF.Max(1, Rect.Width);

    private float Goal => CurrentPage * PageWidth;

    public void PreviousScreen() => LerpToPage(CurrentPage - 1);

    public void NextScreen() => LerpToPage(CurrentPage + 1);

    /// <summary>Beyond the last page is the last page.</summary>
    public void LerpToPage(int page)
    {
        CurrentPage = Math.Clamp(page, 0, Pages.Count - 1);
        OpenPage();
        CurrentPageChanged?.Invoke(CurrentPage);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (!_isDragging)
            (_isDragging, _dragSeconds, _dragStart) = (true, 0, Offset.X);
        base.OnDrag(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        _isDragging = false;
        var way = Offset.X - _dragStart;
        var isSwipe = _dragSeconds < FastSwipeSeconds && MathF.Abs(way) > FastSwipeDistance;
        LerpToPage(isSwipe ? CurrentPage + MathF.Sign(way) : (int)MathF.Round(Offset.X / PageWidth));
    }

    // One page for each turn, however long it lasts.
    public override void OnWheel(PointerEvent pointer)
    {
        if (MathF.Abs(Offset.X - Goal) < PageWidth / 8)
            LerpToPage(CurrentPage - MathF.Sign(pointer.Wheel.X + pointer.Wheel.Y));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OpenPage();
    }

    protected override void OnFrame()
    {
        _dragSeconds += Time.RealDelta;
        if (!_isDragging)
            Velocity = default;
        base.OnFrame();
        if (_isDragging)
            return;
        var offset = float.Lerp(Goal, Offset.X, MathF.Exp(-Haste * Time.RealDelta));
        Offset = new Vector2(MathF.Abs(offset - Goal) < 0.5f ? Goal : offset, 0);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _isDragging = false;
        Offset = new Vector2(Goal, 0);
    }

    private void OpenPage()
    {
        for (var i = 0; i < Pages.Count; i++)
            Pages[i].IsInteractable = i == CurrentPage;
    }
}
