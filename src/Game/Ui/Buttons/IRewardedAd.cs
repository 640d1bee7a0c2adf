namespace Torvik.Ui;

/// <summary>A film, that is a video advertisement, that the player watches for a reward.</summary>
public interface IRewardedAd
{
    bool IsAvailable { get; }

    /// <summary>True if films are switched off: then <see cref="Show"/> succeeds at once, without one.</summary>
    bool IsFree { get; }

    /// <summary>True if a film is shown before the reward comes.</summary>
    bool HasFilm => !IsFree;

    /// <summary>Shows the film. At the end either success or failed is called.</summary>
    void Show(Action? displayed, Action success, Action failed);
}
