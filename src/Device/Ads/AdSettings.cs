namespace Device;

/// <summary>How the advertising networks of this machine behave, and misbehave. All times are seconds.</summary>
public sealed record AdSettings
{
    public string About { get; init; } =
        "How the advertising networks on this machine behave. Requests: start, load, show, close.";

    /// <summary>What a network takes to find an advertisement.</summary>
    public float LoadTime { get; init; } = 1.5f;

    /// <summary>How often it finds one, 0 to 1.</summary>
    public float FillChance { get; init; } = 0.9f;

    /// <summary>What one showing brings, in dollars.</summary>
    public double LowestRevenue { get; init; } = 0.004;
    public double HighestRevenue { get; init; } = 0.15;

    /// <summary>The network tells it only with the showing, not when it has found an advertisement.</summary>
    public bool HidesRevenue { get; init; }

    /// <summary>Of what is shown between two moments of the game.</summary>
    public int PictureTime { get; init; } = 5;

    /// <summary>Of what is seen for a reward.</summary>
    public int FilmTime { get; init; } = 15;

    /// <summary>From then on a film can be left, without the reward.</summary>
    public int SkipAfter { get; init; } = 5;

    /// <summary>Moments of the game at which nothing more is shown for the time being, banners excepted.</summary>
    public IReadOnlyList<string> CappedPlacements { get; init; } = [];

    /// <summary>Requests that are never answered.</summary>
    public IReadOnlyList<AdRequest> Silent { get; init; } = [];

    /// <summary>Requests that fail.</summary>
    public IReadOnlyList<AdRequest> Failing { get; init; } = [];

    /// <summary>What every answer takes on its way.</summary>
    public float Delay { get; init; }

    /// <summary>Every answer comes twice.</summary>
    public bool Doubled { get; init; }
}

public enum AdRequest
{
    Start,
    Load,

    /// <summary>Silent: nothing appears.</summary>
    Show,

    /// <summary>Silent: it goes, and nobody tells the game.</summary>
    Close,
}
