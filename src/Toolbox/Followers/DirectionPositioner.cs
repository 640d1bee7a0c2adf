namespace Torvik.Followers;

/// <summary>Is drawn from its place towards something, by a share of the way.</summary>
public sealed class DirectionPositioner : Follower
{
    private Vector3 _startPosition;

    public required Transform Target { get; set; }

    /// <summary>The part of its way that it goes in a second, about.</summary>
    public float SmoothFactor { get; set; }

    /// <summary>0 stays, 1 goes to the target.</summary>
    public float RangeMultiplier { get; set; }

    /// <summary>World units from its place to the target.</summary>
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
