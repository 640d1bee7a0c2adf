using Torvik.Content.Boot.Tests;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class ShopKeyTests
{
    [Fact]
    public void TheKeyThatOpensTheShopClosesItAndNextTimeItBeginsAtTheTop()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        HastyPlayer.Enter(game.Game);
        game.RunFor(3);

        Press(game);
        Assert.Equal(ScreenStates.GemShop, UiAnimStateMachine.CurrentState);
        var list = ShopPanel.Instance!.Sections.Scroll;
        list.Offset = new(0, 300);

        Press(game);
        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);

        Press(game);
        Assert.Equal(ScreenStates.GemShop, UiAnimStateMachine.CurrentState);
        Assert.Equal(0, list.Offset.Y);
    }

    private static void Press(TestGame game)
    {
        InputState.Current.Press(Key.B);
        game.RunFor(.1f);
        InputState.Current.Release(Key.B);
        game.RunFor(1);
    }
}
