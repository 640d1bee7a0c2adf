namespace Torvik.Cameras;

/// <summary>How time and camera react when a great enemy falls. All times are real seconds.</summary>
public sealed class HealthDeadEffectSetting : ConfigAsset
{
    /// <summary>Seconds for which everything stands still.</summary>
    public float StopMotionDuration { get; set; } = .75f;

    public float SlowMotionDuration { get; set; } = 3;
    public float SlowMotionTimeScale { get; set; } = .4f;
    public float ShakeIntensity { get; set; } = 20;

    /// <summary>Seconds of the shake; 0 for none.</summary>
    public float ShakeDuration { get; set; } = 2;

    /// <summary>Degrees by which the player's camera narrows its view; 0 for none.</summary>
    public int ZoomValue { get; set; }

    public float ZoomInDuration { get; set; } = 1;

    /// <summary>Seconds from the death until the view widens again.</summary>
    public float ZoomStayDuration { get; set; } = 1;

    public float ZoomOutDuration { get; set; } = 1;
}
