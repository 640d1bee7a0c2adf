/*
 * Checks how a place changes hands: blows to its guard drive the progress, his death gives the
 * place to the striker's team, and the new owner gets a guard and clerks. The constructor prepares
 * a solo match with one place and the local player, who switches teams through `TeamManager` to
 * play either side. The last test sets up its own table of two games, since it is about the lead
 * passing from one to the other.
 */
using Torvik.Combat;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests the places of the street, seen from the game that leads the match.</summary>
public sealed class WashingPlaceTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly CaptureSystemFacade _place;

    public WashingPlaceTests()
    {
        // The box is 1 high and centred at -0.5, so its top lies at height 0. It reaches 40 units
        // each way, which leaves ground under the player at z = 30.
        _game.Add(
            new GameObject("Ground")
            {
                new BoxCollider { Size = new(80, 1, 80), Centre = new(0, -.5f, 0) },
            }
        );
        // The place is added before the scene is registered, so that the match finds it there.
        _place = _game.Add(WashingPlaces.Place()).Need<CaptureSystemFacade>();
        var match = NetworkRunner.StartSolo();
        match.RegisterScene(_game.Game.Scenes.Active);
        match.Spawn(MatchPlayers.MatchPlayer, at: new(0, 0, 30), inputAuthority: match.LocalPlayer);
        // The tests read `PlayerFacade.Instance` at once, so the spawned player has to be in place
        // after this step.
        _game.Step();
    }

    /// <summary>
    /// Gathered anew on each read, so waiting for a count of 1 also notices the guard who follows a
    /// beaten one.
    /// </summary>
    private List<Enemy> Guards =>
        [
            .. _place
                .GetInChildren<CaptureSystemDefender>()!
                .GetAllInChildren<NetworkEnemySpawner>()
                .SelectMany(static one => one.SpawnedEnemies),
        ];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APlayerWhoBeatsTheGuardTakesThePlaceAndLeavesABetterOne()
    {
        var player = PlayerFacade.Instance!;
        var strength = 0;
        // Each pair is the state before a fight. The player joins the side that does not hold the
        // place, so neutral falls to team 1, then to 0, and so on. The level rises with each
        // capture and stays at 3.
        foreach (var (level, team) in ((int, int)[])[(0, TeamManager.NeutralTeam), (1, 1), (2, 0), (3, 1), (3, 0)])
        {
            _game.WaitFor(() => Guards.Count == 1, limit: 5);
            var guard = Guards[0];
            Assert.Equal((level, team, team), (_place.Level, _place.Team, guard.Need<ITeamMember>().Team));
            Assert.True(guard.Health.MaxValue >= strength);
            strength = guard.Health.MaxValue;

            TeamManager.Instance.SetTeam(player, team == 1 ? 0 : 1);
            // Half the guard's health has to show as about half the progress. The second blow,
            // with his full strength, is more than enough for the rest.
            guard.Health.OnHit(new HitInfo { Amount = strength / 2, Source = player.GameObject });
            _game.RunFor(.2f);
            Assert.InRange(_place.Progress, .4f, .6f);
            guard.Health.OnHit(new HitInfo { Amount = strength, Source = player.GameObject });
            _game.RunFor(.2f);
        }
    }

    [Fact]
    public void HoweverOftenItChangesHandsTheNewOwnerGetsAClerkAtOnce()
    {
        var player = PlayerFacade.Instance!;
        var sent = 0;
        foreach (var way in _place.GetInChildren<LevelableSpawner>()!.GetAllInChildren<NetworkEnemySpawner>(true))
            way.EnemySpawned += _ => sent++;
        // Six captures go on well past the highest level, with the owners alternating between
        // teams 1 and 0.
        for (var owner = 1; owner <= 6; owner++)
        {
            _game.WaitFor(() => Guards.Count == 1, limit: 5);
            TeamManager.Instance.SetTeam(player, owner % 2);
            _game.RunFor(.2f);
            // Reset just before the blow, so that clerks sent for the former owner do not count.
            sent = 0;
            Guards[0].Health.OnHit(new HitInfo { Amount = 10_000, Source = player.GameObject });
            _game.WaitFor(() => sent > 0, limit: 1);
        }
    }

    [Fact]
    public void ItSendsClerksForItsOwnerWhoFightTheOthers()
    {
        _game.WaitFor(() => Guards.Count == 1, limit: 5);
        var player = PlayerFacade.Instance!;
        TeamManager.Instance.SetTeam(player, 1);
        Guards[0].Health.OnHit(new HitInfo { Amount = 10_000, Source = player.GameObject });
        _game.WaitFor(() => Game.Current.Scenes.FindAll<GoesNextDoor>().Count > 0, limit: 5);
        var clerk = Game.Current.Scenes.FindAll<GoesNextDoor>()[0].Need<Enemy>();
        Assert.Equal(1, clerk.Need<ITeamMember>().Team);

        _game.RunFor(3);
        Assert.Null(clerk.Target);
        // The same player becomes a rival by changing sides, and three units away he is near
        // enough to be noticed.
        TeamManager.Instance.SetTeam(player, 0);
        player.Warp(clerk.Transform.Position + new Vector3(3, 0, 0));
        _game.WaitFor(() => clerk.Target == player.GameObject, limit: 3);
    }

    [Fact]
    public void APlayerWhoTakesItWhileAnotherTakesOverTheLeadHasNotBeatenItsGuard()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        Play(seconds: 2);
        table.PassOnTheLead();
        // The capture is requested directly, with the guard unbeaten and the lead just passed on.
        // Both games have to go on showing the place as neutral.
        table.Seats[0].Do(static _ => CaptureSystemFacade.All[0].RPC_ChangeTeam(0));
        Play(seconds: 1);

        Assert.Equal(
            [TeamManager.NeutralTeam, TeamManager.NeutralTeam],
            table.AskAll(static _ => CaptureSystemFacade.All[0].Team)
        );

        void Play(int seconds)
        {
            for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
                table.Step();
        }
    }
}
