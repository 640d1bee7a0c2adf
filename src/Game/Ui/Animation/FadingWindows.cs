namespace Torvik.Ui;

/// <summary>Windows that are there at once, and fade when they go.</summary>
internal static class FadingWindows
{
    public static void Open(this UiAnimScalable window)
    {
        window.InstantShowed();
        ShareKeys(window, true);
    }

    /// <summary>What comes next waits for whatever has the keys: it is not to wait until the window has faded.</summary>
    public static void Leave(this UiAnimScalable window)
    {
        window.Hide();
        ShareKeys(window, false);
    }

    private static void ShareKeys(UiAnimScalable window, bool hasThem)
    {
        foreach (var keys in window.GetAllInChildren<ButtonFocus>(inactive: true))
            keys.Enabled = hasThem;
    }
}
