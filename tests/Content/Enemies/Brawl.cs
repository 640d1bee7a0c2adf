using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Content.Journey.Tests;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Items;
using Torvik.Skills;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>One fight for a camp, in its cave without rocks.</summary>
/// <param name="Seconds">Seconds until the fight was over.</param>
/// <param name="HealthLeft">0 to 1.</param>
/// <param name="Guard">What the camp's guard did, if it has one.</param>
internal readonly record struct Brawl(bool IsWon, float Seconds, float HealthLeft, GuardWatch Guard)
{
    private const float Longest = 180;

    /// <summary>As many as everybody begins the game with.</summary>
    private const int CupsOfTea = 3;

    /// <summary>The share of health at which the tea comes out.</summary>
    private const float Thirst = .3f;

    /// <summary>By this level of the weapon an average player knows Kettle Rain.</summary>
    private const int FirstSkill = 4;

    /// <summary>By this level of the weapon an average player has something to wear.</summary>
    private const int FirstClothes = 5;

    /// <param name="cave">The id of the cave.</param>
    /// <param name="camp">The name of the camp's object.</param>
    /// <param name="weapon">The level of the weapon that an average player has bought by then.</param>
    /// <param name="item">The id of the thing that he fights with.</param>
    public static Brawl Fight(
        Game game,
        string cave,
        string camp,
        int weapon,
        Manner manner,
        string item = "tin_shovel"
    )
    {
        game.Scenes.Active.Add(CaveList.All.List.First(settings => settings.Id == cave).Asset());
        game.Scenes.Active.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = cave } });
        var player = game.Scenes.Active.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        Fighter.Arm(weapon);
        Wear(player, item);
        player.HealthPotions.Value = CupsOfTea;
        if (weapon >= FirstSkill)
            player.Skills.Upgrade(Skills.Lessons.KettleRain);
        if (weapon >= FirstClothes)
            Wear(player, "pudding_bowl", "potato_sack", "odd_socks");
        var zone = game.Scenes.FindByName(camp)!.Need<CombatZone>();
        var fighter = new Fighter(game, zone, manner);
        fighter.Go(default);
        player.Health.HealFully();
        if (manner != Manner.Motionless)
            game.FrameStarted += () => Help(player);

        var start = Time.Now;
        var guard = new GuardWatch(game);
        var isWon = fighter.Wins(Longest);
        return new(isWon, (float)(Time.Now - start), MathF.Max(0, player.Health.Percent), guard);
    }

    private static void Help(PlayerFacade player)
    {
        player.UseSkills(SkillKind.Fight);
        if (player.Health.Percent < Thirst)
            player.Tea.Drink();
    }

    private static void Wear(PlayerFacade player, params string[] ids)
    {
        foreach (var id in ids)
            player.Inventory.Controller.EquipItem(InventoryItemsCollection.Instance.GetItemById(id)!);
        Game.Current.RunFor(.5f);
    }
}
