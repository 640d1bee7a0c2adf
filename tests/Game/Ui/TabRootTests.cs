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
        Assert.Equal("cards", Open());

        links[2].Button.Click();
        Assert.Equal("letters", Open());
        links[2].Button.Click();
        Assert.Equal("letters", Open());

        string Open() =>
            Assert.Single(links, link => link.Content.IsActive && link.Button.OnObject.Active).Content.GameObject.Name;
    }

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
