using Torvik.Analytics;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>A reward for several films. Those that were seen count until it is claimed, also in another session.</summary>
public sealed class RewardedAdCounter : ConfigAssetWithId, IRewardedAd
{
    /// <summary>What a film promises that only counts towards the reward.</summary>
    public const string CountId = "films";

    private IDataProperty<int>? _counter;

    public IRewardedAd RewardedAd { get; set; } = null!;

    /// <summary>So many films are needed.</summary>
    public int Capacity { get; set; } = 5;

    /// <summary>Films seen towards the reward.</summary>
    public int Counter => Saved.Value;

    public bool IsAvailable => RewardedAd.IsAvailable;

    public bool IsFree => RewardedAd.IsFree;

    private IDataProperty<int> Saved => _counter ??= DataSaveManager.Instance.GetProperty(Id, 0);

    /// <summary>
    /// Shows one film. Until it was the last one there is nothing to be had but its count: that ends as one that failed.
    /// </summary>
    public void Show(Action? displayed, Action success, Action failed)
    {
        if (Counter + 1 < Capacity)
            AdsAnalytics.Reward.SetReward(CountId, Counter + 1);
        RewardedAd.Show(
            displayed,
            () =>
            {
                if (Counter + 1 < Capacity)
                {
                    Saved.Value++;
                    failed();
                    return;
                }
                // Whenever the program is killed, the player has either the films or what they are worth.
                DataSaveManager.Instance.Together(() =>
                {
                    Saved.Value = 0;
                    success();
                });
            },
            failed
        );
    }
}
