namespace Kits;

/// <summary>The loudness of a blow: a quick straight rise, then an even fall by 60 dB.</summary>
internal struct Fade(float attack, float fade)
{
    private readonly float _rise = Sampling.Step / Math.Max(attack, Sampling.Step);
    private readonly float _factor = Sampling.FadeFactor(fade);
    private float _level;
    private bool _isFalling;

    public float Next()
    {
        float level = _level;
        if (_isFalling)
            _level *= _factor;
        else if ((_level += _rise) >= 1)
            (_level, _isFalling) = (1, true);
        return level;
    }
}
