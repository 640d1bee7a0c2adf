using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Chooses a rock and keeps to it until that is gone: one that it sees, or else one of those that everybody knows to stand on
/// the map.
/// </summary>
public sealed class FindRock : BotActionNode
{
    /// <summary>World units by which a person misjudges which one is nearer.</summary>
    private const float Misjudgement = 3;

    public required Shared<IDestructableMineable?> Rock { get; init; }

    public static bool IsAnyLeft(Bot bot) => bot.RockDetector.IsAnyDetected || KnownTo(bot) is { Count: > 0 };

    protected override TaskResult OnUpdate()
    {
        if (IsThere(Rock.Value))
            return TaskResult.Success;

        Rock.Value = Choose(Bot.RockDetector.AllDetected) ?? Choose(KnownTo(Bot) ?? []);
        return Tell(Rock.Value is not null);
    }

    internal static bool IsThere(IDestructableMineable? rock) =>
        rock is { IsDestroyed: false } && rock.GameObject.Exists();

    /// <summary>Those of the stage that the map is at.</summary>
    private static List<IDestructableMineable>? KnownTo(Bot bot) =>
        CoopMapRocksStatus.Of(bot) is not { } rocks
            ? null
            : StageConsideration.DefineCurrentStage() switch
            {
                StageConsideration.Stages.First => rocks.SmallRocks,
                StageConsideration.Stages.Second => rocks.MediumRocks,
                StageConsideration.Stages.Third => rocks.LargeRocks,
                _ => null,
            };

    private IDestructableMineable? Choose(IReadOnlyList<object> rocks)
    {
        var (chosen, least) = (default(IDestructableMineable), float.PositiveInfinity);
        foreach (var one in rocks)
        {
            if (one is not IDestructableMineable rock || !IsThere(rock))
                continue;

            var place = rock.GameObject.Transform.Position;
            var distance = Vectors.FlatDistance(place, Transform.Position) + Dice.Range(0, Misjudgement);
            if (distance < least && Movement.IsPathValid(place))
                (chosen, least) = (rock, distance);
        }
        return chosen;
    }
}
