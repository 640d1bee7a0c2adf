namespace Torvik.Multiplayer;

/// <summary>Lets the bot stand about for a moment now and then.</summary>
public sealed class Stay : BotActionNode
{
    private const float SecondsBetween = 10;

    private double _end;
    private double _nextUseTime;

    /// <summary>How often it goes on at once, from 0 to 1.</summary>
    public float Chance { get; init; } = .5f;

    /// <summary>The shortest pause, in seconds.</summary>
    public float Min { get; init; }

    /// <summary>The longest pause, in seconds.</summary>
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
