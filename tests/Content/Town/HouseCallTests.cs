/*
 * Follows the nurse who comes after a won fight: when she appears, that she heals, and what sends
 * her away. Two tests build a whole cave together with `NurseTent.Practice`, complete a camp's
 * `CombatZone` and wait until the scene holds a `HealerVisit` whose place is active. The third
 * needs no summons and puts only her bedside near the player. The player is warped rather than
 * walked, and the game runs on afterwards so that the triggers can notice him.
 */
using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Town.Healing;
using Torvik.Ui;

namespace Torvik.Content.Town.Tests;

public sealed class HouseCallTests
{
    [Fact]
    public void TheNurseComesToAPlayerWhoHasBeatenTheGuardAndLeavesAgain()
    {
        using var game = new TestGame();
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(RootCellarFloor.RootCellarCave());
        game.Add(NurseTent.Practice());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        var camp = game.Game.Scenes.FindByName("root_cellar_camp_guard")!.Need<CombatZone>();
        // The nurse's ring wouldn't notice a player who stands in it already.
        player.Warp(camp.Transform.Position + new Vector3(4.4f, 0, -1.6f));
        game.RunFor(.5f);
        player.Health.SetPercent(.3f);

        camp.Complete();
        game.WaitFor(() => game.Game.Scenes.Find<HealerVisit>() is { Place.IsActive: true }, limit: 5);
        var visit = game.Game.Scenes.Find<HealerVisit>()!;
        // She has to appear more than 4 units away, so that the warp below carries the player into
        // her ring from outside.
        Assert.True(Vectors.FlatDistance(player.Transform.Position, visit.Place.Transform.Position) > 4);
        game.RunFor(.5f);
        player.Warp(visit.Place.Transform.Position);
        game.WaitFor(() => player.Health.IsFull, limit: 2);

        player.Warp(camp.Transform.Position + new Vector3(0, 0, -12));
        game.RunFor(3);
        // Distance alone doesn't dismiss her: three seconds after the player has gone, the visit
        // is still active.
        Assert.True(visit.GameObject.IsActive);
        // A player who has been healed no longer needs the nurse.
        visit.Place.GetInChildren<HealerPlace>()!.OnHealed();
        game.WaitFor(() => !visit.GameObject.IsActive, limit: 2);

        // The visit was only switched off, so a second summons wakes the same object that `visit`
        // still refers to.
        HealerSummoner.Instance!.Summon(camp.Transform.Position, Quaternion.Identity);
        game.RunFor(1);
        Assert.True(visit.GameObject.IsActive);
        // The visit goes with its cave: once the cave is destroyed, the scene no longer holds one,
        // although it was active a moment ago.
        CaveModel.Instance!.GameObject.Destroy();
        game.RunFor(.1f);
        Assert.Null(game.Game.Scenes.Find<HealerVisit>());
    }

    /// <summary>The nurse comes to the side on which the player isn't.</summary>
    [Theory]
    [InlineData(-3)]
    [InlineData(3)]
    public void OnTheBoilerFloorNothingHurtsHerPatients(float aside)
    {
        using var game = new TestGame();
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(CaveList.BoilerFloor.Asset());
        game.Add(NurseTent.Practice());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        var camp = game.Game.Scenes.FindByName("boiler_floor_camp_take_a_number")!.Need<CombatZone>();
        player.Warp(camp.Transform.Position + new Vector3(aside, 0, 0));
        camp.Complete();
        game.WaitFor(() => game.Game.Scenes.Find<HealerVisit>() is { Place.IsActive: true }, limit: 5);

        player.Warp(game.Game.Scenes.Find<HealerVisit>()!.Place.Transform.Position);
        // Health is filled by hand, so the eight seconds of waiting start from a full bar.
        player.Health.HealFully();
        game.RunFor(8);

        Assert.True(player.Health.IsFull);
    }

    [Fact]
    public void APlayerWhoIsHurtAtHerTableNeedNotLeaveToBeHealedAgain()
    {
        using var game = new TestGame();
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(RootCellarFloor.RootCellarCave());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        // The table is set up 6 units away from the player, who then enters by the warp instead of
        // standing there from the start.
        var table = player.Transform.Position + new Vector3(0, 0, 6);
        game.Add(new GameObject("Table", at: table) { NurseTent.Bedside() });
        game.RunFor(.5f);
        player.Warp(table);

        // The second round begins where the first ended, without a step outside, and must heal
        // from 30 percent again within six seconds.
        for (var i = 0; i < 2; i++)
        {
            game.RunFor(.5f);
            player.Health.SetPercent(.3f);
            game.WaitFor(() => player.Health.IsFull, limit: 6);
        }
    }
}
