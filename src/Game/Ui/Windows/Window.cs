namespace Torvik.Ui;

/// <summary>
/// A page or popup that its <see cref="WindowConfig"/> shows. It is enabled from a show to the end of the next hide.
/// </summary>
public class Window : Component
{
    private TimeScaleRequest? _stillness;

    public UiAnimation UIAnimation { get; private set; } = null!;

    /// <summary>Whether the game stands still while the window is read.</summary>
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

    /// <summary>For the next shows and hides.</summary>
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

    /// <summary>Once, when the window is made.</summary>
    protected virtual void Init() { }

    /// <summary>The window stands.</summary>
    protected virtual void OnShown() { }

    /// <summary>The window begins to appear.</summary>
    protected virtual void OnShow() { }

    /// <summary>The window begins to go.</summary>
    protected virtual void OnHide() { }

    /// <summary>The window is gone.</summary>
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
