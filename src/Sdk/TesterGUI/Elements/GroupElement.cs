namespace Orlith.TesterGUI;

/// <summary>Elements below each other, or beside each other as long as there is room.</summary>
public class GroupElement : Element
{
    private readonly List<Element> _children = [];
    private readonly List<(double Interval, Action Call)> _calls = [];
    private readonly List<double> _times = [];

    public IReadOnlyList<Element> Children => _children;

    public bool IsRow { get; init; }

    /// <summary>Draws an edge round the group.</summary>
    public bool HasEdge { get; init; }

    public void Add(Element element) => _children.Add(element);

    public void Remove(Element element) => _children.Remove(element);

    public void Clear()
    {
        _children.Clear();
        _calls.Clear();
        _times.Clear();
    }

    /// <summary>Makes the call again and again at this interval, as long as somebody can see the group.</summary>
    public void Every(double seconds, Action call)
    {
        _calls.Add((seconds, call));
        _times.Add(0);
    }

    protected override void Paint(IOverlayPainter painter)
    {
        if (HasEdge)
            painter.BeginBox();
        PaintChildren(painter);
        if (HasEdge)
            painter.EndBox(UIStyles.EdgeColor);
    }

    protected void PaintChildren(IOverlayPainter painter)
    {
        MakeCalls();
        var isFirst = true;
        foreach (var child in _children)
        {
            if (!child.IsShown)
                continue;
            if (IsRow && !isFirst && child.WidthFor(painter) is > 0 and var width)
                painter.Beside(width);
            isFirst = false;
            child.Draw(painter);
        }
    }

    private void MakeCalls()
    {
        for (var i = 0; i < _calls.Count; i++)
        {
            if (Time.RealNow < _times[i])
                continue;
            _times[i] = Time.RealNow + _calls[i].Interval;
            Game.Current.Post(_calls[i].Call);
        }
    }
}
