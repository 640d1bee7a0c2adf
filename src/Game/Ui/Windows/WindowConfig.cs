namespace Torvik.Ui;

/// <summary>
/// Shows and hides one window. The window is created when it is first needed, and kept from then on. Two assets with
/// the same name share it.
/// </summary>
public sealed class WindowConfig : ConfigAsset, IEquatable<WindowConfig>
{
    private static readonly Options DefaultOptions = new();

    private Window? _window;

    /// <summary>The template, with a <see cref="Ui.Window"/> and a <see cref="UiAnimation"/> at its root.</summary>
    public Template Prefab { get; set; } = null!;

    public event Action? StartShow;
    public event Action? Shown;
    public event Action? StartHide;
    public event Action? Hidden;

    public bool IsLoaded => _window.Exists();

    public bool IsShown => Window.UIAnimation.IsShowed;

    public Window Window
    {
        get
        {
            Load();
            return _window!;
        }
    }

    public void Load()
    {
        if (IsLoaded)
            return;

        _window = WindowsManager.Instance.Load(Prefab, Name);
        var animation = _window.UIAnimation;
        animation.OnShowEnd.Add(() => Shown?.Invoke());
        animation.OnShow.Add(() => StartShow?.Invoke());
        animation.OnHideEnd.Add(() => Hidden?.Invoke());
        animation.OnHide.Add(() => StartHide?.Invoke());
    }

    public void Show() => Show(DefaultOptions);

    public void Show(Options options) => Window.Show(options);

    public void Hide() => Hide(DefaultOptions);

    public void Hide(Options options) => Window.Hide(options);

    /// <returns>The window; null if it is of another class.</returns>
    public T? GetWindow<T>()
        where T : class => Window as T;

    public bool Equals(WindowConfig? other) => other != null && other.Name == Name;

    public override bool Equals(object? obj) => Equals(obj as WindowConfig);

    public override int GetHashCode() => Name.GetHashCode(StringComparison.Ordinal);

    /// <summary>Times in seconds. The duration counts for showing and for hiding; 0 or less is at once.</summary>
    public readonly record struct Options(float ShowDelay = 0, float HideDelay = 0, float Duration = 0.5f)
    {
        public Options()
            : this(0) { }
    }
}
