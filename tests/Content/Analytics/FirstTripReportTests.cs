/*
 * Plays the first trip of a new player, from the first rocks over the way home, the sale and one
 * pickaxe upgrade to his death, and compares the analytics log with one expected text. The log is
 * collected from before the first day begins, so a line that is missing, doubled or out of order
 * fails the comparison. Only the fullness of the backpack and the price of the upgrade are read
 * from the running game.
 */
using Device;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Mining;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Analytics.Tests;

public sealed class FirstTripReportTests
{
    /// <summary>
    /// The 80 coins of the sale follow from FillBackpack, which packs 40 pieces worth 2 each. The
    /// fullness is written with at most three decimals.
    /// </summary>
    private static string Expected(float fullness, int price) =>
        $"""
            user Status = "Production"
            tutorial step -1
            user equipped_pickaxe = "HandMeDown"
            user equipped_weapon = "TinShovel"
            user equipped_helmet = "WorkHelmet"
            user equipped_armour = "WorkWaistcoat"
            user equipped_boots = "WorkBoots"
            user equipped_backpack = "WorkBackpack"
            event cave_opened cave_name="root_cellar"
            tutorial step 20
            event area_action action="cleared" type_area="resources" name_cave="root_cellar" id_area="root_cellar_first_rocks"
            event returned_main_screen cave_name="root_cellar" id_area="root_cellar_first_rocks" backpack_fullness={fullness:0.###}
            tutorial step 50
            earned 40 main from tutorial
            tutorial step 70
            event shop type_currency="main" double=false amount=80
            earned 80 main from resources
            tutorial step 90
            user level_pickaxe = 2
            paid {price} main for 1 pickaxe (upgrade)
            event currency_spent currency="main" source="pickaxe" amount={price}
            event area_action action="character_died" type_area="hub" name_cave="none" id_area="town"
            """;

    /// <summary>The parameters that every event carries.</summary>
    private const string OfAll = " caves_numer=1 player_status=\"Production\"";

    [Fact]
    public void WhatThePlayerDoesIsReportedOnceAndInItsOrder()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        Handset.Current.Privacy.AllowAll();
        // Only the exact text of the shared parameters is cut out. A line that carries other
        // values there keeps them and fails the comparison.
        DevToDev.Log.Written += line => lines.Add(line.Replace(OfAll, ""));
        game.BeginFirstDay();
        var player = PlayerFacade.Instance!;

        ClearFirstRocks(game);
        FillBackpack(game, player);
        // Has to be read before the sale, because the report tells how full the backpack was on
        // the return.
        var fullness = player.Backpack.PercentOfCapacity;
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => player.IsInTown);
        game.Game.Scenes.Find<ShopController>()!.NormalSell(default);
        var pickaxe = Blacksmith.Instance!.PickaxeNode!.Node;
        // Has to be read before BuyLevel, since the node stands at the next level afterwards.
        var price = pickaxe.Price;
        pickaxe.BuyLevel();
        player.Health.Kill();
        game.RunFor(5);

        var told = lines.Where(line => !line.StartsWith("balance", StringComparison.Ordinal));
        Assert.Equal(Expected(fullness, price), string.Join('\n', told));
    }

    private static void FillBackpack(TestGame game, PlayerFacade player)
    {
        // Puts a known load in place of whatever the broken rocks gave, so that the sale doesn't
        // depend on what they drop.
        var factory = game.Game.Scenes.Find<OreFactory>()!;
        var pieces = Enumerable.Range(0, 40).Select(_ => factory.CreateBySetting(OreSettings.Pennystone)).ToList();
        pieces.ForEach(piece => piece.Price = 2);
        player.ClearBackpack();
        player.Backpack.Restore(pieces);
    }

    private static void ClearFirstRocks(TestGame game)
    {
        var chunk = game
            .Game.Scenes.FindAll<SimpleRocksChunk>()
            .First(chunk => chunk.GameObject.Name.Contains("first"));
        // Goes through a copy, because a broken rock may leave the list of active ones during the
        // loop.
        foreach (var rock in chunk.ActiveRocks.ToArray())
            rock.Hit(1000);
        game.RunFor(1);
    }
}
