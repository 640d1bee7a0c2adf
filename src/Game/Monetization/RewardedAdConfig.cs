using Oskel;
using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// A reward for which the player watches a film, that is a video advertisement. Reports know it by the asset's name.
/// </summary>
public sealed class RewardedAdConfig : ConfigAsset, IRewardedAd
{
    /// <summary>Seconds in which two clicks on different buttons count as one wish.</summary>
    private const double SecondsBetweenStarts = 2;

    /// <summary>
    /// Seconds between two rewards without films. That is as long as a film lasts, so that players without films don't
    /// get more than others.
    /// </summary>
    private const double SecondsBetweenGifts = 40;

    private static readonly PerGame<double> LastStart = new(static () => double.NegativeInfinity);

    /// <summary>
    /// True until the reward is given. All listeners hear how a film ends, so only one may run at a time.
    /// </summary>
    private static readonly PerGame<bool> IsRunning = new();

    private double _lastGift = double.NegativeInfinity;

    /// <summary>The name of the moment, for the service that shows the film.</summary>
    public string Placement { get; set; } = "";

    /// <summary>The kind as which it is counted; null if it only counts together with all others.</summary>
    public AdsAnalytics.VideoAdEnum? CountedAs { get; set; }

    /// <summary>Not met for a while after each reward; null if there can always be another one.</summary>
    public TimedConditionBase? Rest { get; set; }

    /// <summary>Raised when a film was seen to its end, and its reward was given.</summary>
    public event Action? Success;

    public bool IsAvailable =>
        Rest is null or { IsMet: true }
        && (
            IsFree
                ? Time.RealNow - _lastGift >= SecondsBetweenGifts
                : IsOwed.Value || Policy.IsRewardedAvailable(Placement)
        );

    public bool IsFree => Policy.IsRewardedVideosDisabled;

    public bool HasFilm => !IsFree && (IsRunning.Value || !IsOwed.Value);

    private static AdsConfig Policy => AdsConfig.Instance;

    /// <summary>
    /// True if a film was seen, but the program ended before its reward was given. Then the next reward needs no film.
    /// </summary>
    private IDataProperty<bool> IsOwed =>
        field ??= DataSaveManager.Instance.GetProperty("film_owed_" + Placement, false);

    public void Show(Action? displayed, Action success, Action failed)
    {
        if (IsFree)
            Give(success, failed);
        else if (Policy.IsNoAdsBought && !IsOwed.Value)
            Ask(() => Begin(displayed, success, failed), failed);
        else
            Begin(displayed, success, failed);
    }

    private void Give(Action success, Action failed)
    {
        if (!IsAvailable)
        {
            InfoMessage.Show("please_wait");
            failed();
            return;
        }
        _lastGift = Time.RealNow;
        Reward(success);
    }

    /// <summary>
    /// Gives the reward. If the program is killed, the player has either the reward or the right to it.
    /// </summary>
    private void Reward(Action success)
    {
        IsRunning.Value = false;
        DataSaveManager.Instance.Together(() =>
        {
            IsOwed.Value = false;
            Rest?.Use();
            success();
        });
        Success?.Invoke();
    }

    /// <summary>
    /// Asks a player who has bought the game without advertisements whether he really wants to see one.
    /// </summary>
    private static void Ask(Action yes, Action no) =>
        GenericPopup.Ask(
            PopupSettings.YesOrNo("peace_and_quiet", "watch_anyway"),
            yes,
            () =>
            {
                // Without this, the next film would promise the same reward.
                AdsAnalytics.Reward.Reset();
                no();
            }
        );

    private void Begin(Action? displayed, Action success, Action failed)
    {
        var isAvailable = IsAvailable;
        if (!isAvailable)
            AdsAnalytics.SendRewardedVideoNotAvailableFailed(Name);
        if (!isAvailable || IsRunning.Value || Time.RealNow - LastStart.Value < SecondsBetweenStarts)
        {
            Policy.ShowAdFailedMessage();
            failed();
            return;
        }

        LastStart.Value = Time.RealNow;
        if (IsOwed.Value)
        {
            Count();
            Reward(success);
            return;
        }
        IsRunning.Value = true;
        AdsAnalytics.SendRewardedVideoStartedEvent(Name, CountedAs);
        WaitingScreen.Show(() => Play(Policy.AdsSDK!, displayed, success, failed));
    }

    private void Count()
    {
        AdsAnalytics.SendRewardedVideoCompletedEvent(Name, CountedAs);
        Policy.OnRewardedFinished();
    }

    private void Play(IAdsSDK ads, Action? displayed, Action success, Action failed)
    {
        ads.VideoDisplayEvent += OnDisplayed;
        ads.VideoSeenEvent += OnSeen;
        ads.VideoSuccessEvent += OnSuccess;
        ads.VideoFailEvent += OnFailed;
        Policy.RewardedStarted.Increase();
        GameEvents.AdStarted(Policy.InterstitialsStarted, Policy.RewardedStarted);
        ads.ShowRewarded(Placement);

        void OnDisplayed()
        {
            SoundsController.Instance.Muted = true;
            displayed?.Invoke();
        }

        void OnSeen() => DataSaveManager.Instance.Together(() => IsOwed.Value = true);

        void OnSuccess()
        {
            Leave();
            Count();
            WaitingScreen.Hide(0, () => Reward(success));
        }

        void OnFailed()
        {
            Leave();
            IsRunning.Value = false;
            IsOwed.Value = false;
            AdsAnalytics.SendRewardedVideoFailed(Name);
            if (ads.WasVideoLeft)
                InfoMessage.Show("video_left");
            else
                Policy.ShowAdFailedMessage();
            WaitingScreen.Hide(0, failed);
        }

        void Leave()
        {
            ads.VideoDisplayEvent -= OnDisplayed;
            ads.VideoSeenEvent -= OnSeen;
            ads.VideoSuccessEvent -= OnSuccess;
            ads.VideoFailEvent -= OnFailed;
            SoundsController.Instance.Muted = false;
        }
    }
}
