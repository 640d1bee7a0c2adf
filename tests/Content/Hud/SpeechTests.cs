using Orlith.Localization;
using Torvik.Content.Hero.Tests;
using Torvik.Content.PlaceKit;
using Torvik.Content.Texts;
using Torvik.Hud;
using Torvik.Town;

namespace Torvik.Content.Hud.Tests;

public sealed class SpeechTests
{
    [Theory]
    [InlineData(-3)]
    [InlineData(1)]
    [InlineData(2.5f)]
    [InlineData(4)]
    public void NoWordsLieOverThePlayer(float north)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        var sign = game.Add(Signs.Board("sign_gum"));
        player.Warp(new(.8f, 0, north));
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var panel = sign.GetInChildren<ClearOfPlayer>(inactive: true)!.Panel.Rect;
        var seen = Camera.Main!.ToScreen(player.Transform.Position + new Vector3(0, 1.3f, 0));
        var place = panel.FromScreen(new(seen.X, seen.Y)) + panel.Pivot * panel.Size;
        Assert.True(panel.Size.Y > 30);
        Assert.False(place.Y > 0 && place.Y < panel.Size.Y, $"{place} in {panel.Size}");
    }

    [Fact]
    public void WordsThatAreBeingSaidFollowTheLanguage()
    {
        using var game = new TestGame();
        new TextStart().BeforeFirstScene();
        var sign = game.Add(Signs.Board("sign_gum"));
        var bubble = sign.GetInChildren<SpeechBubble>(inactive: true)!;
        bubble.Show("yes");
        game.Step();

        GameLanguages.Current.Speak(GameLanguages.Current.Offered.First(static language => language.Name == "Polish"));

        Assert.Equal("TAK", bubble.Text.Need<Label>().Text);
    }
}
