namespace Velmora;

/// <summary>Lets models go through colours and back again, never twice at the same pace.</summary>
public sealed class MaterialColorModificator : MaterialModificator
{
    private float _time;
    private float _duration;
    private bool _isReturning;

    public required Gradient Gradient { get; init; }

    /// <summary>Seconds from the first colour to the last.</summary>
    public Between Duration { get; init; } = (2, 5);

    /// <summary>The colours are light that the models give off, not their paint.</summary>
    public bool IsEmission { get; init; }

    protected override void UpdateMaterial(Surface material)
    {
        _time += _isReturning ? -Time.Delta : Time.Delta;
        if (_time >= _duration && !_isReturning && _duration > 0)
            (_time, _isReturning) = (_duration, true);
        else if (_time <= 0 || _duration <= 0)
            (_time, _isReturning, _duration) = (0, false, MathF.Max(Duration.At(Dice.Value), .01f));

        var color = Gradient.At(_time / _duration);
        if (IsEmission)
            material.Emission = color;
        else
            material.Color = color;
    }
}
