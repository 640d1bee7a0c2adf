namespace Torvik.Ui;

/// <summary>The window for questions and messages of any feature.</summary>
public sealed class GenericPopup : PopupWindowSingleton<GenericPopup>
{
    /// <summary>Opens it with two buttons.</summary>
    public static void Ask(PopupSettings settings, Action? yesClicked = null, Action? noClicked = null)
    {
        WindowsManager.Generic.GenericPopup.Show();
        Instance!.Show(settings, yesClicked, noClicked);
    }
}
