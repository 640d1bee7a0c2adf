/*
 * Checks a timed message, a question and the teaser before an advertisement through the calls and
 * clicks that open and close them. Time is advanced by hand with RunFor, so the checks rest on
 * sums of the seconds run so far. The message test also holds the time scale at zero, which its
 * timer has to ignore.
 */
namespace Torvik.Ui.Tests;

public sealed class NoticeTests
{
    /// <summary>
    /// Runs once before the first instance of this class exists, so the registration is in place
    /// before a test here makes its game.
    /// </summary>
    static NoticeTests() => Registry.Use(typeof(NoticeTests).Assembly);

    [Fact]
    public void TheLastNoticeIsReadForItsWholeTimeEvenWhileTheGameStandsStill()
    {
        using var game = new TestGame();
        using var pause = Time.RequestScale(0);

        InfoMessage.Show("first", 1);
        game.RunFor(.8f);
        InfoMessage.Show("second", 1);
        game.RunFor(.8f);
        // At 1.6 s the first notice's second is over, but the second one, shown at 0.8 s, lasts
        // until 1.8 s. A timer left over from the first would have closed it at 1.0 s.
        Assert.Equal((true, "second"), (IsShown, InfoMessage.Instance!.Text.Text));

        game.RunFor(1);
        Assert.False(IsShown);
        InfoMessage.Show("third", 1);
        game.RunFor(.5f);
        Assert.Equal((true, "third"), (IsShown, InfoMessage.Instance!.Text.Text));
    }

    [Fact]
    public void AnAnswerCanLeadToTheNextQuestion()
    {
        using var game = new TestGame();
        var config = WindowTestContent.Question;
        config.Show();
        var popup = config.GetWindow<TestQuestion>()!;
        // The handler shows the next question on the same popup from within the click, so closing
        // after the first answer must not take the second one away.
        popup.Show(new PopupSettings("First"), yesClicked: () => popup.Show(new PopupSettings("Second")));
        game.RunFor(1);

        popup.YesButton.Click();
        game.RunFor(1);
        Assert.Equal((true, "Second"), (config.IsShown, popup.Header.Text));
        popup.YesButton.Click();
        popup.NoButton.Click();
        Assert.False(config.IsShown);
    }

    [Fact]
    public void TheCountdownToAnAdvertisementWaitsForTheOffer()
    {
        using var game = new TestGame();
        var offer = new Offer();
        var config = WindowTestContent.AdTeaser;
        AdTeaserWindow.TotalTime = 2;
        config.GetWindow<AdTeaserWindow>()!.SpecialOffer = offer;
        config.Show();
        game.RunFor(1.5f);

        config.GetWindow<AdTeaserWindow>()!.CloseButton.Click();
        // Of the 2 seconds 1.5 were used up, so a countdown that went on during the offer would
        // end well within these 5.
        game.RunFor(5);
        Assert.False(AdTeaserWindow.IsAdReady);

        offer.Close();
        game.RunFor(1.5f);
        // The whole 2 seconds count again from the closing of the offer. Had the remaining 0.5 s
        // gone on, the advertisement would be ready by now.
        Assert.False(AdTeaserWindow.IsAdReady);
        game.RunFor(1);
        Assert.True(AdTeaserWindow.IsAdReady);
    }

    private static bool IsShown => WindowsManager.Generic.InfoMessage.IsShown;

    /// <summary>
    /// Opening does nothing here, so the offer lasts until the test itself raises Closed.
    /// </summary>
    private sealed class Offer : ISpecialOffer
    {
        public bool CanBuy => true;

        public event Action? Bought;
        public event Action? Closed;

        public void Open(bool isUnasked) { }

        public void Close() => Closed?.Invoke();

        public void Buy() => Bought?.Invoke();
    }
}
