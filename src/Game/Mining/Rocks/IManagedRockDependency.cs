using Torvik.Items;

namespace Torvik.Mining;

/// <summary>What all rocks of a cave share.</summary>
public interface IManagedRockDependency
{
    ManagedRockCutModel GetCutModel(ManagedRock rock);

    /// <summary>Lets what still flies go on while its rock leaves.</summary>
    void DetachCutModel(ManagedRockCutModel model);

    /// <summary>Keeps a rock, out of sight and outside the cave, for the next one.</summary>
    void PoolRock(ManagedRock rock);

    SpawnedRockState GetState(ManagedRock rock);

    IResourceFlyingTarget? GetResourcesTarget();

    /// <summary>A loose piece at a place in the world.</summary>
    ResourceFlying SpawnResource(Vector3 place, in RockMaterialPropertyBlockValues colors, SellableResource settings);
}

/// <summary>How a rock comes back from its saved record.</summary>
public readonly record struct SpawnedRockState(bool IsPartiallyMined, bool HasResources);

public readonly record struct SpawnedRockInfo(ManagedRock Rock, bool HasResources);
