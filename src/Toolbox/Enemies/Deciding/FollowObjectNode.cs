namespace Torvik.Enemies.Deciding;

/// <summary>
/// Moves things of an enemy, such as lights or clouds, after a target for some seconds. It fails without any things.
/// </summary>
public sealed class FollowObjectNode : ActionTask
{
    private const float SecondsBetweenLooks = .1f;

    private double _end;
    private double _nextLook;
    private Vector3 _place;

    public required IReadOnlyList<Transform> TargetsToMove { get; init; }

    /// <summary>The target; null for the one that the enemy is after.</summary>
    public Transform? TargetToFollow { get; init; }

    /// <summary>Seconds for which the things follow.</summary>
    public Shared<float> SkillDuration { get; init; } = 5;

    /// <summary>The speed of the things in world units a second.</summary>
    public Shared<float> FollowSpeed { get; init; } = 3;

    protected override void OnStart() => (_end, _nextLook) = (Time.Now + SkillDuration.Value, 0);

    protected override TaskResult OnUpdate()
    {
        var target = TargetToFollow.OrNull() ?? Get<Enemy>()?.Target?.Transform;
        if (TargetsToMove.Count == 0 || target is null)
            return TaskResult.Failure;

        if (Time.Now >= _nextLook)
            (_place, _nextLook) = (target.Position, Time.Now + SecondsBetweenLooks);
        foreach (var thing in TargetsToMove)
            thing.Position = thing.Position.MoveTowards(_place, FollowSpeed.Value * Time.Delta);
        return Time.Now < _end ? TaskResult.Running : TaskResult.Success;
    }
}
