namespace Engine;

/// <summary>
/// The open overlays, and which of them gets the tester's input. Without any, all input is the game's.
/// </summary>
public sealed class Overlays
{
    private static readonly PerGame<Overlays> OfGame = new(static () => new Overlays());

    private readonly List<IOverlay> _open = [];
    private InputState? _keys;
    private InputState? _pointer;

    public static Overlays Current => OfGame.Value;

    /// <summary>The open overlays. The last one lies on top.</summary>
    public IReadOnlyList<IOverlay> Open => _open;

    /// <summary>The input that the overlays hear.</summary>
    public InputState Input => field ??= new InputState(Game.Current);

    /// <summary>The size of what is drawn; 1 suits a window of 1280x720.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>True if the pointer lies on a window of an overlay. The painter sets it.</summary>
    public bool HasPointer { get; set; }

    /// <summary>
    /// True if the tester types into a field of an overlay, or chooses from a list. The painter sets it.
    /// </summary>
    public bool HasKeys { get; set; }

    public void Show(IOverlay overlay)
    {
        if (!_open.Contains(overlay))
            _open.Add(overlay);
    }

    public void Hide(IOverlay overlay)
    {
        if (_open.Remove(overlay) && _open.Count == 0)
            HasPointer = HasKeys = false;
    }

    public void HideAll()
    {
        while (_open is [.., var last])
            Hide(last);
    }

    /// <summary>
    /// The input that gets keyboard and gamepads now, the game's or the overlays'. What the other one held is let go.
    /// </summary>
    public InputState ShareKeys() => Share(ref _keys, HasKeys || TakesAll);

    /// <inheritdoc cref="ShareKeys"/>
    public InputState SharePointer() => Share(ref _pointer, HasPointer || TakesAll);

    private bool TakesAll
    {
        get
        {
            foreach (var overlay in _open)
                if (overlay.TakesInput)
                    return true;
            return false;
        }
    }

    private InputState Share(ref InputState? before, bool isOurs)
    {
        var now = isOurs ? Input : InputState.Current;
        if (before != now)
            before?.HandOver(now);
        return before = now;
    }
}
