namespace Torvik.Ui;

/// <summary>Tells the player that the connection is gone.</summary>
public sealed class NoInternetPopup : PopupWindowSingleton<NoInternetPopup>
{
    protected override bool StopsTime => true;
}
