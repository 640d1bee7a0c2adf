/*
 * Tests how a fight's zone and its spawners bring, count, pay for and remove enemies. Place builds
 * a zone with one spawner for each amount, puts it into a solo match with the wanted number of
 * players and writes what zone and spawners report into _heard. Tests then adjust the spawners,
 * activate the zone, let time run and compare lists, purses and _heard. Adjustments have to come
 * before Activate, since spawning starts from there.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests the fights of a match, seen from the game that leads it.</summary>
public sealed class FightTests : IDisposable
{
    private const int Worth = 7;

    private readonly TestGame _game = new();
    /// <summary>
    /// Keeps the reports in the order in which they came, so a comparison also catches one that is
    /// missing, doubled or out of place.
    /// </summary>
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AFightIsWonOnceWithTheLastOfItsStaffAndEachOfThemPaysThePlayerWhoBeatsIt()
    {
        var (zone, spawners) = Place(amounts: [3, 2]);
        var player = PlayerFacade.Instance!.GameObject;
        zone.Activate();
        _game.RunFor(4);
        Assert.Equal([3, 2], spawners.Select(static spawner => spawner.SpawnedEnemies.Count));
        Assert.All(spawners[0].SpawnedEnemies, static enemy => Assert.Equal(55, enemy.Health.MaxValue));

        // Works on a copy, because beaten enemies may leave the spawners' lists during the loop.
        foreach (var enemy in spawners.SelectMany(static spawner => spawner.SpawnedEnemies).ToList())
        {
            Assert.False(zone.IsCompleted);
            // The first blow of 10,000 is far more than the 55 health. The other two hit an enemy
            // already beaten and must not pay again: 5 enemies bring 35 gems, not 105.
            for (var blow = 0; blow < 3; blow++)
                enemy.Health.OnHit(new HitInfo { Amount = 10_000, Source = player });
            _game.Step();
        }
        _game.RunFor(.2f);

        Assert.Equal(["active", "beaten 0", "beaten 1", "completed"], _heard);
        Assert.Equal(5 * Worth, Currencies.Gems.Value);
        // Gives the beaten enemies time to vanish from the scene.
        _game.RunFor(15);
        Assert.Empty(_game.Game.Scenes.FindAll<Enemy>());
    }

    /// <summary>A player who joins late hears what the clerks are doing before he has seen them arrive.</summary>
    [Fact]
    public void AClerkWhoIsMetLateStandsOnItsFeet()
    {
        var clerk = Nibs.OnFloor(0).Spawn(default, Quaternion.Identity, "test");
        // Comes before the clerk has had a single step, so the state is set while its arrival is
        // still to be done. That must not keep it from being spawned and able to walk.
        clerk.ChangeState(Enemy.State.Idle);

        _game.RunFor(.5f);
        Assert.True(clerk is { IsSpawned: true, Agent.Enabled: true });
    }

    [Fact]
    public void AFightThatEndsBeforeItsTimeLeavesNobodyAndRewardsOnlyForEnemiesWhoHaveCome()
    {
        var (zone, spawners) = Place(amounts: [2, 2]);
        // After 3 seconds only the first spawner has brought anyone, so the forced end may report
        // only that one as beaten.
        spawners[1].SpawnDelay = 60;
        zone.Activate();
        _game.RunFor(3);

        zone.ForceComplete(canComplete: true);
        _game.RunFor(.2f);
        Assert.Equal(["active", "beaten 0"], _heard);

        // Sets the zone back so that it can be activated afresh. The list is cleared afterwards,
        // which keeps reports from this call out of the next comparison.
        zone.ForceComplete(canComplete: false);
        _heard.Clear();
        zone.Activate();
        _game.RunFor(3);
        Assert.Equal(2, spawners[0].SpawnedEnemies.Count);
        // Without completion the two enemies go as well, but nobody counts as beaten: only the new
        // start is heard.
        zone.ForceComplete(canComplete: false);
        _game.RunFor(.2f);
        Assert.Equal(["active"], _heard);
        Assert.All(spawners, static spawner => Assert.Empty(spawner.SpawnedEnemies));
    }

    [Fact]
    public void AFightThatPlayersHaveLeftIsAsBeforeUntilSomebodyComes()
    {
        var (zone, spawners) = Place(amounts: [2]);
        var all = zone.GameObject.Add<NetworkCombatController>();
        all.StartCombatZones();
        _game.RunFor(3);

        // Nobody returns in the 8 seconds that follow, so the zone falls back to its initial state
        // and its enemies go. Play then has to bring both of them anew.
        zone.StartRestoreCooldown();
        _game.RunFor(8);
        Assert.Equal((CombatZoneState.Initial, 0), (zone.CurrentState, spawners[0].SpawnedEnemies.Count));
        zone.Play();
        _game.RunFor(3);
        Assert.Equal((CombatZoneState.Active, 2), (zone.CurrentState, spawners[0].SpawnedEnemies.Count));
    }

    [Fact]
    public void APlayerWhoComesBackToAFightMeetsNobodyTwice()
    {
        var (zone, spawners) = Place(amounts: [4], players: 2);
        (spawners[0].PlayersMeant, spawners[0].SpawnInterval) = (2, 1);
        var come = 0;
        spawners[0].EnemySpawned += _ => come++;
        zone.Activate();
        _game.RunFor(1.5f);

        zone.StartRestoreCooldown();
        // Nobody new comes while the fight is being left. Play follows before it is reset, so only
        // the missing two are added: 4 in all, where a fresh start would make 6.
        _game.RunFor(1);
        Assert.Equal(2, come);
        zone.Play();
        _game.RunFor(8);
        Assert.Equal(4, come);
    }

    [Fact]
    public void ASpawnerThatCountsAsBeatenBringsNobodyElseAndLeavesEnemiesWhoAreThere()
    {
        var (zone, spawners) = Place(amounts: [3]);
        spawners[0].SpawnInterval = 2;
        // The door stands at X 9 and the spawner itself at 0, so the position below shows which of
        // them was used.
        spawners[0]
            .OverrideSpawnPoints([
                _game.Add(new GameObject("Door", at: new(9, 0, 9)) { new SpawnPoint() }).Need<SpawnPoint>(),
            ]);
        zone.Activate();
        _game.RunFor(1);
        Assert.Equal(9, Assert.Single(spawners[0].SpawnedEnemies).SpawnPosition.X, .5f);

        // Called with one of three enemies there. The other two must stay away and the zone
        // completes, though the one who came is still standing.
        spawners[0].Complete();
        _game.RunFor(5);

        Assert.Single(spawners[0].SpawnedEnemies);
        Assert.Equal(["active", "beaten 0", "completed"], _heard);
    }

    /// <summary>
    /// An enemy who was to come alone doesn't come twice, and nobody comes for a player who has gone.
    /// </summary>
    [Theory]
    [InlineData(1, 2, .5f)]
    [InlineData(2, 3, 1)]
    [InlineData(3, 4, 1.355f)]
    public void TheMorePlayersThereAreTheMoreTheyMeet(int players, int group, float share)
    {
        var (zone, spawners) = Place(amounts: [3, 1], players + 1);
        // One player more than the case names was spawned, and the last is switched off here. If
        // that one still counted, the groups would be too large.
        _game.Game.Scenes.FindAll<PlayerController>()[^1].GameObject.Active = false;
        foreach (var spawner in spawners)
            spawner.PlayersMeant = 2;
        zone.Activate();
        _game.RunFor(4);

        Assert.Equal([group, 1], spawners.Select(static spawner => spawner.SpawnedEnemies.Count));
        // The share applies to the health of a whole group. One player where two are meant gets 2
        // enemies with about 82 together instead of 3 with 165; the lone enemy stays one and has
        // about 27. The margin of 5 leaves room for rounding.
        Assert.Equal(
            [3 * 55 * share, 55 * share],
            spawners.Select(static spawner => (float)spawner.SpawnedEnemies.Sum(static enemy => enemy.Health.MaxValue)),
            static (expected, actual) => Math.Abs(expected - actual) <= 5
        );
    }

    [Fact]
    public void NobodyComesForPlayersWhoHaveLeftTheirChairsUntilTheyMoveAgain()
    {
        var (zone, spawners) = Place(amounts: [4, 4], players: 2);
        // The first group is due at 122 seconds, when no stick has been moved, and shrinks from 4
        // to 2. The second is due at 126, two seconds after the stick moves, and comes in full.
        foreach (var (spawner, delay) in spawners.Zip([122f, 126]))
            (spawner.PlayersMeant, spawner.SpawnDelay) = (2, delay);
        zone.Activate();

        // The coarse step keeps the long wait down to 1,240 steps.
        _game.RunFor(124, step: .1f);
        InputState.Current.MoveStick(Stick.Left, Vector2.UnitY);
        _game.RunFor(6);

        Assert.Equal([2, 4], spawners.Select(static spawner => spawner.SpawnedEnemies.Count));
    }

    [Fact]
    public void AGuardMindsPlayersInItsYardWhereverItStands()
    {
        var yard = StaffBody.Eyes(radius: 6).With(new DetectorIdentifier { Id = "yard" });
        // The yard lies around the players' starting place, 30 away from the spawner. The guard
        // must see a player there, and must lose one who stands 3 beside it but outside the yard.
        yard.Transform.Position = new(0, 1, 30);
        _game.Add(new GameObject("Yards") { new CustomDetectorsHolder(), yard });
        _game.Add(new GameObject("Ground", at: new(0, -1, 0)) { new BoxCollider { Size = new(99, 2, 99) } });
        var (zone, spawners) = Place(amounts: [1]);
        // Subscribed before Activate, so the guard is given the yard's detector as soon as it
        // comes.
        spawners[0].EnemySpawned += static guard =>
            guard.GameObject.Add(new NetworkEnemyDetectorOverride { DetectorId = "yard" });

        zone.Activate();
        _game.RunFor(2);
        var (guard, player) = (spawners[0].SpawnedEnemies[0], PlayerFacade.Instance!);
        Assert.Equal(player.GameObject, guard.Target);

        player.Warp(guard.Transform.Position + new Vector3(3, 0, 0));
        _game.RunFor(.5f);
        Assert.Null(guard.Target);
    }

    [Fact]
    public void ABlowByShareOfHealthPassesWhateverProtects()
    {
        var (_, _) = Place(amounts: []);
        var player = PlayerFacade.Instance!;
        var full = player.Health.MaxValue;
        player.Hittable.SetInvincibility(true);

        // The share decides and the 20 is left out: with a full health of 100 the blow would take
        // 10 and leave 90, in spite of the invincibility.
        var result = player.Hittable.OnHit(new HitInfo { Amount = 20, PercentAmount = .1f });

        Assert.Equal((full / 10, full - full / 10), (result.DamageDealt, player.Health.CurrentValue));
    }

    /// <summary>
    /// Returns the zone not yet activated, with its spawners in the order of the amounts. An empty
    /// array gives a fight without enemies, for tests that only need the player.
    /// </summary>
    private (NetworkCombatZone Zone, NetworkEnemySpawner[] Spawners) Place(int[] amounts, int players = 1)
    {
        var kind = Nibs.OnFloor(1);
        kind.CurrencyDrop = Worth;
        var spawners = new NetworkEnemySpawner[amounts.Length];
        var zone = new NetworkCombatZone();
        var place = new GameObject("Fight")
        {
            new NetworkObject(),
            new NetworkEnemyFactory { DropCurrency = Currencies.Gems },
            zone,
        };
        for (var i = 0; i < amounts.Length; i++)
        {
            // A for loop has a single variable for all its rounds. Without this copy each handler
            // would report the final count instead of its own number.
            var number = i;
            // The set's health of 55 replaces that of the kind, while its drop of 0 leaves the
            // kind's Worth in force, as the gems in the first test show.
            spawners[i] = new NetworkEnemySpawner
            {
                SpawnSettings = [new NetworkEnemySpawnSet(kind, amounts[i], new() { Health = 55, CurrencyDrop = 0 })],
            };
            spawners[i].Completed += () => _heard.Add($"beaten {number}");
            place.Add(new GameObject($"Spawner {i}", at: new(i * 5, 0, 0)) { new NetworkObject(), spawners[i] });
        }
        zone.OnActive.Add(() => _heard.Add("active"));
        zone.OnCompleted.Add(() => _heard.Add("completed"));
        // The fight must be in the scene before the scene is registered, so that its network
        // objects become part of the match.
        _game.Add(place);

        var match = NetworkRunner.StartSolo();
        match.RegisterScene(_game.Game.Scenes.Active);
        // All of them obey the local player, so one input reaches the whole group. They start at Z
        // 30, away from the spawners at Z 0.
        for (var i = 0; i < players; i++)
            match.Spawn(MatchPlayers.MatchPlayer, at: new(i * 3, 0, 30), inputAuthority: match.LocalPlayer);
        _game.Step();
        return (zone, spawners);
    }
}
