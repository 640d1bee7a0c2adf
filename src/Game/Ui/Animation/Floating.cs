namespace Torvik.Ui;

/// <summary>Keeps its object gently moving: up and down, to and fro, or breathing.</summary>
public sealed class Floating : Component
{
    private Vector2 _home;
    private float _time;

    /// <summary>Canvas units to each side.</summary>
    public Vector2 Way { get; set; }

    /// <summary>Degrees to each side.</summary>
    public float Turn { get; set; }

    /// <summary>The part by which it grows and shrinks; with 0 it has its own size again.</summary>
    public float Breath
    {
        get;
        set
        {
            if (value == 0 && field != 0)
                Transform.LocalScale = Vector3.One;
            field = value;
        }
    }

    /// <summary>Seconds of one movement.</summary>
    public float Period { get; set; } = 3;

    /// <summary>
    /// The part of the movement at which it begins, from 0 to 1. Neighbours look alive if theirs differ.
    /// </summary>
    public float Phase { get; set; }

    protected override void OnEnable() => _home = Rect.Position;

    protected override void OnDisable() => Rect.Position = _home;

    protected override void OnFrame()
    {
        _time = (_time + Time.RealDelta) % Period;
        var (sin, cos) = MathF.SinCos((_time / Period + Phase) * MathF.Tau);
        if (Way != default)
            Rect.Position = _home + Way * new Vector2(cos, sin);
        if (Turn != 0)
            Transform.LocalAngles = new Vector3(0, 0, Turn * sin);
        if (Breath != 0)
            Transform.LocalScale = new Vector3(1 + Breath * sin);
    }
}
