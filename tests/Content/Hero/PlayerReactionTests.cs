/*
 * Checks how the player takes shoves, stuns, slowing, frost and blows, and how these end or are
 * cut short by death. Most tests apply an effect through its utility or handler, run the game for
 * a set time and read position, animator state or speed multiplier. W is often held down, so that
 * the position shows whether he was free to walk, which takes him towards +Z. The times are chosen
 * to fall just before or after an effect ends.
 */
using Torvik.Combat;
using Torvik.Combat.Forces;
using Torvik.Content.Floors;
using Torvik.Hero;
using Torvik.Hero.Reactions;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerReactionTests
{
    [Fact]
    public void AShoveThrowsThePlayerBackAndThenItWalksOn()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        InputState.Current.Press(Key.W);

        // The push comes from z 5, so it throws him towards -Z, against the way he is walking.
        PushBackUtility.Push(player.GameObject, new(0, 0, 5), pushForce: 14);
        game.RunFor(.15f);
        Assert.False(player.Attack.CanAttack);
        Assert.InRange(player.Transform.Position.Z, -1.6f, -.8f);

        game.RunFor(.85f);
        Assert.InRange(player.Transform.Position.Z, 3, 6);
    }

    [Fact]
    public void AStunEndsInTimeHoweverManyFollow()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        InputState.Current.Press(Key.W);

        StunUtility.Stun(player.GameObject, 1);
        game.RunFor(.5f);
        // A stun of 5 s given halfway through one of 1 s must not prolong it: he is still held at
        // .9 s and has walked on by 1.5 s.
        StunUtility.Stun(player.GameObject, 5);
        game.RunFor(.4f);
        Assert.True(player.IsStunned);
        Assert.Equal("Stunned", player.Need<Animator>().State);
        Assert.Equal(0, player.Transform.Position.Z, 3);

        game.RunFor(.6f);
        Assert.False(player.IsStunned);
        Assert.InRange(player.Transform.Position.Z, 2, 4);
    }

    [Fact]
    public void AStunThatEndedEarlyDoesNotEndTheNext()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        StunUtility.Stun(player.GameObject, 5);
        player.Health.Kill();
        game.RunFor(3.5f);

        StunUtility.Stun(player.GameObject, 5);
        // The first stun's 5 s would run out 1.5 s into the second one. Looking after 2 s shows
        // that this late end does not free him.
        game.RunFor(2);

        Assert.True(player.IsStunned);
    }

    [Fact]
    public void NobodyHurtsAPlayerWhoIsShownSomething()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        InputState.Current.Press(Key.W);
        var blow = new HitInfo { Amount = 10, Source = player.GameObject };

        player.Films.Lock("first");
        player.Films.Lock("second");
        // Two locks were taken under different names, so releasing one must still keep him unhurt
        // and in place.
        player.Films.Unlock("first");
        player.Hittable.OnHit(blow);
        game.RunFor(.5f);
        Assert.Equal((true, 0), (player.Health.IsFull, player.Transform.Position.Z));

        player.Films.Unlock("second");
        player.Hittable.OnHit(blow);
        game.RunFor(.5f);
        Assert.False(player.Health.IsFull);
        Assert.True(player.Transform.Position.Z > 1);
    }

    [Fact]
    public void OfSeveralThingsThatHoldThePlayerBackTheStrongestCounts()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var statuses = player.Need<BuffsAndDebuffsHandler>();
        SlowDebuff frost = Slow(StatusName.FrostSlow, .5f);
        // Were it active, this one would slow him most, but frost already runs under the same
        // status name and it stays inactive.
        SlowDebuff secondFrost = Slow(StatusName.FrostSlow, .1f);
        SlowDebuff web = Slow(StatusName.SpiderWebs, .75f);

        foreach (var slow in (SlowDebuff[])[web, frost, secondFrost, web])
            statuses.AddEffect(slow);
        // Three seconds exceed the Duration of 1, so ManualEnd is what keeps the effects going.
        game.RunFor(3);
        // SlowValue is the share of speed that is left: .5 gives -.5 and .75 gives -.25. The
        // stronger counts alone, without adding up to -.75.
        Assert.Equal((-.5f, false), (player.Movement.SpeedMultiplier, secondFrost.IsActive));

        // The frost now runs out over its Duration of 1 s, which the 1.1 s below just cover, and
        // leaves the web's -.25.
        frost.ManualEndWithDuration();
        game.RunFor(1.1f);
        Assert.Equal((-.25f, false), (player.Movement.SpeedMultiplier, frost.IsActive));

        player.Health.Kill();
        // Read without a step, so death must clear the slowing at once.
        Assert.Equal(0, player.Movement.SpeedMultiplier);

        static SlowDebuff Slow(StatusName name, float value) =>
            new()
            {
                StatusName = name,
                SlowValue = value,
                Duration = 1,
                ManualEnd = true,
            };
    }

    /// <summary>
    /// He goes back either to the machine he has just left, at 20, or on to the other one, at 30.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(30)]
    public void IceAlsoSlowsAPlayerWhoWasOnSomeAMomentAgo(float next)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        foreach (var x in (float[])[20, 30])
            game.Add(ColdMachines.Frost()).Transform.Position = new(x, 0, 0);

        foreach (var x in (float[])[20, 0, next])
        {
            player.Warp(new(x, 0, 0));
            game.RunFor(.3f);
        }
        // Two seconds give the end of the first visit time to arrive; it must not lift the slowing
        // of the second.
        game.RunFor(2);
        Assert.Equal(-.4f, player.Movement.SpeedMultiplier, .01f);
    }

    [Fact]
    public void TheDeadNeitherReelNorStagger()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        StunUtility.Stun(player.GameObject, 5);
        game.RunFor(.2f);

        player.Health.Kill();
        // Pushed after his death, he must stay at z 0 and in the death state.
        PushBackUtility.Push(player.GameObject, new(0, 0, 5), pushForce: 14);
        game.RunFor(.5f);

        Assert.Equal(PlayerAnimatorHashes.Death, player.Need<Animator>().State);
        Assert.False(player.IsStunned);
        Assert.Equal(0, player.Transform.Position.Z, 2);
    }

    [Fact]
    public void FrostAddsUpUntilThePlayerIsStuckAndMelts()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var frost = player.FreezeHandler;
        InputState.Current.Press(Key.W);
        // Nine stacks do not freeze him, and one has melted 3.5 s later. The two added below bring
        // 8 to 10, and he is stuck.
        frost.TryFreeze(9);
        game.RunFor(3.5f);
        Assert.Equal((8, false), (frost.Stacks, frost.IsFrozen));
        Assert.True(player.IsMoving);

        frost.TryFreeze(2);
        game.RunFor(.1f);
        // Taken once he is frozen; W is still held, so an unchanged place shows that he cannot
        // move.
        var place = player.Transform.Position;
        game.RunFor(2.8f);
        Assert.True(frost.IsFrozen);
        Assert.Equal(place, player.Transform.Position);

        game.RunFor(.5f);
        Assert.Equal((0, false), (frost.Stacks, frost.IsFrozen));
        Assert.True(player.IsMoving);
    }

    [Fact]
    public void TheAttackThatThrowsThePlayerHearsOnceWhatHeHits()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // The pillar's near face is at z -1.5, in the way of a player thrown towards -Z from the
        // origin.
        game.Add(
            new GameObject("Pillar", at: new(0, 1, -2), tag: DetectPlayerPushbackCollision.CollidableTag)
            {
                new BoxCollider { Size = new(3, 4, 1) },
            }
        );
        var hits = 0;
        player.PushbackCollisions.ObjectHit += _ => hits++;

        Throw();
        Assert.Equal(0, hits);
        // One activation is good for one report: of the two throws that follow, only the first is
        // counted.
        player.PushbackCollisions.Activate();
        Throw();
        Throw();
        Assert.Equal(1, hits);

        void Throw()
        {
            PushBackUtility.Push(player.GameObject, new(0, 0, 5), pushForce: 20);
            game.RunFor(.5f);
        }
    }
}
