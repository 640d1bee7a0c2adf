using Torvik.Analytics;
using Torvik.Ui;

namespace Torvik.Content.Shop.Tests;

/// <summary>A film that is over as soon as it begins.</summary>
internal sealed class Film : IRewardedAd
{
    public int Count { get; private set; }

    /// <summary>What the player was promised for the last film.</summary>
    public (string? Id, int Amount) Promise { get; private set; }
    public bool Fails { get; set; }

    /// <summary>Called while the film runs.</summary>
    public Action? Meanwhile { get; init; }
    public bool IsAvailable => true;
    public bool IsFree => false;

    public void Show(Action? displayed, Action success, Action failed)
    {
        Count++;
        Promise = AdsAnalytics.Reward.Current;
        Meanwhile?.Invoke();
        (Fails ? failed : success)();
    }
}
