using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Economy;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Multiplayer;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>What a simulated player does in the market at night when no enemy is near.</summary>
/// <param name="skill">From 0 to 1. A new player digs until he can hardly carry more, and buys at random.</param>
internal sealed class ClosingTimeErrands(Game game, float skill)
{
    /// <summary>The places in front of the counter and at the tea table.</summary>
    private static readonly Vector3 Stall = Place(ClosingTimePlan.Counter);
    private static readonly Vector3 Tea = Place(ClosingTimePlan.TeaTable + new Vector2(-1.6f, -.6f));

    private readonly Trader _trader = new(game, skill, Stall, Tools);
    private MultiplayerRock? _rock;

    public IReadOnlyList<Errand> All => [Rest, Defend, _trader.Trade, Dig];

    private static WavesController Waves => WavesController.Instance!;

    /// <summary>Describes the state of the match, to show how it goes.</summary>
    public static string Describe(Game game)
    {
        var me = PlayerFacade.Instance!;
        var till = NexusManager.Instance!.Nexuses[0].Health;
        return $"{Time.Now / 60:0.0} min: wave {Waves.Come}, {Waves.Beaten} beaten, "
            + $"{game.Scenes.FindAll<Enemy>().Count(static enemy => !enemy.Health.IsDead)} clerks, "
            + $"till {till.CurrentValue}/{till.MaxValue}, health {me.Health.CurrentValue}/{me.Health.MaxValue}, "
            + $"{me.Tea.Cups} cups, weapon {me.WeaponUpgrade.Level}, pickaxe {me.PickaxeUpgrade.Level}, pack {me.BackpackUpgrade.Level} "
            + $"({me.Backpack.Count}/{me.Backpack.Size}), lamps {SharedTools.LampOil.Level}, apron {SharedTools.IronApron.Level}, "
            + $"{Currencies.MatchCoins.Value} tokens, "
            + $"{game.Scenes.FindAll<MultiplayerRock>().Sum(static rock => rock.Need<LegacyHealth>().CurrentValue) / 10} ore left, at {me.Transform.Position:0}";
    }

    private Vector3? Rest(PlayerFacade me) => me.Health.Percent < .2f + .25f * skill ? Tea : null;

    /// <summary>
    /// Goes to an enemy near the till. The better the player, and the worse the till, the farther he looks.
    /// </summary>
    private Vector3? Defend(PlayerFacade me)
    {
        var till = NexusManager.Instance!.Nexuses[0];
        var worry = 5 + 12 * skill;
        if (till.Health.Percent < .6f)
            worry += 8;
        var (nearest, least) = (default(Enemy), worry);
        foreach (var enemy in game.Scenes.FindAll<Enemy>())
        {
            var distance = Vectors.FlatDistance(enemy.Transform.Position, till.Transform.Position);
            if (distance < least && !enemy.Health.IsDead)
                (nearest, least) = (enemy, distance);
        }
        return nearest?.Transform.Position;
    }

    private Vector3? Dig(PlayerFacade me)
    {
        if (_rock is null or { IsDestroyed: true })
            _rock = game
                .Scenes.FindAll<MultiplayerRock>()
                .Where(static rock => !rock.IsDestroyed)
                .MinBy(rock =>
                    Vectors.FlatDistance(rock.Transform.Position, me.Transform.Position)
                    * (.7f + .6f * game.Random.NextSingle())
                );
        return _rock?.Transform.Position;
    }

    /// <summary>A player who knows the shop buys what strikes, and strengthens a damaged till.</summary>
    private static IReadOnlyList<(UpgradeNode Tool, float Regret)> Tools(PlayerFacade me) =>
        [
            (me.WeaponUpgrade.Node, 1),
            (me.PickaxeUpgrade.Node, 1.2f),
            (me.BackpackUpgrade.Node, 3),
            (SharedTools.LampOil, 1.6f),
            (SharedTools.IronApron, NexusManager.Instance!.Nexuses[0].Health.Percent < .6f ? .5f : 3),
        ];

    private static Vector3 Place(Vector2 place) => new(place.X, 0, place.Y);
}
