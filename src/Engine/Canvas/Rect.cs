namespace Engine;

/// <summary>
/// The rectangle of an object on a canvas, in canvas units with y up. The object's Transform stands at the pivot, so
/// turning, scaling and moving the Transform work on a canvas as they do in the world.
/// </summary>
public sealed class Rect
{
    private readonly GameObject _owner;
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _position;
    private Vector2 _size;
    private Vector2 _laidOut;
    private Vector2 _minimum;
    private Vector2 _placedAt;
    private float _grow;
    private bool _ignoresLayout;
    private bool _fitsContent;
    private bool _isMirrored;
    private bool _keepsSides;

    internal Rect(GameObject owner) => _owner = owner;

    public GameObject GameObject => _owner;

    /// <summary>The lower left corner that it holds on to, as a share of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    /// <summary>
    /// The upper right corner that it holds on to; differs from <see cref="AnchorMin"/> when the rectangle stretches.
    /// </summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that is placed, turned and scaled about.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>The way from the anchors to the pivot. Moves of the Transform count in.</summary>
    public Vector2 Position
    {
        get => _position + Moved;
        set
        {
            var step = value - Position;
            if (step == default)
                return;

            // Children hang on the Transform, so a move needs no layout.
            _position = value;
            var at = _owner.Transform.LocalPosition + new Vector3(Turned(step), 0);
            _owner.Transform.LocalPosition = at;
            _placedAt = new Vector2(at.X, at.Y);
        }
    }

    /// <summary>
    /// The size, or along a stretched axis what is added to the distance of the anchors. Unset: that of the content.
    /// </summary>
    public Vector2 SizeDelta
    {
        get => _size;
        set
        {
            if (!HasSize)
                RequestLayout();
            HasSize = true;
            Change(ref _size, value);
        }
    }

    /// <summary>The lower left corner, counted from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => Position - SizeDelta * _pivot;
        set
        {
            var max = OffsetMax;
            SizeDelta = max - value;
            Position = value + SizeDelta * _pivot;
        }
    }

    /// <summary>The upper right corner, counted from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => Position + SizeDelta * (Vector2.One - _pivot);
        set
        {
            var min = OffsetMin;
            SizeDelta = value - min;
            Position = min + SizeDelta * _pivot;
        }
    }

    /// <summary>The least size that groups and the content's own size respect.</summary>
    public Vector2 Minimum
    {
        get => _minimum;
        set => Change(ref _minimum, value);
    }

    /// <summary>Share of the free room that it takes in a row or column.</summary>
    public float Grow
    {
        get => _grow;
        set
        {
            _grow = value;
            RequestLayout();
        }
    }

    /// <summary>True if it is placed by its anchors even inside a row, column or grid.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set
        {
            _ignoresLayout = value;
            RequestLayout();
        }
    }

    /// <summary>True if it is as large as its content on every axis that is not stretched.</summary>
    public bool FitsContent
    {
        get => _fitsContent;
        set
        {
            _fitsContent = value;
            RequestLayout();
        }
    }

    /// <summary>
    /// True if its content stays where it is in languages that begin on the right. For things that have to do with the
    /// player's hands or the world, not with reading.
    /// </summary>
    public bool KeepsSides
    {
        get => _keepsSides;
        set
        {
            _keepsSides = value;
            RequestLayout();
        }
    }

    /// <summary>
    /// True if it is mirrored, because the player's language begins on the right. Positions, anchors and points of the
    /// rectangle still count from the left, as they were written.
    /// </summary>
    public bool IsMirrored => _isMirrored;

    /// <summary>The real size, after layout.</summary>
    public Vector2 Size
    {
        get
        {
            if (_owner.InHierarchy)
                Canvases.Current.Settle();
            return _laidOut;
        }
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>True once a size was given, so the content does not decide it.</summary>
    public bool HasSize { get; private set; }

    /// <summary>The middle on the screen, in pixels with y down.</summary>
    public Vector2 Middle => ToScreen((new Vector2(0.5f) - _pivot) * Size);

    internal Vector2 LaidOut => _laidOut;

    private bool MirrorsContent => _isMirrored && !_keepsSides;

    private Vector2 Moved
    {
        get
        {
            var at = _owner.Transform.LocalPosition;
            return Turned(new Vector2(at.X, at.Y) - _placedAt);
        }
    }

    /// <summary>Everything on a canvas is laid out anew before it is next drawn or measured.</summary>
    public void RequestLayout()
    {
        if (_owner.Scene != null)
            Canvases.Current.RequestLayout();
    }

    /// <summary>From a point of the rectangle (from its pivot, y up) to pixels of the screen (y down).</summary>
    public Vector2 ToScreen(Vector2 local)
    {
        Canvases.Current.Settle();
        local = MirroredIn(this, local, default, default);
        return Vector2.Transform(new Vector2(local.X, -local.Y), ToPixels(_owner));
    }

    /// <summary>From pixels of the screen (y down) to a point of the rectangle (from its pivot, y up).</summary>
    public Vector2 FromScreen(Vector2 pixels) => MirroredIn(this, PointAt(pixels), default, default);

    /// <summary>Where the Transform of a child stands that is seen at those pixels of the screen.</summary>
    internal Vector2 PointAt(Vector2 pixels)
    {
        Canvases.Current.Settle();
        if (!Matrix3x2.Invert(ToPixels(_owner), out var fromPixels))
            return default;
        var local = Vector2.Transform(pixels, fromPixels);
        return new Vector2(local.X, -local.Y);
    }

    internal void CopyFrom(Rect other)
    {
        _anchorMin = other._anchorMin;
        _anchorMax = other._anchorMax;
        _pivot = other._pivot;
        _position = other._position;
        _placedAt = other._placedAt;
        _size = other._size;
        _minimum = other._minimum;
        _grow = other._grow;
        _ignoresLayout = other._ignoresLayout;
        _fitsContent = other._fitsContent;
        _keepsSides = other._keepsSides;
        HasSize = other.HasSize;
    }

    /// <summary>The size wanted in a group and where nothing else was said.</summary>
    internal Vector2 Preferred()
    {
        var size = HasSize && !_fitsContent ? Vector2.Max(_size, default) : Content();
        return Vector2.Max(size, _minimum);
    }

    private Vector2 Content()
    {
        var size = Vector2.Zero;
        foreach (var part in _owner.Parts)
            if (part is CanvasPart canvasPart)
                size = Vector2.Max(size, canvasPart.Natural());
        return size;
    }

    /// <summary>Places it by its anchors in a parent of the given size.</summary>
    internal void Resolve(Rect parent)
    {
        var room = parent._laidOut;
        var given = _size;
        if (_fitsContent || !HasSize)
        {
            var preferred = Preferred();
            if (_anchorMin.X == _anchorMax.X)
                given.X = preferred.X;
            if (_anchorMin.Y == _anchorMax.Y)
                given.Y = preferred.Y;
        }

        var spread = (_anchorMax - _anchorMin) * room;
        var anchor = _anchorMin * room + spread * _pivot - parent._pivot * room;
        _position += Moved;
        Place(parent, anchor + _position, spread + given);
    }

    /// <summary>Places it by its upper left corner, counted to the right and down from the parent's.</summary>
    internal void PlaceAt(Rect parent, float left, float top, Vector2 size)
    {
        var room = parent._laidOut;
        var x = left + _pivot.X * size.X - parent._pivot.X * room.X;
        var y = (1 - parent._pivot.Y) * room.Y - top - (1 - _pivot.Y) * size.Y;
        Place(parent, new Vector2(x, y), size);
    }

    /// <summary>The canvas itself: its Transform stays where it is.</summary>
    internal void PlaceRoot(Vector2 size)
    {
        _isMirrored = Canvases.Current.IsFromRight;
        Resize(size);
    }

    private void Place(Rect parent, Vector2 at, Vector2 size)
    {
        _isMirrored = parent.MirrorsContent;
        at = MirroredIn(parent, at, size, _pivot);
        _placedAt = at;
        var now = _owner.Transform.LocalPosition;
        if (now.X != at.X || now.Y != at.Y)
            _owner.Transform.LocalPosition = new Vector3(at, now.Z);
        Resize(size);
    }

    private void Resize(Vector2 size)
    {
        var changed = _laidOut != size;
        _laidOut = size;
        Group? group = null;
        foreach (var part in _owner.Parts)
            if (part is CanvasPart canvasPart)
            {
                if (changed)
                    canvasPart.Resized();
                if (part is Group { IsActive: true } found)
                    group = found;
            }

        group?.Arrange();
        foreach (var child in _owner.Transform.List)
            if (child.GameObject.Active && (group is null || child.GameObject.Rect._ignoresLayout))
                child.GameObject.Rect.Resolve(this);
    }

    /// <summary>A way to the right goes to the left in the mirror.</summary>
    private Vector2 Turned(Vector2 way) => _isMirrored ? way with { X = -way.X } : way;

    /// <summary>
    /// The place of a pivot, counted from that of the parent, on the other side of the parent's middle.
    /// </summary>
    private static Vector2 MirroredIn(Rect parent, Vector2 at, Vector2 size, Vector2 pivot) =>
        parent.MirrorsContent
            ? at with
            {
                X = parent._laidOut.X * (1 - 2 * parent._pivot.X) - at.X - size.X * (1 - 2 * pivot.X),
            }
            : at;

    private static Matrix3x2 ToPixels(GameObject node)
    {
        if (node.Get<Canvas>() is { } canvas)
            return canvas.ToPixels;
        return node.Parent is { } parent ? CanvasPainter.Place(node.Transform, ToPixels(parent)) : Matrix3x2.Identity;
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        RequestLayout();
    }
}
