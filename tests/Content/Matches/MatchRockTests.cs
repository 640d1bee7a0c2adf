/*
 * Strikes small rocks and checks the ore they yield, the parts they lose and the health they have
 * with several players. The constructor runs before each test and gives it a settled rock whose
 * target is a backpack. Tests on that rock strike it directly and read the scene, while the one
 * with three players builds a MatchTable and compares what each seat sees.
 */
using Torvik.Combat;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Mining.Tests;
using Torvik.Mining;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class MatchRockTests : IDisposable
{
    private const int Health = MatchRocks.SmallHealth;

    private readonly TestGame _game = new();
    private readonly MultiplayerRock _rock;
    private readonly TestBackpack _backpack;

    public MatchRockTests()
    {
        _backpack = _game.Add(new TestBackpack());
        _rock = _game.Add(MatchRocks.Small()).GetInChildren<MultiplayerRock>()!;
        _rock.SetTarget(_backpack);
        // The rock has to settle first.
        _game.RunFor(3.2f);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// What is less than a whole piece counts with the next blow. What is more than a player can carry at once is lost.
    /// </summary>
    [Theory]
    [InlineData(new[] { 25, 25, 10 }, new[] { 2, 3, 1 })]
    [InlineData(new[] { 4, 4, 4 }, new[] { 0, 0, 1 })]
    [InlineData(new[] { 400, 10 }, new[] { 25, 1 })]
    public void EachTenthOfABlowIsAPieceOfOre(int[] blows, int[] pieces)
    {
        // The blows fall one after another while Assert.Equal reads the sequence, and what is left
        // over carries on: 25 gives 2 pieces, the next 25 with the remaining 5 gives 3.
        var got = blows.Select(blow =>
        {
            // No frame passes between the two counts, so no earlier piece can land and spoil the
            // difference.
            var before = Pieces;
            _rock.Hit(blow);
            return Pieces - before;
        });

        Assert.Equal(pieces, got);
    }

    [Fact]
    public void ItLosesItsPartsForGoodAndThenItself()
    {
        var (solid, cut) = (Find(MatchRocks.Solid), Find(MatchRocks.Cut));
        var parts = cut.Transform.Children.Count;
        var broken = 0;
        _rock.OnDestroyed += _ => broken++;
        Assert.True(solid.IsActive && !cut.IsActive);

        _rock.Hit(Health * 3 / 5);
        Assert.True(!solid.IsActive && cut.IsActive);
        var left = cut.Transform.Children.Count;
        // The share of parts lost is rounded down: of 8 parts, (int)4.8 = 4 would go and 4 stay.
        Assert.Equal(parts - (int)(parts * .6f), left);

        // Healing shows the solid rock again, but must not bring back parts that have gone.
        _rock.Need<LegacyHealth>().HealFully();
        Assert.True(solid.IsActive);
        Assert.Equal(left, cut.Transform.Children.Count);

        Assert.True(_rock.Hit(Health).IsDestroyed);
        // A blow on a rock that is already destroyed must not raise OnDestroyed a second time.
        _rock.Hit(Health);
        Assert.Equal((1, false), (broken, _rock.IsActive));
    }

    /// <summary>
    /// The number of players decides how much is in a rock that nobody has struck yet. What is dug stays dug.
    /// </summary>
    [Fact]
    public void AThirdPlayerFindsAsMuchAsTheOthersInAllGames()
    {
        const int Blow = 100;
        const int HealthForThree = Health * 3 / 2;

        using var table = new MatchTable(ClosingTime.Scene, players: 3, seed: 1);
        table.Seats[2].Do(static game => SmallRocks(game)[0].Hit(Blow));
        Play(table);
        Assert.Equal(Enumerable.Repeat((HealthForThree - Blow, HealthForThree), 3), table.AskAll(FirstTwo));

        table.LoseAll();
        Play(table);
        // One player is left to answer. The struck rock keeps the health for three less the blow,
        // while the untouched one falls back to the plain health.
        Assert.Equal([(HealthForThree - Blow, Health)], table.AskAll(FirstTwo));

        static void Play(MatchTable table)
        {
            for (var i = 0; i < MatchTable.TicksPerSecond; i++)
                table.Step();
        }

        // Rocks are picked by rock.Health, which must not change with blows or players, or the
        // struck rock would drop out.
        static List<MultiplayerRock> SmallRocks(Game game) =>
            game.Scenes.FindAll<MultiplayerRock>().FindAll(static rock => rock.Health == Health);

        static (int First, int Second) FirstTwo(Game game)
        {
            var rocks = SmallRocks(game);
            return (rocks[0].Need<LegacyHealth>().CurrentValue, rocks[1].Need<LegacyHealth>().CurrentValue);
        }
    }

    private int Pieces => _game.Game.Scenes.FindAll<ResourceFlying>().Count;

    private GameObject Find(string name) => _rock.GameObject.Find($"Shown/{name}")!;
}
