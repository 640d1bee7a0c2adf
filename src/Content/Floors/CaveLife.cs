using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Content.Doors;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Content.Relics;
using Torvik.Content.Sounds;
using Torvik.Hero;
using Torvik.Lighting;
using Torvik.Machines;
using Torvik.Minimap;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Rover;
using Torvik.Travel;

namespace Torvik.Content.Floors;

/// <summary>
/// Makes a floor a cave to dig in: rocks in their chunks, the light, the way in. Lay the rocks after everything that
/// they grow round, and before anything is scattered.
/// </summary>
public sealed class CaveLife(string id, CaveBuilder place, int floor, int side)
{
    /// <summary>
    /// Which of the floor's three ores each chunk holds: its own, the next one's, a glimpse of the one after.
    /// </summary>
    private static readonly int[] OreOfChunk = [0, 0, 1, 0, 1, 0, 2, 0, 1, 0, 1, 1];

    /// <summary>Room round a rock in which nothing is scattered.</summary>
    private const float RockRoom = 1.2f;

    private readonly GameObject _rocks = new("Rocks") { new RocksChunksRoot() };

    /// <summary>A rock near the middle of each chunk that everybody gets to.</summary>
    private readonly List<Vector3> _middles = [];
    private readonly Finds _finds = new(id, place, floor);
    private Vector2? _beyondBridge;
    private int _chunks;
    private int _keepsakes;
    private int _asides;
    private int _step;

    /// <summary>The lamp of players who dig here.</summary>
    public PlayerLight.Settings Lamp { get; init; } = HelmetLamp.On;

    /// <summary>What the rocks of a chunk wear, in turn.</summary>
    public IReadOnlyList<IReadOnlyList<Model>> Dress { get; init; } = [];

    /// <summary>Things that stand between the rocks, in turn.</summary>
    public IReadOnlyList<Keepsake> Keepsakes { get; init; } = [];

    /// <summary>True for places where everybody runs, and where no keepsake may stand.</summary>
    public Func<Vector2, bool> IsWay { get; init; } = static _ => false;

    /// <summary>
    /// True if the chunks behind the bridge bar the way to each other. They then have an order, since a later one may
    /// be the nearest to somebody outside.
    /// </summary>
    public bool HasRowBehindBridge { get; init; }

    /// <summary>
    /// Lays as many rocks as a square has, grown round a place as far as walls and furniture leave room. Their order is
    /// that of the way and never changes.
    /// </summary>
    /// <param name="inAnyOrder">
    /// True for a chunk that can be reached as soon as the one before it: the nearest comes first.
    /// </param>
    /// <param name="isAside">True for a chunk behind a bridge that not everybody can pay for.</param>
    public CaveLife Chunk(float x, float z, bool inAnyOrder = false, bool isAside = false)
    {
        if (floor > 0)
            _finds.LayInto(new(x, z));
        var patch = new RockPatch(place, new(x, z), side * side, seed: _chunks);
        // Players who have paid for a bridge were promised more than the floor's own ore.
        var leastOre = isAside ? 1 : 0;
        var ore = OreSettings.All[floor + Math.Max(leastOre, OreOfChunk[_chunks % OreOfChunk.Length])];
        var prize = ChunkPrizes.InTurn(_chunks, floor);
        var at = new Vector3(x, place.Plan.HeightAt(new(x, z)), z);
        var chunk = RockFields.Chunk($"{id}_chunk_{++_chunks:00}", ore, patch.MakeRows(), centre: default, at, prize);
        chunk.Transform.LocalAngles = patch.Angles;
        if (Dress.Count > 0)
            chunk.Need<RocksChunkBase>().Dress = Dress[_chunks % Dress.Count];
        if (!inAnyOrder && !isAside)
            _step = _chunks;
        if (isAside)
            _beyondBridge ??= new(x, z);
        else
        {
            var innermost = patch.Places.MinBy(static rock => rock.LengthSquared());
            _middles.Add(at + new Vector3(innermost.X, 0, innermost.Y));
        }
        AddGoal(chunk, middle: default, isAside ? GuideOrder.BehindBridge : _step);
        _rocks.Add(chunk);
        foreach (var rock in patch.Places)
            place.Keep(x + rock.X, z + rock.Y, RockRoom);
        foreach (var niche in patch.Niches)
            StandKeepsake(x + niche.X, z + niche.Y);
        _finds.Pass(new(x, z));
        return this;
    }

    /// <inheritdoc cref="Finds.Vein"/>
    public CaveLife Vein(float x, float z)
    {
        _finds.Vein(new(x, z));
        return this;
    }

    private void StandKeepsake(float x, float z)
    {
        const float LightHeight = 2.6f;
        const float Brightness = 5;
        const float Range = 10;
        const int MostTurn = 30;

        if (Keepsakes.Count == 0 || IsWay(new(x, z)))
            return;

        var number = _keepsakes++;
        var (model, room, scale, light) = Keepsakes[number % Keepsakes.Count];
        place.Put(model, x, z, room, number * 47 % (2 * MostTurn) - MostTurn, scale);
        if (light is { } color)
            place.Light(x, LightHeight, z, color, Brightness, Range);
    }

    /// <summary>A few single rocks to begin with, before players come to the first chunk.</summary>
    public CaveLife FirstRocks(float x, float z, int width, int height)
    {
        var rocks = RockFields.Chunk($"{id}_first_rocks", OreSettings.All[floor], width, height, new(x, 0, z));
        AddGoal(rocks, new(width - 1, 0, height - 1), number: 0);
        _rocks.Add(rocks);
        for (var i = 0; i < width * height; i++)
            place.Keep(x + i % width * ChunkArea.BlockSize, z + i / width * ChunkArea.BlockSize, RockRoom);
        return this;
    }

    /// <param name="entrance">The place where the player arrives.</param>
    public GameObject Finish(RenderSettingsData look, Vector2 entrance)
    {
        const float Height = 30;

        place.CloseGaps();
        var (min, max) = (place.Plan.Min, place.Plan.Max);
        place.Root.Add(new SaveContainerContext { DataKey = id });
        place.Root.Add(new CaveModel { DataKey = id });
        if (floor + 1 < GameMusic.Floors.Length)
            place.Root.Add(new ClipAhead { Clip = GameMusic.Floors[floor + 1] });
        if (floor > 0)
        {
            _finds.LayFirstVein(entrance);
            _finds.LayParcel();
        }
        if (_beyondBridge is { } rich)
            _finds.LayBehindBridge(rich);
        // Rocks are saved by their order.
        foreach (var vein in _finds.Veins)
            _rocks.Add(vein);
        place.Root.Add(_rocks);
        HideRelics();
        place.Root.Add(
            new GameObject("Ways in")
            {
                new GameObject("Entrance", at: new(entrance.X, place.HeightAt(entrance.X, entrance.Y) + 1, entrance.Y))
                {
                    new WayPointTransform().As(out var first),
                    MapGround.Around(first),
                },
                new WayPointsRoot
                {
                    WayPointTransforms = [first, .. place.Root.GetAllInChildren<WayPointTransform>(inactive: true)],
                },
            }
        );
        place.Root.Add(MapEye(min, max));
        if (floor > 0)
            place.Root.Add(
                new GameObject("Trundle's ground", at: new((min.X + max.X) / 2, 0, (min.Y + max.Y) / 2))
                {
                    new BoxCollider { Size = new(max.X - min.X, Height, max.Y - min.Y), IsTrigger = true },
                    new CanSpawnRoverHere { IsFirm = IsFirm(place) },
                }
            );
        place.Root.Add(
            new GameObject("Air", at: new((min.X + max.X) / 2, 0, (min.Y + max.Y) / 2))
            {
                new BoxCollider
                {
                    Size = new(max.X - min.X + Height, Height, max.Y - min.Y + Height),
                    IsTrigger = true,
                },
                new CaveTrigger
                {
                    Set = new()
                    {
                        PlayerLightSettings = Lamp,
                        // Under a bright sky there is no vignette.
                        Vignette = look.Look.Vignette > 0,
                        RenderSettingsData = look,
                    },
                },
            }
        );
        return place.Root;
    }

    /// <summary>Hides relics in the rock that only patience breaks, and under others, spread over the way.</summary>
    private void HideRelics()
    {
        foreach (var rock in place.Root.GetAllInChildren<RelicRock>(inactive: true))
            place.Root.Add(RelicFinds.InRock(rock, RelicList.InRock(floor)));
        var buried = RelicList.Buried(floor);
        for (var i = 0; i < buried.Count; i++)
        {
            var relic = RelicFinds.Buried($"buried_relic_{i + 1}", buried[i]);
            relic.Transform.LocalPosition = _middles[(i + 1) * _middles.Count / (buried.Count + 1)];
            place.Root.Add(relic);
        }
    }

    /// <summary>True for places in the world that are far enough from a brink.</summary>
    private static Func<Vector3, bool> IsFirm(CaveBuilder place)
    {
        const float ToBrink = 1.6f;

        var (plan, root) = (place.Plan, place.Root.Transform);
        return spot => plan.PitAt((spot - root.Position).AsXZ()) < -ToBrink;
    }

    /// <summary>A camera that sees the whole floor with its walls.</summary>
    private static GameObject MapEye(Vector2 min, Vector2 max)
    {
        const float Walls = 24;

        var middle = (min + max) / 2;
        return new("Map")
        {
            new VirtualCamera { Fov = 32, Blend = 0 },
            // Over the views of fights and farewells, which don't end while the world waits for the player.
            new StateShot { State = CameraState.Minimap, LivePriority = 110 },
            new MinimapPinch(),
            new MapShot { Size = max - min + new Vector2(Walls), Aim = new(middle.X, 0, middle.Y) },
        };
    }

    private void AddGoal(GameObject chunk, Vector3 middle, int number)
    {
        const float SecondsToCross = 30;

        var rocks = new RocksToDig(chunk.Need<RocksChunkBase>(), number);
        var goal = rocks.Goal;
        if (number == GuideOrder.BehindBridge)
        {
            var (isDue, isBegun, bridge) = (goal.IsDue, goal.IsBegun!, default(Bridge));
            // The bridge may be laid after the rocks.
            goal.IsDue = () => isDue() && (bridge ??= place.Root.GetInChildren<Bridge>()) is { IsBuilt: true };
            // A player who has paid for a bridge is led over it, not elsewhere.
            goal.IsBegun = () => goal.IsDue() && (Time.Now - bridge!.BuiltAt < SecondsToCross || isBegun());
            if (HasRowBehindBridge)
                goal.Order += _asides++;
        }
        chunk.Add(new GameObject("Goal", at: middle) { goal, rocks.Prize });
    }
}
