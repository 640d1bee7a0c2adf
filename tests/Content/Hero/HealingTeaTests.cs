/*
 * Tests the healing tea: when a cup may be drunk, its key, and where its button stands on the
 * screen. HealthPotions holds the supply, Tea.Drink returns whether a cup was used, and
 * HealButtonController shows button and count. The tests of the button add it to a game without
 * the main scene and switch ScreenStates by hand, so they run the game a little before they read
 * the layout.
 */
using Torvik.Content.Matches;
using Torvik.Content.Town;
using Torvik.Hero.Healing;
using Torvik.Multiplayer;
using Torvik.Ui;
using Velmora;
using static Kits.Ui;

namespace Torvik.Content.Hero.Tests;

public sealed class HealingTeaTests
{
    [Fact]
    public void ACupHealsAHurtPlayerAndTheNextHasToDraw()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        player.HealthPotions.Value = 2;

        // Refused because the player is still well. The supply stays at 2, which the count of 1
        // after the next cup confirms.
        Assert.False(player.Tea.Drink());
        player.Health.Add(-40);
        Assert.True(player.Tea.Drink());
        Assert.True(player.Health.IsFull);

        player.Health.Add(-40);
        // Stops half a second before the tea has drawn. The refusal must cost no cup.
        game.RunFor(player.Tea.Config.UseCooldown - .5f);
        Assert.False(player.Tea.Drink());
        Assert.Equal(1, player.Tea.Cups);

        // Now half a second past the cooldown, so the refusal below is due to the player's death
        // and not to the waiting time.
        game.RunFor(1);
        player.Health.Kill();
        Assert.False(player.Tea.Drink());
        Assert.Equal(1, player.Tea.Cups);
    }

    /// <summary>A digger who comes into a match late is well as soon as his clothes are there.</summary>
    [Fact]
    public void APlayerWhoIsAwayGetsWellToo()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        player.Health.Add(-40);
        // An inactive object gets no updates, so the healing has to take effect in the call
        // itself.
        player.GameObject.Active = false;

        player.Health.HealFully();
        Assert.True(player.Health.IsFull);
    }

    /// <summary>At the stalls of a match the fight goes on.</summary>
    [Fact]
    public void ItIsDrunkByItsKeyBesideAStallButNotBehindAWindow()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        player.HealthPotions.Value = 2;
        player.Health.Add(-40);
        game.Add(HealingTea.Cup(shop: null));
        // A window that takes the keys for itself. While it is open Q must not reach the tea,
        // although the stall's own screen lets it through.
        var window = game.Add(Box().WithKeys());
        game.Add(MatchShopScreens.Tools(TradeScreens.CloseButton()));
        ScreenStates.MatchTools.ChangeAndRegister();
        game.RunFor(1);

        Drink();
        Assert.False(player.Health.IsFull);
        window.Active = false;
        Drink();
        Assert.True(player.Health.IsFull);

        void Drink()
        {
            // Pressed and released with a step after each, so that the second call counts as a new
            // press and not as a key held down.
            InputState.Current.Press(Key.Q);
            game.Step();
            InputState.Current.Release(Key.Q);
            game.Step();
        }
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(720, 1280, false)]
    [InlineData(720, 1280, true)]
    public void TheCupStandsBesideTheWindowOfAStallAndGoesBack(int width, int height, bool isFromRight)
    {
        using var game = new TestGame();
        (Display.Current.Pixels, Canvases.Current.IsFromRight) = (new(width, height), isFromRight);
        PlayerWalkTests.Place(game).Health.Add(-40);
        var cup = game.Add(HealingTea.Cup(shop: null)).GetInChildren<HealButtonController>(true)!.GameObject;
        var close = TradeScreens.CloseButton();
        var stall = game.Add(MatchShopScreens.Tools(close)).GetInChildren<MatchToolsView>(true)!.GameObject;
        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        // The place during play, kept to check that the button returns exactly there.
        var usual = cup.Rect.Middle;

        ScreenStates.MatchTools.ChangeAndRegister();
        game.RunFor(1);
        // Both middles are converted into the stall's own units. Two boxes lie side by side when
        // their middles are further apart than half the sum of their widths: for widths of 600 and
        // 100 that is more than 350.
        var apart = stall.Rect.FromScreen(stall.Rect.Middle) - stall.Rect.FromScreen(cup.Rect.Middle);
        Assert.True(Math.Abs(apart.X) > (stall.Rect.Width + cup.Rect.Width) / 2);

        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        Assert.Equal(usual, cup.Rect.Middle);
    }

    [Fact]
    public void WhatAMatchBringsHomeIsNotAtHandThere()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // Three different amounts tell the supplies apart: 22 at home, 2 in the match, and 2 more
        // that are earned for home.
        player.HealthPotions.Value = 22;
        var cup = game.Add(HealingTea.Cup(shop: null)).GetInChildren<HealButtonController>(inactive: true)!;
        PlayedValues.Current.Begin(static _ => false);
        player.HealthPotions.Value = 2;
        ScreenStates.Gameplay.ResetToState();
        game.Step();

        // Adds to the supply at home while the match goes on. The button must keep showing the
        // match's 2, neither 4 nor 24.
        DataSaveManager.Instance.InEarnest(() => player.HealthPotions.Add(2));
        game.Step();
        Assert.Equal("2", cup.CountText.Text);
    }

    [Fact]
    public void ItsSignNamesTheKeyAsThePlayersKeyboardDoes()
    {
        using var game = new TestGame();
        // Stands for a keyboard that has an A where Q is expected. It is set before the sign joins
        // the game, so the sign finds it when it looks up its letter.
        InputState.Current.ReadKey = static key => key == Key.Q ? "A" : $"{key}";
        var cup = HealingTea.Cup(shop: null);
        var sign = cup.GetInChildren<KeyLetter>(inactive: true)!.GameObject;
        // Taken out of the button, so that the sign works by itself whether or not the button is
        // shown.
        sign.Transform.SetParent(null);
        game.Add(sign);

        Assert.Equal("A", sign.GetInChildren<Label>(inactive: true)!.Text);
    }
}
