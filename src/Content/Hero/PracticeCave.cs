using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Content.Hero;

/// <summary>Lays the rocks of the practice ground. Before that it forgets which of them were cleared.</summary>
[Order(-40)]
public sealed class PracticeCave : Component, ICave
{
    public string DataKey => "practice";

    [Runtime]
    public IManagedRockDependency? RockDependency { get; private set; }

    // After the container, and before the rocks read it.
    protected override void OnCreate() => Need<SaveContainerContext>().Container.Clear();

    protected override void OnStart()
    {
        Looks.Base = SceneLook.Cave;
        if (RocksGenerator.Instance is not { } generator)
            return;

        var target = Game.Current.Scenes.Find<Backpack>();
        RockDependency = generator.CreateRockDependencies(target);
        GetInChildren<RocksChunksRoot>()!.LoadChunks(this, generator).Forget();
    }
}
