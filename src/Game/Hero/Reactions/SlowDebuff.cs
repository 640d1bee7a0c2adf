namespace Torvik.Hero.Reactions;

/// <summary>
/// Holds the player back: frost, webs, deep mud. It ends by itself after its duration, or that long after its owner has let go.
/// It can be used again afterwards.
/// </summary>
public sealed class SlowDebuff
{
    public required StatusName StatusName { get; init; }

    /// <summary>The part of the speed that is left.</summary>
    public required float SlowValue { get; init; }

    /// <summary>Seconds.</summary>
    public required float Duration { get; init; }

    /// <summary>Lasts until <see cref="ManualEndWithDuration"/>, and then for its duration.</summary>
    public bool ManualEnd { get; init; }

    /// <summary>The player may have several of its kind at once.</summary>
    public bool IsStackable { get; init; }

    /// <summary>What is seen on the player meanwhile.</summary>
    public PoolData? Look { get; init; }

    /// <summary>It is at work on somebody.</summary>
    public bool IsActive { get; internal set; }

    internal float TimeLeft { get; set; }

    internal GameObject? Seen { get; set; }

    /// <summary>Its owner lets go: it wears off.</summary>
    public void ManualEndWithDuration() => TimeLeft = Math.Min(TimeLeft, Duration);
}
