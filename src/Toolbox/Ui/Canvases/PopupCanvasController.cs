namespace Torvik.Ui;

/// <summary>Switches a canvas for popups off while none of them is visible.</summary>
public sealed class PopupCanvasController : Component
{
    private readonly List<UiAnimation> _animations = [];
    private Canvas _canvas = null!;

    /// <summary>The camera that draws only for this canvas.</summary>
    public Camera? CanvasCamera { get; set; }

    public bool DontDisableCamera { get; set; }

    /// <summary>Whether every animation below counts, not only those that follow the state of the game.</summary>
    public bool SearchAllUiAnims { get; set; }

    public void SetCanvas(bool isOn)
    {
        _canvas.Enabled = isOn;
        if (CanvasCamera.Exists() && !DontDisableCamera)
            CanvasCamera.Enabled = isOn;
    }

    protected override void OnCreate()
    {
        _canvas = Need<Canvas>();
        foreach (var animation in GetAllInChildren<UiAnimation>(inactive: true))
        {
            if (!animation.UseGameStateToShowHide && !SearchAllUiAnims)
                continue;
            _animations.Add(animation);
            animation.OnShow.Add(Refresh);
            animation.OnHideEnd.Add(Refresh);
        }

        SetCanvas(false);
    }

    protected override void OnDestroy()
    {
        foreach (var animation in _animations)
        {
            animation.OnShow.Remove(Refresh);
            animation.OnHideEnd.Remove(Refresh);
        }
    }

    // This asks all popups instead of counting. Popups that begin hidden report that they hide without ever having
    // shown.
    private void Refresh() => SetCanvas(_animations.Exists(static popup => popup.IsShowed || popup.IsAnimating));
}
