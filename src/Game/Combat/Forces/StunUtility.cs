namespace Torvik.Combat.Forces;

public static class StunUtility
{
    /// <summary>Does nothing to whoever can't be stunned.</summary>
    public static void Stun(GameObject target, float duration) => target.Get<ICanBeStunned>()?.Stun(duration);
}
