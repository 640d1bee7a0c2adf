namespace Torvik.Hero;

/// <summary>A trigger that notices the player and tells others.</summary>
public class PlayerDetector : PlayerDetectorNoEvents
{
    public Signal Detected { get; } = [];
    public Signal DetectionLost { get; } = [];

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Detected.Raise();
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        DetectionLost.Raise();
    }
}
