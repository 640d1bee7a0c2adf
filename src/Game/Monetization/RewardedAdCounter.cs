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

    /// <summary>The number of films that are needed.</summary>
    public int Capacity { get; set; } = 5;

    /// <summary>Films seen towards the reward.</summary>
    public int Counter => Saved.Value;

    /// <summary>All of them were seen.</summary>
    public bool CanClaim => Counter >= Capacity;

    public bool IsAvailable => RewardedAd.IsAvailable;

    public bool IsFree => RewardedAd.IsFree;

    private IDataProperty<int> Saved => _counter ??= DataSaveManager.Instance.GetProperty(Id, 0);

    /// <summary>Shows one film. Until the last one, it only adds to the count and ends as a film that failed.</summary>
    public void Show(Action? displayed, Action success, Action failed)
    {
        if (CanClaim)
        {
            // Fewer are needed than before.
            Claim(success);
            return;
        }
        if (Counter + 1 < Capacity)
            AdsAnalytics.Reward.SetReward(CountId, Counter + 1);
        RewardedAd.Show(
            displayed,
            () =>
                // Whenever the program is killed, the player has either the films or what they are worth.
                DataSaveManager.Instance.Together(() =>
                {
                    Saved.Value++;
                    if (CanClaim)
                        Claim(success);
                    else
                        failed();
                }),
            failed
        );
    }

    private void Claim(Action success) =>
        DataSaveManager.Instance.Together(() =>
        {
            Saved.Value = 0;
            success();
        });
}
