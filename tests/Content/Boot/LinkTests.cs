/*
 * Opens links of the game's own scheme at awkward moments: before the main scene is there, while
 * another screen is open, and with names that lead nowhere. A good link must wait until the player
 * is free, and an odd one must change nothing.
 */
using Device;
using Orlith;
using Torvik.Content.Town;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Boot.Tests;

public sealed class LinkTests
{
    [Fact]
    public void ALinkOpensWhatItNamesOnceThePlayerIsFreeAndNothingElse()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, limit: 20);
        Open("pass");
        game.Game.Scenes.Load(MainScene.Key);

        game.WaitFor(() => ScreenStates.Pass.IsActive, limit: 10);
        Open("shop?section=coins");
        game.RunFor(2);
        // The shop has to wait as long as the pass is open, and comes once the player has left it.
        Assert.True(ScreenStates.Pass.IsActive);
        UiAnimStateMachine.SetPreviousState();
        game.WaitFor(() => ScreenStates.GemShop.IsActive, limit: 5);
        UiAnimStateMachine.SetPreviousState();

        foreach (var odd in (string[])["", "inventory", "../pass", "shop2"])
        {
            Open(odd);
            game.RunFor(1);
            Assert.True(ScreenStates.Gameplay.IsActive);
        }

        // A new start of the services must not open an old link again, but must still hear new
        // ones.
        Core.Deinitialize(static () => Core.Initialize());
        game.RunFor(5);
        Assert.True(Core.IsInitialized && ScreenStates.Gameplay.IsActive);
        Open("pass");
        game.WaitFor(() => ScreenStates.Pass.IsActive, limit: 5);

        static void Open(string place) =>
            Handset.Current.Links.Open($"{Application.Product.ToLowerInvariant()}://{place}");
    }
}
