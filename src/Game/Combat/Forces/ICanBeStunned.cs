namespace Torvik.Combat.Forces;

/// <summary>Sees stars after a heavy blow, and does nothing meanwhile.</summary>
public interface ICanBeStunned
{
    /// <param name="duration">Seconds. A second stun doesn't make the first longer.</param>
    void Stun(float duration);
}
