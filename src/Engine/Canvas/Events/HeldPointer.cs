namespace Engine;

/// <summary>One finger from its press to its release.</summary>
internal sealed class HeldPointer
{
    /// <summary>Canvas units that a finger may tremble before a press becomes a drag.</summary>
    private const float Tremble = 8;

    private readonly PointerEvent _event;
    private readonly IPointerPress? _pressed;
    private IPointerDrag? _dragged;
    private bool _mayClick;

    public HeldPointer(int finger, Vector2 position, GameObject? target)
    {
        _event = new PointerEvent(finger)
        {
            Position = position,
            Start = position,
            Target = target,
        };
        Canvas = target?.GetInParents<Canvas>();
        Screen = target?.GetInParents<IScreen>();
        _mayClick = target is not null;
        _pressed = PointerCalls.Send<IPointerPress>(target, _event, static (part, pointer) => part.OnPress(pointer));
        PointerCalls.Send<IPointerDrag>(target, _event, static (part, pointer) => part.OnDragPossible(pointer));
    }

    /// <summary>The canvas on which it went down.</summary>
    public Canvas? Canvas { get; }

    public IScreen? Screen { get; }

    public bool IsOnCanvas => _event.Target is not null;

    public Vector2 Position => _event.Position;

    /// <summary>
    /// Whether it is on something that costs nothing, on a screen that was already there at that time.
    /// </summary>
    public bool IsSafe(double time) => _event.Target.Exists() && Screen?.IsSafe(_event.Target, time) == true;

    public void Move(Vector2 position)
    {
        _event.Delta = position - _event.Position;
        _event.Position = position;
        if (_event.Delta == default)
            return;
        if (_dragged is null && _mayClick)
            TryDrag();
        if (_dragged.Exists())
            PointerCalls.Call(_dragged, _event, static (part, pointer) => part.OnDrag(pointer));
    }

    /// <param name="position">Pixels.</param>
    /// <param name="isMeant">False when it must not click, as when the finger was taken away from the game.</param>
    /// <returns>Whether it was a click.</returns>
    public bool Release(Vector2 position, bool isMeant)
    {
        Move(position);
        _event.IsMeant = isMeant;
        if (_dragged.Exists())
            PointerCalls.Call(_dragged, _event, static (part, pointer) => part.OnDragEnd(pointer));
        if (_pressed.Exists())
            PointerCalls.Call(_pressed, _event, static (part, pointer) => part.OnRelease(pointer));

        var isClick = isMeant && _mayClick && _event.Target.Exists() && IsStillOn(_event.Target);
        if (isClick)
            PointerCalls.Send<IPointerClick>(_event.Target, _event, static (part, pointer) => part.OnClick(pointer));
        return isClick;
    }

    private void TryDrag()
    {
        var way = _event.Position - _event.Start;
        var scale = Canvas?.Scale ?? 1;
        if (way.Length() < Tremble * scale)
            return;
        _dragged = PointerCalls.Send<IPointerDrag>(
            _event.Target,
            _event,
            static (part, pointer) => part.OnDragStart(pointer)
        );
        if (_dragged is not null)
            _mayClick = false;
    }

    /// <summary>Whether the pressed object, or something below it in the tree, still lies under the finger.</summary>
    private bool IsStillOn(GameObject target)
    {
        var handler = target;
        while (handler.Get<IPointerClick>() is null && handler.Parent is { } parent)
            handler = parent;
        var under = Canvases.Current.Pointers.Find(_event.Position);
        return under is not null && under.Transform.IsUnder(handler.Transform);
    }
}
