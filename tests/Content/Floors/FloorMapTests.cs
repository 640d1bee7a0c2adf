/*
 * Judges the floors by what a player meets on foot: whether dead ends hold a prize, whether rows
 * of rock heaps are broken up, and whether the first stretch has news. FloorMap supplies the dead
 * ends and the length of the way to a place. IsPrize, IsFind and Tell sort the components of a
 * floor, and IsSeen decides whether one is near enough to count. Prizes, finds and news are
 * gathered with inactive objects included, so things that are switched off count too.
 */
using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Dialogues;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Relics;
using Torvik.StandingStill;

namespace Torvik.Content.Floors.Tests;

/// <summary>Every way pays, and no player goes for three minutes without something new.</summary>
public sealed class FloorMapTests
{
    /// <summary>About as long as three minutes of digging.</summary>
    private const int HeapsInARow = 3;

    public static TheoryData<string> Floors => [.. FloorMap.Layouts];

    [Theory]
    [MemberData(nameof(Floors))]
    public void NoWayEndsInVain(string id)
    {
        // Side ways shorter than this may be empty.
        const float Depth = 10;

        using var game = new TestGame();
        var map = new FloorMap(game, id);
        var prizes = map.Root.GetAllInChildren<Component>(inactive: true).Where(IsPrize).ToArray();

        var vain = map.FindDeadEnds(Depth).Where(end => !prizes.Any(prize => IsSeen(prize, end, beyondCamp: 5)));

        // Compared as text, so that a failure shows the rounded places of the ends.
        Assert.Equal("", string.Join(' ', vain.Select(static end => end.ToString("0"))));
    }

    [Theory]
    [MemberData(nameof(Floors))]
    public void SomethingElseLiesBetweenTheHeaps(string id)
    {
        using var game = new TestGame();
        var map = new FloorMap(game, id);
        var finds = map.Root.GetAllInChildren<Component>(inactive: true).Where(IsFind).ToArray();

        // Writes one sign for each heap, in the order in which the heaps are found below the root:
        // '!' with a find near it, '.' without. "..!..." passes, but "!...." fails, because four
        // dots in a row are one more than allowed. The order of the heaps in the tree therefore
        // matters.
        var heaps = map
            .Root.GetAllInChildren<RocksChunkBase>()
            .Select(heap => finds.Any(find => IsSeen(find, heap.GetCenter(), beyondCamp: 14)) ? '!' : '.');

        Assert.DoesNotContain(new string('.', HeapsInARow + 1), string.Concat(heaps));
    }

    /// <summary>A player digs through three heaps in three minutes.</summary>
    [Fact]
    public void EveryFloorBeginsWithANewMachineANewTrickANewOreAndAJoke()
    {
        // What earlier floors have shown is carried along, so the floors must be visited in the
        // order of play.
        var (known, missing) = (new HashSet<string>(), new List<string>());
        foreach (var id in FloorMap.Floors)
        {
            using var game = new TestGame();
            var map = new FloorMap(game, id);
            var heaps = map.Root.GetAllInChildren<ComplexRocksChunk>();
            // Index 3 is the fourth heap, so news must lie nearer than that one. A floor with
            // fewer than four heaps makes ElementAt throw.
            var limit = map.WayTo(heaps.ElementAt(HeapsInARow).GetCenter());
            var all = map
                .Root.GetAllInChildren<Component>(inactive: true)
                .SelectMany(thing => Tell(thing, id))
                .ToArray();
            // Grouped by the first word of the fact, so the words looked up below must match those
            // that Tell writes.
            var news = all.Where(fact => !known.Contains(fact.What) && map.WayTo(fact.Place) < limit)
                .Select(static fact => fact.What)
                .Distinct()
                .ToLookup(static what => what.Split(' ')[0]);
            // One new machine and one new foe are enough, and so are two new machines, but two
            // foes without a machine are not.
            if (!news["machine"].Any() || news["machine"].Concat(news["foe"]).Count() < 2)
                missing.Add($"{id} machine or trick: {string.Join(", ", news["machine"].Concat(news["foe"]))}");
            if (!news["ore"].Any())
                missing.Add($"{id} ore");
            if (!news["joke"].Any())
                missing.Add($"{id} joke");
            // Takes in all facts, also those beyond the limit: what stands deep in one floor is no
            // news at the start of the next.
            known.UnionWith(all.Select(static fact => fact.What));
        }

        Assert.None(missing);
    }

    private static IEnumerable<(string What, Vector3 Place)> Tell(Component thing, string floor)
    {
        var place = thing.Transform.Position;
        switch (thing)
        {
            case RocksChunkBase rocks:
                return [($"ore {rocks.RockSettings.Name}", place)];
            case EnemySpawner staff:
                return staff.SpawnSettings.Select(set => ($"foe {set.Template.Name}", place));
            // The floor's id is part of the fact, so a joke on one floor doesn't make the next
            // floor's joke old.
            case SpeechBubble:
                return [($"joke {floor}", place)];
            // A lift stands where it is called from.
            case Elevator lift:
                // Each ring tells the same fact, so one ring within the limit is enough. A lift
                // without rings tells nothing.
                return lift.GetAllInChildren<UiTrigger>(inactive: true)
                    .Select(ring => ($"machine {lift.Name}", ring.Transform.Position));
            case DynamiteBonus or Animator or SpikesTrap or FrostPatch or ConveyorBelt or Thrower or Slingshot:
                // Named by the second part of the path, so several components below the same
                // object count as one machine.
                return [($"machine {thing.GameObject.Path.Split('/')[1]}", place)];
            default:
                return [];
        }
    }

    /// <summary>A camp and the way home count as well: they are reasons enough to walk somewhere.</summary>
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
    /// Rocks are taken out, since each heap would otherwise see itself and no row could ever be too
    /// long.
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

    /// <summary>Whether a player who stands there sees the thing once the rocks are gone.</summary>
    /// <param name="beyondCamp">World units beyond a camp's edge from which it is still seen.</param>
    private static bool IsSeen(Component thing, Vector3 from, float beyondCamp)
    {
        const float Sight = 14;

        var zone = thing as CombatZone;
        // Stays null for anything but a camp, and then Sight applies. A camp reaches as far as its
        // sphere's radius, or half its box's width, plus the extra: a box 20 wide with 5 beyond
        // gives 15.
        var camp = (zone?.Get<SphereCollider>()?.Radius ?? zone?.Need<BoxCollider>().Size.X / 2) + beyondCamp;
        var way = Vector3.Abs(thing.Transform.Position - from);
        // The larger of the two ground distances decides, and height is ignored. With a Sight of
        // 14, a thing 13 away along both axes is seen, but one 14 away along a single axis is not.
        return MathF.Max(way.X, way.Z) < (camp ?? Sight);
    }
}
