namespace Torvik.Followers;

/// <summary>Turns its object by jerks, like the hand of a clock.</summary>
public sealed class StepRotator : Component
{
    private float _timeToNextStep;

    /// <summary>Seconds between two steps.</summary>
    public float TimeBetweenSteps { get; set; } = .1f;

    /// <summary>Degrees of a step, about its own axes.</summary>
    public required Vector3 DeltaLocalAngle { get; set; }

    protected override void OnFrame()
    {
        _timeToNextStep -= Time.Delta;
        if (_timeToNextStep >= 0)
            return;

        _timeToNextStep = TimeBetweenSteps;
        Transform.Rotate(DeltaLocalAngle);
    }
}
