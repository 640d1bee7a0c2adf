namespace Torvik.Ui;

/// <summary>Tells that the connection is gone. The game stands still while it is read.</summary>
public sealed class NoInternetPopup : PopupWindowSingleton<NoInternetPopup>
{
    private TimeScaleRequest? _pause;

    protected override void OnShown()
    {
        base.OnShown();
        _pause ??= Time.RequestScale(0);
    }

    protected override void OnHide()
    {
        _pause?.Release();
        _pause = null;
        base.OnHide();
    }
}
