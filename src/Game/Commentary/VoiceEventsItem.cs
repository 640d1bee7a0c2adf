namespace Torvik.Commentary;

/// <summary>One kind of moment that is worth a remark, and how often it is.</summary>
public sealed class VoiceEventsItem
{
    /// <summary>What a remark does; whoever has something to say adds itself.</summary>
    public Signal Action { get; } = [];

    /// <summary>Seconds between the moment and the remark.</summary>
    public float Delay { get; init; }

    /// <summary>
    /// Of a remark, 0 to 1. A moment that passes without one shortens the silence after later remarks, so give what happens
    /// often a chance of 1 and a long silence.
    /// </summary>
    public float Chance { get; init; } = 1;

    /// <summary>Seconds of silence after a remark.</summary>
    public float NextInvokeTime { get; init; }

    [Runtime]
    public bool CanInvoke { get; internal set; } = true;

    public void TryInvoke()
    {
        if (!CanInvoke || !Dice.Happens(Chance))
            return;

        Action.Raise();
        CanInvoke = false;
    }
}
