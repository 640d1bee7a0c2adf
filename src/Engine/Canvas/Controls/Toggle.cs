namespace Engine;

/// <summary>Something that is on or off.</summary>
public class Toggle : Control, IPointerClick
{
    private bool _isOn;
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

    /// <summary>Shown only while it is on.</summary>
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

    /// <summary>Shown only while it is off.</summary>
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

    public Signal<bool> Changed { get; set; } = [];

    /// <summary>Shows another value without telling anybody.</summary>
    public void SetSilently(bool value)
    {
        _isOn = value;
        ShowMark();
    }

    public override bool TakesKeys => true;

    public virtual void OnClick(PointerEvent pointer) => Confirm();

    public override void Confirm()
    {
        if (IsUsable)
            IsOn = !IsOn;
    }

    private void ShowMark()
    {
        if (_mark is not null)
            _mark.Active = _isOn;
        if (_blank is not null)
            _blank.Active = !_isOn;
    }
}
