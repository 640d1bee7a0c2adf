using System.Globalization;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Economy;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>What a simulated player does between the two gardens when no enemy is near.</summary>
/// <param name="skill">
/// From 0 to 1. A new player looks after his own stove late, and goes next door before he is strong enough.
/// </param>
internal sealed class NeighboursErrands(Game game, float skill)
{
    /// <summary>The weapon's levels from which on it is worth trying to take a place, and to hire clerks.</summary>
    private const int EnoughForPlaces = 2;
    private const int EnoughForClerks = 4;
    private const float Attentive = 16;

    private readonly Trader _trader = new(game, skill, At(NeighboursPlan.Barrow + new Vector2(0, 2.8f)), Tools);
    private MultiplayerRock? _rock;

    public IReadOnlyList<Errand> All => [_trader.Trade, Defend, Hire, GoNextDoor, Take, Dig];

    private static Garden Mine => Garden.Both[TeamManager.Instance.LocalPlayerTeam];

    /// <summary>
    /// The weapon's level from which on the player attacks the other stove. The others may be as strong by then.
    /// </summary>
    private int EnoughForStove => 4 + (int)(3 * skill);

    /// <summary>Describes the state of the match, to show how it goes.</summary>
    public static string Describe(Game game)
    {
        var me = PlayerFacade.Instance!;
        var stoves = NexusManager.Instance!.Nexuses.OrderBy(static stove => stove.TeamMember.Team != Mine.Team);
        var places = game.Scenes.FindAll<CaptureSystemFacade>().Select(static place => place.Team);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Time.Now / 60:0.0} min: stoves {string.Join(" : ", stoves.Select(static stove => $"{stove.Health.Percent:0%}"))}, "
                + $"places of {string.Join(' ', places)}, health {me.Health.CurrentValue}/{me.Health.MaxValue}, "
                + $"weapon {me.WeaponUpgrade.Level}, pickaxe {me.PickaxeUpgrade.Level}, "
                + $"{Currencies.MatchCoins.Value} tokens, at {me.Transform.Position:0}"
        );
    }

    private Vector3? Defend(PlayerFacade me)
    {
        if (Stove(isMine: true) is not { } stove)
            return null;
        var nearest = MatchDigger
            .FoesOf(me, game)
            .Where(foe =>
                Vectors.FlatDistance(foe.Transform.Position, stove.Transform.Position) < 4 + Attentive * skill
            )
            .MinBy(foe => Vectors.FlatDistance(foe.Transform.Position, stove.Transform.Position));
        return nearest?.Transform.Position;
    }

    private Vector3? Hire(PlayerFacade me)
    {
        var shop = game
            .Scenes.FindAll<MinionSpawnShop>()
            .Find(static shop => shop.Transform.Position.X * Mine.Side > 0);
        if (shop is null || me.WeaponUpgrade.Level < EnoughForClerks || !shop.Items.All(item => shop.CanAfford(item)))
            return null;
        if (ScreenStates.Temps.IsActive)
            shop.Buy(shop.Items.MaxBy(static item => item.Price)!);
        return shop.Transform.Position;
    }

    private Vector3? GoNextDoor(PlayerFacade me) =>
        me.WeaponUpgrade.Level >= EnoughForStove && Stove(isMine: false) is { } stove
            ? AggroAggressor.PlaceOf(stove.Transform, me.Transform.Position)
            : null;

    private Vector3? Take(PlayerFacade me) =>
        me.WeaponUpgrade.Level < EnoughForPlaces
            ? null
            : game
                .Scenes.FindAll<CaptureSystemFacade>()
                .Where(static place => place.Team != Mine.Team)
                .MinBy(place => Vectors.FlatDistance(place.Transform.Position, me.Transform.Position))
                ?.Transform.Position;

    private Vector3? Dig(PlayerFacade me)
    {
        if (_rock is null or { IsDestroyed: true })
            _rock = game
                .Scenes.FindAll<MultiplayerRock>()
                .Where(static rock => !rock.IsDestroyed && rock.Transform.Position.X * Mine.Side > -1)
                .MinBy(rock => Vectors.FlatDistance(rock.Transform.Position, me.Transform.Position));
        return _rock?.Transform.Position;
    }

    private static NexusBuilding? Stove(bool isMine) =>
        NexusManager.Instance!.Nexuses.FirstOrDefault(stove =>
            !stove.Health.IsDead && stove.TeamMember.Team == Mine.Team == isMine
        );

    private static IReadOnlyList<(UpgradeNode Tool, float Regret)> Tools(PlayerFacade me) =>
        [(me.WeaponUpgrade.Node, 1), (me.PickaxeUpgrade.Node, 1.1f), (me.BackpackUpgrade.Node, 3)];

    private static Vector3 At(Vector2 place) => new(place.X * Mine.Side, 0, place.Y);
}
