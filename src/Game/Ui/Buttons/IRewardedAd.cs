namespace Torvik.Ui;

/// <summary>An advertisement that the player watches for a reward.</summary>
public interface IRewardedAd
{
    bool IsAvailable { get; }

    /// <summary>One of the last two is called at the end.</summary>
    void Show(Action? displayed, Action success, Action failed);
}
