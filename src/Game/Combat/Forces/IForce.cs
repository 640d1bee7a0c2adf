namespace Torvik.Combat.Forces;

/// <summary>Moves a character against its will, for one physics step or more.</summary>
public interface IForce
{
    /// <summary>True once the force is over.</summary>
    bool IsExpired { get; }

    /// <summary>Calculates the force. It is called once in each step.</summary>
    /// <returns>The speed in world units a second.</returns>
    Vector3 Evaluate();
}
