using Torvik.Enemies;
using Torvik.Hero.Reactions;

namespace Torvik.Bosses;

/// <summary>Walks up to the target, or home if there is none, and gives players time to breathe.</summary>
public sealed class ApproachTask : RoutineTask
{
    /// <summary>
    /// How much longer it takes in the beginning, when players don't know the boss yet. That is over with the first
    /// third of its health.
    /// </summary>
    private const float Ease = 1.1f;

    private Enemy _self = null!;

    /// <summary>The distance that is near enough, in world units.</summary>
    public float Distance { get; init; } = 4;

    /// <summary>Seconds that it takes even if the target is near.</summary>
    public float AtLeast { get; init; } = .6f;

    public float AtMost { get; init; } = 2.5f;

    /// <summary>How far the boss goes from home, in world units: a fight in a corner can't be seen well.</summary>
    public float Leash { get; init; } = float.PositiveInfinity;

    /// <summary>
    /// True if the boss goes away from its target instead, as far as the ground and its <see cref="Leash"/> reach.
    /// </summary>
    public bool IsRetreat { get; init; }

    /// <summary>A frozen player can't step aside.</summary>
    private bool IsTargetFrozen => _self.Target?.GetInChildren<PlayerFreezeHandler>() is { IsFrozen: true };

    protected override void OnWake() => _self = Need<Enemy>();

    protected override IEnumerator<Wait> Perform()
    {
        _self.Animator.Play("Move", fade: .15f);
        var start = Time.Now;
        var atLeast = AtLeast * (1 + Ease * MathF.Max(0, 3 * _self.Health.Percent - 2));
        while (Time.Now < start + atLeast || Time.Now < start + AtMost && !_self.Agent.HasArrived || IsTargetFrozen)
        {
            var isAfraid = IsRetreat && _self.Target is not null;
            var target = _self.Target?.Transform.Position ?? _self.SpawnPosition;
            var end = _self.SpawnPosition.MoveTowards(isAfraid ? StepBackFrom(target) : target, Leash);
            // A player who stands outside the leash is already at a distance, so that part is taken off.
            _self.Agent.StoppingDistance = isAfraid ? 0 : MathF.Max(0, Distance - Vectors.FlatDistance(end, target));
            _self.Agent.Destination = end;
            yield return Wait.Frame;
        }
    }

    private Vector3 StepBackFrom(Vector3 target)
    {
        var place = _self.Transform.Position;
        return place + (place - target).Flat().Normalized() * Distance;
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        _self.Agent.ResetPath();
    }
}
