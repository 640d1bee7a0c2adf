/*
 * Checks which target an elite holds as players, rivals and buildings compete for it. Each test
 * enters a place through StaffTests.Enter, spawns enemies around it with health too high to run
 * out, and waits for a first target before changing anything, so that a later switch has a known
 * cause. Rivals and buildings are plain objects made by the helpers at the end. Several checks
 * follow a hit or a forced focus without a step between, so the target must change at once.
 */
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Targets;
using Torvik.Hero;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Whom enemies choose when there is more than one player, and what they do about buildings.</summary>
public sealed class TargetTests
{
    private const int Floor = 1;

    /// <summary>
    /// Decides who or what the rival strikes; the theory pairs each value with whether the elite
    /// should turn on the rival.
    /// </summary>
    public enum Offence
    {
        None,
        HitsTheElite,
        HitsItsStaff,
        HitsOtherStaff,
        DigsItsRocks,
        DigsOtherRocks,
    }

    [Theory]
    [InlineData(Offence.None, false)]
    [InlineData(Offence.HitsTheElite, true)]
    [InlineData(Offence.HitsItsStaff, true)]
    [InlineData(Offence.HitsOtherStaff, false)]
    [InlineData(Offence.DigsItsRocks, true)]
    [InlineData(Offence.DigsOtherRocks, false)]
    public void AnEliteIsAfterThePlayerWhoHasWrongedIt(Offence offence, bool isAfterRival)
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        // Keeps the player alive as the standing target while the elite attacks.
        player.Hittable.SetInvincibility(true);
        var elite = Spawn(SergeantBolts.OnFloor(Floor), place + new Vector3(0, 0, 4));
        var nib = Spawn(Nibs.OnFloor(Floor), place + new Vector3(3, 0, 4));
        elite.Arena = game.Add(new GameObject("Camp"));
        // Sharing an arena is what makes the nib the elite's staff; without one, hitting it must
        // not matter.
        nib.Arena = offence == Offence.HitsOtherStaff ? null : elite.Arena;
        game.WaitFor(() => elite.Target == player.GameObject);
        var rival = game.Add(Rival(place + new Vector3(-8, 0, 4)));
        // Both must be detected before the offence, or staying on the player could just mean that
        // the rival was unseen.
        game.WaitFor(() => elite.Detector.AllDetected.Count == 2);

        var hit = new HitInfo { AggroAmount = 5, Source = rival };
        // Rocks differ by distance alone: the elite starts about 9.8 from the near one and about
        // 40 from the far one.
        if (offence == Offence.HitsTheElite)
            elite.GameObject.Hit(hit);
        else if (offence is Offence.HitsItsStaff or Offence.HitsOtherStaff)
            nib.GameObject.Hit(hit);
        else if (offence is Offence.DigsItsRocks or Offence.DigsOtherRocks)
            Offences.Current.StrikeRock(place + new Vector3(offence == Offence.DigsItsRocks ? 9 : 40, 0, 0), rival);
        Assert.Equal(isAfterRival ? rival : player.GameObject, elite.Target);

        // A player who faints is forgiven.
        rival.Need<LegacyHealth>().Kill();
        // One step passes while the rival is dead, so the death is noticed before healing. The
        // rival is then healthy again, yet the elite must keep to the player.
        game.Step();
        rival.Need<LegacyHealth>().HealFully();
        game.RunFor(.2f);
        Assert.Equal(player.GameObject, elite.Target);
    }

    [Fact]
    public void AnEliteThatSeesNobodyGoesWhereItsStaffIsHurt()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        // Leaves the elite without a target it can detect, so only the blow to the nib can draw it
        // away.
        player.Need<LegacyHealth>().ToggleDetectable(false);
        var elite = Spawn(NumberOnes.OnFloor(Floor), place + new Vector3(0, 0, 9));
        var nib = Spawn(Nibs.OnFloor(Floor), place + new Vector3(-8, 0, 0));
        game.RunFor(5);
        // Having started 9 away, the elite must still be within 1 of that after 5 s; this rules
        // out wandering as the reason for its later approach.
        Assert.InRange(Vectors.FlatDistance(elite.Transform.Position, place), 8, 10);

        nib.GameObject.Hit(new HitInfo { Source = player.GameObject });
        game.WaitFor(() => Vectors.FlatDistance(elite.Transform.Position, place) < 3, 10);
    }

    [Fact]
    public void ABuildingDistractsUntilAPlayerIsWorseOrTheStaffKeepsPlayersBusy()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var elite = Spawn(SergeantBolts.OnFloor(Floor), place + new Vector3(0, 0, 4));
        game.WaitFor(() => elite.Target == player.GameObject);
        var building = game.Add(Building(place + new Vector3(-8, 0, 4)));
        game.WaitFor(() => elite.Target == building);

        // The 30 of aggro outweighs the building immediately.
        elite.GameObject.Hit(new HitInfo { AggroAmount = 30, Source = player.GameObject });
        Assert.Equal(player.GameObject, elite.Target);

        elite.Need<EnemyAggroManager>().ForceFocusOnNexus(2);
        Assert.Equal(building, elite.Target);
        // The forced focus lasts 2 s; just after it the player's aggro still wins. It has to fade
        // within the next 4 s, when the building distracts again.
        game.RunFor(2.1f);
        Assert.Equal(player.GameObject, elite.Target);
        game.RunFor(4);
        Assert.Equal(building, elite.Target);
    }

    [Fact]
    public void AnEliteThatMustTurnToABuildingFindsThatOfAnotherSideOutOfSight()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var elite = Spawn(SergeantBolts.OnFloor(Floor), place + new Vector3(0, 0, 4));
        elite.GameObject.Add(new TeamMember { Team = 1 });
        // The elite's own side has the nearer building, 90 away against 120, so choosing by
        // distance alone would fail.
        var own = game.Add(Building(place + new Vector3(-90, 0, 4)));
        own.Add(new TeamMember { Team = 1 });
        var building = game.Add(Building(place + new Vector3(-120, 0, 4)));
        game.WaitFor(() => elite.Target == player.GameObject);

        elite.Need<EnemyAggroManager>().ForceFocusOnNexus(1);
        Assert.Equal(building, elite.Target);
        // Killing the building ends the focus before its second is over, and the elite falls back
        // to the player without a step.
        building.Need<LegacyHealth>().Kill();
        Assert.Equal(player.GameObject, elite.Target);
    }

    [Fact]
    public void ABuildingIsBurntEveryTwoSecondsUntilAPlayerComes()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Need<LegacyHealth>().ToggleDetectable(false);
        var building = game.Add(Building(place + new Vector3(6, 0, 6)));
        var inspector = Spawn(Inspectors.OnFloor(Floor), place + new Vector3(8, 0, 0));
        var beams = inspector.GameObject.GetAllInChildren<Line>();
        List<double> blows = [];
        // Counts a hit only while a beam is enabled, so damage from other causes stays out of the
        // rhythm.
        building.Need<LegacyHealth>().HitInfoEvent += _ =>
        {
            if (IsBurning())
                blows.Add(Time.Now);
        };

        // Four blows give three gaps to measure, each of which must be about 2 s.
        game.WaitFor(() => blows.Count == 4, 30);
        for (var i = 1; i < blows.Count; i++)
            Assert.InRange(blows[i] - blows[i - 1], 1.9, 2.2);

        player.Need<LegacyHealth>().ToggleDetectable(true);
        // The player becomes detectable, goes out to 40 and then comes back to 4, so it arrives as
        // somebody who can be noticed.
        player.Warp(place + new Vector3(40, 0, 0));
        game.RunFor(.1f);
        player.Warp(place + new Vector3(4, 0, 0));
        game.WaitFor(() => !IsBurning(), 3);
        // One more blow is allowed before the beam goes out; a sixth would mean that the burning
        // went on despite the player.
        Assert.Equal(5, blows.Count);

        bool IsBurning() => beams.Any(static beam => beam.Enabled);
    }

    /// <summary>The middle of a building is out of everybody's reach.</summary>
    [Fact]
    public void ABuildingIsStruckAtItsWalls()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Need<LegacyHealth>().ToggleDetectable(false);
        // Girth equals the collider's radius of 3. The centre is about 8.5 from the nib but the
        // wall only about 5.5, and the collider keeps the nib from reaching the centre.
        var building = game.Add(
            new GameObject("Building", at: place + new Vector3(6, 0, 6), layer: PlayerFacade.BodyLayer)
            {
                new CapsuleCollider { Radius = 3, Height = 8 },
                new Rigidbody { Kinematic = true },
                new LegacyHealth { InitHealth = 100_000, ShowBar = false },
                new AggroAggressor { Type = AggressorType.Nexus, Girth = 3 },
            }
        );
        Spawn(Nibs.OnFloor(Floor), place);
        game.WaitFor(() => !building.Need<LegacyHealth>().IsFull, 20);
    }

    /// <summary>
    /// Health is set on the template before spawning, so the enemy starts with it and outlasts the
    /// blows of a test.
    /// </summary>
    private static Enemy Spawn(EnemyTemplate kind, Vector3 place)
    {
        kind.Health = 100_000;
        return kind.Spawn(place, Quaternion.Identity, "chooser");
    }

    /// <summary>
    /// Stands in for a second player with just a body on the player layer and health; being
    /// kinematic, it isn't pushed about by collisions.
    /// </summary>
    private static GameObject Rival(Vector3 place) =>
        new("Rival", at: place, layer: PlayerFacade.BodyLayer)
        {
            new CapsuleCollider { Radius = .5f, Height = 2 },
            new Rigidbody { Kinematic = true },
            new LegacyHealth { InitHealth = 100_000, ShowBar = false },
        };

    /// <summary>
    /// Differs from a rival only by its Nexus aggressor, so that component alone must make enemies
    /// treat it as a building.
    /// </summary>
    private static GameObject Building(Vector3 place)
    {
        var building = Rival(place);
        building.Add(new AggroAggressor { Type = AggressorType.Nexus });
        return building;
    }
}
