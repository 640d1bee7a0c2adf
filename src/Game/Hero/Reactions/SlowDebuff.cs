namespace Torvik.Hero.Reactions;

/// <summary>
/// Slows the player: frost, webs, deep mud. It ends by itself after its duration, or that long after the code that owns
/// it has let go. It can be used again afterwards.
/// </summary>
public sealed class SlowDebuff
{
    public required StatusName StatusName { get; init; }

    /// <summary>The part of the speed that is left.</summary>
    public required float SlowValue { get; init; }

    /// <summary>Seconds for which it lasts.</summary>
    public required float Duration { get; init; }

    /// <summary>True if it lasts until <see cref="ManualEndWithDuration"/>, and then for its duration.</summary>
    public bool ManualEnd { get; init; }

    /// <summary>True if the player may have several of its kind at once.</summary>
    public bool IsStackable { get; init; }

    /// <summary>The pool of an effect that is seen on the player for as long as it lasts.</summary>
    public PoolData? Look { get; init; }

    /// <summary>True while it slows somebody.</summary>
    public bool IsActive { get; internal set; }

    internal float TimeLeft { get; set; }

    internal GameObject? Seen { get; set; }

    /// <summary>Lets it wear off.</summary>
    public void ManualEndWithDuration() => TimeLeft = Math.Min(TimeLeft, Duration);
}
