namespace Torvik.Combat.Forces;

/// <summary>Moves a character against its will, for one physics step or more.</summary>
public interface IForce
{
    /// <summary>It has given its last.</summary>
    bool IsExpired { get; }

    /// <summary>Called once in each step.</summary>
    /// <returns>Units a second.</returns>
    Vector3 Evaluate();
}
