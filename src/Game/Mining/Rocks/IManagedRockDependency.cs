using Torvik.Items;

namespace Torvik.Mining;

/// <summary>The services that all rocks of a cave share.</summary>
public interface IManagedRockDependency
{
    ManagedRockCutModel GetCutModel(ManagedRock rock);

    /// <summary>Separates the parts from their rock, so that those in the air fly on while it goes.</summary>
    void DetachCutModel(ManagedRockCutModel model);

    /// <summary>Keeps a rock for the next cave, out of sight and outside of the present one.</summary>
    void PoolRock(ManagedRock rock);

    SpawnedRockState GetState(ManagedRock rock);

    IResourceFlyingTarget? GetResourcesTarget();

    /// <summary>Creates a loose piece of ore at a place in the world.</summary>
    ResourceFlying SpawnResource(Vector3 place, in RockMaterialPropertyBlockValues colors, SellableResource settings);
}

/// <summary>The state in which a rock comes back from its saved record.</summary>
public readonly record struct SpawnedRockState(bool IsPartiallyMined, bool HasResources);

public readonly record struct SpawnedRockInfo(ManagedRock Rock, bool HasResources);
