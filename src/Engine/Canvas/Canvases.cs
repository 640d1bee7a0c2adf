namespace Engine;

/// <summary>All canvases of the running game: their order, layout and the screen that they share.</summary>
public sealed class Canvases
{
    private const int MostPasses = 4;
    private static readonly PerGame<Canvases> One = new(() => new Canvases());

    private readonly List<Canvas> _all = [];
    private Vector2 _screen;
    private bool _needsLayout;
    private bool _isLayingOut;
    private bool _needsAnotherPass;
    private bool _isFromRight;

    private Canvases()
    {
        // Input must have been brought up to date before the canvases ask for it.
        Pointers = new CanvasPointers();
        Game.Current.FrameStarted += Pointers.Update;
    }

    public static Canvases Current => One.Value;

    /// <summary>Fingers and mouse on the canvases.</summary>
    public CanvasPointers Pointers { get; }

    /// <summary>Raised when any control is used. This is the place for its sound.</summary>
    public event Action<Control>? ControlUsed;

    /// <summary>
    /// Raised when the player tries a control that does not react now, on a screen that does. This is the place to say
    /// no.
    /// </summary>
    public event Action<Control>? ControlRefused;

    /// <summary>The inline icons of texts that bring none of their own.</summary>
    public IIconSet? Icons { get; set; }

    /// <summary>
    /// True if the player's language begins on the right. All that is written from the left is then mirrored.
    /// </summary>
    public bool IsFromRight
    {
        get => _isFromRight;
        set
        {
            _isFromRight = value;
            RequestLayout();
        }
    }

    /// <summary>
    /// The player's language, such as "ja". Characters that several languages share are drawn as in that one.
    /// </summary>
    public string Language
    {
        get => Shaper.Language;
        set => Shaper.Language = value;
    }

    internal TextShaper Shaper { get; } = new();

    public void RequestLayout() => _needsLayout = true;

    /// <summary>Does the layout now if it is outdated, instead of just before drawing.</summary>
    public void Settle()
    {
        if (_isLayingOut)
            return;
        var screen = Display.Current.Pixels;
        if (!_needsLayout && _screen == screen)
            return;
        _screen = screen;
        _needsLayout = true;
        _isLayingOut = true;
        try
        {
            for (var pass = 0; pass < MostPasses && _needsLayout; pass++)
            {
                _needsLayout = false;
                _needsAnotherPass = false;
                foreach (var canvas in _all)
                    canvas.Fit(screen);
                _needsLayout |= _needsAnotherPass;
            }
        }
        finally
        {
            _needsLayout = false;
            _isLayingOut = false;
        }
    }

    /// <summary>Pixels of a unit on the object's canvas.</summary>
    public float ScaleOf(GameObject node) => node.GetInParents<Canvas>()?.Scale ?? 1;

    internal void TellUsed(Control control) => ControlUsed?.Invoke(control);

    internal void TellRefused(Control control) => ControlRefused?.Invoke(control);

    internal void LayOutAgain() => _needsAnotherPass = true;

    internal List<Canvas> InOrder()
    {
        // There are only a few, and they are almost always sorted. So this costs nothing, and equal orders keep their
        // sequence.
        for (var i = 1; i < _all.Count; i++)
        for (var k = i; k > 0 && _all[k - 1].Depth.CompareTo(_all[k].Depth) > 0; k--)
            (_all[k - 1], _all[k]) = (_all[k], _all[k - 1]);
        return _all;
    }

    internal void Add(Canvas canvas)
    {
        _all.Add(canvas);
        RequestLayout();
    }

    internal void Remove(Canvas canvas) => _all.Remove(canvas);
}
