using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Covers everything while a match is being set up, and while its place loads.</summary>
public sealed class ConnectingWindow : WindowSingleton<ConnectingWindow>
{
    /// <summary>Wishes for nothing but to leave.</summary>
    public required Page<MatchLobby, bool> Page { get; init; }

    /// <summary>The mode of the screen meanwhile.</summary>
    public UiAnimState? State { get; set; }

    /// <returns>False when it was never shown.</returns>
    public static bool TryHiding()
    {
        if (Instance is not { } window)
            return false;
        window.Hide();
        return true;
    }

    protected override void OnShow()
    {
        base.OnShow();
        State?.ChangeAndRegister();
    }

    protected override void OnHide()
    {
        base.OnHide();
        State?.ChangeToPreviousState();
    }
}
