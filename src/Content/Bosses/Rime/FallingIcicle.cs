namespace Torvik.Content.Bosses;

/// <summary>First it drips, then a ring fills, then it is there. It starts whenever it is switched on.</summary>
public sealed class FallingIcicle : Component
{
    const float Height = 17;
    const float Fall = .34f;

    /// <summary>How long it sticks in the floor.</summary>
    const float Rest = .12f;

    readonly Sector _mark = new()
    {
        Radius = 2.1f,
        Color = Color.Hex(0x10305C).WithAlpha(.34f),
        FilledColor = Color.Hex(0x0A1E44).WithAlpha(.42f),
        RimColor = Rime.IceHigh.WithAlpha(.9f),
        RimWidth = .12f,
    };
    readonly GameObject _icicle = new("Icicle", active: false) { new MeshRenderer { Model = RimeThings.Icicle } };
    readonly GameObject _snow = RimeEffects.Trickle();
    readonly GameObject _burst = RimeEffects.Shatter();
    float _time;

    /// <summary>Seconds from the first drop to the blow.</summary>
    public float Warning { get; set; } = 1.4f;

    protected override void OnCreate()
    {
        _burst.Active = false;
        GameObject.Add(_mark);
        GameObject.Add(_icicle);
        GameObject.Add(_snow);
        GameObject.Add(_burst);
    }

    protected override void OnEnable()
    {
        _time = 0;
        _burst.Active = false;
        Show();
    }

    protected override void OnFrame()
    {
        _time += Time.Delta;
        Show();
    }

    void Show()
    {
        var left = Warning - _time;
        _mark.Filled = Math.Clamp(_time / Warning, 0, 1);
        _mark.Enabled = left > 0;
        _snow.Active = left > 0;
        _icicle.Active = left < Fall && left > -Rest;
        // It gets faster all the way.
        var part = Math.Clamp(1 - left / Fall, 0, 1);
        _icicle.Transform.LocalPosition = new(0, Height * (1 - part * part), 0);
        if (left < -Rest)
            _burst.Active = true;
    }
}
