namespace Torvik.Multiplayer;

/// <summary>Hears from a defender's clip when it shoots.</summary>
public sealed class DefenderAnimatorListener : Component
{
    public event Action? Shoot;

    /// <summary>Called by the clip.</summary>
    public void OnShoot() => Shoot?.Invoke();
}
