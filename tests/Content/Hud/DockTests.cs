using Torvik.Content.Guidance.Tests;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Shop;
using Torvik.Town;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Hud.Tests;

public sealed class DockTests
{
    [Fact]
    public void ToANewcomerLateButtonsComeOneByOneAsHeComesHomeAndTheShopKeepsItsPlace()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        Assert.Equal(0, CountLate(game));

        Blacksmith.Instance!.BuyBlacksmith();
        game.RunFor(8);
        var shop = game.Game.Scenes.Find<OpenShopButton>()!.Rect;
        var place = shop.Middle;
        for (var count = 1; count <= 4; count++)
        {
            Assert.Equal(count, CountLate(game));
            Assert.Equal(place, shop.Middle);
            TeleportController.Instance!.Teleport();
            game.RunFor(3);
        }
    }

    [Fact]
    public void APlayerWhoHadAllButtonsBeforeTheyWereCountedKeepsThem()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        game.Game.Scenes.Load(MainScene.Key);
        game.RunFor(1);
        Assert.Equal(4, CountLate(game));
    }

    private static int CountLate(TestGame game) =>
        game.Game.Scenes.Find<LateButtons>()!.Places.Keys.Count(static place => place.Active);
}
