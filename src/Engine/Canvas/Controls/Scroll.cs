namespace Engine;

/// <summary>
/// Moves content that is larger than its window: by dragging with momentum and soft ends, by wheel or by code.
/// </summary>
public class Scroll : Control, IPointerDrag, IPointerWheel
{
    private const float WheelStep = 60;
    private const float Resistance = 0.45f;

    /// <summary>How much of the momentum one frame of a drag decides.</summary>
    private const float Grip = 0.35f;

    private bool _hasMoved;

    /// <summary>What is moved; it holds on to the window's upper or left edge.</summary>
    public required GameObject Content { get; set; }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    /// <summary>Share of the speed that is left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Seconds in which content pulled past its end springs back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Raised with the offset whenever it changes.</summary>
    public Signal<Vector2> Scrolled { get; set; } = [];

    /// <summary>True while a finger moves it.</summary>
    [Runtime]
    public bool IsDragged { get; private set; }

    /// <summary>Canvas units a second, to the right and down through the content.</summary>
    [Runtime]
    public Vector2 Velocity { get; set; }

    /// <summary>How far the window stands from the content's start, to the right and down.</summary>
    [Runtime]
    public Vector2 Offset
    {
        get => new(-Content.Rect.Position.X, Content.Rect.Position.Y);
        set
        {
            if (value == Offset)
                return;
            Content.Rect.Position = new Vector2(-value.X, value.Y);
            Scrolled.Raise(value);
        }
    }

    /// <summary>The same as shares from 0 to 1.</summary>
    [Runtime]
    public Vector2 Share
    {
        get
        {
            var end = End;
            return new Vector2(end.X > 0 ? Offset.X / end.X : 0, end.Y > 0 ? Offset.Y / end.Y : 0);
        }
        set => Offset = value * End;
    }

    /// <summary>The largest offset.</summary>
    public Vector2 End => Vector2.Max(default, Content.Rect.Size - Rect.Size);

    /// <summary>Stops moving and shows a part of the content in the middle, as far as that goes.</summary>
    public void ShowInMiddle(GameObject part)
    {
        Velocity = default;
        Offset = GetMiddle(part);
    }

    /// <summary>The offset that brings a part of the content into the middle, as far as possible.</summary>
    public Vector2 GetMiddle(GameObject part)
    {
        var way = Allowed(Along(part.Rect.Middle - Rect.Middle)) / Canvases.Current.ScaleOf(GameObject);
        return Vector2.Clamp(Offset + way, default, End);
    }

    /// <summary>Does the same, unless all of the part is seen already.</summary>
    public void Reveal(GameObject part)
    {
        if (!Shows(part))
            ShowInMiddle(part);
    }

    /// <summary>Whether all of the part lies in the window.</summary>
    public bool Shows(GameObject part)
    {
        var distance = Vector2.Abs(part.Rect.Middle - Rect.Middle) / Canvases.Current.ScaleOf(GameObject);
        var room = (Rect.Size - part.Rect.Size) / 2;
        return distance.X <= room.X && distance.Y <= room.Y;
    }

    public virtual void OnDragPossible(PointerEvent pointer) => Velocity = default;

    /// <summary>Leaves drags along another axis to the lists around it.</summary>
    public virtual void OnDragStart(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.Start;
        var isMine = MathF.Abs(way.X) > MathF.Abs(way.Y) ? IsHorizontal : IsVertical;
        if (!isMine || !IsUsable)
            pointer.PassOn();
        else
            IsDragged = true;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        var way = -Allowed(Along(pointer.Delta)) / Canvases.Current.ScaleOf(GameObject);
        Velocity = Vector2.Lerp(Velocity, way / MathF.Max(Time.RealDelta, 0.001f), Grip);
        _hasMoved = true;
        Offset += new Vector2(Resist(Offset.X, way.X, End.X), Resist(Offset.Y, way.Y, End.Y));
    }

    public virtual void OnDragEnd(PointerEvent pointer) => IsDragged = false;

    public virtual void OnWheel(PointerEvent pointer)
    {
        var turn = Allowed(
            IsVertical ? new Vector2(-pointer.Wheel.X, -pointer.Wheel.Y) : new Vector2(-pointer.Wheel.Y, 0)
        );
        Velocity = default;
        Offset = Vector2.Clamp(Offset + turn * WheelStep, default, End);
    }

    protected override void OnFrame()
    {
        if (IsDragged)
        {
            // If the player holds the list still to read it, it must not move on when he lets go.
            if (!_hasMoved)
                Velocity = Vector2.Lerp(Velocity, default, Grip);
            _hasMoved = false;
            return;
        }
        var seconds = Time.RealDelta;
        var offset = Offset + Velocity * seconds;
        Velocity *= MathF.Pow(Deceleration, seconds);
        if (Velocity.LengthSquared() < 4)
            Velocity = default;

        var inside = Vector2.Clamp(offset, default, End);
        if (inside != offset)
        {
            offset = Vector2.Lerp(offset, inside, 1 - MathF.Exp(-seconds / Elasticity));
            Velocity *= MathF.Exp(-12 * seconds);
            if (Vector2.DistanceSquared(offset, inside) < 0.05f)
                offset = inside;
        }

        Offset = offset;
    }

    protected override void OnDisable()
    {
        IsDragged = false;
        Velocity = default;
    }

    /// <summary>Content pulled past its end follows reluctantly.</summary>
    private static float Resist(float offset, float way, float end) =>
        offset < 0 && way < 0 || offset > end && way > 0 ? way * Resistance : way;

    /// <summary>Content that begins on the right is read to the left.</summary>
    private Vector2 Along(Vector2 way) => Content.Rect.IsMirrored ? way with { X = -way.X } : way;

    private Vector2 Allowed(Vector2 way) => new(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);
}
