using Oskel;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Ui;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>
/// Shows what the player has just achieved, one deed or best time after the other. It waits for the end of a fight,
/// since players don't read in the middle of one. It also waits for greater news (an open floor, a cleared corner, a
/// new house) and until nobody speaks, not even a beaten boss.
/// </summary>
public sealed class DeedBanner : Component
{
    private ShortNews _news = null!;

    /// <summary>The animation that shows the banner.</summary>
    public required UiAnimScalable Banner { get; init; }

    /// <summary>The content of the banner.</summary>
    public required Page<DeedNews, object> Page { get; init; }

    /// <summary>The mode of the screen that has room for it; in all others it waits.</summary>
    public required UiAnimState State { get; init; }

    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    protected override void OnCreate()
    {
        _news = new(this, Banner)
        {
            SecondsToRead = 1.2f,
            HasRoom = () =>
                State.IsActive
                // It doesn't lie over a window that has opened by itself, either.
                && !InputState.Current.IsChoosing
                && !Attention.IsOn(Sight.Winnings | Sight.Notice | Sight.Bubble | Sight.Fight),
        };
    }

    protected override void OnEnable()
    {
        AchievementsManager.Instance.AchievementUnlocked += OnUnlocked;
        LeaderboardsManager.Instance.NewBestScore += OnNewBestScore;
    }

    protected override void OnDisable()
    {
        AchievementsManager.Instance.AchievementUnlocked -= OnUnlocked;
        LeaderboardsManager.Instance.NewBestScore -= OnNewBestScore;
        _news.Clear();
    }

    private void OnUnlocked(AchievementDefinition achievement) =>
        Tell(() =>
            new(
                achievement.Icon,
                LocalizationController.GetString(achievement.Key),
                LocalizationController.GetString($"{achievement.Key}_text"),
                achievement.Points
            )
        );

    /// <summary>
    /// Shows a new best time. A score that only counts something grows all the time, which is no news.
    /// </summary>
    private void OnNewBestScore(LeaderboardDefinition board, int score)
    {
        if (board.Order == ScoreOrder.LowerIsBetter)
            Tell(() => new(board.Icon, LocalizationController.GetString(board.Key), HonoursBook.Write(board, score)));
    }

    private void Tell(Func<DeedNews> news)
    {
        var isNew = true;
        _news.Add(() =>
        {
            Page.Show(news());
            if (isNew)
                Sound.PlaySound();
            isNew = false;
            return true;
        });
    }
}

/// <summary>News of an achievement, in the player's language.</summary>
/// <param name="Points">The points; 0 for a best time, which has none.</param>
public sealed record DeedNews(string Icon, string Title, string Text, int Points = 0);
