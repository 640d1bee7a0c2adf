using Torvik.Content.Town;
using Torvik.Hud;

namespace Torvik.Content.Hud.Tests;

public sealed class PanelsTests
{
    [Fact]
    public void ThePanelsThatOthersListenToAreFoundWhileTheyAreHidden()
    {
        using var game = new TestGame();
        new Texts.TextStart().BeforeFirstScene();
        game.Add(TradeScreens.Shop());
        game.Add(TradeScreens.Smithy());
        game.Add(MapScreen.Build());
        game.Step();
        var panels = game.Add(new GUIReferenceHolder());
        game.Step();
        var opened = 0;
        panels.Shop!.OnShow += () => opened++;

        ScreenStates.Shop.ResetToState();
        game.RunFor(1);

        Assert.Equal(1, opened);
        Assert.Equal((true, false, false), (panels.Shop.IsShown, panels.Blacksmith!.IsShown, panels.Minimap!.IsShown));
    }

    [Fact]
    public void TheWorldRestsBehindAPageThatCoversIt()
    {
        using var game = new TestGame();
        game.Add(GameHud.Cover());
        ScreenStates.Skills.ResetToState();
        game.RunFor(.5f);
        Assert.True(Display.Current.ShowsWorld);

        game.RunFor(1);
        Assert.False(Display.Current.ShowsWorld);

        ScreenStates.Gameplay.ResetToState();
        Assert.True(Display.Current.ShowsWorld);
    }
}
