/*
 * Builds small window prefabs and uses them to test how windows and the shared waiting screen
 * show, hide and call back. WindowTestContent supplies the window configs and the "Windows"
 * object, whose manager takes Waiting as its processing screen and Notice as its info message. The
 * tests drive time by hand through TestGame and log each event or callback in _events, so the
 * order of the list is what they check.
 */
namespace Torvik.Ui.Tests;

[Content]
public static class WindowTestContent
{
    /// <summary>
    /// The prefab is given as the method itself, not as an object built here. Being a computed
    /// property, it calls Assets.Asset on each read, so code that subscribes to events should hold
    /// on to one result.
    /// </summary>
    public static WindowConfig Waiting => Assets.Asset<WindowConfig>(window => window.Prefab = PlainWindow);

    public static WindowConfig Notice => Assets.Asset<WindowConfig>(window => window.Prefab = NoticeWindow);

    public static WindowConfig Question => Assets.Asset<WindowConfig>(window => window.Prefab = QuestionWindow);

    public static WindowConfig AdTeaser => Assets.Asset<WindowConfig>(window => window.Prefab = AdTeaserWindow);

    [Key(WindowsManager.AddressableKey)]
    public static GameObject TestWindows() =>
        new("Windows")
        {
            new Canvas(),
            new WindowsManager
            {
                GenericWindows = new() { ProcessingScreen = Waiting, InfoMessage = Notice },
            },
        };

    public static GameObject PlainWindow() =>
        new("Window")
        {
            new UiAnimation { UseGameStateToShowHide = false },
            new Window(),
        };

    /// <summary>
    /// The label sits inside the content object, and InfoMessage gets references to both, so the
    /// two variables must be the same objects that go into the tree.
    /// </summary>
    public static GameObject NoticeWindow()
    {
        var text = new Label();
        var content = new GameObject("Content") { text };
        return new GameObject("Notice")
        {
            content,
            new UiAnimation { UseGameStateToShowHide = false },
            new InfoMessage { Text = text, Content = content },
        };
    }

    /// <summary>
    /// Only the header label and the three keys are placed in the tree; the other labels exist just
    /// to fill TestQuestion's fields.
    /// </summary>
    public static GameObject QuestionWindow()
    {
        var (ok, yes, no) = (Key("ok"), Key("yes"), Key("no"));
        var text = new Label();
        return new GameObject("Question")
        {
            new GameObject("Text") { text },
            ok,
            yes,
            no,
            new UiAnimation { UseGameStateToShowHide = false },
            new TestQuestion
            {
                Header = text,
                Message = new Label(),
                ConfirmText = new Label(),
                CancelText = new Label(),
                OkText = new Label(),
                OkButton = ok.Need<Button>(),
                YesButton = yes.Need<Button>(),
                NoButton = no.Need<Button>(),
            },
        };
    }

    public static GameObject AdTeaserWindow()
    {
        var close = Key("close");
        var (fill, text, group) = (new Image(), new Label(), new CanvasGroup());
        return new GameObject("Teaser")
        {
            new GameObject("Content") { group, fill, text, close },
            new UiAnimation { UseGameStateToShowHide = false },
            new AdTeaserWindow
            {
                FillImage = fill,
                TimeText = text,
                CloseButton = close.Need<Button>(),
                Content = group,
            },
        };
    }

    /// <summary>
    /// The callers fetch the button with Need&lt;Button&gt;(), so it has to be added here.
    /// </summary>
    private static GameObject Key(string name) => new(name) { new Button() };
}

/// <summary>
/// Adds nothing to its base; it gives the generic singleton a concrete type that QuestionWindow can
/// create.
/// </summary>
public sealed class TestQuestion : PopupWindowSingleton<TestQuestion>;

public sealed class WindowTests
{
    /// <summary>
    /// xUnit creates a new test object for each test, so the list starts empty each time.
    /// </summary>
    private readonly List<string> _events = [];

    /// <summary>
    /// Runs once, before the first test object is made, so this assembly is registered before any
    /// TestGame starts.
    /// </summary>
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
        // A repeated Show while the window is already showing must add no second "show" to the
        // list.
        config.Show();
        var window = config.Window;
        game.RunFor(0.6f);
        config.Hide();
        game.RunFor(0.6f);
        Assert.False(window.GameObject.Active);
        // No game time passes after this call, yet "shown" is expected straight away, so with
        // these options the window has to appear at once.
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
        // Two Shows need two Hides: after this first one the screen must still be there. The
        // expected list also fixes the callback order, which is last come first for showing but
        // first come first for hiding.
        WaitingScreen.Hide(hiddenCallback: () => _events.Add("first done"));
        Assert.True(WaitingScreen.IsShown);
        WaitingScreen.Hide(hiddenCallback: () => _events.Add("second done"));
        // One Hide more than there were Shows; the screen must simply stay hidden.
        WaitingScreen.Hide();

        Assert.Equal(["second shown", "first shown", "first done", "second done"], _events);
        Assert.False(WaitingScreen.IsShown);
    }

    [Fact]
    public void WhoWaitsForACoverThatGoesTooSoonIsCalledAllTheSame()
    {
        using var game = new TestGame();
        WaitingScreen.Show(() => _events.Add("shown"));
        // Comes before any game time has passed, so the cover never finishes appearing, but its
        // callback must still run exactly once.
        WaitingScreen.Hide();

        Assert.Equal(["shown"], _events);
    }

    [Fact]
    public void AWaitThatBeginsAsTheCoverGoesKeepsIt()
    {
        using var game = new TestGame();
        WaitingScreen.Show();
        game.RunFor(0.6f);
        // The handler begins a new wait in the middle of the hiding. That wait has to keep the
        // cover up, and its "shown" has to come before "first done".
        WaitingScreen.OnHide += () => WaitingScreen.Show(() => _events.Add("shown"));

        WaitingScreen.Hide(hiddenCallback: () => _events.Add("first done"));
        Assert.True(WaitingScreen.IsShown);
        // Ends the wait that the handler began. "shown" is expected only once, so this Hide must
        // not lead to another wait.
        WaitingScreen.Hide();

        Assert.False(WaitingScreen.IsShown);
        Assert.Equal(["shown", "first done"], _events);
    }
}
