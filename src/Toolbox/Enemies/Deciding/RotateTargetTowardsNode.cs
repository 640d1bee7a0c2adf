namespace Torvik.Enemies.Deciding;

/// <summary>Turns an enemy, or something of it, to its target for some seconds.</summary>
public sealed class RotateTargetTowardsNode : ActionTask
{
    private double _end;
    private Vector3 _place;

    /// <summary>Null is the enemy itself.</summary>
    public Transform? ObjectToRotate { get; init; }

    /// <summary>Null is whom the enemy is after.</summary>
    public Transform? RotationTarget { get; init; }

    /// <summary>Otherwise it turns to where the target stood at first.</summary>
    public bool UpdateTargetPosition { get; init; } = true;

    /// <summary>Seconds.</summary>
    public Shared<float> Duration { get; init; } = 5;

    /// <summary>Degrees a second.</summary>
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
