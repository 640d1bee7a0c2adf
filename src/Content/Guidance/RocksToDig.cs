using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Content.Guidance;

/// <summary>A heap of rocks to which the light leads, and the prize in its middle.</summary>
internal sealed class RocksToDig
{
    /// <summary>The part of a heap after which nobody goes back for the rest.</summary>
    private const float NearlyCleared = .8f;

    /// <summary>
    /// Seconds after the last blow in which a player may look round, before he digs on in the same heap.
    /// </summary>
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
            // Things that fly often strike heaps behind a wall. A player behind a bridge has paid for everything there.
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

    /// <summary>
    /// The prize. No player is called back to it from afar. The last rocks often fill the backpack, in which it takes
    /// no room.
    /// </summary>
    public Goal Prize { get; }

    private static Vector3? Player => PlayerFacade.Instance?.Transform.Position;

    /// <summary>
    /// True if the player is near: then he digs the last rocks, too. Rocks that are near only behind a wall don't
    /// count: the way round leads away from them, so he would be called back and let go at each step.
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
    /// From afar, the innermost rock, to which everybody gets. A player who digs would be led to and fro across the
    /// heap by that, so he gets the nearest rock.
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
