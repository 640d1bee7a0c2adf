namespace Engine;

/// <summary>Something that is on or off.</summary>
public class Toggle : Control, IPointerClick
{
    private const float SlideSeconds = 0.18f;

    private bool _isOn;

    /// <summary>Where the knob stands, from off to on.</summary>
    private float _slid;
    private GameObject? _mark;
    private GameObject? _blank;

    [Authored]
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            SetSilently(value);
            Changed.Raise(value);
        }
    }

    /// <summary>The object that is shown only while it is on.</summary>
    [Authored]
    public GameObject? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowMark();
        }
    }

    /// <summary>The object that is shown only while it is off.</summary>
    [Authored]
    public GameObject? Blank
    {
        get => _blank;
        set
        {
            _blank = value;
            ShowMark();
        }
    }

    /// <summary>The object that slides from one side of its parent to the other.</summary>
    public GameObject? Knob { get; set; }

    /// <summary>The image that fills behind the knob.</summary>
    public Image? Bar { get; set; }

    public Signal<bool> Changed { get; set; } = [];

    /// <summary>Shows another value without raising an event.</summary>
    public void SetSilently(bool value)
    {
        _isOn = value;
        ShowMark();
    }

    public override bool TakesKeys => true;

    public virtual void OnClick(PointerEvent pointer) => Confirm();

    public override void Confirm()
    {
        if (Answer())
            IsOn = !IsOn;
    }

    protected override void OnEnable() => Slide(_isOn ? 1 : 0);

    protected override void OnFrame()
    {
        var goal = _isOn ? 1 : 0;
        if (_slid != goal)
            Slide(Numbers.MoveTowards(_slid, goal, Time.RealDelta / SlideSeconds));
    }

    private void Slide(float share)
    {
        _slid = share;
        var place = E.IO(share);
        if (Bar is not null)
            Bar.Amount = place;
        if (Knob is null)
            return;
        Knob.Rect.AnchorMin = Knob.Rect.AnchorMin with { X = place };
        Knob.Rect.AnchorMax = Knob.Rect.AnchorMax with { X = place };
    }

    private void ShowMark()
    {
        if (_mark is not null)
            _mark.Active = _isOn;
        if (_blank is not null)
            _blank.Active = !_isOn;
    }
}
