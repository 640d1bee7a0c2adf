namespace Torvik.Multiplayer;

/// <summary>
/// Does one thing after the other until one fails, and says how much that is worth at the moment. Its considerations are
/// multiplied, so a single one that speaks against it is enough.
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

    /// <summary>For whoever watches it think.</summary>
    public required string Name { get; init; }

    public List<Consideration> Considerations { get; init; } = [];

    /// <summary>Weight of its last score once it has ended; with 0 it forgets that.</summary>
    public int MomentumAmount { get; set; }

    /// <summary>Seconds.</summary>
    public float MomentumDecay { get; set; }

    /// <summary>What is added while it runs: nobody drops everything for something that is hardly better.</summary>
    public float Commitment { get; set; }

    /// <summary>As it was asked for last.</summary>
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
        // Many things that speak for it must not make it less likely than one.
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
