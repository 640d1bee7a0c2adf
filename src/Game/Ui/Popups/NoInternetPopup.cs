namespace Torvik.Ui;

/// <summary>Tells that the connection is gone.</summary>
public sealed class NoInternetPopup : PopupWindowSingleton<NoInternetPopup>
{
    protected override bool StopsTime => true;
}
