/*
 * Scans the capture places for the nearest one that isn't the bot's and that it doesn't fear. The
 * task turns a null into a failure and leaves the target as it was.
 */
namespace Torvik.Multiplayer;

/// <summary>Chooses the nearest place that belongs to another side, or to nobody.</summary>
public sealed class FindPlaceToTake : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    public static CaptureSystemFacade? Choose(Bot bot)
    {
        var attention = bot.Need<BotAttention>();
        // Infinity lets the first place that fits win; if none does, null remains.
        var (nearest, least) = (default(CaptureSystemFacade), float.PositiveInfinity);
        foreach (var place in CaptureSystemFacade.All)
        {
            if (place.Team == bot.Team || attention.IsFeared(place.Transform.Position))
                continue;

            var distance = Vectors.FlatDistance(place.Transform.Position, bot.Transform.Position);
            // Of two places equally far, the earlier one stays: 20, 15 and 15 units give the
            // second.
            if (distance < least)
                (nearest, least) = (place, distance);
        }
        return nearest;
    }

    protected override TaskResult OnUpdate()
    {
        if (Choose(Bot) is not { } place)
            return TaskResult.Failure;

        TargetPosition.Value = place.Transform.Position;
        return TaskResult.Success;
    }
}
