/*
 * Checks where speech bubbles and signs stand in the picture, and when they speak, fall silent or
 * change their language. The tests for places put a camera and a speaker into a TestGame, show the
 * words, wait .8 seconds for them to settle and then compare rectangles on the screen. The other
 * tests follow SpeechBubble through time, partly by IsAnyShown, which is shared by all bubbles. On
 * the screen, Y grows downwards.
 */
using Orlith.Localization;
using Torvik.Combat;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Items;
using Torvik.Content.PlaceKit;
using Torvik.Content.Texts;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Hud;
using Torvik.Items;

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
        // Looks down at the sign from above and behind, so a player north of the sign appears
        // higher in the picture and one south of it lower.
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        var sign = game.Add(Signs.Board("sign_gum"));
        player.Warp(new(.8f, 0, north));
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var panel = sign.GetInChildren<ClearOfPlayer>(inactive: true)!.Panel.Rect;
        // A point 1.3 above his feet stands for his body, which is what the words must not hide.
        var seen = Camera.Main!.ToScreen(player.Transform.Position + new Vector3(0, 1.3f, 0));
        // FromScreen measures from the pivot. Adding the pivot's share of the size moves the
        // origin to the panel's lower edge: with a pivot of .5 and a height of 100, -50 becomes 0
        // and 50 becomes 100.
        var place = panel.FromScreen(new(seen.X, seen.Y)) + panel.Pivot * panel.Size;
        // A panel without any height would cover nobody and pass the next check for nothing.
        Assert.True(panel.Size.Y > 30);
        Assert.False(place.Y > 0 && place.Y < panel.Size.Y, $"{place} in {panel.Size}");
    }

    /// <param name="top">The top of the bosses' bars, which hang lower in matches and in narrow windows.</param>
    /// <param name="north">Where the player stands. The words make room for him, too.</param>
    [Theory]
    [InlineData(76, 0)]
    [InlineData(260, 0)]
    [InlineData(76, 7)]
    [InlineData(76, 9)]
    public void NoWordsLieOverTheBarOfABoss(float top, float north)
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game).Warp(new(0, 0, north));
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        game.Add(GameHud.Build(top)).GetInChildren<GlobalHealthBarView>()!.GameObject.Add(HealthBars.Boss());
        // Nine units away the speaker appears near the top of the picture, where his words would
        // run into the bar.
        var sign = game.Add(new GameObject("Far away", at: new(0, 0, 9)) { Signs.Board("sign_gum") });
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var panel = sign.GetInChildren<StaysInPicture>(inactive: true)!.Panel.Rect;
        var bar = GlobalHealthBarView.Instance!.Foot!.Value;
        // The panel's upper edge, measured from its pivot: with a pivot of .5 and a height of 100
        // it lies 50 above.
        var head = panel.ToScreen(new(0, (1 - panel.Pivot.Y) * panel.Height)).Y;
        Assert.True(head >= bar, $"The words begin at {head}, and the bar ends at {bar}.");
    }

    [Fact]
    public void AtTheTopOfThePictureWordsStandBelowWhoSaysThem()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Eye", at: new(0, 20, -14)) { new Camera() }).Transform.LookAt(Vector3.Zero);
        var sign = game.Add(new GameObject("Far away", at: new(0, 0, 7)) { Signs.Board("sign_gum") });
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var panel = sign.GetInChildren<StaysInPicture>(inactive: true)!.Panel.Rect;
        var head = panel.ToScreen(new(0, (1 - panel.Pivot.Y) * panel.Height)).Y;
        // The greater Y is the lower one, so even the upper edge of the words lies beneath the
        // speaker.
        Assert.True(head > Camera.Main!.ToScreen(sign.Transform.Position).Y);
    }

    /// <summary>In Arabic the canvas stands mirrored, but the world doesn't.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTailOfWordsAtTheEdgePointsAtWhoSaysThem(bool isFromRight)
    {
        using var game = new TestGame();
        // Set before any canvas is built, so that the words are laid out in this direction from
        // the start.
        Canvases.Current.IsFromRight = isFromRight;
        game.Add(new GameObject("Eye", at: new(0, 0, -20)) { new Camera() });
        // The ray goes through a point given in shares of the picture, here .85 of its width. A
        // speaker placed along it appears near the right edge whatever the size of the window.
        var (from, way) = Camera.Main!.Ray(new(.85f, .4f));
        var sign = game.Add(new GameObject("At the edge", at: from + way * 20) { Signs.Board("sign_gum") });
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var words = sign.GetInChildren<StaysInPicture>(inactive: true)!;
        // The panel is pushed inwards to stay in the picture while the tail stays with the
        // speaker. It must point right in both cases, as the world isn't mirrored.
        Assert.True(words.Tail!.Rect.Middle.X > words.Panel.Rect.Middle.X + 30);
    }

    [Fact]
    public void WordsOfSomebodyBesideThePictureDoNotLookIn()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Eye", at: new(0, 0, -20)) { new Camera() });
        // 1 is the right edge, so 1.04 lies just outside the picture.
        var (from, way) = Camera.Main!.Ray(new(1.04f, .5f));
        var sign = game.Add(new GameObject("Outside", at: from + way * 20) { Signs.Board("sign_gum") });
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(.8f);

        var panel = sign.GetInChildren<StaysInPicture>(inactive: true)!.Panel.Rect;
        // This is the panel's left edge. If even that lies beyond the width of the display,
        // nothing of the words can be seen.
        Assert.True(panel.ToScreen(new(-panel.Pivot.X * panel.Width, 0)).X > Display.Current.Pixels.X);
    }

    /// <summary>They stand in the corner where the language begins.</summary>
    [Theory]
    [InlineData(false, .15f)]
    [InlineData(true, .85f)]
    public void SignsStayBelowThePlayersBars(bool isFromRight, float across)
    {
        using var game = new TestGame();
        Canvases.Current.IsFromRight = isFromRight;
        game.Add(new GameObject("Eye", at: new(0, 0, -20)) { new Camera() });
        game.Add(GameHud.Build(76));
        // The stall appears behind the bars: at .15 of the width on the left, or at .85 when the
        // canvas is mirrored.
        var (from, way) = Camera.Main!.Ray(new(across, .95f));
        var place = game.Add(new GameObject("Stall", at: from + way * 20).WithSign("coin", 0, static () => true));
        game.RunFor(.8f);

        var sign = place.GetInChildren<StaysInPicture>(inactive: true)!;
        // Divided by the scale of the canvas, so the limits hold for any size of window. The lower
        // one keeps the sign clear of the bars, the upper one keeps it from sinking too far.
        Assert.InRange(sign.Rect.Middle.Y / Canvases.Current.ScaleOf(sign.GameObject), 190, 300);
    }

    [Fact]
    public void ASignComesInWithItsPlace()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Eye", at: new(0, 0, -20)) { new Camera() });
        game.Add(GameHud.Build(76));
        var place = game.Add(new GameObject("Stall", at: new(-12, 0, 0)).WithSign("coin", 0, static () => true));
        game.RunFor(.8f);

        var sign = place.GetInChildren<StaysInPicture>(inactive: true)!;
        // The stall comes in from the left at .05 a frame, about 240 frames for 12 units. In none
        // of them may the sign leap by more than 20 or slip back by more than 1.
        while (place.Transform.Position.X < 0)
        {
            var before = sign.Rect.Middle.X;
            place.Transform.Position += new Vector3(.05f, 0, 0);
            game.Step();
            Assert.InRange(sign.Rect.Middle.X - before, -1, 20);
        }
    }

    [Fact]
    public void ASignIsSilentForAPlayerWhoOnlyGoesRoundIt()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var words = game.Add(Signs.Board("sign_gum")).GetInChildren<SpeechBubble>(inactive: true)!;
        // Five seconds are added to each absence: 10 and 65 seconds away are too short for the
        // sign to speak again, and 205 are enough.
        Assert.True(IsReadAfter(0));
        Assert.False(IsReadAfter(5));
        Assert.False(IsReadAfter(5));
        Assert.False(IsReadAfter(60));
        Assert.True(IsReadAfter(200));

        // Goes out of the sign's reach, stays there, comes back and gives the words a second to
        // appear.
        bool IsReadAfter(float secondsAway)
        {
            player.Warp(new(0, 0, 12));
            game.RunFor(secondsAway + 5);
            player.Warp(new(0, 0, 2));
            game.RunFor(1);
            return words.IsShown;
        }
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

        // No frame has run since the language changed, so the label must have been rewritten by
        // the change itself.
        Assert.Equal("TAK", bubble.Text.Need<Label>().Text);
    }

    /// <summary>
    /// A boss, for example, is taken back to his pool. His next life would begin with the old words, and nobody else
    /// could speak.
    /// </summary>
    [Fact]
    public void ASpeakerWhoGoesInTheMiddleOfAWordComesBackSilent()
    {
        using var game = new TestGame();
        var sign = game.Add(Signs.Board("sign_gum"));
        sign.GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        game.RunFor(1);
        Assert.True(SpeechBubble.IsAnyShown);

        sign.Active = false;
        // Checked without a frame in between, because a speaker who is switched off gets no
        // further update in which to clear the shared state.
        Assert.False(SpeechBubble.IsAnyShown);
        sign.Active = true;
        game.RunFor(1);
        Assert.False(SpeechBubble.IsAnyShown);
    }

    [Fact]
    public void WordsUnderPrizeCardsCanStillBeReadAfterwards()
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        game.Add(Signs.Board("sign_gum")).GetInChildren<SpeechBubble>(inactive: true)!.Show("sign_gum");
        // Three cards in a row keep the words covered for a while.
        for (var i = 0; i < 3; i++)
            WinningsView.Instance!.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);

        game.WaitFor(static () => !WinningsView.IsOverAll, limit: 20);
        game.RunFor(1);
        // The words' time must not run out beneath the cards: they are still there a second later,
        // and then end by themselves.
        Assert.True(SpeechBubble.IsAnyShown);
        game.WaitFor(static () => !SpeechBubble.IsAnyShown, limit: 10);
    }
}
