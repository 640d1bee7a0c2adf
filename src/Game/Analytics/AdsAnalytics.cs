namespace Torvik.Analytics;

/// <summary>Reports of films, that is video advertisements with a reward, each by the name of its asset.</summary>
public static class AdsAnalytics
{
    private const string Event = "rewarded_";

    /// <summary>The kinds of films that are counted separately.</summary>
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

    /// <summary>The reward for the next film. Set it before the film is asked for.</summary>
    public static class Reward
    {
        private static readonly PerGame<(string? Id, int Amount)> Next = new();

        /// <summary>The present reward; its id is null until the first film.</summary>
        public static (string? Id, int Amount) Current => Next.Value;

        public static void SetReward(string id, int amount) => Next.Value = (id, amount);

        public static void Reset() => Next.Value = ("no_reward", 0);
    }
}
