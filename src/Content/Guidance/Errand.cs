namespace Torvik.Content.Guidance;

/// <summary>What somebody does in a scene, one thing after the other, as tracks of its timeline.</summary>
internal sealed class Errand
{
    private const double SecondsToTurn = .14;
    private const float FadeSeconds = .15f;

    private readonly TransformTrack _walk;
    private readonly SignalTrack _moves = [];
    private readonly Animator _body;
    private Vector3 _place;

    /// <param name="who">
    /// The figure. It stands where the errand begins, and goes on with what it does until that time.
    /// </param>
    public Errand(GameObject who, double begin)
    {
        (Time, _place) = (begin, who.Transform.LocalPosition);
        _walk = new TransformTrack(who.Name, who) { { begin, _place } };
        _body = who.Need<Animator>();
    }

    /// <summary>The time at which the last thing is done.</summary>
    public double Time { get; private set; }

    public IEnumerable<Track> Tracks => [_walk, _moves];

    /// <param name="state">The state of its animator.</param>
    public Errand Run(string state, float speed, params IEnumerable<Vector3> way)
    {
        Show(state);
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
        return this;
    }

    /// <inheritdoc cref="Run"/>
    public Errand Stand(string state, double seconds)
    {
        Show(state);
        _walk.Add(Time += seconds, _place);
        return this;
    }

    private void Show(string state) => _moves.Add(Time, () => _body.Play(state, FadeSeconds));

    private static float Evenly(float part) => part;
}
