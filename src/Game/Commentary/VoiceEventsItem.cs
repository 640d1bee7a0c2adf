namespace Torvik.Commentary;

/// <summary>One kind of moment that is worth a remark, and how often there is one.</summary>
public sealed class VoiceEventsItem
{
    /// <summary>Raised when a remark should be made; components that say something add themselves.</summary>
    public Signal Action { get; } = [];

    /// <summary>Seconds between the moment and the remark.</summary>
    public float Delay { get; init; }

    /// <summary>
    /// The chance of a remark, from 0 to 1. A moment that passes without one shortens the silence after later remarks.
    /// So use a chance of 1 and a long silence for moments that happen often.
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
