using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// What one game knows about a match, as texts by names, to be compared with a later time or with another game.
/// </summary>
internal static class MatchFacts
{
    /// <summary>World units. So near to an enemy a clerk may strike again and again without a step.</summary>
    private const float ReachOfSpecials = 5;

    /// <summary>Facts that a player must find again when he comes back.</summary>
    public static Dictionary<string, string> Own(Game game) =>
        PlayerFacade.Instance is not { } me
            ? []
            : new()
            {
                ["tokens"] = $"{Currencies.MatchCoins.Value}",
                ["weapon"] = $"{me.WeaponUpgrade.Level}",
                ["pickaxe"] = $"{me.PickaxeUpgrade.Level}",
                ["backpack"] = $"{me.BackpackUpgrade.Level}",
                ["side"] = $"{me.Get<ITeamMember>()?.Team}",
            };

    /// <summary>
    /// Facts that must be the same in all games. They must still be the same after all players were lost.
    /// </summary>
    public static Dictionary<string, string> Shared(Game game)
    {
        var facts = new Dictionary<string, string>
        {
            ["tools"] = $"{SharedTools.LampOil.Level} {SharedTools.IronApron.Level}",
        };
        foreach (var one in Clerks(game))
            facts[$"clerk|{one.Object!.Id:x}"] =
                $"{one.Need<Enemy>().Template?.Name} {one.Need<Enemy>().Damage} {one.Get<ITeamMember>()?.Team}";
        foreach (var one in game.Scenes.FindAll<MultiplayerRock>(inactive: true))
            facts[$"rock|{one.Object!.Id:x}"] = $"{one.Left:0.00}";
        foreach (var one in NexusManager.Instance!.Nexuses)
            facts[$"nexus|{one.TeamMember.Team}"] = $"{one.Health.CurrentValue}/{one.Health.MaxValue}";
        foreach (var one in CaptureSystemFacade.All)
            facts[$"place|{one.Object!.Id:x}"] = $"{one.Team} {one.Level} {one.IsDefenderSpawned}";
        foreach (var one in game.Scenes.FindAll<LevelableObject>())
            facts[$"level|{one.Object!.Id:x}"] = $"{one.CurrentIndex}";
        return facts;
    }

    /// <summary>Facts that must be the same in all games unless they have just changed.</summary>
    public static Dictionary<string, string> Momentary(Game game)
    {
        var facts = Shared(game);
        foreach (var one in PlayerFacade.All.Where(static one => one.GameObject.IsActive))
            facts[$"player|{one.Object!.InputAuthority.Number}"] =
                $"{one.Health.CurrentValue}/{one.Health.MaxValue}, tools {one.WeaponUpgrade.Level} {one.PickaxeUpgrade.Level} "
                + $"{one.BackpackUpgrade.Level}, strikes {one.Attack.Combat.TotalAttackSpeed:0.00}, wears "
                + string.Join(' ', one.Inventory.Controller.Slots.Select(static slot => slot.ItemId));
        foreach (var one in Clerks(game).Select(static one => one.Need<Enemy>()))
            facts[$"health|{one.Get<NetworkObject>()!.Id:x}"] =
                $"{one.Health.CurrentValue}/{one.Health.MaxValue}, strikes {one.AttackSpeed:0.00}";
        if (WavesController.Instance is { } waves)
            facts["waves"] = $"{waves.Come} {waves.Beaten} {waves.WavesCount}";
        facts["experience"] = $"{NetworkMatchInfo.Instance!.Exp} {NetworkMatchInfo.Instance.RespawnTime}";
        return facts;
    }

    /// <summary>The course of the match. It never stays the same for long.</summary>
    public static string Course(Game game) =>
        string.Join(
            ", ",
            WavesController.Instance is { } waves ? $"wave {waves.Come}, next in {waves.Next?.TimeToSpawn:0}" : "",
            $"nexus {string.Join('/', NexusManager.Instance!.Nexuses.Select(static one => one.Health.CurrentValue))}",
            $"clerks {string.Join('/', Clerks(game).Select(static one => one.Need<Enemy>().Health.CurrentValue))}",
            $"players {string.Join('/', PlayerFacade.All.Select(static one => one.Health.CurrentValue))}",
            $"places {string.Join('/', CaptureSystemFacade.All.Select(static one => $"{one.Team}:{one.Level}"))}",
            $"tokens {Currencies.MatchCoins.Value}"
        );

    /// <summary>The places of everybody except players, and what they are doing.</summary>
    public static Dictionary<uint, Clerk> Staff(Game game) =>
        Clerks(game)
            .ToDictionary(
                static one => one.Object!.Id,
                static one =>
                {
                    var enemy = one.Need<Enemy>();
                    return new Clerk(
                        enemy.Template?.Name ?? "?",
                        enemy.Transform.Position,
                        enemy.IsSpawned ? enemy.CurrentState : null,
                        enemy.Get<NetworkEnemyDetectorOverride>() is not null || enemy.Get<StaysAtPost>() is not null,
                        enemy.Distance > MathF.Max(enemy.AttackRange, ReachOfSpecials) + 2
                    );
                }
            );

    private static IEnumerable<NetworkEnemy> Clerks(Game game) =>
        game.Scenes.FindAll<NetworkEnemy>().Where(static one => !one.Need<Enemy>().Health.IsDead);

    /// <param name="State">The clerk's state; null while he is still arriving.</param>
    /// <param name="IsGuard">Whether he guards something, so that he may stand still.</param>
    /// <param name="IsFar">Whether he is far from the enemy that he fights.</param>
    public sealed record Clerk(string Name, Vector3 Place, Enemy.State? State, bool IsGuard, bool IsFar)
    {
        public bool IsStuckSince(Clerk before) =>
            State == before.State
            && Vectors.FlatDistance(Place, before.Place) < .05f
            && State switch
            {
                null => true,
                Enemy.State.Idle => !IsGuard,
                Enemy.State.Attack => IsFar,
                _ => false,
            };
    }
}
