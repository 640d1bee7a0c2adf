/*
 * Checks the practice rock in two ways: struck directly, to follow its parts as they fly off and
 * return, and struck by a real player who is placed beside it and left to mine.
 */
using Torvik.Content.Hero;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Content.Town.Tests;

public sealed class TestRockTests
{
    [Fact]
    public void EachBlowKnocksOffAnotherPartAndAllComeBack()
    {
        using var game = new TestGame();
        var rock = game.Add(TestRock.Build()).GetInChildren<RockTest>()!;
        var places = rock.Parts.Select(static part => part.Transform.LocalPosition).ToArray();
        game.Step();

        // Each part flies off twice, except for the foot, which stays.
        for (var blow = 0; blow < 2 * (places.Length - 1); blow++)
        {
            // Parts go from the last to the second and then round again: with four parts the
            // indices are 3, 2, 1, 3, 2, 1, and index 0, the foot, is never chosen.
            var flown = rock.Parts[places.Length - 1 - blow % (places.Length - 1)];
            rock.Hit(7);
            game.RunFor(.2f);
            Assert.True(Vector3.Distance(flown.Transform.LocalPosition, places[IndexOf(flown)]) > .1f);
            game.RunFor(.6f);
        }
        game.RunFor(3);
        Assert.All(
            rock.Parts,
            part => Assert.Equal(0, Vector3.Distance(part.Transform.LocalPosition, places[IndexOf(part)]), .01f)
        );

        int IndexOf(RockPart part) => rock.Parts.Index().First(entry => entry.Item == part).Index;
    }

    [Fact]
    public void ThePickaxeWorksOnItAndShowsItsPower()
    {
        using var game = new TestGame();
        // The lawn is 1 thick with its middle at -.5, so its top lies at height 0.
        game.Add(new GameObject("Lawn", at: new(0, -.5f, 0)) { new BoxCollider { Size = new(40, 1, 40) } });
        var rock = game.Add(TestRock.Build()).GetInChildren<RockTest>()!;
        List<int> blows = [];
        rock.Struck += blows.Add;
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        player.Warp(new(0, 0, -2.4f));

        // Waiting for two blows also makes sure that the check below has something to compare.
        game.WaitFor(() => blows.Count > 1, limit: 6);

        Assert.All(blows, damage => Assert.Equal(player.Attack.Mining.TotalDamage, damage));
    }
}
