/*
 * Swings a graphic's alpha along a sine in real time, between 35 % and 100 % of the alpha it had
 * at creation.
 */
namespace Torvik.Ui;

/// <summary>Lets a glow on a screen come and go.</summary>
public sealed class Pulsing : Component
{
    private Graphic _graphic = null!;
    private float _alpha;

    public float Period { get; set; } = 1.2f;

    protected override void OnCreate()
    {
        _graphic = Need<Graphic>();
        _alpha = _graphic.Color.A;
    }

    protected override void OnFrame()
    {
        // The remainder is taken before the cast, which keeps the fraction precise.
        var wave = .5f + .5f * MathF.Sin((float)(Time.RealNow % Period / Period) * MathF.Tau);
        _graphic.Color = _graphic.Color.WithAlpha(_alpha * (.35f + .65f * wave));
    }
}
