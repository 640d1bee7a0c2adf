namespace Torvik.Ui;

/// <summary>An advertisement that the player watches for a reward.</summary>
public interface IRewardedAd
{
    bool IsAvailable { get; }

    /// <summary>Advertisements are switched off: <see cref="Show"/> succeeds at once, without one.</summary>
    bool IsFree { get; }

    /// <summary>Something will be seen before the reward comes.</summary>
    bool HasFilm => !IsFree;

    /// <summary>One of the last two is called at the end.</summary>
    void Show(Action? displayed, Action success, Action failed);
}
