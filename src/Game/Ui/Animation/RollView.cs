namespace Torvik.Ui;

/// <summary>Lets its children pass by again and again, as long as there is not enough room for all of them.</summary>
public sealed class RollView : Component
{
    private GameObject[] _children = [];
    private float _way;

    public enum Direction
    {
        /// <summary>From right to left.</summary>
        Horizontal,

        /// <summary>From above.</summary>
        Vertical,
    }

    public Direction Mode { get; set; }

    /// <summary>The distance from one child to the next, in canvas units.</summary>
    public float Step { get; set; } = 100;

    /// <summary>Canvas units a second.</summary>
    public float Speed { get; set; } = 18;

    /// <summary>
    /// Raised when a child has left on one side and waits on the other: it can show something else now.
    /// </summary>
    public event Action<GameObject>? PanelReachedEdge;

    private float Length => _children.Length * Step;

    private float Room => Mode == Direction.Horizontal ? Rect.Size.X : Rect.Size.Y;

    protected override void OnEnable()
    {
        _children = [.. GameObject];
        Place(0);
    }

    protected override void OnFrame()
    {
        if (Length <= Room)
            return;
        Place(Speed * Time.RealDelta);
    }

    private void Place(float way)
    {
        if (_children.Length == 0)
            return;

        var before = _way;
        _way = (_way + way) % Length;
        for (var index = 0; index < _children.Length; index++)
        {
            var place = PlaceOf(index, _way);
            var rect = _children[index].Rect;
            rect.Position =
                Mode == Direction.Horizontal ? rect.Position with { X = place } : rect.Position with { Y = place };
            if (place > PlaceOf(index, before))
                PanelReachedEdge?.Invoke(_children[index]);
        }
    }

    private float PlaceOf(int index, float way)
    {
        var place = index * Step - way;
        return place < -Step ? place + Length : place;
    }
}
