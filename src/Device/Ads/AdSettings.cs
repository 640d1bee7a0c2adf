namespace Device;

/// <summary>How the advertising networks of this machine behave, and how they fail. All times are seconds.</summary>
public sealed record AdSettings
{
    public string About { get; init; } =
        "How the advertising networks on this machine behave. Requests: start, load, show, close.";

    /// <summary>The time that a network needs to find an advertisement.</summary>
    public float LoadTime { get; init; } = 1.5f;

    /// <summary>The chance that it finds one, from 0 to 1.</summary>
    public float FillChance { get; init; } = 0.9f;

    /// <summary>The money for one showing, in dollars.</summary>
    public double LowestRevenue { get; init; } = 0.004;
    public double HighestRevenue { get; init; } = 0.15;

    /// <summary>
    /// Whether the network tells the price only when it shows an advertisement, not when it has found one.
    /// </summary>
    public bool HidesRevenue { get; init; }

    /// <summary>The length of an advertisement between two moments of the game.</summary>
    public int PictureTime { get; init; } = 5;

    /// <summary>The length of a film with a reward.</summary>
    public int FilmTime { get; init; } = 15;

    /// <summary>The time from which on the player can leave, without the reward.</summary>
    public int SkipAfter { get; init; } = 5;

    /// <summary>Moments of the game that get no more advertisements for now, except banners.</summary>
    public IReadOnlyList<string> CappedPlacements { get; init; } = [];

    /// <summary>The requests that are never answered.</summary>
    public IReadOnlyList<AdRequest> Silent { get; init; } = [];

    /// <summary>The requests that fail.</summary>
    public IReadOnlyList<AdRequest> Failing { get; init; } = [];

    /// <summary>The time that each answer takes on its way.</summary>
    public float Delay { get; init; }

    /// <summary>Whether each answer comes twice.</summary>
    public bool Doubled { get; init; }
}

public enum AdRequest
{
    Start,
    Load,

    /// <summary>If this request is silent, nothing appears.</summary>
    Show,

    /// <summary>If this request is silent, the advertisement vanishes, but the game isn't told.</summary>
    Close,
}
