/*
 * Checks what a change of screen state does to panels and to the world behind them, with only the
 * needed screens added to a TestGame.
 */
using Torvik.Content.Town;
using Torvik.Minimap;
using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class PanelsTests
{
    [Fact]
    public void APanelTellsThoseWhoFoundItHiddenThatItOpens()
    {
        using var game = new TestGame();
        new Texts.TextStart().BeforeFirstScene();
        game.Add(TradeScreens.Shop());
        game.Add(TradeScreens.Smithy());
        game.Add(MapScreen.Build());
        game.Step();
        UIPanel[] panels = [Find<ShopView>(), Find<BlacksmithUI>(), Find<MinimapUi>()];
        List<UIPanel> opened = [];
        // Attached after the first frame, so only what the state change opens is counted, not what
        // happened during the start.
        foreach (var panel in panels)
            panel.OnShow += () => opened.Add(panel);

        ScreenStates.Shop.ResetToState();
        game.RunFor(1);

        Assert.Equal([panels[0]], opened);
        Assert.Equal([true, false, false], panels.Select(static panel => panel.IsShown));

        T Find<T>()
            where T : class => game.Game.Scenes.Find<T>(inactive: true)!;
    }

    [Fact]
    public void TheWorldRestsBehindAPageThatCoversIt()
    {
        using var game = new TestGame();
        game.Add(GameHud.Cover());
        ScreenStates.Skills.ResetToState();
        // After half a second the world must still be drawn, as the page doesn't cover it yet.
        game.RunFor(.5f);
        Assert.True(Display.Current.ShowsWorld);

        game.RunFor(1);
        Assert.False(Display.Current.ShowsWorld);

        ScreenStates.Gameplay.ResetToState();
        // No frame runs in between: the world must be back before the page begins to go.
        Assert.True(Display.Current.ShowsWorld);
    }
}
