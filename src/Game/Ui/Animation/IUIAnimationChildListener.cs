namespace Torvik.Ui;

/// <summary>A component below a <see cref="UiAnimation"/> that wants to know its phases.</summary>
public interface IUIAnimationChildListener
{
    GameObject GameObject { get; }

    void OnShow();
    void OnHide();
    void OnShowEnd();
    void OnHideEnd();
}
