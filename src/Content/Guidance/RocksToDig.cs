using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Content.Guidance;

/// <summary>A heap of rocks to which the light leads, and the prize in its middle.</summary>
internal sealed class RocksToDig
{
    /// <summary>Nobody goes back for the last fifth of a heap.</summary>
    private const float NearlyCleared = .8f;

    /// <summary>From the last blow on, before the next one falls in the same corner.</summary>
    private const int SecondsOfLookingRound = 30;

    private readonly RocksChunkBase _chunk;
    private readonly NavPath _way = new();
    private bool _isBeside;

    /// <param name="number">From 1, in the order of the way.</param>
    public RocksToDig(RocksChunkBase chunk, int number)
    {
        _chunk = chunk;
        Goal = new()
        {
            Order = GuideOrder.Rocks(number),
            IsDue = () => chunk.ActiveRocks.Count > 0,
            CanWait = () => chunk.CompletePercentage > NearlyCleared && !IsPlayerBeside(),
            // Much that flies strikes heaps behind a wall. Whoever stands behind a bridge has paid for all that is there.
            IsBegun = () =>
                (number == GuideOrder.BehindBridge || Time.Now - chunk.LastDug < SecondsOfLookingRound)
                && IsPlayerBeside(),
            FindPlace = FindRock,
        };
        var prize = chunk.Get<ChunkPrize>();
        Prize = new()
        {
            Order = GuideOrder.Won,
            IsDue = () => chunk.IsCompleted && prize is { IsReceived: false } && IsPlayerBeside(),
        };
    }

    public Goal Goal { get; }

    /// <summary>Nobody is called back to it from afar. The last rocks often fill the backpack, in which it takes no room.</summary>
    public Goal Prize { get; }

    private static Vector3? Player => PlayerFacade.Instance?.Transform.Position;

    /// <summary>
    /// A player who stands there anyway digs the last of them, too. Rocks that are near only behind a wall don't count: the way
    /// round leads away from them, so he would be called back and let go at each step.
    /// </summary>
    private bool IsPlayerBeside()
    {
        const float Reach = 4;
        // A player who has been called stays called, even if the way there begins with a step back.
        var beside = _isBeside ? 28 : 20;

        var rock = Goal.Place;
        if (Player is not { } player || Vectors.FlatDistance(player, rock) >= beside)
            return _isBeside = false;
        Game.Current.Navigation.FindPath(player, rock, _way);
        return _isBeside =
            _way.Length < beside && Vectors.FlatDistance(_way.Corners.LastOrDefault(player), rock) < Reach;
    }

    /// <summary>
    /// From afar the innermost one, to which everybody gets. Whoever digs would be led to and fro across the heap by that: he
    /// gets the nearest.
    /// </summary>
    private Vector3 FindRock(Vector3 middle)
    {
        const float AtWork = 20;

        var from = Player is { } player && Vectors.FlatDistance(player, middle) < AtWork ? player : middle;
        var (nearest, least) = (middle, float.MaxValue);
        foreach (var rock in _chunk.ActiveRocks)
        {
            var place = rock.Transform.Position;
            var distance = Vector3.DistanceSquared(place, from);
            if (distance < least)
                (nearest, least) = (place, distance);
        }
        return nearest;
    }
}
