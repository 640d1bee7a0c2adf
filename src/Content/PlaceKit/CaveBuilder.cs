using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Content.Doors;
using Torvik.Content.Hero;
using Torvik.Content.Mining;
using Torvik.Content.Models;

namespace Torvik.Content.PlaceKit;

/// <summary>
/// Builds a floor of Mount Arrears: the rock round its plan, its ground and its light; the rest is furniture.
/// </summary>
public sealed class CaveBuilder : PlaceBuilder
{
    private const int WaypointsBetweenBiscuits = 3;

    /// <summary>The radius of a great rock at its usual size.</summary>
    private const float RockRadius = 2;

    private readonly CaveStone _stone;
    private int _waypoints;
    private readonly GameObject _rock = new("Rock");
    private readonly List<Transform> _walls = [];

    public CaveBuilder(string name, FloorPlan plan, CaveGround ground, CaveStone stone, int seed)
        : this(name, plan, ground.Tiles, stone, seed, isCave: true)
    {
        AddRow(depth: 1.5f, spacing: 2.9f, width: 1, tallest: 6.2f);
        AddRow(depth: 4.9f, spacing: 4.1f, width: 1.35f, tallest: 8.5f);
    }

    /// <summary>A floor under the sky: no rock stands round it.</summary>
    public CaveBuilder(string name, FloorPlan plan, IReadOnlyList<Model> ground, CaveStone stone, int seed)
        : this(name, plan, ground, stone, seed, isCave: false) { }

    private CaveBuilder(
        string name,
        FloorPlan plan,
        IReadOnlyList<Model> ground,
        CaveStone stone,
        int seed,
        bool isCave
    )
        : base(name, plan, seed)
    {
        _stone = stone;
        Root.Add(_rock);
        foreach (var tile in ground)
            _rock.Add(
                new GameObject("Floor")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        AddColliders();
        AddPlan(isCave);
    }

    /// <summary>Scatters stones, pebbles and spikes of the cave itself over the ground that is still free.</summary>
    public void ScatterStones()
    {
        const float WidestSlab = 1.5f;

        Scatter(_stone.Spikes, spacing: 4.5f, chance: .3f, from: .9f, to: 2.2f, least: .7f, most: 1.3f, room: .8f);
        // Carpets are thinner than slabs, and would vanish under them.
        Scatter(
            _stone.Slabs,
            spacing: 3.4f,
            chance: .7f,
            from: 1,
            patchy: .5f,
            least: .8f,
            most: 1.7f,
            where: place => !IsTaken(place, WidestSlab)
        );
        Scatter(_stone.Pebbles, spacing: 3.1f, chance: .45f, from: .6f, to: 3.5f);
    }

    /// <summary>True if kerbs of the floor's own edge its chasms, so that no rocks are needed there.</summary>
    public bool HasKerbs { get; init; }

    /// <summary>The portal back to town.</summary>
    public GameObject Home(float x, float z)
    {
        var portal = Portals.WayHome();
        portal.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(portal);
        Keep(x, z, 3);
        return portal;
    }

    /// <summary>A place in front of something great: from there the picture goes lower and looks ahead to it.</summary>
    public void Vista(float x, float z, Vector2 size, float ahead)
    {
        const float Pitch = 35;

        Root.Add(
            new GameObject("Vista", at: new(x, HeightAt(x, z), z))
            {
                new ViewAhead
                {
                    Size = size,
                    Way = new(0, 0, ahead),
                    Pitch = Pitch,
                },
            }
        );
    }

    /// <summary>
    /// A waypoint: players need not walk again to this place. Keep the order of a floor's waypoints: they are saved by
    /// number.
    /// </summary>
    public void Waypoint(float x, float z)
    {
        var waypoint = Waypoints.Waypoint($"waypoint_{++_waypoints:00}");
        waypoint.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(waypoint);
        Keep(x, z - 1.4f, 3.2f);
        if (_waypoints == 1)
            AddTurbo(x + 2.3f, z - 2.2f);
        else if (_waypoints % WaypointsBetweenBiscuits == 0)
            AddBiscuits(x - 2.3f, z - 2.2f);
    }

    private void AddBiscuits(float x, float z)
    {
        var plate = TeaBiscuits.Plate($"{Root.Name}_biscuits_{_waypoints}");
        plate.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(plate);
    }

    private void AddTurbo(float x, float z)
    {
        var stand = TurboBottles.TurboStand();
        stand.Add(TurboBottles.MapMark());
        stand.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(stand);
    }

    /// <summary>A glowing rock that gives in only to blows without a pause, and then gives up its gems.</summary>
    public void RelicRock(int gems, float x, float z)
    {
        var rock = RelicRocks.Hoard("relic_rock", gems);
        rock.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(rock);
        Keep(x, z, 2.6f);
    }

    /// <summary>Dynamite with a bow. Put it there before the rocks that are to grow round it.</summary>
    /// <param name="name">Unique in the cave: it is saved under that name that the dynamite was lit.</param>
    public void Dynamite(float x, float z, string name = "party_dynamite")
    {
        var bundle = PartyDynamite.Bundle(name);
        bundle.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(bundle);
        Keep(x, z, 1.2f);
    }

    /// <summary>The rune that opens the next floor.</summary>
    /// <param name="chunk">The chunk behind which it waits.</param>
    public void Reward(CaveLoadSettings next, float x, float z, int chunk = 7)
    {
        var rune = CaveRunes.Rune(next, chunk);
        rune.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        Root.Add(rune);
        Keep(x, z, 2);
    }

    /// <summary>
    /// Lets furniture stick half in the walls that the camera sees, its front to the open ground. The wall itself keeps
    /// feet away from it.
    /// </summary>
    /// <param name="storeys">The number of pieces that stand on each other where the wall is high enough.</param>
    /// <param name="isAllRound">
    /// True for furniture that also stands along walls that the camera sees from the side.
    /// </param>
    public void AlongWalls(
        IReadOnlyList<Model> models,
        float spacing,
        float chance,
        float width,
        float depth,
        int storeys = 1,
        bool isAllRound = false
    )
    {
        const float Front = .35f;
        const float PitEdge = 3;
        const float StoreyHeight = 4.2f;
        const float Setback = .03f;

        var leastSeen = isAllRound ? .2f : -.3f;
        foreach (var loop in Outline.Trace(Plan, Front - depth / 2))
        foreach (var (place, _) in Outline.Walk(loop, spacing))
        {
            var away = Plan.AwayFromWall(place);
            if (Next(0, 1) > chance || away.Y > leastSeen || Plan.PitAt(place) > -PitEdge || IsTaken(place, width / 2))
                continue;

            var facing = 180 - MathF.Atan2(away.X, away.Y) * 180 / MathF.PI + Next(-3, 3);
            var isHigh = away.Y < -.8f && CaveGround.SkylineAt(Plan, place - away * depth) > StoreyHeight;
            for (var storey = 0; storey < (isHigh ? storeys : 1); storey++)
            {
                // A little behind the lower piece, whose top it overlaps: in one plane both flicker.
                var at = place - away * storey * Setback;
                Put(Pick(models), at.X, at.Y, facing: facing, lift: storey * StoreyHeight);
            }
            MakeNiche(place, away, width);
            Keep(place.X, place.Y, width / 2);
        }
    }

    /// <summary>
    /// Hangs things on the high walls in the north, above the rocks that lie in front of these, each with a light.
    /// </summary>
    /// <param name="lift">World units from the ground to their feet.</param>
    public void HighOnWalls(IReadOnlyList<Model> models, float spacing, float lift)
    {
        const float Height = 3.4f;
        const float PitEdge = 3;
        const float MostNorth = -.75f;
        const float Chance = .8f;

        foreach (var loop in Outline.Trace(Plan, .1f))
        foreach (var (place, _) in Outline.Walk(loop, spacing))
        {
            var away = Plan.AwayFromWall(place);
            if (
                Next(0, 1) > Chance
                || away.Y > MostNorth
                || Plan.PitAt(place) > -PitEdge
                || CaveGround.SkylineAt(Plan, place - away * 2) < lift + Height
            )
                continue;

            Put(Pick(models), place.X, place.Y, lift: lift);
            var front = place + away * 1.4f;
            Light(front.X, lift + Height / 2, front.Y, _stone.Lamps, 5, 11);
        }
    }

    /// <summary>
    /// Lays pieces end to end along the walls in front of the camera, which are low: players see an edge instead of
    /// dark rock.
    /// </summary>
    public void AlongLowWalls(Model piece, float length)
    {
        const float Sunk = -.5f;
        const float PitEdge = 2;

        Border(piece, length, Sunk, place => Plan.PitAt(place) < -PitEdge && Plan.AwayFromWall(place).Y > .25f);
    }

    /// <summary>
    /// Puts lamps on the rock beside the ways, wherever the camera looks down on it, and beside each lamp something of
    /// the floor's own.
    /// </summary>
    /// <param name="light">The colour of the light. Null for that of all lamps here.</param>
    public void LightUpRock(IReadOnlyList<Model> lamps, IReadOnlyList<Model> things, Color? light = null)
    {
        const float Spacing = 5.4f;
        const float Chance = .85f;
        const float LampHeight = 1.8f;
        const float Aside = 1.7f;
        const float LeastApart = 1.3f;
        const float HighWall = 5;
        const float Farthest = 10;
        const float PitEdge = 3;
        const float MostNorth = -.4f;
        Vector2[] foot = [new(-.7f, 0), new(.7f, 0), new(0, -.7f), new(0, .7f)];
        List<Vector2> taken = [];
        List<(Model Model, Vector2 Place, float Facing)> beside = [];

        for (var z = Plan.Min.Y - Farthest; z < Plan.Max.Y + Farthest; z += Spacing)
        for (var x = Plan.Min.X - Farthest; x < Plan.Max.X + Farthest; x += Spacing)
        {
            var place = new Vector2(x + Next(0, Spacing * .6f), z + Next(0, Spacing * .6f));
            var depth = -Plan.RoomAt(place);
            if (depth is <= 0 or > Farthest || Next(0, 1) > Chance || Plan.PitAt(place) > -PitEdge)
                continue;
            // Behind high walls there are two rows of rocks in front of the place, and the rows in the north hide
            // everything.
            var isLow = CaveGround.SkylineAt(Plan, place) < HighWall;
            if (isLow ? depth is < 2.3f or > 7 : depth < 7 || Plan.AwayFromWall(place).Y < MostNorth)
                continue;

            Niches.Add(place);
            // The thing stands on the side away from the wall, whose rocks would swallow it.
            var aside = Next(0, 1) < .5f ? -1 : 1;
            if (Plan.RoomAt(place + new Vector2(aside * Aside, 0)) > Plan.RoomAt(place - new Vector2(aside * Aside, 0)))
                aside = -aside;
            PutOnRock(Pick(lamps), place, Next(-30, 30));
            taken.Add(place);
            beside.Add((Pick(things), place + new Vector2(aside * Aside, .4f), aside * Next(5, 40)));
            Light(
                place.X,
                CaveGround.RockTopAt(Plan, place, depth) - HeightAt(place.X, place.Y) + LampHeight,
                place.Y,
                light ?? _stone.Lamps,
                4.6f,
                12
            );
        }
        // Some things would stand in those of the next lamp.
        foreach (var (model, place, facing) in beside)
        {
            if (taken.Exists(other => Vector2.Distance(other, place) < LeastApart))
                continue;
            PutOnRock(model, place, facing);
            taken.Add(place);
        }

        void PutOnRock(Model model, Vector2 place, float facing) =>
            Put(
                model,
                place.X,
                place.Y,
                facing: facing,
                scale: 1.3f,
                lift: LowestRockUnder(place) - HeightAt(place.X, place.Y)
            );

        // Things stand at the height of the lowest rock: on a slope their lower edge would hang in the air, and films
        // look up at it.
        float LowestRockUnder(Vector2 place) =>
            foot.Min(edge => CaveGround.RockTopAt(Plan, place + edge, -Plan.RoomAt(place + edge)));
    }

    /// <summary>Adds something that spans the way and stands on two feet.</summary>
    /// <param name="half">World units from its middle to each foot.</param>
    public void Span(Model model, float x, float z, float half, float facing = 0, float scale = 1)
    {
        const float FootRadius = .8f;

        Put(model, x, z, facing: facing, scale: scale);
        var (sine, cosine) = MathF.SinCos(facing * MathF.PI / 180);
        foreach (var side in (float[])[-1, 1])
            Block(x + side * half * scale * cosine, z + side * half * scale * sine, FootRadius);
    }

    /// <summary>Day or moonlight, falling in through a crack in the roof.</summary>
    /// <param name="brightness">The brightness, as for <see cref="PlaceBuilder.Light"/>.</param>
    /// <param name="color">The colour of the light. Null for a clear day.</param>
    /// <param name="haze">How thick the air is: 1 hardly shows the shaft itself.</param>
    public void DayShaft(float x, float z, float brightness = 3, Color? color = null, float haze = 1)
    {
        const float Range = 13;
        const float Strength = .009f;

        var day = color ?? Color.Hex(0xBFD8FF);
        var shaft = new GameObject("Daylight", new(x, HeightAt(x, z), z))
        {
            // From high up it falls evenly, without a hot spot.
            new GameObject("Light", new(0, 12, 0))
            {
                new FixedLight
                {
                    Color = day,
                    Intensity = brightness,
                    Range = Range,
                },
            },
        };
        // One inside the other, so that the edges are soft.
        foreach (var width in (float[])[2.2f, 1.6f, .9f])
            shaft.Add(
                new Line
                {
                    Points = [new(0, .1f, 0), new(-2.2f, 6, 1.6f), new(-4.6f, 12, 3.4f)],
                    Width = width,
                    EndWidth = width * .5f,
                    Color = day.WithAlpha(brightness * Strength * haze),
                    EndColor = day.WithAlpha(0),
                }
            );
        Root.Add(shaft);
    }

    /// <summary>True if one of the great rocks of the walls is there to carry something.</summary>
    public bool HasRockAt(Vector2 place)
    {
        return _walls.Exists(rock =>
            Vector2.Distance(rock.LocalPosition.AsXZ(), place) < RockRadius * rock.LocalScale.X
        );
    }

    /// <summary>Moves rocks back that would swallow the front of furniture in the wall.</summary>
    private void MakeNiche(Vector2 place, Vector2 away, float width)
    {
        const float ThinnestWall = 1.3f;

        foreach (var rock in _walls)
        {
            var at = rock.LocalPosition.AsXZ();
            var radius = RockRadius * rock.LocalScale.X;
            var behind = Vector2.Dot(place - at, away);
            var aside = MathF.Max(0, MathF.Abs(Vector2.Dot(place - at, new(away.Y, -away.X))) - width / 2);
            if (behind < 0 || behind * behind + aside * aside > radius * radius)
                continue;

            at -= away * (MathF.Sqrt(radius * radius - aside * aside) - behind);
            if (Plan.RoomAt(at) < -ThinnestWall)
                rock.LocalPosition = new(at.X, rock.LocalPosition.Y, at.Y);
        }
    }

    /// <summary>
    /// A row of great rocks within the wall. Those in front of the camera stay below its line to the digger.
    /// </summary>
    private void AddRow(float depth, float spacing, float width, float tallest)
    {
        const float PitEdge = 1.6f;
        const float FirstRow = 2;
        const float HighWall = 5;

        foreach (var loop in Outline.Trace(Plan, -depth))
        foreach (var (place, way) in Outline.Walk(loop, spacing))
        {
            // The rock lies to the right of the outline.
            var at = place + new Vector2(way.Y, -way.X) * Next(-.2f, .5f);
            if (Plan.PitAt(at) > -PitEdge)
                continue;

            // Behind low walls there is nothing but the dark: rocks there would only stand in front of the picture.
            var skyline = CaveGround.SkylineAt(Plan, at) * .98f;
            if (depth > FirstRow && skyline < HighWall)
                continue;

            var height = MathF.Min(skyline, tallest * Next(.62f, 1));
            var isSlender = height > 5 && depth < 2 && Next(0, 1) < .14f;
            var size = width * Next(.86f, 1.14f);
            var turn = Next(0, 360);
            AddRock(Pick(isSlender ? _stone.Pillars : _stone.Walls), at, turn, size, height);
        }
    }

    /// <summary>
    /// Closes gaps where the rock is too thin for a row of great rocks, such as between two ways or in front of a
    /// chasm. Smaller rocks stand there, so that nobody runs against nothing.
    /// </summary>
    public void CloseGaps()
    {
        const float Spacing = 1.2f;
        const float Thickest = 3.4f;
        const float Step = .2f;
        const float Brink = .6f;
        const float Lowest = 1.2f;
        const float Highest = 2.4f;
        const float Furniture = .5f;
        const float DiggerRadius = .65f;

        if (_walls.Count == 0)
            return;

        // Dice of its own, so that things stay the same that are furnished by the builder's dice.
        var dice = new Random(_walls.Count);
        foreach (var loop in Outline.Trace(Plan))
        foreach (var (place, way) in Outline.Walk(loop, Spacing))
        {
            var into = new Vector2(way.Y, -way.X);
            var thickness = Step;
            while (
                thickness < Thickest
                && Plan.RoomAt(place + into * thickness) < 0
                && Plan.PitAt(place + into * thickness) < 0
            )
                thickness += Step;
            var at = place + into * thickness / 2;
            if (Plan.PitAt(at) > (HasKerbs ? -Thickest : -Brink) || HasRockAt(at) || IsTaken(at, Furniture))
                continue;

            // Just large enough that nobody wades through the rock.
            var room = (DiggerRadius - Plan.RoomAt(at)) / RockRadius;
            var size = MathF.Min(room, .6f + .2f * dice.NextSingle());
            var height = Math.Clamp(CaveGround.SkylineAt(Plan, at), Lowest, Highest);
            AddRock(_stone.Walls[dice.Next(_stone.Walls.Count)], at, dice.Next(360), size, height);
        }
    }

    private void AddRock(Model model, Vector2 at, float turn, float size, float height)
    {
        const float ModelHeight = 4.6f;

        var rock = new GameObject(
            "Wall",
            new(at.X, HeightAt(at.X, at.Y) - .1f, at.Y),
            new(0, turn, 0),
            new(size, height / ModelHeight, size)
        )
        {
            new MeshRenderer { Model = model },
        };
        _rock.Add(rock);
        _walls.Add(rock.Transform);
    }
}
