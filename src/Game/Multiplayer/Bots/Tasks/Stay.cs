namespace Torvik.Multiplayer;

/// <summary>Now and then it stands about for a moment.</summary>
public sealed class Stay : BotActionNode
{
    private const float SecondsBetween = 10;

    private double _end;
    private double _nextUseTime;

    /// <summary>0 to 1: how often it goes on at once.</summary>
    public float Chance { get; init; } = .5f;

    /// <summary>Seconds.</summary>
    public float Min { get; init; }

    /// <summary>Seconds.</summary>
    public float Max { get; init; } = 1;

    protected override void OnStart()
    {
        base.OnStart();
        _end = Time.Now;
        if (Time.Now < _nextUseTime || Dice.Happens(Chance))
            return;

        _nextUseTime = Time.Now + SecondsBetween;
        _end = Time.Now + Dice.Range(Min, Max);
        Movement.Stop();
    }

    protected override TaskResult OnUpdate() => Time.Now < _end ? TaskResult.Running : TaskResult.Success;
}
