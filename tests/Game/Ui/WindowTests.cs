namespace Torvik.Ui.Tests;

[Content]
public static class WindowTestContent
{
    public static WindowConfig Waiting => Assets.Asset<WindowConfig>(window => window.Prefab = PlainWindow);

    [Key(WindowsManager.AddressableKey)]
    public static GameObject TestWindows() =>
        new("Windows")
        {
            new Canvas(),
            new WindowsManager { GenericWindows = new WindowsManager.GenericUI { ProcessingScreen = Waiting } },
        };

    public static GameObject PlainWindow() =>
        new("Window")
        {
            new UiAnimation { UseGameStateToShowHide = false },
            new Window(),
        };
}

public sealed class WindowTests
{
    private readonly List<string> _events = [];

    static WindowTests() => Registry.Use(typeof(WindowTests).Assembly);

    [Fact]
    public void AWindowIsMadeOnceAndTellsItsPhasesInOrder()
    {
        using var game = new TestGame();
        var config = WindowTestContent.Waiting;
        config.Load();
        config.StartShow += () => _events.Add("show");
        config.Shown += () => _events.Add("shown");
        config.StartHide += () => _events.Add("hide");
        config.Hidden += () => _events.Add("hidden");

        config.Show();
        _events.Remove("hide");
        _events.Remove("hidden");
        config.Show();
        var window = config.Window;
        game.RunFor(0.6f);
        config.Hide();
        game.RunFor(0.6f);
        Assert.False(window.GameObject.Active);
        config.Show(new WindowConfig.Options(0, 0, -1));

        Assert.Equal(["show", "shown", "hide", "hidden", "show", "shown"], _events);
        Assert.Same(window, config.Window);
    }

    [Fact]
    public void TheWaitingScreenStaysUntilTheLastOneHasFinished()
    {
        using var game = new TestGame();
        WaitingScreen.Show(() => _events.Add("first shown"));
        WaitingScreen.Show(() => _events.Add("second shown"));
        game.RunFor(0.6f);
        WaitingScreen.Hide(hiddenCallback: () => _events.Add("first done"));
        Assert.True(WaitingScreen.IsShown);
        WaitingScreen.Hide(hiddenCallback: () => _events.Add("second done"));
        WaitingScreen.Hide();

        Assert.Equal(["second shown", "first shown", "first done", "second done"], _events);
        Assert.False(WaitingScreen.IsShown);
    }

    [Fact]
    public void WhoWaitsForACoverThatGoesTooSoonIsCalledAllTheSame()
    {
        using var game = new TestGame();
        WaitingScreen.Show(() => _events.Add("shown"));
        WaitingScreen.Hide();

        Assert.Equal(["shown"], _events);
    }
}
