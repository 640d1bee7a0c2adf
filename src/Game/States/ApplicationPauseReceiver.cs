namespace Torvik.States;

/// <summary>Tells the controller when the player leaves the game for something else.</summary>
public sealed class ApplicationPauseReceiver : Component
{
    private bool _isUnfocused;
    private bool _isPaused;

    public required GameStateController Controller { get; init; }

    protected override void OnFocus(bool focused)
    {
        _isUnfocused = !focused;
        Tell();
    }

    protected override void OnPause(bool paused)
    {
        _isPaused = paused;
        Tell();
    }

    protected override void OnQuit() => Controller.GameDestroyed();

    /// <summary>
    /// Tells the controller whether the game is paused. A window that is shown again need not have the focus: the
    /// player may still be typing in another one beside it.
    /// </summary>
    private void Tell() => Controller.GamePaused(_isUnfocused || _isPaused);
}
