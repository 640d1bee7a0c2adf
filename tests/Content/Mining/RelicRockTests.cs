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
        rock.Broken += _ => broken++;

        for (var blow = 0; blow < 3; blow++)
        {
            rock.Hit(1000);
            game.RunFor(pause);
        }

        Assert.Equal((breaks, breaks ? 1 : 0), (rock.IsDestroyed, broken));
    }
}
