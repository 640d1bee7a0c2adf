/*
 * Checks the relic rock, which mends itself when the player pauses between blows, and the hoard it
 * guards. Three blows break it, however strong they are. The tests therefore vary the time between
 * Hit calls and leave the damage aside.
 */
using Torvik.Collectables;
using Torvik.Mining;

namespace Torvik.Content.Mining.Tests;

public sealed class RelicRockTests
{
    private static RelicRock Add(TestGame game)
    {
        var rock = RelicRocks.Rock();
        game.Add(rock);
        return rock.Need<RelicRock>();
    }

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(2.5f, false)]
    public void ItBreaksOnlyUnderBlowsWithoutAPause(float pause, bool breaks)
    {
        using var game = new TestGame();
        var rock = Add(game);
        var broken = 0;
        rock.OnDestroyed += _ => broken++;

        for (var blow = 0; blow < 3; blow++)
        {
            // Even 1000 damage doesn't break the rock at once; only the number of blows counts.
            rock.Hit(1000);
            game.RunFor(pause);
        }

        Assert.Equal((breaks, breaks ? 1 : 0), (rock.IsDestroyed, broken));
    }

    [Fact]
    public void WhatIsStruckOffOnItsWayBackStaysOff()
    {
        using var game = new TestGame();
        var rock = Add(game);
        var landed = new Dictionary<RockPart, Vector3>();
        // Each part notes where it was when it was thrown off for good. A part that is thrown
        // again overwrites its earlier place.
        foreach (var part in rock.GetAllInChildren<RockPart>(inactive: true))
            part.Thrown += one => landed[one] = one.Transform.Position;

        for (var visit = 0; visit < 5; visit++)
        {
            rock.Hit(1);
            // Just after the rock has begun to mend, so the next blow meets parts that are on
            // their way back.
            game.RunFor(2.05f);
            rock.Hit(1);
            game.RunFor(1);
            Assert.All(landed, static one => Assert.Equal(one.Value, one.Key.Transform.Position));
            game.RunFor(2);
        }
    }

    [Fact]
    public void ItsHoardIsTakenOnce()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game);
        var hoard = RelicRocks.Hoard("relic_rock", gems: 10);
        cave.GameObject.Add(hoard);
        var gem = hoard.GetInChildren<CurrencyCollectable>(inactive: true)!;
        Assert.False(gem.GameObject.Active);

        // No time passes between the blows, so the rock has no chance to mend.
        for (var blow = 0; blow < 3; blow++)
            hoard.GetInChildren<RelicRock>()!.Hit(1);
        game.RunFor(2.5f);
        // The gem is hidden until the rock is broken, which is why it was looked up among inactive
        // objects.
        Assert.True(gem.GameObject.Active);
        gem.OnCollected(0);
        game.RunFor(8);

        Assert.False(hoard.Exists());
        // Taking the gem is remembered under the id, so a hoard with the same id goes away again.
        var again = RelicRocks.Hoard("relic_rock", gems: 10);
        cave.GameObject.Add(again);
        game.RunFor(.1f);
        Assert.False(again.Exists());
    }
}
