namespace Engine;

/// <summary>Shows a text in any language, with markup and inline icons.</summary>
public sealed class Label : Graphic
{
    private const float SmallestFit = 0.3f;
    private readonly ShapedText _shaped = new();
    private readonly TextPictures _pictures = new();
    private string _text = "";
    private TextStyle _style = new(17);
    private TextAlign _align = TextAlign.Center;
    private IIconSet? _icons;
    private bool _isWrapping;
    private bool _hasMarkup = true;
    private bool _isShaped;
    private float _shapedWidth;
    private TextAlign _shapedAlign;

    public Label() => TakesPointer = false;

    [Authored]
    public string Text
    {
        get => _text;
        set => Change(ref _text, value ?? "");
    }

    [Authored]
    public TextStyle Style
    {
        get => _style;
        set => Change(ref _style, value);
    }

    [Authored]
    public TextAlign Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    /// <summary>True if the text breaks into lines at the width of the rectangle.</summary>
    [Authored]
    public bool IsWrapping
    {
        get => _isWrapping;
        set => Change(ref _isWrapping, value);
    }

    /// <summary>Whether tags are read. Off for texts of players, which are shown as they are.</summary>
    [Authored]
    public bool HasMarkup
    {
        get => _hasMarkup;
        set => Change(ref _hasMarkup, value);
    }

    /// <summary>Where inline icons come from; unset, the common ones.</summary>
    [Authored]
    public IIconSet? Icons
    {
        get => _icons;
        set => Change(ref _icons, value);
    }

    /// <summary>True if a text that is too large for its rectangle shrinks.</summary>
    public bool FitsSize { get; set; } = true;

    /// <summary>Where the text stands in a higher rectangle: 0 at the top, 1 at the bottom.</summary>
    public float Upright { get; set; } = 0.5f;

    /// <summary>Moves and colours single letters.</summary>
    public GlyphEffect? Effect { get; set; }

    /// <summary>The room that the text needs.</summary>
    public Vector2 PreferredSize => SizeWithin(_isWrapping ? WrapWidth : 0);

    public int LineCount
    {
        get
        {
            Shape(_isWrapping ? WrapWidth : 0);
            return _shaped.Lines;
        }
    }

    /// <summary>A text that begins on the left begins on the right in the mirror.</summary>
    private TextAlign ShownAlign => Rect.IsMirrored ? TextAlign.Right - (int)_align : _align;

    private float WrapWidth => Rect.LaidOut.X > 0 ? Rect.LaidOut.X : Rect.Minimum.X;

    /// <summary>The room that the text would need if its lines broke there; 0 keeps one line.</summary>
    public Vector2 SizeWithin(float width)
    {
        Shape(width);
        return new Vector2(MathF.Ceiling(_shaped.Size.X + 0.5f), _shaped.Size.Y);
    }

    protected internal override Vector2 Natural() => PreferredSize;

    protected internal override void Resized()
    {
        // The height follows from the width, which is known only now.
        if (_isWrapping && _shapedWidth != Rect.LaidOut.X)
            Canvases.Current.LayOutAgain();
    }

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        if (_text.Length == 0)
            return;
        Shape(_isWrapping ? WrapWidth : 0);
        var room = Rect.LaidOut;
        var fit = 1f;
        if (FitsSize)
        {
            if (!_isWrapping && _shaped.Size.X > room.X + 0.5f)
                fit = room.X / _shaped.Size.X;
            else if (_isWrapping && _shaped.Size.Y > room.Y + 0.5f && Rect.HasSize)
                fit = room.Y / _shaped.Size.Y;
            fit = MathF.Max(fit, SmallestFit);
        }

        var size = _shaped.Size * fit;
        var start = ShownAlign switch
        {
            TextAlign.Left => 0,
            TextAlign.Center => (room.X - size.X) / 2,
            _ => room.X - size.X,
        };
        var at = pose.Shifted(start, (room.Y - size.Y) * Upright);
        _pictures.Draw(painter, _shaped, this, fit, at);
    }

    private void Shape(float width)
    {
        var align = ShownAlign;
        if (_isShaped && width == _shapedWidth && align == _shapedAlign)
            return;
        var canvases = Canvases.Current;
        canvases.Shaper.Shape(
            _text,
            _style,
            width,
            align,
            _hasMarkup ? _icons ?? canvases.Icons : null,
            _hasMarkup,
            _shaped
        );
        _isShaped = true;
        _shapedWidth = width;
        _shapedAlign = align;
        _pictures.Forget();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isShaped = false;
        if (Owner is { } owner && (!owner.Rect.HasSize || owner.Rect.FitsContent))
            owner.Rect.RequestLayout();
    }
}
