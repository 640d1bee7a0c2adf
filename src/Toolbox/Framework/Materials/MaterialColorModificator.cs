namespace Velmora;

/// <summary>Leads models through a row of colours and back again. Each round takes another time.</summary>
public sealed class MaterialColorModificator : MaterialModificator
{
    private float _time;
    private float _duration;
    private bool _isReturning;

    public required Gradient Gradient { get; init; }

    /// <summary>Seconds from the first colour to the last.</summary>
    public Between Duration { get; init; } = (2, 5);

    /// <summary>Whether the colours are light that the models give off, instead of their paint.</summary>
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
