namespace Torvik.Manipulators;

/// <summary>Moves its object straight from one place to the next, faster after each of them if it likes.</summary>
public sealed class MoveObjectByWaypoints : Component
{
    private int _next;
    private float _speed;

    public MoveObjectByWaypoints() => Enabled = false;

    /// <summary>In the world.</summary>
    public IReadOnlyList<Vector3> Waypoints { get; set; } = [];

    /// <summary>World units a second.</summary>
    public float MoveSpeed { get; set; } = 20;

    /// <summary>How much faster it is after each place.</summary>
    public float SpeedIncrease { get; set; }

    /// <summary>It looks where it goes.</summary>
    public bool FacesWay { get; set; } = true;

    /// <summary>It has come to a place, and goes on to another.</summary>
    public Signal OnDirectionChanged { get; } = [];
    public Signal OnArrived { get; } = [];

    /// <summary>From where it stands to the first place, and on from there.</summary>
    public void Move()
    {
        (_next, _speed) = (0, MoveSpeed);
        Enabled = true;
    }

    /// <summary>It stays where it is.</summary>
    public void Stop() => Enabled = false;

    protected override void OnFrame()
    {
        // What is fast may come past several places in a frame.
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

    /// <returns>Seconds that it has taken.</returns>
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
