namespace Torvik.Combat.Forces;

/// <summary>Acts in a single physics step. A wind sends one in each.</summary>
/// <param name="force">The speed in world units a second.</param>
public sealed class OneUseForce(Vector3 force) : IForce
{
    public bool IsExpired { get; private set; }

    public Vector3 Evaluate()
    {
        IsExpired = true;
        return force;
    }
}
