namespace Torvik.Manipulators;

/// <summary>
/// Moves its object in straight lines from one place to the next. It can get faster after each place.
/// </summary>
public sealed class MoveObjectByWaypoints : Component
{
    private int _next;
    private float _speed;

    public MoveObjectByWaypoints() => Enabled = false;

    /// <summary>The places, in the world.</summary>
    public IReadOnlyList<Vector3> Waypoints { get; set; } = [];

    /// <summary>World units a second.</summary>
    public float MoveSpeed { get; set; } = 20;

    /// <summary>How much faster it is after each place, in world units a second.</summary>
    public float SpeedIncrease { get; set; }

    /// <summary>True if its object looks where it goes.</summary>
    public bool FacesWay { get; set; } = true;

    /// <summary>Raised when it has come to a place and goes on to another.</summary>
    public Signal OnDirectionChanged { get; } = [];
    public Signal OnArrived { get; } = [];

    /// <summary>Begins to move from where it is to the first place, and on from there.</summary>
    public void Move()
    {
        (_next, _speed) = (0, MoveSpeed);
        Enabled = true;
    }

    /// <summary>Stops it where it is.</summary>
    public void Stop() => Enabled = false;

    protected override void OnFrame()
    {
        // A fast object may pass several places in one frame.
        for (var left = Time.Delta; left > 0 && Enabled; )
        {
            if (_next >= Waypoints.Count)
            {
                Stop();
                OnArrived.Raise();
                return;
            }
            left -= GoOn(Waypoints[_next], left);
        }
    }

    /// <returns>The seconds that this took.</returns>
    private float GoOn(Vector3 goal, float seconds)
    {
        var way = Vector3.Distance(Transform.Position, goal);
        if (FacesWay && way > 0)
            Transform.LookAt(goal);
        if (way > _speed * seconds)
        {
            Transform.Position = Transform.Position.MoveTowards(goal, _speed * seconds);
            return seconds;
        }
        var taken = way / _speed;
        Transform.Position = goal;
        _speed += SpeedIncrease;
        if (++_next < Waypoints.Count)
            OnDirectionChanged.Raise();
        return taken;
    }
}
