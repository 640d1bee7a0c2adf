namespace Torvik.Combat.Forces;

/// <summary>An object that can be pushed, pulled and blown about.</summary>
public interface IExternalForceManager
{
    Transform Transform { get; }

    /// <summary>Adds a force. It does nothing while forces are disabled.</summary>
    void ApplyExternalForce(IForce force);

    void EnableExternalForces();

    /// <summary>Switches forces off, and forgets those that are at work.</summary>
    void DisableExternalForces();
}
