/*
 * Plays whole caves with an invincible player and checks that their camps can be won. A cave is
 * looked up by its id and built, the player is added, and half a second passes before camps and
 * spawners are searched for. A Fighter then plays the player's part against one CombatZone. The
 * other two tests look at what could hold up a fight: a player who is cut off from the staff, and
 * a hut that is left without clerks.
 */
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Every kind of enemy fights in some camp. Each camp must come to an end, whatever its staff does.</summary>
public sealed class FloorCampTests
{
    /// <summary>
    /// First throws if no cave has the id, so a renamed cave fails here and isn't skipped.
    /// </summary>
    [Theory]
    [InlineData("root_cellar")]
    [InlineData("post_gallery")]
    [InlineData("repossession_yard")]
    [InlineData("drains")]
    [InlineData("records")]
    [InlineData("boiler_floor")]
    [InlineData("cold_floor")]
    [InlineData("counting_house")]
    [InlineData("old_crown")]
    [InlineData("cistern")]
    [InlineData("penthouse")]
    public void APlayerWhoCannotFaintWinsEveryCamp(string cave)
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(settings => settings.Id == cave).Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        Fighter.Arm(cave);
        player.Hittable.SetInvincibility(true);

        // Reads the templates out of the spawners' settings, so kinds that haven't come yet are
        // covered as well.
        var staff = game.Game.Scenes.FindAll<EnemySpawner>().SelectMany(static spawner => spawner.SpawnSettings);
        StaffTests.AssertTried(staff.Select(static set => set.Template));

        var camps = game.Game.Scenes.FindAll<CombatZone>().FindAll(static zone => zone.Name.Contains("_camp_"));
        // Without this check a changed naming of camps would leave the loop empty, and the test
        // would pass without a fight.
        Assert.NotEmpty(camps);
        // The camps are fought one after another in the same game, each with a new Fighter.
        foreach (var camp in camps)
        {
            var fighter = new Fighter(game.Game, camp);
            fighter.Go(default);
            Assert.True(fighter.Wins(seconds: 180), $"{camp.Name} never ends: {fighter}");
        }
    }

    /// <summary>Whatever keeps player and staff apart, they find each other within seconds.</summary>
    [Theory]
    [InlineData(Refuge.BehindTheWall)]
    [InlineData(Refuge.AmongRocks)]
    [InlineData(Refuge.Sight)]
    public void NobodyHidesFromAFight(Refuge refuge)
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(static settings => settings.Id == "repossession_yard").Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        player.Hittable.SetInvincibility(true);
        var camp = game.Game.Scenes.FindByName("repossession_yard_camp_rope_queue")!.Need<CombatZone>();
        new Fighter(game.Game, camp).Go(default);
        // The refuge is taken only when all four are attacking, so that there is a fight to
        // interrupt.
        game.WaitFor(() => AreFighting(4));

        // He is put at a fixed spot beside the camp, fenced in where he stands, or taken out of
        // sight by entering a portal.
        if (refuge == Refuge.BehindTheWall)
            player.Warp(camp.Transform.Position + new Vector3(-9.6f, 0, 10.2f));
        else if (refuge == Refuge.AmongRocks)
            game.Add(Fence(player.Transform.Position));
        else
            player.OnPortalEnter();
        // The fight must first be seen to break off. Otherwise the next wait would be over at
        // once, and the refuge would have proved nothing.
        game.WaitFor(() => !AreFighting(4));
        game.WaitFor(() => AreFighting(4), limit: 10);

        // Counts exactly, so a single enemy that drops out of its attack is enough to make this
        // false.
        bool AreFighting(int count) =>
            game.Game.Scenes.FindAll<Enemy>().Count(static enemy => enemy.CurrentState == Enemy.State.Attack) == count;

        // Four sides stand 2 away from the middle at 0, 90, 180 and 270 degrees. Each reaches 2.5
        // to both sides, further than the outer face of its neighbour at 2.2, so the corners are
        // closed.
        static GameObject Fence(Vector3 round)
        {
            var fence = new GameObject("Fence", at: round);
            for (var degrees = 0; degrees < 360; degrees += 90)
                fence.Add(
                    new GameObject("Side", turn: new(0, degrees, 0))
                    {
                        new NavObstacle { Centre = new(0, 0, 2), Size = new(5, 4, .4f) },
                    }
                );
            return fence;
        }
    }

    /// <summary>What keeps the player and the staff apart.</summary>
    public enum Refuge
    {
        BehindTheWall,
        AmongRocks,
        /// <summary>
        /// The player stays reachable on foot but goes through OnPortalEnter.
        /// </summary>
        Sight,
    }

    /// <summary>The player doesn't have to tear down an empty hut.</summary>
    [Fact]
    public void AHutFallsWithItsLastClerk()
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(static settings => settings.Id == "records").Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        player.Hittable.SetInvincibility(true);
        var camp = game.Game.Scenes.FindByName("records_camp_index")!.Need<CombatZone>();
        var wins = 0;
        camp.OnCompleted.Add(() => wins++);

        new Fighter(game.Game, camp).Go(default);
        // Each second all who live are killed, for at most 90 seconds, until the camp is
        // completed. The huts themselves are not struck by this loop.
        for (var second = 0; second < 90 && !camp.IsCompleted; second++)
        {
            game.RunFor(1);
            foreach (var enemy in game.Game.Scenes.FindAll<Enemy>())
                if (enemy.CurrentState != Enemy.State.Dead)
                    enemy.Health.Kill();
        }
        // One more second would bring a second completion to light. A camp that didn't end leaves
        // wins at 0 and fails the same check.
        game.RunFor(1);
        Assert.Equal(1, wins);
    }
}
