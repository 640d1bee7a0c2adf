namespace Torvik.Multiplayer;

/// <summary>
/// Does one thing after the other until one fails, and says how much that is worth at the moment. Its considerations
/// are multiplied, so a single 0 rules it out.
/// </summary>
public sealed class UtilitySequence : OrderedTask
{
    private BotAttention? _attention;
    private float _weighed;
    private float _lastScore;
    private bool _isDecaying;
    private float _decayTimer;

    public UtilitySequence()
        : base(TaskResult.Failure) { }

    /// <summary>The name that testers see when they watch the bot think.</summary>
    public required string Name { get; init; }

    public List<Consideration> Considerations { get; init; } = [];

    /// <summary>How much its last score still counts once it has ended; 0 forgets that score.</summary>
    public int MomentumAmount { get; set; }

    /// <summary>Seconds until the last score is forgotten.</summary>
    public float MomentumDecay { get; set; }

    /// <summary>
    /// What is added to its score while it runs, so that the bot doesn't drop it for something that is hardly better.
    /// </summary>
    public float Commitment { get; set; }

    /// <summary>The score that was last calculated.</summary>
    public float Score { get; private set; }

    public override float Utility => Score = Weigh();

    protected override TaskResult ResultWithoutChild => TaskResult.Success;

    protected override void OnWake()
    {
        base.OnWake();
        _attention = Get<BotAttention>();
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        (_isDecaying, _lastScore) = (true, Score);
        _attention?.LookAgain();
    }

    private float Weigh()
    {
        if (_attention is null or { IsLooking: true })
            _weighed = Multiply();
        var score = MomentumAmount == 0 ? _weighed : Remember(_weighed);
        return Result == TaskResult.Running && score > 0 ? score + Commitment : score;
    }

    private float Multiply()
    {
        if (Considerations.Count == 0)
            return 0;

        var score = 1f;
        foreach (var consideration in Considerations)
            score *= consideration.ScoreConsideration(GameObject);
        // A product of many factors would be too low, so it is raised by their number.
        return score + score * (1 - score) * (1 - 1f / Considerations.Count);
    }

    private float Remember(float score)
    {
        if (!_isDecaying)
            return score;

        _decayTimer += Time.Delta;
        if (_decayTimer < MomentumDecay)
            return (score + _lastScore * MomentumAmount) / (MomentumAmount + 1);

        (_isDecaying, _decayTimer) = (false, 0);
        return score;
    }
}
