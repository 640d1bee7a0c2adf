using Torvik.Ui;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Opens the lists in which players compare themselves.</summary>
public sealed class ShowLeaderboardButton : UIButton
{
    /// <summary>The list that is shown first; null for the first of all.</summary>
    public LeaderboardDefinition? LeaderboardDefinition { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        Game.Current.Scenes.Find<HonoursBook>()?.OpenLeaders(LeaderboardDefinition);
    }
}
