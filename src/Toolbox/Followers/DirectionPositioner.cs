namespace Torvik.Followers;

/// <summary>Moves its object from its first place towards a target, by a part of the way.</summary>
public sealed class DirectionPositioner : Follower
{
    private Vector3 _startPosition;

    public required Transform Target { get; set; }

    /// <summary>The part of its way that it goes in a second, roughly.</summary>
    public float SmoothFactor { get; set; }

    /// <summary>The part of the way to the target: 0 stays, 1 goes all the way.</summary>
    public float RangeMultiplier { get; set; }

    /// <summary>The distance from its first place to the target, in world units.</summary>
    [Runtime]
    public float Range { get; private set; }

    public override void Main()
    {
        Range = Vector3.Distance(_startPosition, Target.Position);
        var goal = Vector3.Lerp(_startPosition, Target.Position, RangeMultiplier);
        Transform.Position = Vector3.Lerp(Transform.Position, goal, Math.Clamp(Time.Delta * SmoothFactor, 0, 1));
    }

    protected override void OnStart()
    {
        base.OnStart();
        _startPosition = Transform.Position;
    }
}
