namespace Torvik.Mining;

/// <summary>The loaded cave, as its rocks know it.</summary>
public interface ICave
{
    /// <summary>What the keys of everything that the cave saves begin with.</summary>
    string DataKey { get; }

    IManagedRockDependency? RockDependency { get; }
}
