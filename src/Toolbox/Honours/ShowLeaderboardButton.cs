using Torvik.Ui;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Opens the lists in which players compare themselves.</summary>
public sealed class ShowLeaderboardButton : UIButton
{
    /// <summary>The one that is seen at once; null for the first.</summary>
    public LeaderboardDefinition? LeaderboardDefinition { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        Game.Current.Scenes.Find<HonoursBook>()?.OpenLeaders(LeaderboardDefinition);
    }
}
