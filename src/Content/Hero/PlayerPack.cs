using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Items;

namespace Torvik.Content.Hero;

/// <summary>The backpack, and how the digger carries what is in it.</summary>
internal static class PlayerPack
{
    public static void AddTo(GameObject player)
    {
        var load = new GameObject("Load")
        {
            new OnBone { Joint = J.Pack, Place = Digger.LoadPlace },
        };
        player.Add(load);
        player.Add(
            new Backpack
            {
                Node = Upgrades.Backpack,
                ItemsHolder = load,
                InitSize = 90,
                OreScale = new(.62f),
                // Close above each other: a full load may not hide where the player goes.
                Spacing = new(.24f, .15f, .2f),
            }
        );
        player.Add(new BackpackDataLoader());
        player.Add(new WayOutOfRocks());
        player.Add(new PackHop());
        player.Add(new PackGrowth());
        player.Add(new DressHop());
    }
}
