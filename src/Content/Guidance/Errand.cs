namespace Torvik.Content.Guidance;

/// <summary>What somebody does in a scene, one thing after the other, as tracks of its timeline.</summary>
internal sealed class Errand
{
    private const double SecondsToTurn = .14;

    private readonly TransformTrack _walk;
    private readonly AnimationTrack _body;
    private Vector3 _place;

    /// <param name="who">Stands where it begins, and does nothing before that time.</param>
    public Errand(GameObject who, double begin)
    {
        (Time, _place) = (begin, who.Transform.LocalPosition);
        _walk = new TransformTrack(who.Name, who) { { begin, _place } };
        _body = new AnimationTrack(who.Name, who);
    }

    /// <summary>When the last thing is done.</summary>
    public double Time { get; private set; }

    public IEnumerable<Track> Tracks => [_walk, _body];

    public Errand Run(Clip clip, float speed, params IEnumerable<Vector3> way)
    {
        var begin = Time;
        foreach (var point in way)
        {
            var step = point - _place;
            var length = step.Length();
            var seconds = length / speed;
            var facing = new Vector3(0, float.RadiansToDegrees(MathF.Atan2(step.X, step.Z)), 0);
            var turned = Math.Min(SecondsToTurn, seconds / 2);
            _walk.Add(Time + turned, _place + step * (float)(turned / seconds), facing, Evenly);
            _walk.Add(Time += seconds, _place = point, facing, Evenly);
        }
        _body.Add(begin, clip, Time - begin);
        return this;
    }

    public Errand Stand(Clip clip, double seconds)
    {
        _walk.Add(Time + seconds, _place);
        _body.Add(Time, clip, seconds);
        Time += seconds;
        return this;
    }

    private static float Evenly(float part) => part;
}
