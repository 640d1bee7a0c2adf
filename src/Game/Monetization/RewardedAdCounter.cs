using Torvik.Analytics;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// A reward for several films. Films that were seen count until the reward is claimed, also in another session.
/// </summary>
public sealed class RewardedAdCounter : ConfigAssetWithId, IRewardedAd
{
    /// <summary>The name of the reward of a film that only counts towards the real one.</summary>
    public const string CountId = "films";

    private IDataProperty<int>? _counter;

    public IRewardedAd RewardedAd { get; set; } = null!;

    /// <summary>The number of films that are needed.</summary>
    public int Capacity { get; set; } = 5;

    /// <summary>The number of films that were seen towards the reward.</summary>
    public int Counter => Saved.Value;

    /// <summary>True if all films were seen.</summary>
    public bool CanClaim => Counter >= Capacity;

    public bool IsAvailable => RewardedAd.IsAvailable;

    public bool IsFree => RewardedAd.IsFree;

    private IDataProperty<int> Saved => _counter ??= DataSaveManager.Instance.GetProperty(Id, 0);

    /// <summary>Shows one film. Until the last one, it only adds to the count and ends as a film that failed.</summary>
    public void Show(Action? displayed, Action success, Action failed)
    {
        if (CanClaim)
        {
            // Fewer films may be needed now than before.
            Claim(success);
            return;
        }
        if (Counter + 1 < Capacity)
            AdsAnalytics.Reward.SetReward(CountId, Counter + 1);
        RewardedAd.Show(
            displayed,
            () =>
                // If the program is killed, the player has either the films or their reward.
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
