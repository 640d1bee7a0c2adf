using Device;
using Torvik.Analytics;

namespace Torvik.Tests.Analytics;

public sealed class GameEventsTests
{
    [Fact]
    public void EventsSayWhereThePlayerIsAndHowFarHeHasCome()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        DevToDev.Log.Written += lines.Add;

        Assert.True(Player.LevelUp(3));
        Assert.False(Player.LevelUp(2));
        GameEvents.CaveOpened("post_gallery");
        GameEvents.AreaAction("cleared", "resources", "chunk_2");
        GameEvents.ReturnedToMainScreen(0.5f);
        GameEvents.AreaAction("exit");
        GameEvents.TermsAccepted();
        GameEvents.TermsAccepted();

        const string common = "caves_numer=3 player_status=\"-1\"";
        Assert.Equal(
            [
                "level 3",
                $"event cave_opened cave_name=\"post_gallery\" {common}",
                $"event area_action action=\"cleared\" type_area=\"resources\" name_cave=\"post_gallery\" id_area=\"chunk_2\" {common}",
                $"event returned_main_screen cave_name=\"post_gallery\" id_area=\"chunk_2\" backpack_fullness=0.5 {common}",
                $"event area_action action=\"exit\" type_area=\"hub\" name_cave=\"none\" id_area=\"town\" {common}",
                "event terms_accepted",
            ],
            lines
        );
    }
}
