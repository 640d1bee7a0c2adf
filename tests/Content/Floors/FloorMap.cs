using Torvik.Caves;
using Torvik.Machines;
using Torvik.Travel;

namespace Torvik.Content.Floors.Tests;

/// <summary>
/// The ground of a floor as a player sees it who walks every yard of it, with all levers pulled and all bridges built.
/// </summary>
internal sealed class FloorMap
{
    /// <summary>The ids of all floors, from the ground up.</summary>
    public static readonly string[] Floors =
    [
        "root_cellar",
        "post_gallery",
        "repossession_yard",
        "drains",
        "records",
        "boiler_floor",
        "cold_floor",
        "counting_house",
        "old_crown",
        "cistern",
        "penthouse",
    ];

    /// <summary>Also has the layouts that only some players get. The number is that of the layout.</summary>
    public static readonly string[] Layouts = [.. Floors, "post_gallery 1"];

    private const float Step = 1.5f;

    private readonly Dictionary<(int X, int Z), float> _ways = [];
    private readonly Vector3 _start;

    public FloorMap(TestGame game, string id)
    {
        Root = Build(id);
        game.Add(Root);
        foreach (var bridge in game.Game.Scenes.FindAll<Bridge>())
            bridge.Build();
        foreach (var lever in game.Game.Scenes.FindAll<Lever>())
            lever.DisableLever();
        game.RunFor(3.2f);
        Assert.True(game.Game.Navigation.Sample(WayPointsRoot.Instance!.FirstWaypoint!.GetSpawnPoint(), 4, out _start));
        Explore(game.Game.Navigation);
    }

    public GameObject Root { get; }

    /// <param name="layout">One of <see cref="Layouts"/>.</param>
    public static GameObject Build(string layout)
    {
        var words = layout.Split(' ');
        var cave = CaveList.All.List.Single(settings => settings.Id == words[0]);
        return words.Length > 1 ? ((ABCaveLoadSettings)cave).AbAsset[words[1][0] - '0']() : cave.Asset();
    }

    /// <summary>World units on foot from the entrance to the farthest spot.</summary>
    public float Length => _ways.Values.Max();

    /// <summary>World units on foot to the ground nearest to a place.</summary>
    public float WayTo(Vector3 place)
    {
        var (x, z) = ((place.X - _start.X) / Step, (place.Z - _start.Z) / Step);
        return _ways.MinBy(spot => (spot.Key.X - x) * (spot.Key.X - x) + (spot.Key.Z - z) * (spot.Key.Z - z)).Value;
    }

    /// <summary>Places where a player can only turn round, after this many world units without another way.</summary>
    public IEnumerable<Vector3> FindDeadEnds(float depth)
    {
        // The search begins at the farthest spot and joins areas until they are one. An area that stays alone for long
        // is a dead end.
        var (areas, areaOf) = (new List<Area>(), new Dictionary<(int, int), Area>());
        foreach (var (place, way) in _ways.OrderByDescending(static spot => spot.Value))
        {
            Area? area = null;
            foreach (var next in Neighbours(place))
            {
                if (!areaOf.TryGetValue(next, out var other) || (other = other.Whole) == area)
                    continue;
                if (area is null)
                    area = other;
                else
                {
                    var (far, near) = area.Way > other.Way ? (area, other) : (other, area);
                    if (near.Way - way >= depth && near.Neck is null)
                        near.Neck = way;
                    near.Parent = far;
                    area = far;
                }
            }
            if (area is null)
                areas.Add(area = new Area(place, way));
            areaOf[place] = area;
        }
        foreach (var area in areas)
            if (
                area.Neck is { } neck && HasOneOpening(area, neck)
                || area.Parent is null && HasOneOpening(area, area.Way - depth)
            )
                yield return At(area.Place);
    }

    /// <summary>False where two ways round something meet.</summary>
    private bool HasOneOpening(Area area, float neck)
    {
        var inside = Flood(area.Place, place => _ways[place] > neck);
        var rim = inside.Where(place => Neighbours(place).Any(next => !inside.Contains(next))).ToHashSet();
        return rim.Count > 0 && Flood(rim.First(), rim.Contains).Count == rim.Count;
    }

    private HashSet<(int X, int Z)> Flood((int X, int Z) from, Func<(int, int), bool> isIn)
    {
        var (found, open) = (new HashSet<(int, int)> { from }, new Queue<(int, int)>([from]));
        while (open.TryDequeue(out var place))
            foreach (var next in Neighbours(place))
                if (isIn(next) && found.Add(next))
                    open.Enqueue(next);
        return found;
    }

    private IEnumerable<(int X, int Z)> Neighbours((int X, int Z) place)
    {
        for (var x = -1; x <= 1; x++)
        for (var z = -1; z <= 1; z++)
            if ((x, z) != (0, 0) && _ways.ContainsKey((place.X + x, place.Z + z)))
                yield return (place.X + x, place.Z + z);
    }

    private void Explore(Navigation navigation)
    {
        var open = new PriorityQueue<(int X, int Z), float>();
        var heights = new Dictionary<(int, int), Vector3> { [(0, 0)] = _start };
        open.Enqueue((0, 0), 0);
        while (open.TryDequeue(out var place, out var way))
        {
            if (!_ways.TryAdd(place, way))
                continue;
            for (var x = -1; x <= 1; x++)
            for (var z = -1; z <= 1; z++)
            {
                var next = (place.X + x, place.Z + z);
                if (_ways.ContainsKey(next))
                    continue;
                var wanted = heights[place] + new Vector3(x, 0, z) * Step;
                if (!navigation.Walk(heights[place], wanted, out var reached))
                    continue;
                heights.TryAdd(next, reached);
                open.Enqueue(next, way + MathF.Sqrt(x * x + z * z) * Step);
            }
        }
    }

    private Vector3 At((int X, int Z) place) => new Vector3(place.X, 0, place.Z) * Step + _start;

    private sealed class Area((int X, int Z) place, float way)
    {
        public (int X, int Z) Place { get; } = place;
        public float Way { get; } = way;
        public Area? Parent { get; set; }
        public float? Neck { get; set; }
        public Area Whole => Parent?.Whole ?? this;
    }
}
