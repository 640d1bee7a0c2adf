namespace Torvik.Mining;

/// <summary>The loaded cave, as its rocks see it.</summary>
public interface ICave
{
    /// <summary>The beginning of the keys of everything that the cave saves.</summary>
    string DataKey { get; }

    IManagedRockDependency? RockDependency { get; }
}
