namespace Torvik.Enemies.Deciding;

/// <summary>Sends things after somebody for some seconds, such as lights or clouds of the enemy. Without any it fails.</summary>
public sealed class FollowObjectNode : ActionTask
{
    private const float SecondsBetweenLooks = .1f;

    private double _end;
    private double _nextLook;
    private Vector3 _place;

    public required IReadOnlyList<Transform> TargetsToMove { get; init; }

    /// <summary>Null is whom the enemy is after.</summary>
    public Transform? TargetToFollow { get; init; }

    /// <summary>Seconds.</summary>
    public Shared<float> SkillDuration { get; init; } = 5;

    /// <summary>World units a second.</summary>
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
