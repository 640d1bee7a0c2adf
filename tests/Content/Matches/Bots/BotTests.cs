using Torvik.Content.Enemies;
using Torvik.Content.Multiplayer;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class BotTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ItDigsAndStrikesBack()
    {
        _game.Add(MatchGround.MatchCellar());
        foreach (var one in MatchGround.MatchRocks())
            _game.Add(one);
        var rocks = _game.Game.Scenes.FindAll<MultiplayerRock>();
        var bot = _game.Add(BotDiggers.BotDigger()).Need<Bot>();
        _game.WaitFor(() => rocks.Exists(static rock => rock.Left < 1), limit: 10);

        var clerk = Stampers.OnFloor(1).Spawn(new(0, 0, -8), Quaternion.Identity, "test");
        _game.WaitFor(() => clerk.Health.IsDead, limit: 60);
        Assert.False(bot.Health.IsDead);

        bot.Health.Kill();
        _game.WaitFor(() => !bot.Health.IsDead, limit: 10);
        var left = rocks.Sum(static rock => rock.Left);
        _game.WaitFor(() => rocks.Sum(static rock => rock.Left) < left, limit: 15);
    }
}
