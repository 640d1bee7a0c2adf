using Orlith.Firebase;
using Orlith.TesterGUI;

namespace Orlith.Tests;

/// <summary>A tester in front of a game with the whole SDK.</summary>
internal sealed class Desk : IDisposable
{
    private readonly TestGame _game = new();

    public Desk(
        string configuration = "{}",
        string remoteValues = "{}",
        bool isDeveloper = true,
        params Type[] services
    )
    {
        File.WriteAllText(Path.Combine(Application.Folders.Persistent, Device.RemoteValueFile.FileName), remoteValues);
        ConfigTools.UsePackagedText(configuration);
        Device.Handset.Current.Privacy.AllowAll();
        Type[] fewest =
        [
            typeof(MonoBehaviourHostService),
            typeof(IMonoBehaviourHostService),
            typeof(TesterGUIService),
            typeof(TesterGUILauncherService),
            typeof(FirebaseRemoteConfigService),
        ];
        Core.UseServices(services.Length > 0 ? services : fewest);
        if (isDeveloper)
            TesterAccess.Open();
        Start();
    }

    /// <summary>Starts the game with all services, and a player who has agreed to everything.</summary>
    public static Desk OfWholeSdk(string configuration = "{}", string remoteValues = "{}") =>
        new(configuration, remoteValues, services: typeof(Core).Assembly.GetTypes());

    public TestGame Game => _game;

    public PaperPainter Paper => field ??= new PaperPainter(_game);

    public ITesterGUIService Overlay => Core.GetService<ITesterGUIService>()!;

    public void Start()
    {
        var isDone = false;
        Core.Initialize(_ => isDone = true);
        _game.WaitFor(() => isDone, 15);
        _game.Step();
    }

    /// <summary>Opens the overlay, if it is shut, and one of its pages.</summary>
    public void Open(string page)
    {
        Overlay.Show();
        Paper.Press(page);
    }

    public void Tap(Key key)
    {
        var input = Overlays.Current.Open.Count > 0 ? Overlays.Current.Input : InputState.Current;
        input.Press(key);
        _game.Step();
        input.Release(key);
        _game.Step();
    }

    /// <summary>
    /// Draws the finger through these points. They are parts of the screen's width and height, from its upper left
    /// corner.
    /// </summary>
    public void Stroke(params Vector2[] way)
    {
        var input = InputState.Current;
        input.BeginTouch(0, way[0] * Display.Current.Pixels);
        foreach (var point in way)
        {
            input.MoveTouch(0, point * Display.Current.Pixels);
            _game.Step();
        }
        input.EndTouch(0);
        _game.Step();
    }

    public void Dispose() => _game.Dispose();
}
