using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Content.Hero;

/// <summary>Lays the rocks of the practice ground.</summary>
public sealed class PracticeCave : Component, ICave
{
    public string DataKey => "practice";

    [Runtime]
    public IManagedRockDependency? RockDependency { get; private set; }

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
