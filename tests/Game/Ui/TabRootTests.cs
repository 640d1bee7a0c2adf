/*
 * Checks that TabRoot opens the first page at the start and then keeps one page open, chosen by
 * click or by swipe. MakeLink builds a button and a page on objects of their own, which each test
 * hangs under its screen before the scene is added. For swipes a SwipeHandler on the same object
 * passes its result to TabRoot.Turn, and the test plays a mouse drag step by step.
 */
namespace Torvik.Ui.Tests;

public sealed class TabRootTests
{
    [Fact]
    public void OnePageIsOpenAtATimeBeginningWithTheFirst()
    {
        using var game = new TestGame();
        var links = new[] { "cards", "offers", "letters" }.Select(MakeLink).ToList();
        var screen = new GameObject("Screen") { new Canvas() };
        foreach (var link in links)
        {
            screen.Add(link.Button.GameObject);
            screen.Add(link.Content.GameObject);
        }
        screen.Add(new TabRoot { Links = links });
        game.Add(screen);
        // No step has run, so the first page opens as soon as the screen is added.
        Assert.Equal("cards", Open());

        links[2].Button.Click();
        Assert.Equal("letters", Open());
        // A click on the open tab must not close it.
        links[2].Button.Click();
        Assert.Equal("letters", Open());

        // Single fails unless exactly one link has both its page active and its button lit, so
        // each call also checks that the rest are closed.
        string Open() =>
            Assert.Single(links, link => link.Content.IsActive && link.Button.OnObject.Active).Content.GameObject.Name;
    }

    /// <summary>
    /// A swipe to the left opens the next page. To the right there is none before the first, 30 is
    /// too short, and 200 across with 300 down is more of a vertical move, so these stay on cards.
    /// </summary>
    [Theory]
    [InlineData(-200, 0, "offers")]
    [InlineData(200, 0, "cards")]
    [InlineData(-30, 0, "cards")]
    [InlineData(-200, 300, "cards")]
    public void ASwipeTurnsToTheNextPage(float right, float down, string opens)
    {
        using var game = new TestGame();
        var links = new[] { "cards", "offers" }.Select(MakeLink).ToList();
        var root = new TabRoot { Links = links };
        game.Add(
            new GameObject("Screen")
            {
                new Canvas(),
                new GameObject("Pages")
                {
                    new Image(),
                    root,
                    new SwipeHandler { Swiped = { root.Turn } },
                    links[0].Button.GameObject,
                    links[1].Button.GameObject,
                    links[0].Content.GameObject,
                    links[1].Content.GameObject,
                }.Fill(),
            }
        );
        game.Step();
        var input = InputState.Current;
        var start = Display.Current.Pixels / 2;

        input.MoveMouse(start);
        input.Press(MouseButton.Left);
        game.Step();
        // Moves in quarters with a step after each. Quarters are exact as floats, so the last part
        // is 1 and the full way is covered.
        for (var part = .25f; part <= 1; part += .25f)
        {
            input.MoveMouse(start + new Vector2(right, down) * part);
            game.Step();
        }
        input.Release(MouseButton.Left);
        game.Step();

        Assert.Equal(opens, root.CurrentLink!.Content.GameObject.Name);
    }

    /// <summary>
    /// The two objects need not be kept, as the components lead back to them through GameObject.
    /// The page's object carries the name that the tests compare.
    /// </summary>
    private static TabLink MakeLink(string name)
    {
        var (on, off) = (new GameObject("On"), new GameObject("Off"));
        var button = new TabButton { OnObject = on, OffObject = off };
        var content = new TabContent();
        _ = new GameObject("Tongue") { on, off, new Button(), button };
        _ = new GameObject(name) { content };
        return new TabLink(button, content);
    }
}
