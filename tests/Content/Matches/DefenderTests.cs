/*
 * Tests the lamp posts that defend a side, and the manager that reports the fall of buildings.
 * Three tests put single objects into a bare game and let time run until blows, lost health or
 * events show the result. The one about rivals seats two games at a MatchTable instead and steps
 * them separately, so that one of them learns of a clerk later than the other.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class DefenderTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ALampPostStrikesPlayersHarderEachTimeUntilItHasCalmedDown()
    {
        var player = _game.Add(Players.Player()).Need<PlayerFacade>();
        // This test has no ground to stand on.
        player.DisablePlayerMovement();
        player.Transform.Position = new(0, 0, 6);
        TeamManager.Instance.SetTeam(player, 0);
        // Enough health for the five blows, 100 in all, so that no death interrupts the count. The
        // handler is added only afterwards and doesn't record this change.
        player.Health.Setup(10_000, 10_000);
        var blows = new List<int>();
        // A loss is reported as a negative amount, so the sign is turned to get the strength of
        // the blow.
        player.Health.HealthChangedWithAmount += change => blows.Add(-change);
        var post = _game.Add(LampPosts.Post(team: 1)).Need<PVPNexusDefender>();
        // Limits the growth to three times the first blow: 10, 20, 30 and then 30 again.
        post.DamageIncreaseCap = 3;

        _game.WaitFor(() => blows.Count == 4, limit: 20);
        Assert.Equal([10, 20, 30, 30], blows);

        // Six seconds out of reach must take the post back to its first strength, so the fifth
        // blow is 10 and not 30.
        player.Transform.Position = new(0, 0, 60);
        _game.RunFor(6);
        player.Transform.Position = new(0, 0, 6);
        _game.WaitFor(() => blows.Count == 5, limit: 10);
        Assert.Equal(10, blows[4]);
    }

    [Fact]
    public void RivalsSeeWhomALampPostMeansAlsoIfTheyHeardLaterOfThatOne()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        // Both games have objects of their own, so the post is chosen by its lowest X, which gives
        // the same one at either seat.
        static PVPNexusDefender FindPost(Game game) =>
            game.Scenes.FindAll<PVPNexusDefender>().MinBy(static one => one.Transform.Position.X)!;
        var clerk = table
            .Seats[0]
            .Ask(static game =>
            {
                var kind = Nibs.OnFloor(0);
                // Lets the clerk outlive the blows of the post, since its position is still needed
                // at the end.
                kind.Health = 100_000;
                var place = FindPost(game).Transform.Position + new Vector3(0, 0, 6);
                return kind.Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
            });
        // Only seat 0 moves on for this second, so its post can aim at the clerk before seat 1 has
        // heard of either.
        for (var i = 0; i < MatchTable.TicksPerSecond; i++)
            table.Seats[0].Do(static game => game.Step(MatchTable.StepSeconds));

        // The player now stands 2 from the post and the clerk 6. The laser must still end at the
        // clerk in both games, so seat 1 can't get by with guessing the nearest.
        table
            .Seats[1]
            .Do(static game => PlayerFacade.Instance!.Warp(FindPost(game).Transform.Position + new Vector3(2, 0, 0)));
        for (var i = 0; i < MatchTable.TicksPerSecond; i++)
            table.Step();

        Assert.All(
            table.AskAll(game =>
                Vectors.FlatDistance(
                    FindPost(game).AimingLaser.Points[^1],
                    NetworkRunner.Current!.Find(clerk)!.Transform.Position
                )
            ),
            static distance => Assert.InRange(distance, 0, .5f)
        );
    }

    [Fact]
    public void TheMarketsLampPostsHelpAgainstClerks()
    {
        _game.Add(LampPosts.Post());
        var clerk = Nibs.OnFloor(0).Spawn(new(0, 0, 7), Quaternion.Identity, "test");

        _game.WaitFor(() => clerk.Health.CurrentValue < clerk.Health.MaxValue, limit: 10);
    }

    [Fact]
    public void OfTwoBuildingsTheFirstAndTheLastToFallAreTold()
    {
        var manager = _game.Add(new NexusManager());
        var (till, stove) = (_game.Add(Tills.Till()), _game.Add(Stoves.Round()));
        var heard = new List<string>();
        manager.LastNexusAlive += nexus => heard.Add($"{nexus.Name} is left");
        manager.LastNexusDied += nexus => heard.Add($"{nexus.Name} was the last");
        _game.Step();

        // Healing lets the till fall a second time. That fall must not count as the second
        // building, so three kills give only two messages.
        foreach (var building in (GameObject[])[till, till, stove])
        {
            building.Need<LegacyHealth>().Kill();
            building.Need<LegacyHealth>().HealFully();
        }

        Assert.Equal(["Stove is left", "Stove was the last"], heard);
    }
}
