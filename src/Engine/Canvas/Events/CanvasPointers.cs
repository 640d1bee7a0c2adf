namespace Engine;

/// <summary>Brings fingers and mouse to the objects on the canvases.</summary>
public sealed class CanvasPointers
{
    /// <summary>Seconds after a click during which another one counts as the second half of a double click.</summary>
    internal const float DoubleClickSeconds = .5f;

    /// <summary>A player who looks up between two clicks takes longer than this.</summary>
    private const float HastySeconds = .25f;

    /// <summary>Canvas units between two clicks that still count as on the same spot.</summary>
    private const float RowReach = 12;

    private readonly InputState _input = InputState.Current;
    private readonly Dictionary<int, HeldPointer> _held = [];
    private readonly PointerEvent _mouse = new(InputState.MouseFinger);
    private readonly List<IPointerHover> _hovered = [];
    private readonly List<IPointerHover> _hoveredBefore = [];

    /// <summary>
    /// The last click of the present row, when the row began, and the screen for which its clicks are meant.
    /// </summary>
    private (IScreen? Screen, Vector2 Position, double Begin, double Time) _row = (
        null,
        default,
        0,
        double.NegativeInfinity
    );

    /// <summary>Another screen that has come up under these clicks, and when the first of them met it.</summary>
    private (IScreen? Screen, double Time) _unseen;

    internal CanvasPointers() { }

    /// <summary>Switched off, the canvases meet no pointer at all; what is held is let go.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>Whether the mouse or first finger is on a canvas rather than on the world.</summary>
    public bool IsOverCanvas => _mouse.Target is not null || _held.Values.Any(pointer => pointer.IsOnCanvas);

    /// <summary>Whether a finger went down on a canvas, so that the world leaves it alone.</summary>
    public bool Has(int finger) => _held.TryGetValue(finger, out var pointer) && pointer.IsOnCanvas;

    /// <summary>What lies under a point of the screen in pixels: the topmost first.</summary>
    public GameObject? Find(Vector2 position) => HitSearch.Find(Canvases.Current.InOrder(), position);

    internal void Update()
    {
        if (!IsEnabled)
        {
            LetGo();
            return;
        }

        Canvases.Current.Settle();
        foreach (var touch in _input.Touches)
            Follow(touch);
        FollowMouse();
    }

    private void Follow(in Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            _held[touch.Id] = new HeldPointer(touch.Id, touch.Position, Find(touch.Position));
        else if (!_held.TryGetValue(touch.Id, out var pointer))
            return;
        else if (touch.IsDown)
            pointer.Move(touch.Position);
        else if (_held.Remove(touch.Id))
            Release(pointer, touch);
    }

    private void Release(HeldPointer pointer, in Touch touch)
    {
        var isMeant = !IsStray(pointer, touch.Position);
        pointer.Release(touch.Position, isMeant && touch.Phase == TouchPhase.Ended);
    }

    /// <summary>
    /// Clicks in a row on one spot are meant for the screen that was there at the first one. What has come up or was
    /// uncovered since then ignores them until the player must have seen it. Clicks on the way back always count, and
    /// so do clicks on a gift while cards still fly over it.
    /// </summary>
    private bool IsStray(HeldPointer pointer, Vector2 position)
    {
        var (now, screen) = (Time.SeenNow, pointer.Screen);
        var pause = now - _row.Time;
        var isInRow =
            pause < PressRow.Pause
            && Vector2.Distance(position, _row.Position) < RowReach * (pointer.Canvas?.Scale ?? 1);
        if (!isInRow)
            _row.Begin = now;
        (_row.Position, _row.Time) = (position, now);
        if (isInRow && screen != _row.Screen && !(pause > HastySeconds && pointer.IsSafe(_row.Begin)))
        {
            if (screen != _unseen.Screen)
                _unseen = (screen, now);
            if (now - _unseen.Time < PressRow.SecondsToSee)
                return true;
        }
        (_row.Screen, _unseen) = (screen, default);
        return false;
    }

    private void FollowMouse()
    {
        _mouse.Position = _input.Pointer.Position;
        _mouse.Delta = _input.Pointer.Delta;
        _mouse.Target = Find(_mouse.Position);
        _mouse.Wheel = _input.Scroll;
        if (_mouse.Wheel != default)
            PointerCalls.Send<IPointerWheel>(_mouse.Target, _mouse, static (part, pointer) => part.OnWheel(pointer));
        Hover();
    }

    private void Hover()
    {
        _hoveredBefore.Clear();
        _hoveredBefore.AddRange(_hovered);
        _hovered.Clear();
        for (var node = _mouse.Target; node is not null; node = node.Parent)
            if (node.Get<IPointerHover>() is { } part)
                _hovered.Add(part);

        foreach (var part in _hoveredBefore)
            if (part.Exists() && !_hovered.Contains(part))
                part.OnHover(false);
        foreach (var part in _hovered)
            if (!_hoveredBefore.Contains(part))
                part.OnHover(true);
    }

    private void LetGo()
    {
        foreach (var pointer in _held.Values)
            pointer.Release(pointer.Position, isMeant: false);
        _held.Clear();
        _mouse.Target = null;
        Hover();
    }
}
