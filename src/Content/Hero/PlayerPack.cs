using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Hero.Reactions;
using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Content.Hero;

/// <summary>The backpack, and how the digger carries what is in it.</summary>
internal static class PlayerPack
{
    /// <summary>
    /// World units between pieces. They lie close together: a full load may not hide where the player goes, nor reach
    /// his head.
    /// </summary>
    private static readonly Vector3 Spacing = new(.24f, .15f, .14f);

    /// <summary>
    /// Degrees by which the load leans away from the head. When the digger runs, the head bends back and would go into
    /// it.
    /// </summary>
    private const float Lean = 12;

    public static void AddTo(GameObject player)
    {
        var load = new GameObject("Load", turn: new(-Lean, 0, 0))
        {
            // Pieces are laid from a corner on, three by three: the middle one lies in the mouth of the pack.
            new OnBone { Joint = J.Pack, Place = Digger.LoadPlace - Spacing * new Vector3(1, 0, 1) },
        };
        player.Add(load);
        player.Add(
            new Backpack
            {
                Node = Upgrades.Backpack,
                ItemsHolder = load,
                InitSize = 90,
                OreScale = new(.62f),
                Spacing = Spacing,
            }
        );
        player.Add(new BackpackDataLoader());
        player.Add(new WayOutOfRocks());
        var hop = new PackHop();
        player.Add(hop);
        player.Add(new PlayerAttackSubscriber { OnWeaponHit = { hop.Hop }, OnPickaxeHit = { hop.Hop } });
        player.Add(new PackGrowth());
        player.Add(new DressHop());
    }
}
