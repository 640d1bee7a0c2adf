namespace Torvik.Combat.Forces;

/// <summary>Whoever can be pushed, pulled and blown about.</summary>
public interface IExternalForceManager
{
    Transform Transform { get; }

    /// <summary>Does nothing while forces are disabled.</summary>
    void ApplyExternalForce(IForce force);

    void EnableExternalForces();

    /// <summary>Also forgets the forces that are at work.</summary>
    void DisableExternalForces();
}
