using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Items;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>One fight for a camp, in its cave without rocks.</summary>
/// <param name="Seconds">Until it was over.</param>
/// <param name="HealthLeft">0 to 1.</param>
internal readonly record struct Brawl(bool IsWon, float Seconds, float HealthLeft)
{
    private const float Longest = 180;

    /// <summary>By this level of the weapon an average player has something to wear.</summary>
    private const int FirstClothes = 5;

    /// <param name="cave">Its id.</param>
    /// <param name="camp">The name of its object.</param>
    /// <param name="weapon">The level that an average player has bought by then.</param>
    public static Brawl Fight(Game game, string cave, string camp, int weapon, Manner manner)
    {
        game.Scenes.Active.Add(CaveList.All.List.First(settings => settings.Id == cave).Asset());
        game.Scenes.Active.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = cave } });
        var player = game.Scenes.Active.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        Fighter.Arm(weapon);
        if (weapon >= FirstClothes)
            Dress(player);
        var zone = game.Scenes.FindByName(camp)!.Need<CombatZone>();
        var fighter = new Fighter(game, zone, manner);
        fighter.Go(default);
        player.Health.HealFully();

        var start = Time.Now;
        var isWon = fighter.Wins(Longest);
        return new(isWon, (float)(Time.Now - start), MathF.Max(0, player.Health.Percent));
    }

    private static void Dress(PlayerFacade player)
    {
        foreach (var id in (string[])["pudding_bowl", "potato_sack", "odd_socks"])
            player.Inventory.Controller.EquipItem(InventoryItemsCollection.Instance.GetItemById(id)!);
        Game.Current.RunFor(.5f);
    }
}
