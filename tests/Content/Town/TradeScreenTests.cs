using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Content.Town.Tests;

public sealed class TradeScreenTests
{
    [Fact]
    public void ScreensAreSeenOnlyWhileThePlayerIsThere()
    {
        using var game = new TestGame();
        var window = game.Add(TradeScreens.Shop()).GetInChildren<ShopView>()!;
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        game.RunFor(1);
        Assert.Equal((0, false), (window.Need<CanvasGroup>().Alpha, window.IsActive));

        ScreenStates.Shop.ChangeAndRegister();
        game.RunFor(1);
        Assert.Equal(1, window.Need<CanvasGroup>().Alpha);
    }
}
