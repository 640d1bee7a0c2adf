using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Chooses a rock and keeps to it until it is gone. It takes a rock that the bot sees, or else one that all know from
/// the map.
/// </summary>
public sealed class FindRock : BotActionNode
{
    /// <summary>World units by which a person misjudges which of two rocks is nearer.</summary>
    private const float Misjudgement = 3;

    /// <summary>
    /// World units that it walks further, rather than dig where another digger does, and the distance at which diggers
    /// are in each other's way.
    /// </summary>
    private const float Crowded = 7;
    private const float Beside = 3.5f;

    /// <summary>World units of detour that it accepts to avoid a place from which it has run.</summary>
    private const float Far = 45;

    public required Shared<IDestructableMineable?> Rock { get; init; }

    public static bool IsAnyLeft(Bot bot) => bot.RockDetector.IsAnyDetected || KnownTo(bot).Count > 0;

    protected override TaskResult OnUpdate()
    {
        if (IsThere(Rock.Value) && !IsFeared(Rock.Value!))
            return TaskResult.Success;

        Rock.Value = Choose(Bot.RockDetector.AllDetected) ?? Choose(KnownTo(Bot));
        return Tell(Rock.Value is not null);
    }

    internal static bool IsThere(IDestructableMineable? rock) =>
        rock is { IsDestroyed: false } && rock.GameObject.Exists();

    /// <summary>The point at which a bot that comes from a place meets the rock.</summary>
    internal static Vector3 PlaceBeside(IDestructableMineable rock, Vector3 from)
    {
        var place = rock.GameObject.Transform.Position;
        var size = rock.GameObject.Get<Collider>()?.Bounds.Size ?? default;
        return place + (from - place).Flat().Normalized() * Math.Max(size.X, size.Z) / 2;
    }

    /// <summary>
    /// The rocks of the stage that the map is at, with those that are left from earlier ones. A bot that finds none has
    /// to try its luck with the guards.
    /// </summary>
    private static IReadOnlyList<IDestructableMineable> KnownTo(Bot bot)
    {
        if (CoopMapRocksStatus.Of(bot) is not { } rocks)
            return [];

        IReadOnlyList<IDestructableMineable> safe = StageConsideration.DefineCurrentStage() switch
        {
            StageConsideration.Stages.First => rocks.SmallRocks,
            StageConsideration.Stages.Second => [.. rocks.SmallRocks, .. rocks.MediumRocks],
            _ => [],
        };
        return safe.Count > 0 ? safe : [.. rocks.SmallRocks, .. rocks.MediumRocks, .. rocks.LargeRocks];
    }

    private bool IsFeared(IDestructableMineable rock) =>
        Need<BotAttention>().IsFeared(rock.GameObject.Transform.Position);

    private int CountOthersAt(IDestructableMineable rock)
    {
        var count = 0;
        foreach (var other in PlayerFacade.All)
            if (
                other.GameObject != GameObject
                && Vectors.FlatDistance(other.Transform.Position, rock.GameObject.Transform.Position) < Beside
            )
                count++;
        return count;
    }

    private IDestructableMineable? Choose(IReadOnlyList<object> rocks)
    {
        var (chosen, least) = (default(IDestructableMineable), float.PositiveInfinity);
        foreach (var one in rocks)
        {
            if (one is not IDestructableMineable rock || !IsThere(rock))
                continue;

            var place = PlaceBeside(rock, Transform.Position);
            var distance =
                Vectors.FlatDistance(place, Transform.Position)
                + Dice.Range(0, Misjudgement)
                + CountOthersAt(rock) * Crowded
                + (IsFeared(rock) ? Far : 0);
            if (distance < least && Movement.IsPathValid(place))
                (chosen, least) = (rock, distance);
        }
        return chosen;
    }
}
