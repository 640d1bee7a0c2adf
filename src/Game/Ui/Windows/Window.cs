namespace Torvik.Ui;

/// <summary>
/// A page or popup that its <see cref="WindowConfig"/> shows. It is enabled from a show to the end of the next hide.
/// </summary>
public class Window : Component
{
    private TimeScaleRequest? _stillness;

    public UiAnimation UIAnimation { get; private set; } = null!;

    /// <summary>True if the game stands still while the window is read.</summary>
    protected virtual bool StopsTime => false;

    public virtual void Show() => UIAnimation.Show(1);

    public void Show(WindowConfig.Options options)
    {
        ApplyOptions(options);
        Show();
        Enabled = true;
    }

    public void Hide() => UIAnimation.Hide(1);

    public void Hide(WindowConfig.Options options)
    {
        ApplyOptions(options);
        Hide();
    }

    /// <summary>Sets the times for the next shows and hides.</summary>
    public void ApplyOptions(WindowConfig.Options options)
    {
        UIAnimation.ShowDuration = options.Duration;
        UIAnimation.HideDuration = options.Duration;
        UIAnimation.Delay = options.ShowDelay;
        UIAnimation.OutDelay = options.HideDelay;
    }

    protected override void OnCreate()
    {
        UIAnimation = Need<UiAnimation>();
        UIAnimation.OnShow.Add(OnShow);
        UIAnimation.OnHide.Add(OnHide);
        UIAnimation.OnShowEnd.Add(StopTime);
        UIAnimation.OnShowEnd.Add(OnShown);
        UIAnimation.OnHide.Add(LetTimeGoOn);
        UIAnimation.OnHideEnd.Add(() =>
        {
            Enabled = false;
            OnHidden();
        });
        Init();
    }

    /// <summary>Called once, when the window is created.</summary>
    protected virtual void Init() { }

    /// <summary>Called when the window is fully shown.</summary>
    protected virtual void OnShown() { }

    /// <summary>Called when the window begins to appear.</summary>
    protected virtual void OnShow() { }

    /// <summary>Called when the window begins to go.</summary>
    protected virtual void OnHide() { }

    /// <summary>Called when the window is gone.</summary>
    protected virtual void OnHidden() { }

    private void StopTime()
    {
        if (StopsTime)
            _stillness ??= Time.RequestScale(0);
    }

    private void LetTimeGoOn()
    {
        _stillness?.Release();
        _stillness = null;
    }
}
