namespace Torvik.Content.Hero;

/// <summary>Walks straight up to a place, which may move. A clerk who is hurt first has to recover.</summary>
public sealed class PracticeWalk : ActionTask
{
    public static readonly AnimBool Walking = new("Walking");

    private const float Speed = 3.5f;
    private const float NearEnough = .1f;

    private Animator _animator = null!;

    public required Func<Vector3> Place { get; init; }

    /// <summary>The distance from the place at which it stops.</summary>
    public float Distance { get; init; }

    protected override void OnWake() => _animator = Need<Animator>();

    protected override TaskResult OnUpdate()
    {
        var way = (Place() - Transform.Position).Flat();
        var left = way.Length() - Distance;
        if (left <= NearEnough)
            return TaskResult.Success;

        _animator.Set(Walking, true);
        if (_animator.State == "Walk")
        {
            Transform.Rotation = Angles.Look(way);
            Transform.Position += way.Normalized() * Math.Min(left, Speed * Time.Delta);
        }
        return TaskResult.Running;
    }

    protected override void OnEnd() => _animator.Set(Walking, false);
}
