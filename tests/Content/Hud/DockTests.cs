/*
 * Checks the buttons at the edge of the screen: the late ones appear one at a time as the player
 * comes home, and a mere touch on the button choice does not block skills or the map. The tests
 * play on the main scene and count the active places of LateButtons.
 */
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Minimap;
using Torvik.Shop;
using Torvik.Skills;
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
        // Buying the blacksmith brings the first button, and each teleport brings one more, up to
        // four. The shop button must not shift as the others join it.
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
        // The save must say so before the scene loads. Then all four buttons are there without a
        // single journey home.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        game.Game.Scenes.Load(MainScene.Key);
        game.RunFor(1);
        Assert.Equal(4, CountLate(game));
    }

    /// <summary>In a fight a thumb soon touches the cross. Then neither skills nor map answered until he walked.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SkillsAndMapAnswerAPlayerWhoHasOnlyTouchedTheKeyOfTheButtons(bool isByPad)
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var skills = PlayerFacade.Instance!.Skills;
        skills.Upgrade(Lessons.KettleRain);
        game.RunFor(1);

        Press(PadButton.Down, Key.Tab);
        Assert.True(InputState.Current.IsChoosing);
        Press(PadButton.LeftShoulder, Key.Digit1);
        // A skill that is no longer ready has been used, so the key got through although a button
        // was being chosen.
        Assert.False(skills.IsReady(Lessons.KettleRain));

        Press(PadButton.Down, Key.Tab);
        Assert.True(InputState.Current.IsChoosing);
        Press(PadButton.Select, Key.M);
        game.WaitFor(static () => MinimapUi.InMinimapView, limit: 3);

        // Presses on one device only but releases on both, and lets time pass after each so that
        // the game sees two separate events.
        void Press(PadButton button, Key key)
        {
            if (isByPad)
                InputState.Current.Press(button);
            else
                InputState.Current.Press(key);
            game.RunFor(.1f);
            InputState.Current.Release(button);
            InputState.Current.Release(key);
            game.RunFor(.2f);
        }
    }

    private static int CountLate(TestGame game) =>
        game.Game.Scenes.Find<LateButtons>()!.Places.Keys.Count(static place => place.Active);
}
