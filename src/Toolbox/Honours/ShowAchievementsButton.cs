using Torvik.Ui;

namespace Torvik.Honours;

/// <summary>Opens the page of what the player has done.</summary>
public sealed class ShowAchievementsButton : UIButton
{
    protected override void OnClicked()
    {
        base.OnClicked();
        Game.Current.Scenes.Find<HonoursBook>()?.OpenAchievements();
    }
}
