namespace Torvik.Enemies.Deciding;

/// <summary>Turns an enemy, or one of its parts, to a target for some seconds.</summary>
public sealed class RotateTargetTowardsNode : ActionTask
{
    private double _end;
    private Vector3 _place;

    /// <summary>The part that turns; null for the enemy itself.</summary>
    public Transform? ObjectToRotate { get; init; }

    /// <summary>The target; null for the one that the enemy is after.</summary>
    public Transform? RotationTarget { get; init; }

    /// <summary>
    /// Whether the turn follows the target. Otherwise it goes to the place where the target was at the beginning.
    /// </summary>
    public bool UpdateTargetPosition { get; init; } = true;

    /// <summary>Seconds that the task lasts.</summary>
    public Shared<float> Duration { get; init; } = 5;

    /// <summary>The speed of the turn in degrees a second.</summary>
    public float RotateSpeed { get; init; } = 480;

    protected override void OnStart()
    {
        _end = Time.Now + Duration.Value;
        _place = Look() ?? Transform.Position;
    }

    protected override TaskResult OnUpdate()
    {
        if (UpdateTargetPosition && Look() is { } place)
            _place = place;
        var way = (_place - Transform.Position).Flat();
        var turning = ObjectToRotate ?? Transform;
        if (way != default)
            turning.Rotation = Angles.Towards(turning.Rotation, Angles.Look(way), RotateSpeed * Time.Delta);
        return Time.Now < _end ? TaskResult.Running : TaskResult.Success;
    }

    private Vector3? Look() => (RotationTarget.OrNull() ?? Get<Enemy>()?.Target?.Transform)?.Position;
}
