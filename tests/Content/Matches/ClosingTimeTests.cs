using Torvik.Combat;
using Torvik.Content.Multiplayer.Tests;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>Two whole games that defend the till together.</summary>
public sealed class ClosingTimeTests : IDisposable
{
    private readonly MatchHall _hall = new();
    private readonly MatchGame _first;
    private readonly MatchGame _second;

    public ClosingTimeTests()
    {
        (_first, _second) = (Join(), Join());
        foreach (var game in (MatchGame[])[_first, _second])
            game.WaitFor(static () => PlayerFacade.All.Count == 2, "both are there");
    }

    private static MatchWaves Waves => Game.Current.Scenes.Find<MatchWaves>()!;

    public void Dispose()
    {
        _first.Dispose();
        _second.Dispose();
        _hall.Dispose();
    }

    [Fact]
    public void WhoeverBeatsAllWavesHasWonForBoth()
    {
        _second.WaitFor(
            static () =>
            {
                // Whoever strikes a hundred times a second is put out.
                foreach (var one in Game.Current.Scenes.FindAll<EnemyInMatch>())
                    if (Dice.Range(0, 20) == 0)
                        one.Need<LegacyHealth>().OnHit(new HitInfo { Amount = 10_000 });
                return Waves.IsWon;
            },
            "all waves are beaten"
        );
        _first.WaitFor(static () => Waves.IsWon && ScreenStates.MatchOver.IsActive, "the other one hears of it");
    }

    [Fact]
    public void TheTillFallsForBoth()
    {
        _second.Do(static () => Waves.Defended.OnHit(new HitInfo { Amount = 10_000 }));
        foreach (var game in (MatchGame[])[_first, _second])
            game.WaitFor(static () => ScreenStates.MatchOver.IsActive, "it has been told that it is lost");
        Assert.False(_first.Ask(static () => Waves.IsWon));
    }

    private MatchGame Join() =>
        new(game =>
        {
            MatchServer.Address = $"127.0.0.1:{_hall.Port}";
            game.Game.Scenes.Load(ClosingTime.Scene);
            Waves.SecondsBetween = .5f;
        });
}
