using Oskel;
using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>One use of a film that the player watches for something. Reports know it by the asset's name.</summary>
public sealed class RewardedAdConfig : ConfigAsset, IRewardedAd
{
    /// <summary>Two clicks on different buttons are one wish.</summary>
    private const double SecondsBetweenStarts = 2;

    /// <summary>As long as a film lasts: nobody gets more without films than others with them.</summary>
    private const double SecondsBetweenGifts = 40;

    private static readonly PerGame<double> LastStart = new(static () => double.NegativeInfinity);

    /// <summary>Until the reward is given. All hear of how a film ends, so there is one at a time.</summary>
    private static readonly PerGame<bool> IsRunning = new();

    private double _lastGift = double.NegativeInfinity;

    /// <summary>The moment of the game, for whoever sells it.</summary>
    public string Placement { get; set; } = "";

    /// <summary>Null for a film that is only counted with all others.</summary>
    public AdsAnalytics.VideoAdEnum? CountedAs { get; set; }

    /// <summary>Not met for a while after each reward; null where there can always be another one.</summary>
    public TimedConditionBase? Rest { get; set; }

    /// <summary>A film was seen to its end, and its reward was given.</summary>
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

    /// <summary>A film was seen, but the program ended before its reward was given. The next one needn't be watched.</summary>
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

    /// <summary>Whenever the program is killed, the player has either the film to his credit or what it was for.</summary>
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

    /// <summary>Whoever has paid for peace and quiet may not want one after all.</summary>
    private static void Ask(Action yes, Action no) =>
        GenericPopup.Ask(
            PopupSettings.YesOrNo("peace_and_quiet", "watch_anyway"),
            yes,
            () =>
            {
                // Or the next film would promise it.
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
