namespace Torvik.Analytics;

/// <summary>Reports of rewarded videos, each by the name of its asset.</summary>
public static class AdsAnalytics
{
    private const string Event = "rewarded_";

    /// <summary>What a video is for, where that is counted by itself.</summary>
    public enum VideoAdEnum
    {
        Upgrade1,
        Upgrade2,
        Upgrade3,
        RewardMultiplier,
    }

    public static void SendRewardedVideoStartedEvent(string video, VideoAdEnum? type = null) =>
        Track("started", video, type);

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

    public static void SendRewardedVideoCompletedEvent(string video, VideoAdEnum? type = null)
    {
        Track("completed", video, type);
        var (id, amount) = Reward.Current;
        GameEvents.AdWatched(video, id, amount);
        Reward.Reset();
    }

    private static void Track(string stage, string video, VideoAdEnum? type)
    {
        if (type is { } counted)
            EventSender.Track($"{Event}{stage}_{NameOf(counted)}");
        EventSender.Track(Event + stage, video);
    }

    private static string NameOf(VideoAdEnum type) =>
        type switch
        {
            VideoAdEnum.Upgrade1 => "upgrade_1",
            VideoAdEnum.Upgrade2 => "upgrade_2",
            VideoAdEnum.Upgrade3 => "upgrade_3",
            _ => "continue",
        };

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
