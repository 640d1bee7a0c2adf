namespace Torvik.Ui;

/// <summary>
/// The object to which all windows are added. It is created when the first is needed; a <see cref="GenericUi"/> keeps
/// it when scenes change.
/// </summary>
public sealed class WindowsManager : Component
{
    public const string AddressableKey = "WindowsManager";

    private static readonly PerGame<WindowsManager?> Host = new();

    private readonly Dictionary<string, Window> _windows = new(8);
    private GameObject _parent = null!;

    public GenericUI GenericWindows { get; set; } = new();

    public static WindowsManager Instance
    {
        get
        {
            if (Host.Value.OrNull() is { } known)
                return known;

            var host = Game.Current.Scenes.Find<WindowsManager>() ?? CreateInstance();
            Host.Value = host;
            host.Init();
            return host;
        }
    }

    public static GenericUI Generic => Instance.GenericWindows;

    /// <returns>The window that is known by the key, or a new one.</returns>
    public Window Load(Template template, string key)
    {
        if (_windows.TryGetValue(key, out var known) && known.Exists())
            return known;
        return _windows[key] = CreateWindow(template);
    }

    /// <returns>The new window, which is hidden. Listeners for its end hear nothing before it is shown.</returns>
    public Window CreateWindow(Template template)
    {
        var window = template.Spawn<Window>(_parent);
        window.UIAnimation.Init();
        return window;
    }

    private static WindowsManager CreateInstance() => Registry.Template(AddressableKey).Spawn<WindowsManager>();

    private void Init() => _parent = GetInChildren<Canvas>(inactive: true)?.GameObject ?? GameObject;

    /// <summary>Windows that many features use.</summary>
    public sealed class GenericUI
    {
        public WindowConfig InfoMessage { get; set; } = null!;

        /// <summary>Use <see cref="WaitingScreen"/> to show it, which counts its callers.</summary>
        public WindowConfig ProcessingScreen { get; set; } = null!;
        public WindowConfig LoadingWindow { get; set; } = null!;
        public WindowConfig GenericPopup { get; set; } = null!;
        public WindowConfig NoInternetPopup { get; set; } = null!;
        public WindowConfig? RateMe { get; set; }

        /// <summary>Use <see cref="Monetization.NoAdsPopup"/> to show it.</summary>
        public WindowConfig NoAds { get; set; } = null!;
    }
}
