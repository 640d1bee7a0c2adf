namespace Engine;

/// <summary>
/// A list of any length: only the rows in sight exist, and they are used again. Stands beside a <see cref="Scroll"/>.
/// </summary>
[Order(10)]
public sealed class VirtualList : Component
{
    private readonly Dictionary<int, GameObject> _shown = [];
    private readonly Stack<GameObject> _spare = new();
    private readonly List<int> _left = [];
    private float[] _starts = [0];
    private Scroll _scroll = null!;
    private int _count;
    private int? _wanted;

    /// <summary>Makes an empty row.</summary>
    public required Func<GameObject> MakeRow { get; set; }

    /// <summary>Fills a row with the item of a number.</summary>
    public required Action<GameObject, int> Bind { get; set; }

    /// <summary>Height of the row of a number.</summary>
    public Func<int, float> RowHeight { get; set; } = _ => 32;

    public float Gap { get; set; }

    [Runtime]
    public int Count => _count;

    /// <summary>The rows that exist now, by the number of their item.</summary>
    public IReadOnlyDictionary<int, GameObject> Rows => _shown;

    /// <summary>
    /// To be called after items came, went or changed their height. All rows in sight are filled again.
    /// </summary>
    public void Refresh(int count)
    {
        _count = count;
        if (_starts.Length <= count)
            _starts = new float[Math.Max(count + 1, _starts.Length * 2)];
        for (var i = 0; i < count; i++)
            _starts[i + 1] = _starts[i] + RowHeight(i) + Gap;
        var content = Scroll.Content;
        content.Rect.FitsContent = false;
        content.Rect.SizeDelta = content.Rect.SizeDelta with { Y = MathF.Max(0, _starts[count] - Gap) };
        Scroll.Offset = Vector2.Clamp(Scroll.Offset, default, Scroll.End);
        FreeRows(0, -1);
        ShowRows();
    }

    /// <summary>Fills the rows in sight again.</summary>
    public void Rebind()
    {
        foreach (var (index, row) in _shown)
            Bind(row, index);
    }

    /// <summary>Moves the list so that the row is the first in sight, as far as possible.</summary>
    public void ScrollTo(int index)
    {
        // A list that was never seen has no size yet.
        _wanted = index;
        GoTo(index);
    }

    public void ScrollToEnd() => ScrollTo(_count);

    protected override void OnLateFrame()
    {
        if (_wanted is { } index)
        {
            _wanted = null;
            GoTo(index);
        }
        ShowRows();
    }

    private Scroll Scroll => _scroll ??= Need<Scroll>();

    private void GoTo(int index)
    {
        var scroll = Scroll;
        scroll.Velocity = default;
        scroll.Offset = new Vector2(0, Math.Clamp(_starts[Math.Clamp(index, 0, _count)], 0, scroll.End.Y));
        ShowRows();
    }

    private void ShowRows()
    {
        var top = Scroll.Offset.Y;
        var first = Find(top);
        var last = Math.Min(_count - 1, Find(top + Scroll.Rect.Height));
        FreeRows(first, last);
        for (var i = first; i <= last; i++)
        {
            if (!_shown.ContainsKey(i))
                Show(i);
            // Keys go through the rows in the order in which they stand here.
            if (_shown[i].Transform.Index != i - first)
                _shown[i].Transform.Index = i - first;
        }
    }

    private void Show(int index)
    {
        if (!_spare.TryPop(out var row))
        {
            row = MakeRow();
            Scroll.Content.Add(row);
        }

        row.TopBar(_starts[index + 1] - _starts[index] - Gap, (0, _starts[index], 0, 0));
        _shown[index] = row;
        row.Active = true;
        Bind(row, index);
    }

    private void FreeRows(int first, int last)
    {
        _left.Clear();
        foreach (var index in _shown.Keys)
            if (index < first || index > last)
                _left.Add(index);
        // The first row comes to lie on top of the stack. When the rows are filled again, each of them stands where it
        // stood before.
        _left.Sort(static (one, other) => other.CompareTo(one));
        foreach (var index in _left)
        {
            _shown.Remove(index, out var row);
            row!.Active = false;
            _spare.Push(row);
        }
    }

    /// <summary>The row at a distance from the top.</summary>
    private int Find(float top)
    {
        var found = Array.BinarySearch(_starts, 0, _count + 1, top);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }
}
