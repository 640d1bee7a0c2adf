namespace Torvik.Ui;

/// <summary>
/// Softly follows a length that may leap. When the object is switched on, it has the right length at once.
/// </summary>
public abstract class SoftlyFitting : Component
{
    private const float SmoothSeconds = .25f;
    private const float NearEnough = .1f;

    private float _velocity;

    /// <summary>The length to follow, in canvas units.</summary>
    protected abstract float Goal { get; }

    /// <summary>The length that changes.</summary>
    protected abstract float Length { get; set; }

    protected override void OnEnable()
    {
        _velocity = 0;
        Length = Goal;
    }

    protected override void OnLateFrame()
    {
        var (length, goal) = (Length, Goal);
        if (length == goal)
            return;

        length = Numbers.Follow(length, goal, ref _velocity, SmoothSeconds, Time.RealDelta);
        Length = MathF.Abs(length - goal) < NearEnough ? goal : length;
    }
}
