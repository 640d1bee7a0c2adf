namespace Engine;

/// <summary>Places the children in a row, a column or a grid.</summary>
public sealed class Group : CanvasPart
{
    private Insets _padding;
    private float _gap;
    private Vector2 _cell;
    private int _columns;

    public Flow Flow { get; set; }

    [Authored]
    public float Gap
    {
        get => _gap;
        set
        {
            _gap = value;
            Changed();
        }
    }

    [Authored]
    public Insets Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            Changed();
        }
    }

    /// <summary>Size of every child of a grid.</summary>
    [Authored]
    public Vector2 Cell
    {
        get => _cell;
        set
        {
            _cell = value;
            Changed();
        }
    }

    /// <summary>The columns of a grid; 0 makes as many as there is room for.</summary>
    [Authored]
    public int Columns
    {
        get => _columns;
        set
        {
            _columns = value;
            Changed();
        }
    }

    /// <summary>The fewest columns of a grid. It keeps a grid with hardly any room from becoming a tower.</summary>
    public int LeastColumns { get; set; } = 1;

    /// <summary>Where children stand across the flow: 0 left or top, 1 right or bottom.</summary>
    public float Across { get; set; } = 0.5f;

    /// <summary>Where they stand along the flow when none of them grows.</summary>
    public float Along { get; set; }

    /// <summary>True if children fill the group across the flow.</summary>
    public bool IsStretching { get; set; }

    /// <summary>True if the flow begins at the other end.</summary>
    public bool IsReversed { get; set; }

    /// <summary>
    /// True if the first row of a grid is the lowest one. An incomplete row then stands on top, at the side of
    /// <see cref="Across"/>.
    /// </summary>
    public bool IsPilingUp { get; set; }

    protected override void OnEnable() => Changed();

    protected override void OnDisable() => Changed();

    protected internal override void Resized()
    {
        // The height of a grid follows from its width, which is known only now.
        if (Flow == Flow.Grid)
            Canvases.Current.LayOutAgain();
    }

    protected internal override Vector2 Natural()
    {
        var children = new Children(this);
        if (Flow == Flow.Grid)
        {
            var count = children.Count();
            var columns = CountColumns();
            var rows = (count + columns - 1) / columns;
            return new Vector2(
                columns * (_cell.X + _gap) - _gap + _padding.Width,
                MathF.Max(0, rows * (_cell.Y + _gap) - _gap) + _padding.Height
            );
        }

        float along = 0,
            across = 0;
        while (children.Next(out var child))
        {
            var size = Turned(child.Preferred());
            along += size.X + _gap;
            across = MathF.Max(across, size.Y);
        }

        return Turned(new Vector2(MathF.Max(0, along - _gap), across)) + new Vector2(_padding.Width, _padding.Height);
    }

    internal void Arrange()
    {
        var room = Rect.LaidOut - new Vector2(_padding.Width, _padding.Height);
        if (Flow == Flow.Grid)
            ArrangeGrid(room);
        else
            ArrangeLine(Turned(room));
    }

    private void ArrangeGrid(Vector2 room)
    {
        var columns = CountColumns();
        var left = _padding.Left + (room.X - columns * (_cell.X + _gap) + _gap) * Across;
        var count = new Children(this).Count();
        var children = new Children(this);
        for (var i = 0; children.Next(out var child); i++)
        {
            float column = IsReversed ? columns - 1 - i % columns : i % columns;
            var row = i / columns;
            if (IsPilingUp)
            {
                column += row > 0 ? Math.Max(0, (row + 1) * columns - count) * Across : 0;
                row = (count - 1) / columns - row;
            }
            child.PlaceAt(Rect, left + column * (_cell.X + _gap), _padding.Top + row * (_cell.Y + _gap), _cell);
        }
    }

    /// <summary>Lengths run along the flow in X, across it in Y.</summary>
    private void ArrangeLine(Vector2 room)
    {
        float used = -_gap,
            shares = 0;
        var children = new Children(this);
        while (children.Next(out var child))
        {
            used += Turned(child.Preferred()).X + _gap;
            shares += child.Grow;
        }

        var free = room.X - used;
        var at = shares > 0 ? 0 : free * Along;
        children = new Children(this);
        while (children.Next(out var child))
        {
            var size = Turned(child.Preferred());
            if (shares > 0)
                size.X = MathF.Max(0, size.X + free * child.Grow / shares);
            size.Y = IsStretching ? room.Y : MathF.Min(size.Y, room.Y);
            var start = IsReversed ? room.X - at - size.X : at;
            var corner = Turned(new Vector2(start, (room.Y - size.Y) * Across));
            child.PlaceAt(Rect, _padding.Left + corner.X, _padding.Top + corner.Y, Turned(size));
            at += size.X + _gap;
        }
    }

    private int CountColumns() =>
        _columns > 0
            ? _columns
            : Math.Max(LeastColumns, (int)((Rect.LaidOut.X - _padding.Width + _gap + 0.01f) / (_cell.X + _gap)));

    private Vector2 Turned(Vector2 size) => Flow == Flow.Column ? new Vector2(size.Y, size.X) : size;

    private void Changed() => Owner?.OwnRect?.RequestLayout();

    /// <summary>The children that take part, without making garbage.</summary>
    private ref struct Children(Group group)
    {
        private readonly List<Transform> _all = group.Transform.List;
        private int _next;

        public int Count()
        {
            var count = 0;
            while (Next(out _))
                count++;
            return count;
        }

        public bool Next(out Rect child)
        {
            while (_next < _all.Count)
            {
                var candidate = _all[_next++].GameObject;
                child = candidate.Rect;
                if (candidate.Active && !child.IgnoresLayout)
                    return true;
            }

            child = null!;
            return false;
        }
    }
}
