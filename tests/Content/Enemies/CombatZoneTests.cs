/*
 * Warps a player in and out of a combat zone and checks the zone's state, the register of zones
 * and the calls that reach its spawner. Each test begins with Place, which sets up the saves, a
 * player who waits outside, and the zone; Go then moves him and lets the game run for a moment.
 * TestSpawner takes the place of real enemies: it notes its calls in order, while the tests set
 * IsAnyEnemyInCombat and call Win by hand. Some tests place a second zone, or the same one anew,
 * to check neighbours and saved victories.
 */
using Torvik.Content.Doors;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Relics;
using Torvik.Content.Shop;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Relics;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

public sealed class CombatZoneTests
{
    /// <summary>
    /// The box of a zone reaches 8 units from its middle, so this place lies 22 units beyond its
    /// edge.
    /// </summary>
    private static readonly Vector3 Outside = new(0, 0, 30);

    /// <summary>
    /// The three ways out differ in time and pursuit: a short absence leads to resume, a pursuit
    /// holds the zone in Restoring, and a quiet absence leads back to Initial.
    /// </summary>
    [Fact]
    public void TheZoneFightsWhileThePlayerIsThereAndRestsAfterwards()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        Assert.Equal(CombatZoneState.Initial, zone.CurrentState);

        Go(game, player, zone.Transform.Position);
        Assert.Equal(["start"], spawner.Calls);
        Assert.True(player.IsInCombatZone);
        Assert.Equal([zone], CombatZoneRegister.RegisteredCombatZones);

        Go(game, player, Outside);
        Assert.False(player.IsInCombatZone);
        Assert.False(CombatZoneRegister.IsPlayerInAnyCombatZone);
        // Three seconds away are short enough to find the fight as it was, so the spawner hears
        // resume and not a second start.
        game.RunFor(3);
        Go(game, player, zone.Transform.Position);
        Assert.Equal(["start", "pause", "resume"], spawner.Calls);

        spawner.IsAnyEnemyInCombat = true;
        Go(game, player, Outside);
        // Eight seconds would be enough for a reset if nobody followed, as the 5.2 seconds below
        // show. While an enemy is still in combat the zone stays in Restoring.
        game.RunFor(8);
        Assert.Equal(CombatZoneState.Restoring, zone.CurrentState);

        spawner.IsAnyEnemyInCombat = false;
        game.RunFor(5.2f);
        Assert.Equal(CombatZoneState.Initial, zone.CurrentState);
        Assert.Equal(["start", "pause", "resume", "pause", "restore"], spawner.Calls);
    }

    /// <summary>Otherwise enemies would gather round a player who looks at a relic and can't see them.</summary>
    [Fact]
    public void TheZoneSleepsOnWhileThePlayerIsShownSomething()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        player.Films.Lock(this);
        Go(game, player, zone.Transform.Position);
        Assert.Empty(spawner.Calls);

        player.Films.Unlock(this);
        // The player hasn't moved since the lock was taken off, so the zone must notice him
        // without a new entry.
        game.RunFor(.1f);
        Assert.Equal(["start"], spawner.Calls);
    }

    /// <summary>Otherwise all whom he has beaten would be back after he has looked at a relic.</summary>
    [Fact]
    public void AFightWaitsForAPlayerWhoIsShownSomethingBesideIt()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        Go(game, player, zone.Transform.Position);
        Go(game, player, Outside);

        player.Films.Lock(this);
        // Nine seconds are longer than the 5.2 that reset a zone elsewhere in these tests. The
        // lock has to hold up that countdown, or the last call would be start instead of resume.
        game.RunFor(9);
        player.Films.Unlock(this);
        Go(game, player, zone.Transform.Position);

        Assert.Equal(["start", "pause", "resume"], spawner.Calls);
    }

    /// <summary>
    /// With a restore duration of 0 the pursuit is what keeps the zone in Restoring. As soon as the
    /// flag falls, a tenth of a second is enough to reach Initial.
    /// </summary>
    [Fact]
    public void APlayerWhoIsFollowedOutOfAZoneFightsOnHoweverSoonThatRests()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        zone.SetRestoreDuration(0);
        Go(game, player, zone.Transform.Position);

        spawner.IsAnyEnemyInCombat = true;
        Go(game, player, Outside);
        Assert.Equal(CombatZoneState.Restoring, zone.CurrentState);
        spawner.IsAnyEnemyInCombat = false;
        game.RunFor(.1f);
        Assert.Equal(CombatZoneState.Initial, zone.CurrentState);
    }

    /// <summary>
    /// A ring that rests during Pursuit must stay quiet for the two seconds in which somebody
    /// follows, and act within 1.2 seconds afterwards. One that rests during Fight must act
    /// although the player is followed.
    /// </summary>
    [Theory]
    [InlineData(Unrest.Pursuit, false)]
    [InlineData(Unrest.Fight, true)]
    public void ARingOutsideWaitsWhileSomebodyFollowsUnlessItLeadsAway(Unrest rest, bool isWayOut)
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        var hasActed = false;
        game.Add(
            new GameObject("Ring", at: Outside)
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                new UiTrigger { RestsDuring = rest, OnSelected = { () => hasActed = true } },
            }
        );
        Go(game, player, zone.Transform.Position);
        game.RunFor(.5f);
        spawner.IsAnyEnemyInCombat = true;
        // Outside is also the middle of the ring, so this one warp leaves the zone and enters the
        // ring.
        Go(game, player, Outside);
        game.RunFor(2);
        Assert.Equal(isWayOut, hasActed);

        spawner.IsAnyEnemyInCombat = false;
        game.RunFor(1.2f);
        Assert.True(hasActed);
    }

    [Fact]
    public void AGiftWaitsWhileSomebodyFollows()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        var reveal = game.Add(ShopContent.Reveal()).Need<OfferItemObtainer>().Reveal;
        Go(game, player, zone.Transform.Position);
        spawner.IsAnyEnemyInCombat = true;
        Go(game, player, Outside);

        // The gift is handed over in the middle of the pursuit. It must be kept back without being
        // lost, since nothing calls Show again before the reveal is awaited below.
        new Handover([new CurrencyItem(Currencies.Gems, 5)], new RewardGiver.Chest("parcel"), "free").Show();
        game.RunFor(1);
        Assert.False(reveal.IsShown);

        spawner.IsAnyEnemyInCombat = false;
        game.WaitFor(() => reveal.IsShown, limit: 1);
    }

    /// <summary>They would gather round a player who looks at it, and strike all at once when he has put it away.</summary>
    [Fact]
    public void ARelicWaitsWhileSomebodyFollows()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        game.Add(RelicFinds.RelicShow());
        Go(game, player, zone.Transform.Position);
        spawner.IsAnyEnemyInCombat = true;
        Go(game, player, Outside);

        var relic = RelicFinds.Buried("relic", RelicList.InRock(0));
        // The relic lies where the player already stands. Between the two checks only the flag and
        // the time change, so the end of the pursuit is what lets the show open.
        relic.Transform.Position = Outside;
        game.Add(new GameObject("Cave") { new SaveContainerContext { DataKey = "cave" } }).Add(relic);
        game.RunFor(1);
        Assert.False(RelicShowUi.Instance!.IsShown);

        spawner.IsAnyEnemyInCombat = false;
        game.WaitFor(static () => RelicShowUi.Instance!.IsShown, limit: 1);
    }

    /// <summary>
    /// Fainting must restore the spawner at once. The second entry then begins with start, where a
    /// mere absence of this length would lead to pause and resume.
    /// </summary>
    [Fact]
    public void APlayerWhoFaintsFindsTheWholeZoneAgainHoweverSoonHeIsBack()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        player.OverrideSpawnPoint(Outside);
        Go(game, player, zone.Transform.Position);

        // The flag stays true to the end, so the faint has to outweigh a pursuit, which otherwise
        // holds back the reset.
        spawner.IsAnyEnemyInCombat = true;
        player.Health.Kill();
        game.WaitFor(() => !player.Health.IsDead, limit: 4);
        game.RunFor(.1f);
        Go(game, player, zone.Transform.Position);

        Assert.Equal(["start", "restore", "start"], spawner.Calls);
        Go(game, player, Outside);
        Assert.Equal(CombatZoneState.Restoring, zone.CurrentState);
    }

    /// <summary>
    /// The faint comes after the victory and before ClearData. It must leave no trace, so that
    /// walking out of the next fight leads to Restoring as usual.
    /// </summary>
    [Fact]
    public void APlayerWhoFaintsInAWonZoneChangesNothingAboutItsNextFight()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        player.OverrideSpawnPoint(Outside);
        Go(game, player, zone.Transform.Position);
        spawner.Win();
        player.Health.Kill();
        game.WaitFor(() => !player.Health.IsDead, limit: 4);
        game.RunFor(.1f);
        zone.ClearData();

        Go(game, player, zone.Transform.Position);
        Go(game, player, Outside);
        Assert.Equal(CombatZoneState.Restoring, zone.CurrentState);
    }

    [Fact]
    public void AWonZoneStaysWonAndTellsOnce()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        var won = 0;
        // The count catches a second announcement, which a mere check of the state would miss.
        zone.OnCompleted.Add(() => won++);
        Go(game, player, zone.Transform.Position);

        spawner.Win();
        Assert.Equal(1, won);
        Assert.False(player.IsInCombatZone);

        Go(game, player, Outside);
        // Six seconds would reset a zone that isn't won, so the next visit shows that a won one is
        // left out of the countdown.
        game.RunFor(6);
        Go(game, player, zone.Transform.Position);
        Assert.Equal(CombatZoneState.Completed, zone.CurrentState);
        Assert.False(player.IsInCombatZone);

        zone.GameObject.Destroy();
        // The new camp has the same name and the same saves as the destroyed one, and must find
        // its victory there. ClearData then takes effect at once, without a step of the game.
        var (again, _) = PlaceZone(game);
        game.Step();
        Assert.True(again.IsCompleted);
        Assert.Equal(CombatZoneState.Completed, again.CurrentState);

        again.ClearData();
        Assert.Equal(CombatZoneState.Initial, again.CurrentState);
    }

    /// <summary>
    /// The victory comes while the player is outside and the fight is paused. The register must
    /// report the prize from that moment until SecondsToPrize have passed; the extra tenth of a
    /// second steps over the boundary.
    /// </summary>
    [Fact]
    public void APrizeIsAwaitedAlsoByAPlayerWhoHasWonOutsideTheZone()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        Go(game, player, zone.Transform.Position);
        Go(game, player, Outside);

        spawner.Win();
        Assert.True(CombatZoneRegister.IsPrizeAwaited);
        game.RunFor(zone.SecondsToPrize + .1f);
        Assert.False(CombatZoneRegister.IsPrizeAwaited);
    }

    /// <summary>
    /// The cooldown of 600 is the ten minutes added at the end. With 0 days the zone is still won
    /// at first and open after them. With 30 days the cooldown is long over, so it opens at the
    /// first check. With -30 days it is still won, but ten minutes on the turned-back clock must be
    /// enough, not thirty days more.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-30)]
    [InlineData(30)]
    public void AWonZoneCanBeFoughtForAgainInTimeWhateverTheClockSays(int days)
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        zone.GameObject.Add(new CombatZoneRestarter { Cooldown = 600 });
        Go(game, player, zone.Transform.Position);
        spawner.Win();
        Go(game, player, Outside);

        game.Game.Clock.Utc += TimeSpan.FromDays(days);
        game.RunFor(2);
        Assert.Equal(days <= 0, zone.IsCompleted);
        game.Game.Clock.Utc += TimeSpan.FromMinutes(10);
        game.RunFor(2);
        Assert.False(zone.IsCompleted);
    }

    [Fact]
    public void AZoneThatWaitsForSomebodyElseLeavesThePlayerAlone()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        // This has to be set before the player enters, since an ordinary zone would start at that
        // moment.
        zone.ManualSpawn = true;

        Go(game, player, zone.Transform.Position);
        Assert.Equal(CombatZoneState.Initial, zone.CurrentState);
        Assert.False(player.IsInCombatZone);

        zone.Activate();
        Go(game, player, Outside);
        Go(game, player, zone.Transform.Position);
        // Six seconds would be enough for a countdown begun by the short absence to run out. The
        // zone must still be Active, and restore must never have been called.
        game.RunFor(6);
        Assert.Equal(CombatZoneState.Active, zone.CurrentState);
        Assert.DoesNotContain("restore", spawner.Calls);
    }

    /// <summary>
    /// The player doesn't walk out here, so there is no ordinary exit to clear his flag and the
    /// register. The disappearance of the zone has to do both.
    /// </summary>
    [Fact]
    public void APlayerWhoLosesTheZoneUnderHisFeetIsNoLongerInIt()
    {
        using var game = new TestGame();
        var (player, zone, _) = Place(game);
        Go(game, player, zone.Transform.Position);

        zone.GameObject.Destroy();
        game.Step();

        Assert.False(player.IsInCombatZone);
        Assert.False(CombatZoneRegister.IsPlayerInAnyCombatZone);
    }

    [Fact]
    public void APlayerWhoLeavesOneZoneForTheNextGoesOnFighting()
    {
        using var game = new TestGame();
        var (player, zone, _) = Place(game);
        var (next, spawner) = PlaceZone(game, x: 12);
        game.Step();

        // The first box covers x from -8 to 8 and the second from 4 to 20, so at 6 he stands in
        // both.
        Go(game, player, new(6, 0, 0));
        Assert.Equal(2, CombatZoneRegister.RegisteredCombatZones.Count);
        Go(game, player, next.Transform.Position);
        Assert.Equal(CombatZoneState.Restoring, zone.CurrentState);
        Assert.True(player.IsInCombatZone);

        spawner.Win();
        Assert.False(player.IsInCombatZone);
        // He still stands in the box of the won zone. The register goes on counting him there,
        // although his own flag says that he no longer fights.
        Assert.True(CombatZoneRegister.IsPlayerInAnyCombatZone);
    }

    [Fact]
    public void AGuardedWaypointOpensWithTheVictoryAndLaterLeavesTimeToLookRound()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        var waypoint = game.Add(Waypoints.Waypoint("waypoint_01")).Need<WayPointUnlock>();
        game.Step();

        Go(game, player, waypoint.Transform.Position + new Vector3(2, 0, 0));
        Assert.False(waypoint.IsUnlocked);

        spawner.Win();
        Assert.True(waypoint.IsUnlocked);

        Go(game, player, Outside);
        // A won zone wouldn't fight again, so the victory has to be cleared before the landing can
        // be tested.
        zone.ClearData();
        TeleportToCaveTrigger.TeleportToWaypoint(waypoint.WayPointTransform);
        game.RunFor(2);
        Assert.Equal(CombatZoneState.Initial, zone.CurrentState);
        var landing = player.Transform.Position;
        // Two seconds of standing at the landing didn't begin the fight. A move of five units
        // inside the zone does.
        Go(game, player, landing + new Vector3(0, 0, 5));
        Assert.Equal(CombatZoneState.Active, zone.CurrentState);

        // The zone leaves a player in peace only when he lands there. If he walks there, the fight begins.
        Go(game, player, Outside);
        zone.ClearData();
        Go(game, player, landing);
        Assert.Equal(CombatZoneState.Active, zone.CurrentState);
    }

    [Fact]
    public void AVictoryOpensACaveAlsoWhenThatWasForgottenAndARootTakesItBack()
    {
        using var game = new TestGame();
        var (player, zone, spawner) = Place(game);
        var cave = CaveList.All.List.First(static cave => !cave.IsUnlocked);
        Go(game, player, zone.Transform.Position);
        spawner.Win();
        // The rune is added only after the victory, so it can't hear of it as it happens. It has
        // to see that the zone is already completed.
        zone.GameObject.Add(new CombatZoneUnlockRune { Cave = cave });
        game.Step();
        Assert.True(cave.IsUnlocked);

        zone.GameObject.Destroy();
        game.Step();
        // The root stays out of the game until the zone hangs beneath it, so that the zone is
        // already among its children when it starts. The saved victory is checked before that, or
        // its clearing would prove nothing.
        var camps = new GameObject("Camps")
        {
            new CombatZonesRoot { ClearDataOnStart = true, IsRestarting = true },
        };
        var (again, _) = PlaceZone(game);
        Assert.True(again.IsCompleted);
        again.Transform.SetParent(camps.Transform, keepWorld: true);
        game.Add(camps);
        game.Step();
        Assert.False(again.IsCompleted);
        Assert.NotNull(again.Get<CombatZoneRestarter>());
    }

    /// <summary>
    /// The order matters: the saves come first, and the player is sent outside before the zone
    /// appears around the origin. Otherwise he might start the fight at once, and Calls would not
    /// begin empty.
    /// </summary>
    private static (PlayerFacade Player, CombatZone Zone, TestSpawner Spawner) Place(TestGame game)
    {
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "zones" } });
        var player = PlayerWalkTests.Place(game);
        Go(game, player, Outside);
        var (zone, spawner) = PlaceZone(game);
        game.Step();
        return (player, zone, spawner);
    }

    /// <summary>
    /// The name contains x, so neighbouring camps differ while one rebuilt at the same x has the
    /// old name, which the tests of saved victories need. The caller has to run a step afterwards.
    /// </summary>
    private static (CombatZone Zone, TestSpawner Spawner) PlaceZone(TestGame game, float x = 0)
    {
        var spawner = new TestSpawner();
        var camp = game.Add(
            new GameObject($"Camp {x}", at: new(x, 0, 0))
            {
                new BoxCollider { Size = new(16, 4, 16), IsTrigger = true },
                new CombatZoneSave(),
                new CombatZone(),
                spawner,
            }
        );
        return (camp.Need<CombatZone>(), spawner);
    }

    /// <summary>
    /// A warp crosses no ground in between, so the player is never in a zone on the way. The tenth
    /// of a second gives triggers and zones time to react before the caller checks them.
    /// </summary>
    private static void Go(TestGame game, PlayerFacade player, Vector3 place)
    {
        player.Warp(place);
        game.RunFor(.1f);
    }

    /// <summary>
    /// Its methods only note that they were called. They don't touch IsAnyEnemyInCombat or raise
    /// Completed, so a test decides alone when a pursuit ends or a fight is won.
    /// </summary>
    private sealed class TestSpawner : Component, IEnemySpawner
    {
        public List<string> Calls { get; } = [];
        public string SpawnerId { get; set; } = "";
        public int MobAmountToSpawn => 1;
        public float TotalExpFromEnemies => 1;
        public bool IsAnyEnemyInCombat { get; set; }
        public bool IsLull => false;

        public event Action? Completed;

        /// <summary>
        /// The interface asks for this event, but no enemies are made here, so subscribers are
        /// accepted and dropped.
        /// </summary>
        public event Action<IEnemy>? EnemySpawned
        {
            add { }
            remove { }
        }

        public event Action<IEnemy>? EnemyDied
        {
            add { }
            remove { }
        }

        /// <summary>
        /// The subscribers run before this returns, which is why tests can check the zone directly
        /// afterwards without a step.
        /// </summary>
        public void Win() => Completed?.Invoke();

        public void StartSpawn() => Calls.Add("start");

        public void Pause() => Calls.Add("pause");

        public void Resume() => Calls.Add("resume");

        public void Restore() => Calls.Add("restore");
    }
}
