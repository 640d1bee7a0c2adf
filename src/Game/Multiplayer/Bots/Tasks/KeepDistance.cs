namespace Torvik.Multiplayer;

/// <summary>Gets away from enemies in sight, towards home if the way doesn't lead through the middle of them.</summary>
public sealed class KeepDistance : WalkingNode
{
    private const int Ways = 12;

    /// <summary>World units that it runs before it looks round again.</summary>
    private const float Stretch = 9;
    private const float Arrived = 1.5f;

    /// <summary>Seconds in which it gets its breath back, once no enemy is near.</summary>
    private const float ShortestBreath = .8f;
    private const float LongestBreath = 2.4f;

    private BotAttention _attention = null!;
    private Vector3 _goal;
    private double _goesOn;

    protected override void OnWake()
    {
        base.OnWake();
        _attention = Need<BotAttention>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _attention.Fear();
        (_goal, _goesOn) = (Choose(), 0);
    }

    protected override TaskResult OnUpdate()
    {
        if (HasGivenUp)
            return TaskResult.Failure;
        if (Vectors.FlatDistance(_goal, Transform.Position) > Arrived)
        {
            GoTo(_goal);
            return TaskResult.Running;
        }
        if (_attention.Room < Bot.SightRadius)
        {
            _attention.Fear();
            _goal = Choose();
            return TaskResult.Running;
        }
        StandStill();
        if (_goesOn == 0)
            _goesOn = Time.Now + Dice.Range(ShortestBreath, LongestBreath);
        return Time.Now < _goesOn ? TaskResult.Running : TaskResult.Success;
    }

    private Vector3 Choose()
    {
        var (best, most) = (Transform.Position, float.NegativeInfinity);
        var home = CoopIdlePosition.Of(Bot)?.Transform.Position;
        for (var i = 0; i < Ways; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / Ways));
            var spot = Transform.Position + way * Stretch;
            var worth = RoomAt(spot) - (home is { } there ? Vectors.FlatDistance(spot, there) * .3f : 0);
            if (worth > most && Movement.IsPathValid(spot))
                (best, most) = (spot, worth);
        }
        return best;
    }

    /// <summary>The distance from a spot to the nearest enemy.</summary>
    private float RoomAt(Vector3 spot) => Math.Min(Bot.SightRadius * 2, _attention.RoomAt(spot));
}
