namespace Engine;

/// <summary>One choice of many; a click opens the list of them over everything else.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    private int _selected;
    private GameObject? _open;

    /// <summary>The choices. Call <see cref="Refresh"/> after changing them.</summary>
    public List<string> Options { get; set; } = [];

    [Authored]
    public int Selected
    {
        get => _selected;
        set
        {
            if (_selected == value)
                return;
            SetSilently(value);
            Changed.Raise(value);
        }
    }

    /// <summary>Shows the choice.</summary>
    public required Label Caption { get; set; }

    /// <summary>Makes the open list; its entries call <see cref="Choose"/>.</summary>
    public required Func<Dropdown, GameObject> MakeList { get; set; }

    public Signal<int> Changed { get; set; } = [];

    [Runtime]
    public bool IsOpen => _open.Exists();

    /// <summary>Shows another choice without raising an event.</summary>
    public void SetSilently(int selected)
    {
        _selected = selected;
        Refresh();
    }

    public void Refresh()
    {
        if (Caption is { } caption)
            caption.Text = _selected >= 0 && _selected < Options.Count ? Options[_selected] : "";
    }

    public void Choose(int option)
    {
        Close();
        Selected = option;
    }

    public override bool TakesKeys => true;

    /// <summary>Keys go through the choices without the list.</summary>
    public override void Confirm() => Adjust(1);

    public override bool Adjust(int step)
    {
        if (Options.Count > 0 && Answer())
            Selected = Numbers.IndexInBounds(_selected + step, Options.Count);
        return true;
    }

    public void OnClick(PointerEvent pointer)
    {
        if (IsOpen)
            Close();
        else if (Answer())
            Open();
    }

    public void Close()
    {
        _open.OrNull()?.Destroy();
        _open = null;
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDisable() => Close();

    /// <summary>Below the field, or above it where there is more room. A click beside the list closes it.</summary>
    private void Open()
    {
        var canvas = GetInParents<Canvas>()!;
        var list = MakeList(this);
        _open = new GameObject("Open list")
            .Fill()
            .With<Image>(ground => ground.Color = Color.Clear)
            .With<Button>(ground => ground.Clicked.Add(Close))[list];
        canvas.GameObject.Add(_open);

        var size = Rect.Size;
        var corner = _open.Rect.FromScreen(Rect.ToScreen(new Vector2(0, 0) - Rect.Pivot * size));
        var room = canvas.Rect.Size;
        var isBelow = corner.Y + room.Y / 2 > list.Rect.Height || corner.Y > 0;
        var place = new Vector2(corner.X, isBelow ? corner.Y : corner.Y + size.Y);
        list.Rect.AnchorMin = list.Rect.AnchorMax = new Vector2(0.5f);
        list.Rect.Pivot = new Vector2(0, isBelow ? 1 : 0);
        list.Rect.Position = place;
    }
}
