namespace Torvik.Lighting;

/// <summary>Lets things shine in one colour after the other, over and over, as long as it is there.</summary>
public sealed class MultipleColorEmissionHighlighter : Component
{
    private readonly Surface _surface = new();
    private float _passed;

    public required IReadOnlyList<MeshRenderer> Targets { get; init; }

    /// <summary>The colours of one cycle.</summary>
    public required Gradient Colors { get; init; }

    /// <summary>The brightness in the course of a cycle.</summary>
    public required Curve BlinkOverTime { get; init; }

    /// <summary>Seconds of a cycle.</summary>
    public float HighlightDuration { get; init; } = 1;

    protected override void OnEnable()
    {
        _passed = 0;
        foreach (var target in Targets)
            target.Surface = _surface;
    }

    protected override void OnDisable()
    {
        foreach (var target in Targets)
            target.Surface = null;
    }

    protected override void OnFrame()
    {
        _passed = (_passed + Time.Delta) % HighlightDuration;
        var part = _passed / HighlightDuration;
        _surface.Emission = Colors.At(part);
        _surface.EmissionStrength = BlinkOverTime.At(part);
    }
}
