namespace Torvik.Economy;

/// <summary>
/// The show for a milestone. Time slows down while the camera comes nearer, a flash reveals the reward, and everything
/// goes back to normal. Seconds are real ones; curves run from 0 to 1 over their phase.
/// </summary>
public sealed class UpgradeRewardConfig : ConfigAsset
{
    public float BuildupDuration { get; set; } = .4f;
    public float AfterglowDuration { get; set; } = 1.5f;

    /// <summary>The speed of the game at the reveal.</summary>
    public float SlowMotionTimeScale { get; set; } = .3f;

    /// <summary>How the speed changes, from full speed, 1, to the slow one, 0, and back.</summary>
    public Curve BuildupTimeScaleCurve { get; set; } = new() { { 0, 1 }, { 1, 0 } };
    public Curve AfterglowTimeScaleCurve { get; set; } = new() { { 0, 0 }, { 1, 1 } };

    /// <summary>Degrees that are added to the angle of view.</summary>
    public float BuildupFovOffset { get; set; } = -5;
    public float RevealFovOffset { get; set; } = 3;
    public Curve FovBuildupCurve { get; set; } = new() { { 0, 0 }, { 1, 1 } };
    public Curve FovAfterglowCurve { get; set; } = new() { { 0, 0 }, { 1, 1 } };

    /// <summary>The brightness of the world at the height of the flash.</summary>
    public float BloomPeakIntensity { get; set; } = 1.6f;
    public float FlashDuration { get; set; } = .5f;

    /// <summary>Seconds from the reveal to the second wave of sparks.</summary>
    public float SecondWaveVFXDelay { get; set; } = .2f;
    public float RevealImpulseForce { get; set; } = 1.6f;
}
