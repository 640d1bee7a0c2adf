using Torvik.Ui;

namespace Torvik.Honours;

/// <summary>Opens the page with the player's achievements.</summary>
public sealed class ShowAchievementsButton : UIButton
{
    protected override void OnClicked()
    {
        base.OnClicked();
        Game.Current.Scenes.Find<HonoursBook>()?.OpenAchievements();
    }
}
