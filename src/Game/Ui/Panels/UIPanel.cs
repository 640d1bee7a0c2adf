namespace Torvik.Ui;

/// <summary>A screen or popup that is part of the scene. Its <see cref="UiAnimScalable"/> shows and hides it.</summary>
public class UIPanel : Component
{
    /// <summary>The animation of the panel; null for the one on its own object.</summary>
    public UiAnimScalable? Anim { get; set; }

    public bool IsShown => Anim?.IsShown ?? false;

    public event Action? OnShow;
    public event Action? OnShowEnd;
    public event Action? OnHide;
    public event Action? OnHideEnd;

    public void Show() => Anim?.Show();

    public void Hide() => Anim?.Hide();

    protected override void OnCreate()
    {
        Anim ??= Need<UiAnimScalable>();
        Anim.OnShowAction += AnimShow;
        Anim.OnShownAction += AnimShowEnd;
        Anim.OnHideAction += AnimHide;
        Anim.OnHiddenAction += AnimHideEnd;
    }

    protected override void OnDestroy()
    {
        if (Anim is null)
            return;
        Anim.OnShowAction -= AnimShow;
        Anim.OnShownAction -= AnimShowEnd;
        Anim.OnHideAction -= AnimHide;
        Anim.OnHiddenAction -= AnimHideEnd;
    }

    /// <summary>Called when the panel begins to appear.</summary>
    protected virtual void OnAnimShow() { }

    protected virtual void OnAnimShowEnd() { }

    /// <summary>Called when the panel begins to go.</summary>
    protected virtual void OnAnimHide() { }

    protected virtual void OnAnimHideEnd() { }

    private void AnimShow()
    {
        OnShow?.Invoke();
        OnAnimShow();
    }

    private void AnimShowEnd()
    {
        OnShowEnd?.Invoke();
        OnAnimShowEnd();
    }

    private void AnimHide()
    {
        OnHide?.Invoke();
        OnAnimHide();
    }

    private void AnimHideEnd()
    {
        OnHideEnd?.Invoke();
        OnAnimHideEnd();
    }
}
