namespace Torvik.Combat.Forces;

public static class StunUtility
{
    /// <summary>Stuns an object. It does nothing if that can't be stunned.</summary>
    public static void Stun(GameObject target, float duration) => target.Get<ICanBeStunned>()?.Stun(duration);
}
