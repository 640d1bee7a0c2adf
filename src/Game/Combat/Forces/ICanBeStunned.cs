namespace Torvik.Combat.Forces;

/// <summary>An object that sees stars after a heavy blow, and can do nothing until that is over.</summary>
public interface ICanBeStunned
{
    /// <param name="duration">Seconds. A second stun doesn't make the first longer.</param>
    void Stun(float duration);
}
