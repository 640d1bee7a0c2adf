/*
 * Shows the card of a triumph and taps it with a simulated mouse, once it has settled and while it
 * is still appearing. A late tap must end it wherever it lands, and an early one must neither end
 * it nor move it.
 */
using Kits;
using Torvik.Ui;

namespace Torvik.Content.Ui.Tests;

public sealed class TriumphTests
{
    /// <summary>The taps are on the card, on what it gives, and beside it.</summary>
    [Theory]
    [InlineData(.5f, .4f)]
    [InlineData(.5f, .78f)]
    [InlineData(.03f, .9f)]
    public void ATapAnywhereEndsIt(float x, float y)
    {
        using var game = new TestGame();
        var hasEnded = false;
        var gain = new StatChange("sword", "weapon_effect", 1, 2);
        game.Add(
            Triumphs.Build(new Triumph("sword", "tin_shovel", 2, 0, [gain]), CardLook.Legendary, () => hasEnded = true)
        );
        // The card needs this time before it accepts a tap.
        game.RunFor(3);

        Tap(game, x, y);
        Assert.True(hasEnded);
    }

    [Fact]
    public void ATapThatComesTooEarlyMovesNothing()
    {
        using var game = new TestGame();
        new UiStart().AfterFirstScene();
        // The callback fails the test if the early tap ends the triumph.
        var triumph = game.Add(
            Triumphs.Build(new Triumph("sword", "tin_shovel", 2, 0, []), CardLook.Legendary, () => Assert.Fail())
        );
        game.RunFor(.2f);
        var veil = triumph.GetInChildren<Button>()!.Rect;
        var middle = veil.Middle;

        Tap(game, .5f, .5f);
        Assert.Equal(middle, veil.Middle);
    }

    private static void Tap(TestGame game, float x, float y)
    {
        var input = InputState.Current;
        // The position is a share of the screen: (.5, .78) on 1000 by 500 pixels is (500, 390).
        input.MoveMouse(Display.Current.Pixels * new Vector2(x, y));
        game.Step();
        input.Press(MouseButton.Left);
        game.Step();
        input.Release(MouseButton.Left);
        game.RunFor(.1f);
    }
}
