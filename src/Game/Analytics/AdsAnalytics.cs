namespace Torvik.Analytics;

/// <summary>Reports of rewarded videos, each by the name of its asset.</summary>
public static class AdsAnalytics
{
    private const string Event = "rewarded_";

    public static void SendRewardedVideoStartedEvent(string video) => EventSender.Track(Event + "started", video);

    public static void SendRewardedVideoNotAvailableFailed(string video)
    {
        EventSender.Track(Event + "not_ready_failed", video);
        Reward.Reset();
    }

    public static void SendRewardedVideoFailed(string video)
    {
        EventSender.Track(Event + "failed", video);
        Reward.Reset();
    }

    public static void SendRewardedVideoCompletedEvent(string video)
    {
        EventSender.Track(Event + "completed", video);
        var (id, amount) = Reward.Current;
        GameEvents.AdWatched(video, id, amount);
        Reward.Reset();
    }

    /// <summary>What the player gets for the video that comes next. Set it before the video is asked for.</summary>
    public static class Reward
    {
        private static readonly PerGame<(string? Id, int Amount)> Next = new();

        /// <summary>Without an id until the first video.</summary>
        public static (string? Id, int Amount) Current => Next.Value;

        public static void SetReward(string id, int amount) => Next.Value = (id, amount);

        public static void Reset() => Next.Value = ("no_reward", 0);
    }
}
