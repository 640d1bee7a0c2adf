/*
 * Owns one overlay panel and the console behind it, and ties both to the life of the core.
 * Initialize reads the configuration and creates the console. Once the core has started,
 * ReopenAsync applies the remote switch, then either disposes of the console or shows the panel if
 * the configuration asks for it. Show makes the panel at first use and keeps it, so Hide only
 * closes it, and Deinitialize ends it.
 */
using Orlith.Firebase;

namespace Orlith.TesterGUI;

/// <summary>Opens and shuts the overlay, and remembers whether it was open.</summary>
[RequiredServices(typeof(IMonoBehaviourHostService))]
[InitializeAfterServices(typeof(IFirebaseRemoteConfigService))]
public sealed class TesterGUIService : CoreService, ITesterGUIService
{
    private readonly StatusDisplayer _status = new();
    private TesterGUIConfigNode _configuration = new();
    private TesterPanel? _panel;

    public event Action<bool>? OnVisibilityChanged;
    public event Action? Hidden;

    /// <summary>
    /// Asks the list of open overlays instead of keeping a flag, so Show and Hide do nothing when
    /// there is nothing to change.
    /// </summary>
    public bool IsVisible => _panel != null && Overlays.Current.Open.Contains(_panel);

    /// <summary>The console. It collects the log from the start on, even while nobody looks.</summary>
    internal ConsoleLog Console { get; private set; } = null!;

    private static FpsCounterService? FpsCounter => Core.GetService<FpsCounterService>();

    public void Show()
    {
        if (IsVisible || !TesterAccess.IsOpen)
            return;

        // The panel's constructor reads Console, so Initialize must have run before the first
        // Show.
        _panel ??= new TesterPanel(this, _configuration, _status);
        _panel.Open();
        Overlays.Current.Show(_panel);
        Preferences.SetInt(TesterGUIConfigNode.VisibilityPrefsKey, 1);
        OnVisibilityChanged?.Invoke(true);
    }

    public void Hide() => Hide(isRemembered: true);

    public void DisplayStatus(string message) => _status.Show(message);

    public void ShowFPSCounter() => FpsCounter?.Show();

    public void HideFPSCounter() => FpsCounter?.Hide();

    public void PlaceFPSMarker(string description = "")
    {
        if (description.Length > 0)
            Log.InfoFormat("[TesterGUI] Marker: {0}", description);
        FpsCounter?.PlaceFPSMarker();
    }

    public void SetFPSPosition(Area place)
    {
        if (FpsCounter is { } counter)
            counter.Place = place;
    }

    protected override void Initialize()
    {
        _configuration = Core.Config.GetConfigNode<TesterGUIConfigNode>();
        Console = new ConsoleLog(_configuration.Console);
        Core.InitializationSucceeded += OnCoreInitialized;
    }

    protected override void Deinitialize()
    {
        Core.InitializationSucceeded -= OnCoreInitialized;
        // The stored preference stays as it was, so a shutdown doesn't count as the tester closing
        // the overlay. This comes before the panel is dropped, because hiding needs it.
        Hide(isRemembered: false);
        _panel?.End();
        _panel = null;
        Console.Dispose();
    }

    private void OnCoreInitialized()
    {
        // One start reopens the overlay once; a later raise of the event no longer gets here.
        Core.InitializationSucceeded -= OnCoreInitialized;
        ReopenAsync().Forget();
    }

    private async Task ReopenAsync()
    {
        var general = _configuration.GeneralConfiguration;
        // DisableTesterGUI is read only after this await, so that a value the switch sets counts.
        await RemoteSwitch.ApplyAsync(general);
        if (general.DisableTesterGUI)
        {
            Console.Dispose();
            Console.Clear();
            return;
        }

        if (_configuration.ShouldShowOnStart)
            Show();
    }

    private void Hide(bool isRemembered)
    {
        if (!IsVisible)
            return;

        Overlays.Current.Hide(_panel!);
        _panel!.Close();
        if (isRemembered)
            Preferences.SetInt(TesterGUIConfigNode.VisibilityPrefsKey, 0);
        OnVisibilityChanged?.Invoke(false);
        Hidden?.Invoke();
    }
}
