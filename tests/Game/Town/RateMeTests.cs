/*
 * Checks when a player is asked to rate the game and which pages the answer opens. Arrange puts
 * the remote texts, the window's configuration and a recording shell into static places, so it
 * runs after the TestGame is made and before the question can come. Place builds the trigger and
 * the player, and Visit walks the player in and out and notes whether the question came. Answers
 * are given through the window's buttons or RateClicked.
 */
using Torvik.Monetization;
using Torvik.Ui;
using Velmora;

namespace Torvik.Town.Tests;

[Content]
public static class RateMeTestContent
{
    public static WindowConfig Question => Assets.Asset<WindowConfig>(window => window.Prefab = QuestionWindow);

    public static GameObject QuestionWindow()
    {
        // The window is given this array after the loop has filled it, so the index of a button is
        // the index of its star.
        var (stars, later) = (new Button[5], new Button());
        var root = new GameObject("Question") { new GameObject("Later") { later } };
        for (var i = 0; i < stars.Length; i++)
            root.Add(new GameObject("Star") { (stars[i] = new Button()) });
        root.Add(new UiAnimation { UseGameStateToShowHide = false });
        root.Add(new RateMeWindow { Stars = stars, LaterButton = later });
        return root;
    }
}

public sealed class RateMeTests
{
    private const string Page = "https://example.org/game";

    /// <summary>
    /// Runs once before the first test, so that the content above is registered when Question is
    /// used.
    /// </summary>
    static RateMeTests() => Registry.Use(typeof(RateMeTests).Assembly);

    [Fact]
    public void EveryThirdVisitAsksUntilThePlayerHasAnswered()
    {
        using var game = new TestGame();
        var browser = Arrange(new() { ["RATE_ME_GP_LINK"] = Page });
        var knowsTheGame = Assets.Create<Conditions.GenericCondition>("knows the game");
        var player = Place(game, new RateMePopupTrigger { ActiveConditions = [knowsTheGame], ShowDelay = .5f });

        // These two visits come before the condition is met and must not count. If they did, the
        // first visit of the next six would already bring the question.
        Assert.Equal("..", Visit(game, player, 2));
        knowsTheGame.SetMetStatus(true);
        Assert.Equal("..x..x", Visit(game, player, 6));
        // Two visits without a question, then the third by hand, because Visit would put the
        // question off with the later button instead of answering.
        Visit(game, player, 2);
        player.Position = default;
        game.RunFor(1);
        RateMeWindow.Instance!.Stars[1].Click();

        Assert.Equal([Page], browser.Opened);
        Assert.Equal("......", Visit(game, player, 6));
    }

    /// <summary>
    /// With a count of 1 the first visit would ask, so each row alone has to prevent it: the switch
    /// is off, the review version equals the running one, the link is empty, or it is no web
    /// address.
    /// </summary>
    [Theory]
    [InlineData("RATE_ME_ACTIVE", "false")]
    [InlineData("REVIEW_MODE", "1.2.3")]
    [InlineData("RATE_ME_GP_LINK", "")]
    [InlineData("RATE_ME_GP_LINK", "file:///etc/passwd")]
    public void NobodyIsAskedInVain(string key, string value)
    {
        using var game = new TestGame();
        Application.Identity = new("Company", "Game", "1.2.3");
        // The second entry replaces the first when the key is the same, so the link rows take the
        // good link away.
        Arrange(new() { ["RATE_ME_GP_LINK"] = Page, [key] = value });

        var player = Place(game, new RateMePopupTrigger { EntersCountToShow = 1 });

        Assert.Equal(".", Visit(game, player, 1));
    }

    [Fact]
    public void FewStarsLeadOverAnotherPageIfThePublisherWantsIt()
    {
        using var game = new TestGame();
        var browser = Arrange(new() { ["RATE_ME_GP_LINK"] = Page, ["RATE_ME_USE_ALT_LINK_GP"] = "true" });
        WindowsManager.Generic.RateMe!.Show();

        RateMeWindow.Instance!.RateClicked(3);
        RateMeWindow.Instance.RateClicked(4);

        // Two answers open three pages: 3 leads to the other page and then to the usual one, 4
        // straight to the usual one.
        Assert.Equal([Page + "354", Page, Page], browser.Opened);
    }

    private static Browser Arrange(EditorRemoteConfig texts)
    {
        RemoteConfig.Config = texts;
        WindowsManager.Generic.RateMe = RateMeTestContent.Question;
        var browser = new Browser();
        Application.Shell = browser;
        return browser;
    }

    /// <summary>
    /// The player starts 9 away, outside the trigger's radius of 2, so that the first move to the
    /// middle counts as an entry.
    /// </summary>
    private static Transform Place(TestGame game, RateMePopupTrigger trigger)
    {
        game.Add(
            new GameObject("Square")
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                trigger,
            }
        );
        return game.Add(
            new GameObject("Player", at: new(9, 0, 0), tag: TagTrigger.PlayerTag)
            {
                new SphereCollider { Radius = .5f },
                new Rigidbody { Kinematic = true },
            }
        ).Transform;
    }

    /// <returns>A text with an x for each visit at which the question came.</returns>
    private static string Visit(TestGame game, Transform player, int times)
    {
        var answers = "";
        for (var i = 0; i < times; i++)
        {
            player.Position = default;
            // Has to be longer than the trigger's ShowDelay, which is .5 in the first test, or the
            // question would be missed.
            game.RunFor(1);
            var isAsked = WindowsManager.Generic.RateMe!.IsShown;
            answers += isAsked ? 'x' : '.';
            if (isAsked)
                RateMeWindow.Instance!.LaterButton.Click();
            // Leaving, and a second for the trigger to notice it, make the next round a new entry.
            player.Position = new(9, 0, 0);
            game.RunFor(1);
        }
        return answers;
    }

    private sealed class Browser : IShell
    {
        public List<string> Opened { get; } = [];

        /// <summary>
        /// Notes the address and reports success without opening anything.
        /// </summary>
        public bool Open(string target)
        {
            Opened.Add(target);
            return true;
        }
    }
}
