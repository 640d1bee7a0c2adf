namespace Torvik.Boot;

/// <summary>Tells the controller when the player leaves the game for something else.</summary>
public sealed class ApplicationPauseReceiver : Component
{
    public required GameStateController Controller { get; init; }

    protected override void OnFocus(bool focused) => Controller.GamePaused(!focused);

    protected override void OnPause(bool paused) => Controller.GamePaused(paused);

    protected override void OnQuit() => Controller.GameDestroyed();
}
