namespace Torvik.Multiplayer;

/// <summary>Notices when a guard's clip shoots.</summary>
public sealed class DefenderAnimatorListener : Component
{
    public event Action? Shoot;

    /// <summary>Called by the clip.</summary>
    public void OnShoot() => Shoot?.Invoke();
}
