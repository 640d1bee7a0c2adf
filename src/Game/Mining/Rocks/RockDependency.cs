/*
 * Serves managed rocks by passing each request on: cut models go through the resolver, pooled
 * rocks to the storage, and flying ore pieces come out of the shared pools.
 */
using Torvik.Items;

namespace Torvik.Mining;

internal sealed class RockDependency(
    RockObjectResolver poolsStorage,
    RockPrefabsProvider prefabsProvider,
    RockCutModelResolver cutModelResolver,
    IResourceFlyingTarget? resourceTarget
) : IManagedRockDependency
{
    public ManagedRockCutModel GetCutModel(ManagedRock rock) =>
        cutModelResolver.Resolve(rock.PrefabIndex, rock.PartsCount, rock.Transform);

    public void DetachCutModel(ManagedRockCutModel model) => cutModelResolver.Detach(model);

    public void PoolRock(ManagedRock rock) => poolsStorage.Push(rock);

    /// <summary>
    /// The first flag turns true once a part is lost: of 5 parts in the prefab, 4 left gives true,
    /// 5 gives false. The second needs ore among the parts left.
    /// </summary>
    public SpawnedRockState GetState(ManagedRock rock) =>
        new(
            rock.PartsCount < prefabsProvider.GetPartsCount(rock.PrefabIndex),
            prefabsProvider.HasResources(rock.PrefabIndex, rock.PartsCount)
        );

    public IResourceFlyingTarget? GetResourcesTarget() => resourceTarget;

    public ResourceFlying SpawnResource(
        Vector3 place,
        in RockMaterialPropertyBlockValues colors,
        SellableResource settings
    )
    {
        var piece = Pools.Get<ResourceFlying>(settings.PoolData, at: place);
        piece.Initialize(settings, colors.Color);
        return piece;
    }
}
