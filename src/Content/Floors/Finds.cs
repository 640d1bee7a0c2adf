using Torvik.Content.Luck;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.StandingStill;
using Torvik.Travel;

namespace Torvik.Content.Floors;

/// <summary>The things that a floor hides beside its heaps, so that nobody digs for long without a surprise.</summary>
/// <param name="id">The id of the cave.</param>
/// <param name="floor">The floor's number, from 0.</param>
internal sealed class Finds(string id, CaveBuilder cave, int floor)
{
    private const int HeapsBetween = 3;
    private const int RocksInVein = 5;

    /// <summary>World units from the middle of a vein to that of its farthest rock.</summary>
    private const float SizeOfVein = 4.4f;

    /// <summary>World units from the middle of a camp: clerks need that much room.</summary>
    private const float FromCamp = 14;

    private readonly List<Vector2> _heaps = [];
    private readonly List<GameObject> _veins = [];

    /// <summary>Veins of ore. They are rocks as well, and come after all heaps.</summary>
    public IReadOnlyList<GameObject> Veins => _veins;

    /// <summary>Remembers a heap, in the order of the way.</summary>
    public void Pass(Vector2 heap) => _heaps.Add(heap);

    /// <summary>A few rocks of the floor's dearest ore, for players who look into its corners.</summary>
    public void Vein(Vector2 middle) => Lay(middle, GrowVein(middle));

    /// <summary>
    /// Lays a vein beside the way to the first heaps, so that everybody soon sees an ore that lower floors lack.
    /// </summary>
    public void LayFirstVein(Vector2 entrance)
    {
        const float Nearest = 7;
        const float Farthest = 50;
        const float FromWay = 4.4f;

        var way = new FloorPlan { Wobble = 0 }.Way(FromWay * 2, [entrance, .. _heaps.Take(HeapsBetween)]);
        foreach (var spot in FindSpots(entrance, Nearest, Farthest, room: .6f))
        {
            if (way.RoomAt(spot) > 0)
                continue;
            var vein = GrowVein(spot);
            if (vein.Places.Count(static rock => rock.Length() < SizeOfVein) < RocksInVein)
                continue;
            Lay(spot, vein);
            return;
        }
    }

    /// <summary>
    /// Lays a notice, dynamite, a purse or a surprise into every third heap, in turn. The rocks are to grow round it.
    /// </summary>
    public void LayInto(Vector2 heap)
    {
        const float Nearest = 5.5f;
        const float Farthest = 8;
        const float Room = 1.2f;

        if ((_heaps.Count + 1) % HeapsBetween == 0)
            Lay((_heaps.Count + 1) / HeapsBetween, FindSpots(heap, Nearest, Farthest, Room).First());
    }

    private void Lay(int number, Vector2 place)
    {
        const int Kinds = 4;
        const int GemsInPurse = 3;

        switch (number % Kinds)
        {
            case 1:
                cave.Sign($"notice_{id}_{number / Kinds + 1}", place.X, place.Y);
                break;
            case 2:
                cave.Dynamite(place.X, place.Y, $"party_dynamite_{number}");
                break;
            case 3:
                cave.LoosePrize($"purse_{number}", ChunkPrizes.LooseGems(GemsInPurse), place);
                break;
            default:
                LaySurprise(number, place);
                break;
        }
    }

    /// <summary>There are three surprises in turn. Each floor begins with another one.</summary>
    private void LaySurprise(int number, Vector2 place)
    {
        const int Kinds = 3;

        switch ((number / 4 + floor) % Kinds)
        {
            case 0:
                cave.LoosePrize($"revaluation_{number}", ChunkPrizes.Revaluation(Dearest), place);
                break;
            case 1:
                cave.LoosePrize($"golden_pickaxe_{number}", ChunkPrizes.GoldenPickaxe(), place);
                break;
            default:
                cave.LoosePrize($"tea_{number}", ChunkPrizes.LooseTea(), place);
                break;
        }
    }

    /// <summary>
    /// Lays a whetstone behind the bridge. On the lower floors somebody has hidden his where not everybody gets.
    /// </summary>
    public void LayBehindBridge(Vector2 heap)
    {
        const int HighestFloor = 5;
        const float Farthest = 16;

        if (floor > HighestFloor)
            return;

        foreach (var spot in FindSpots(heap, nearest: 2, Farthest, room: .5f).Take(1))
            cave.LoosePrize($"{id}_whetstone", ChunkPrizes.LooseWhetstone(), spot);
    }

    /// <summary>
    /// Lays a chest half way up each floor. On every third floor it stands in a camp, which has to be won first.
    /// </summary>
    public void LayParcel()
    {
        const int FloorsToGuarded = 3;
        const float Room = 1.7f;
        const float Farthest = 24;
        const float ToOthers = 5;

        var middle = _heaps[_heaps.Count / 2];
        var others = cave
            .Root.GetAllInChildren<Component>(inactive: true)
            .Where(static thing => thing is UiTrigger or WayPointUnlock or FloorTrap or CombatZoneChestReward)
            .Select(static thing => Flat(thing) + ((thing as CombatZoneChestReward)?.Aside.AsXZ() ?? default))
            .ToArray();
        if (floor % FloorsToGuarded == 0)
        {
            var camp = cave.Root.GetAllInChildren<CombatZone>().MinBy(camp => Vector2.Distance(Flat(camp), middle))!;
            var reach = (camp.Get<BoxCollider>()?.Size.X ?? 0) / 2 - Room;
            foreach (var spot in FindSpots(Flat(camp), reach / 2, reach, Room, fromCamp: 0).Where(IsClear))
            {
                cave.Stand(Chests.GuardedParcel($"{id}_parcel"), spot.X, spot.Y);
                return;
            }
        }
        var spots = _heaps
            .OrderBy(heap => Vector2.Distance(heap, middle))
            .SelectMany(heap => FindSpots(heap, nearest: 4, Farthest, Room));
        foreach (var spot in spots.Where(IsClear))
        {
            cave.Stand(Chests.Parcel($"{id}_parcel"), spot.X, spot.Y);
            return;
        }

        bool IsClear(Vector2 spot)
        {
            var ring = spot - new Vector2(0, Room);
            return !cave.IsTaken(ring, Room)
                && Array.TrueForAll(others, other => Vector2.Distance(ring, other) > ToOthers);
        }

        static Vector2 Flat(Component thing) => thing.Transform.Position.AsXZ();
    }

    private RockSettings Dearest => OreSettings.All[floor + 2];

    private RockPatch GrowVein(Vector2 middle) => new(cave, middle, RocksInVein, seed: _veins.Count);

    private void Lay(Vector2 middle, RockPatch patch)
    {
        const float RockRoom = 1.2f;

        var name = $"{id}_vein_{_veins.Count + 1}";
        var vein = RockFields.Chunk(name, Dearest, patch.MakeRows(), centre: default, cave.OnGround(middle));
        vein.Transform.LocalAngles = patch.Angles;
        _veins.Add(vein);
        foreach (var rock in patch.Places)
            cave.Keep(middle.X + rock.X, middle.Y + rock.Y, RockRoom);
    }

    /// <summary>Free ground away from walls and camps, the nearest first.</summary>
    private IEnumerable<Vector2> FindSpots(
        Vector2 from,
        float nearest,
        float farthest,
        float room,
        float fromCamp = FromCamp
    )
    {
        const float FromWall = 1.6f;
        const int Directions = 24;

        var camps = cave.Root.GetAllInChildren<CombatZone>().Select(static camp => camp.Transform.Position).ToArray();
        for (var away = nearest; away < farthest; away++)
        for (var i = 0; i < Directions; i++)
        {
            var spot = PlanArc.At(from, away, (i + _heaps.Count) * 360f / Directions);
            if (
                cave.Plan.RoomAt(spot) > FromWall
                && cave.Plan.PitAt(spot) < -FromWall
                && !cave.IsTaken(spot, room)
                && !camps.Any(camp => Vector2.Distance(camp.AsXZ(), spot) < fromCamp)
            )
                yield return spot;
        }
    }
}
