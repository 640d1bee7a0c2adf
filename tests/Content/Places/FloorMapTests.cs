/*
 * Checks for each floor that a walk is worth its while: every dead end has a prize near it, and no
 * more than three heaps in a row lack some other find. Both tests collect components from the
 * whole map, sort them with IsPrize or IsFind and measure with IsSeen. Seeing is a matter of
 * distance alone; walls between the two do not count.
 */
using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Caves;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Offers;
using Torvik.Refunds;
using Torvik.Relics;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Places.Tests;

/// <summary>Every way pays, and nobody goes for three minutes without something new.</summary>
public sealed class FloorMapTests
{
    /// <summary>About as long as three minutes of digging.</summary>
    private const int HeapsInARow = 3;

    public static TheoryData<string> Floors => [.. FloorMap.Floors];

    [Theory]
    [MemberData(nameof(Floors))]
    public void NoWayEndsInVain(string id)
    {
        const float Depth = 10;

        using var game = new TestGame();
        var map = new FloorMap(game, id);
        var prizes = map.Root.GetAllInChildren<Component>(inactive: true).Where(IsPrize).ToArray();

        var vain = map.FindDeadEnds(Depth).Where(end => !prizes.Any(prize => IsSeen(prize, end, beyondCamp: 5)));

        // The ends are joined into text so that a failure shows where they lie.
        Assert.Equal("", string.Join(' ', vain.Select(static end => end.ToString("0"))));
    }

    [Theory]
    [MemberData(nameof(Floors))]
    public void SomethingElseLiesBetweenTheHeaps(string id)
    {
        using var game = new TestGame();
        var map = new FloorMap(game, id);
        var finds = map.Root.GetAllInChildren<Component>(inactive: true).Where(IsFind).ToArray();

        // One mark for each heap, in the order in which the map lists them. "!...!" passes, while
        // "!....!" has four heaps without a find and fails.
        var heaps = map.Root.GetAllInChildren<RocksChunkBase>()
            .Select(heap => finds.Any(find => IsSeen(find, heap.GetCenter(), beyondCamp: 14)) ? '!' : '.');

        Assert.DoesNotContain(new string('.', HeapsInARow + 1), string.Concat(heaps));
    }

    /// <summary>A camp and the way home are reasons enough to walk somewhere.</summary>
    private static bool IsPrize(Component thing) =>
        thing
            is RocksChunkBase
                or CollectableSaveContainer
                or AdsChest
                or CaveRune
                or RelicSpawner
                or Vault
                or SpeechBubble
                or CombatZone

        || thing is ViewAhead { Name: "Vista" } or UiTrigger { Name: "Way home" };

    /// <summary>
    /// A heap is a prize but no find, or each heap would break its own row.
    /// </summary>
    private static bool IsFind(Component thing) =>
        IsPrize(thing) && thing is not RocksChunkBase
        || thing
            is DynamiteBonus
                or Lever
                or Bridge
                or Elevator
                or Thrower
                or Slingshot
                or FloorTrap
                or FireballTrap
                or ConveyorBelt
                or FrostPatch
                or OrePiano
                or HealingBarrel;

    /// <summary>By whoever stands there, with the rocks gone.</summary>
    /// <param name="beyondCamp">Camps fill their ground.</param>
    private static bool IsSeen(Component thing, Vector3 from, float beyondCamp)
    {
        const float Sight = 14;

        // For a camp the reach is half its width plus beyondCamp, so one 20 wide is seen from 15
        // away when that is 5. For anything else this is null and Sight applies.
        var camp = (thing as CombatZone)?.Need<BoxCollider>().Size.X / 2 + beyondCamp;
        var way = Vector3.Abs(thing.Transform.Position - from);
        // The larger of the two distances decides and height is ignored: 13 by 13 is in sight, 15
        // by 0 is not.
        return MathF.Max(way.X, way.Z) < (camp ?? Sight);
    }
}
