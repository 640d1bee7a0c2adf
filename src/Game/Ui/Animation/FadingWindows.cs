namespace Torvik.Ui;

/// <summary>Lets windows fade when they go; they are there at once when they come.</summary>
internal static class FadingWindows
{
    public static void Open(this UiAnimScalable window)
    {
        window.InstantShowed();
        ShareKeys(window, true);
    }

    /// <summary>
    /// Hides a window and gives the keys back at once. The next window waits for them, and should not wait until this
    /// one has faded.
    /// </summary>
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
