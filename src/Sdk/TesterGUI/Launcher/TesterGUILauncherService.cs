/*
 * Looks at the input on each update of the host and shows or hides the tester GUI. While the GUI
 * is visible, OnUpdate only asks IsShutWished; otherwise the opening key or a finished stroke
 * leads to Open, which shows the GUI or asks for the password first. Initialize has to run before
 * OnUpdate, since it sets the service and the trace and subscribes last.
 */
namespace Orlith.TesterGUI;

/// <summary>
/// Opens the overlay for a key, or for a stroke through the corners of the screen, and shuts it for the back key.
/// </summary>
[RequiredServices(typeof(IMonoBehaviourHostService), typeof(ITesterGUIService))]
public sealed class TesterGUILauncherService : CoreService
{
    private const Key OpeningKey = Key.F10;
    private const int FewestCorners = 3;

    private TesterGUIConfigNode _configuration = new();
    private ITesterGUIService _service = null!;
    /// <summary>
    /// Null if the configured sequence has fewer than three corners. Then only the key opens the
    /// overlay.
    /// </summary>
    private CornerTrace? _trace;

    protected override void Initialize()
    {
        _configuration = Core.Config.GetConfigNode<TesterGUIConfigNode>();
        _service = Core.GetService<ITesterGUIService>()!;
        if (_configuration.LauncherConfiguration.Sequence.Count >= FewestCorners)
            _trace = new CornerTrace(_configuration.LauncherConfiguration);
        else
            Log.InfoFormat("[{0}] The sequence of corners is too short to be heard", nameof(TesterGUILauncherService));
        Core.MonoBehaviourHost!.Update += OnUpdate;
    }

    /// <summary>
    /// Takes off the handler that Initialize added; otherwise the host would go on calling this
    /// service.
    /// </summary>
    protected override void Deinitialize() => Core.MonoBehaviourHost!.Update -= OnUpdate;

    private void OnUpdate()
    {
        if (_service.IsVisible)
        {
            if (IsShutWished())
                _service.Hide();
            // Returns even after hiding. The same key opens and shuts, so going on would let one
            // press do both.
            return;
        }
        // The switch in the configuration bars only the opening. An overlay that is visible
        // already can still be shut.
        if (
            (InputState.Current.Keys.WasPressed(OpeningKey) || IsTraced())
            && !_configuration.GeneralConfiguration.DisableTesterGUI
        )
            Open();
    }

    private bool IsShutWished()
    {
        var overlays = Overlays.Current;
        var keys = overlays.Input.Keys;
        // The opening key shuts the overlay without further conditions, since && binds tighter
        // than ||. The conditions below hold for Escape alone.
        return keys.WasPressed(OpeningKey)
            || keys.WasPressed(Key.Escape)
                && !overlays.HasKeys
                && _configuration.LauncherConfiguration.AllowClosingWithBack
                // An overlay that lies above this one is shut first.
                && overlays.Open.Last(static overlay => overlay.TakesInput) is TesterPanel;
    }

    private bool IsTraced()
    {
        var pointer = InputState.Current.Pointer;
        if (_trace == null || !pointer.IsDown)
            return false;
        // A new press starts the sequence afresh, so it can't be put together from several short
        // strokes.
        if (pointer.WasPressed)
            _trace.Reset();
        return _trace.Follow(pointer.Position, Display.Current.Pixels);
    }

    private void Open()
    {
        // With neither open access nor a password, nothing happens. With a password, the prompt
        // calls Show once TryOpen accepts the typed text.
        if (TesterAccess.IsOpen)
            _service.Show();
        else if (TesterAccess.HasPassword)
            PasswordPrompt.Show("Tester GUI", TesterAccess.TryOpen, _service.Show);
    }
}
