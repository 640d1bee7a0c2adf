namespace Torvik.Strolling;

/// <summary>Goes back to its own place, stops there, and turns to where it usually looks.</summary>
public sealed class NpcStopAndRotate : ActionTask
{
    private const float StillOff = .1f;

    private NavAgent _agent = null!;
    private bool _isThere;

    /// <summary>Its own place; null for the place where it is when the tree starts.</summary>
    public Vector3? OriginalPosition { get; set; }

    /// <inheritdoc cref="OriginalPosition"/>
    public Quaternion? OriginalRotation { get; set; }

    /// <summary>How fast it turns: about this share of the remaining turn in a second.</summary>
    public float RotationSpeed { get; init; } = 5;

    /// <summary>The state that its animator plays on arrival; empty to leave the animator alone.</summary>
    public string IdleAnimationName { get; init; } = "";

    protected override void OnWake()
    {
        _agent = Need<NavAgent>();
        OriginalPosition ??= Transform.Position;
        OriginalRotation ??= Transform.Rotation;
    }

    protected override void OnStart()
    {
        _isThere = false;
        _agent.Destination = OriginalPosition!.Value;
    }

    protected override TaskResult OnUpdate()
    {
        if (!_isThere && _agent.HasArrived)
            Arrive();
        if (!_isThere)
            return TaskResult.Running;

        var home = OriginalRotation!.Value;
        if (Angles.Distance(Transform.Rotation, home) < StillOff)
            return TaskResult.Success;

        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, home, MathF.Min(1, RotationSpeed * Time.Delta));
        return TaskResult.Running;
    }

    private void Arrive()
    {
        _isThere = true;
        _agent.ResetPath();
        if (IdleAnimationName.Length > 0)
            GameObject.GetInChildren<Animator>()?.Play(IdleAnimationName, fade: .2f);
    }
}
