namespace Torvik.Ui;

/// <summary>
/// A list that always comes to rest at one of its pages. A drag ends at the nearest page and a quick one at the next;
/// buttons lead there, too.
/// </summary>
public abstract class ScrollRectHelper : Scroll
{
    private const float FastSwipeSeconds = 0.3f;

    /// <summary>Canvas units from which on a quick drag leads to the next page.</summary>
    private const float FastSwipeDistance = 60;

    /// <summary>The larger it is, the sooner a page has arrived.</summary>
    private const float Haste = 11;

    private bool _isDragging;
    private float _dragSeconds;
    private float _dragStart;
    private float _goal;

    /// <summary>The last position that it gave the list; a bar or keys may move the list, too.</summary>
    private float _place;

    /// <summary>The buttons to the pages beside the present one. They can't be used if there is no such page.</summary>
    public Button? PrevButton { get; set; }

    /// <inheritdoc cref="PrevButton"/>
    public Button? NextButton { get; set; }

    public Signal OnDragStarted { get; } = [];
    public Signal OnDragEnded { get; } = [];

    public event Action<int>? CurrentPageChanged;

    /// <summary>The page that is shown, or is on its way.</summary>
    [Runtime]
    public int CurrentPage { get; private set; }

    public abstract int PagesCount { get; }

    public bool CanGoPrevScreen => CurrentPage > 0;
    public bool CanGoNextScreen => CurrentPage < PagesCount - 1;

    /// <summary>How far the list is scrolled, in its own direction.</summary>
    protected float Place
    {
        get => IsHorizontal ? Offset.X : Offset.Y;
        private set
        {
            Offset = IsHorizontal ? new Vector2(value, 0) : new Vector2(0, value);
            _place = value;
        }
    }

    public void PreviousScreen() => LerpToPage(CurrentPage - 1);

    public void NextScreen() => LerpToPage(CurrentPage + 1);

    /// <summary>Scrolls to a page; numbers beyond the last mean the last.</summary>
    public void LerpToPage(int page)
    {
        CurrentPage = Math.Clamp(page, 0, Math.Max(0, PagesCount - 1));
        _goal = PlaceOf(CurrentPage);
        OnPageChanged();
        CurrentPageChanged?.Invoke(CurrentPage);
    }

    /// <summary>Shows a page at once.</summary>
    public void SetPage(int page)
    {
        LerpToPage(page);
        Place = _goal;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (!_isDragging)
        {
            (_isDragging, _dragSeconds, _dragStart) = (true, 0, Place);
            OnDragStarted.Raise();
        }
        base.OnDrag(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        _isDragging = false;
        var way = Place - _dragStart;
        var nearest = FindNearest();
        var isSwipe = _dragSeconds < FastSwipeSeconds && MathF.Abs(way) > FastSwipeDistance;
        LerpToPage(isSwipe && nearest == CurrentPage ? CurrentPage + MathF.Sign(way) : nearest);
        _place = Place;
        OnDragEnded.Raise();
    }

    // One turn of the wheel means one page, however long it lasts.
    public override void OnWheel(PointerEvent pointer)
    {
        // A player who scrolls down a list doesn't mean the pages that pass under his pointer.
        if (IsHorizontal && pointer.Wheel.X == 0 && GameObject.Parent?.GetInParents<Scroll>() is { IsVertical: true })
        {
            pointer.PassOn();
            return;
        }
        if (MathF.Abs(Place - _goal) < (IsHorizontal ? Rect.Width : Rect.Height) / 8)
            LerpToPage(CurrentPage - MathF.Sign(pointer.Wheel.X + pointer.Wheel.Y));
    }

    /// <summary>The scroll position at which a page is in its place.</summary>
    protected abstract float PlaceOf(int page);

    protected virtual void OnPageChanged() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        PrevButton?.Clicked.Add(PreviousScreen);
        NextButton?.Clicked.Add(NextScreen);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _place = Place;
        OnPageChanged();
    }

    protected override void OnFrame()
    {
        ToggleNavButtons();
        _dragSeconds += Time.RealDelta;
        if (_isDragging)
        {
            base.OnFrame();
            return;
        }

        var isMovedByOthers = Place != _place;
        Velocity = default;
        base.OnFrame();
        if (isMovedByOthers)
            LerpToPage(FindNearest());
        // The present page may be gone.
        else if (CurrentPage > 0 && CurrentPage >= PagesCount)
            LerpToPage(CurrentPage);
        _goal = PlaceOf(CurrentPage);
        var place = float.Lerp(_goal, Place, MathF.Exp(-Haste * Time.RealDelta));
        Place = MathF.Abs(place - _goal) < 0.5f ? _goal : place;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _isDragging = false;
        Place = _goal;
    }

    private void ToggleNavButtons()
    {
        if (PrevButton.Exists())
            PrevButton.IsInteractable = CanGoPrevScreen;
        if (NextButton.Exists())
            NextButton.IsInteractable = CanGoNextScreen;
    }

    private int FindNearest()
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (var page = 0; page < PagesCount; page++)
        {
            var place = PlaceOf(page);
            var way = MathF.Abs(place - Place);
            // At the end of a list several pages may share a position: then the last of them counts.
            if (way < least || way == least && place > 0)
                (nearest, least) = (page, way);
        }
        return nearest;
    }
}
