using Torvik.Collectables;
using Torvik.Content.Clips;
using Torvik.Content.Machines;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Places;
using static Torvik.Content.Floors.CisternPlan;

namespace Torvik.Content.Floors;

/// <summary>The canals and the lake of the Cistern with their quays, and what swims there.</summary>
[Content]
public static class CisternWaters
{
    /// <summary>Degrees that one piece of water or quay covers.</summary>
    private const float Piece = 12;

    /// <summary>World units from the middle of a quay to its edge.</summary>
    private const float Side = QuayWidth / 2 + .1f;

    /// <summary>World units between a quay and the water that it looks down on.</summary>
    public const float Depth = .75f;

    /// <summary>World units from the water to the boards of a raft.</summary>
    private const float Draught = .4f;

    private static readonly float[] Ways = [.. Stairs, Bridge, Causeway];
    private static readonly Color LampLight = Color.Hex(0xFF9E56);
    private static readonly Color BowlLight = Color.Hex(0x5FCBF5);

    private static readonly Model OuterCanalWater = CanalWater("Outer canal", CanalRadii[0], 8);
    private static readonly Model InnerCanalWater = CanalWater("Inner canal", CanalRadii[1], 8);
    private static readonly Model LakeWater = CisternShore.Water(
        "Lake",
        TableRadius - .6f,
        Rings[2].Radius - 7.8f,
        Piece
    );
    private static readonly Model CornerWater = CanalWater("Corner canal", CornerCanalRadius, 4);
    private static readonly Model ShaftWater = CisternShore.Water("Shaft", 0, ShaftRadius + 1.6f, 360);
    private static readonly Model PlugWater = CisternShore.Water("Plug basin", 0, PlugRadius + .7f, 360);

    /// <summary>
    /// The stones along each quay: their distance from the middle of the lake, their height and where they run.
    /// </summary>
    private static readonly (Model Kerb, float Edge, float Height, (float From, float To)[] Parts)[] Kerbs =
    [
        AddKerb(Rings[0].Radius - Side, 6, true, Canals[0]),
        AddKerb(Rings[1].Radius + Side, 3, false, Canals[0]),
        AddKerb(Rings[1].Radius - Side, 3, true, Canals[1]),
        AddKerb(Rings[2].Radius + Side, 0, false, Canals[1]),
        AddKerb(Rings[2].Radius - Side, 0, true, [(0, 360)]),
        AddKerb(Rings[0].Radius + Side, 6, false, [CornerCanal]),
        AddKerb(CornerRadius - Side, 6, true, [CornerCanal]),
    ];

    /// <returns>The water of the highest canal, which can sink with everything in it.</returns>
    public static GameObject Fill(CaveBuilder cave)
    {
        var outer = AddWater(cave, "Outer canal", OuterCanalWater, 3 - Depth, Canals[0], beyond: 5);
        var inner = AddWater(cave, "Inner canal", InnerCanalWater, -Depth, Canals[1], beyond: 7);
        var lake = AddWater(cave, "Lake", LakeWater, -Depth, [(0, 360)]);
        AddWater(cave, "Corner canal", CornerWater, 6 - Depth, [CornerCanal], beyond: 4);
        foreach (var (kerb, edge, height, parts) in Kerbs)
        foreach (var part in parts)
        {
            foreach (var (degrees, lift) in Pieces(part))
                cave.Put(kerb, Lake.X, Lake.Y, facing: degrees, lift: height + lift);
            LightQuay(cave, edge, height, part);
        }
        foreach (var part in Canals[0])
            FillCanal(cave, outer, CanalRadii[0], 3 - Depth, part);
        foreach (var part in Canals[1])
            FillCanal(cave, inner, CanalRadii[1], -Depth, part);
        // It greets players who arrive.
        Swim(outer, number: 0, degrees: 19, CanalRadii[0] + 3, 3 - Depth);
        FillLake(lake);
        Moor(outer, 128, CanalRadii[0] + 4.6f, 3 - Depth);
        Moor(lake, 205, Rings[2].Radius - 12, -Depth);
        cave.Root.Add(new GameObject("Shine") { new WaterShine { Places = [.. FindShine(), .. FindShineOnWalls()] } });
        return outer;
    }

    /// <summary>A shaft full of water, level with the ground round it.</summary>
    public static GameObject FullShaft(Vector2 place) =>
        new("Shaft", new(place.X, Floor.HeightAt(place) - Depth, place.Y))
        {
            new MeshRenderer { Model = ShaftWater, CastsShadow = false },
        };

    /// <summary>The basin of the plug, level with the quay round it.</summary>
    public static GameObject PlugBasin() =>
        new("Plug basin", new(Plug.X, 3 - Depth, Plug.Y))
        {
            new MeshRenderer { Model = PlugWater, CastsShadow = false },
            CisternMachines.PlugInBasin(),
        };

    private static Model CanalWater(string name, float radius, float half) =>
        CisternShore.Water(name, radius - half, radius + half, Piece);

    private static (Model, float, float, (float, float)[]) AddKerb(
        float edge,
        float height,
        bool isInside,
        (float From, float To)[] parts
    ) => (CisternShore.Kerb($"Kerb {edge}", edge, Piece, isInside), edge, height, parts);

    /// <summary>One object for each water, which can sink with everything in it.</summary>
    /// <param name="beyond">Degrees by which each part is longer, for its round ends.</param>
    private static GameObject AddWater(
        CaveBuilder cave,
        string name,
        Model model,
        float height,
        (float From, float To)[] parts,
        float beyond = 0
    )
    {
        var water = new GameObject(name);
        foreach (var (from, to) in parts)
        foreach (var (degrees, lift) in Pieces((from - beyond, to + beyond)))
            water.Add(
                new GameObject("Water", new(Lake.X, height + lift, Lake.Y), new(0, 180 - degrees, 0))
                {
                    new MeshRenderer { Model = model, CastsShadow = false },
                }
            );
        cave.Root.Add(water);
        return water;
    }

    /// <summary>
    /// The last piece overlaps the one before, and lies a little higher: at the same height they would flicker.
    /// </summary>
    private static IEnumerable<(float Degrees, float Lift)> Pieces((float From, float To) part)
    {
        const float Lift = .03f;

        var last = part.To - Piece / 2;
        for (var degrees = part.From + Piece / 2; degrees < last + Piece - .5f; degrees += Piece)
            yield return degrees > last ? (last, Lift) : (degrees, 0);
    }

    /// <summary>Lamps stand on the lip, where nobody runs.</summary>
    private static void LightQuay(CaveBuilder cave, float edge, float height, (float From, float To) part)
    {
        const float Spacing = 17;
        const float Beside = 5;

        var step = StepOf(Spacing, edge);
        var lamps = new List<float>();
        for (var degrees = part.From + step * .4f; degrees < part.To; degrees += step)
            if (!IsOnWay(degrees, edge))
                lamps.Add(degrees);
        // And one on either side of each way over the water.
        foreach (var way in Ways)
            if (way > part.From && way < part.To)
                lamps.AddRange([way - StepOf(Beside, edge), way + StepOf(Beside, edge)]);
        foreach (var degrees in lamps)
        {
            var place = At(degrees, edge);
            var lift = height - Floor.HeightAt(place);
            cave.Put(Cistern.DivingLamp, place.X, place.Y, facing: degrees * 7 % 50 - 25, lift: lift + .15f);
            cave.Light(place.X, 2.8f + lift, place.Y, LampLight, 7, 13, flicker: .04f);
        }
    }

    private static bool IsOnWay(float degrees, float edge)
    {
        const float Room = 13;

        return Ways.Any(way => MathF.Abs(MathF.IEEERemainder(degrees - way, 360)) < StepOf(Room, edge));
    }

    private static bool IsOnFerry(float degrees, float radius)
    {
        const float Room = 8;

        return radius == CanalRadii[1]
            && Ferries.Any(ferry => MathF.Abs(degrees - ferry.From) + MathF.Abs(degrees - ferry.To) < Room * 2);
    }

    /// <summary>Columns in the middle of a canal, and something afloat between them.</summary>
    private static void FillCanal(
        CaveBuilder cave,
        GameObject water,
        float radius,
        float height,
        (float From, float To) part
    )
    {
        const float Spacing = 13;

        var step = StepOf(Spacing, radius);
        var number = 0;
        for (var degrees = part.From + step / 2; degrees < part.To; degrees += step, number++)
        {
            if (IsOnWay(degrees, radius) || IsOnFerry(degrees, radius))
                continue;
            var away = radius + (number % 3 - 1) * 2.6f;
            var place = At(degrees, away);
            if (number % 2 == 0)
            {
                cave.Put(
                    Cistern.Columns[number / 2 % 3],
                    place.X,
                    place.Y,
                    facing: degrees * 9,
                    lift: height - Floor.HeightAt(place)
                );
                cave.Light(place.X, height - Floor.HeightAt(place) + 5, place.Y, BowlLight, 4.5f, 13, flicker: .08f);
            }
            else
                Swim(water, number / 2, degrees, away, height);
        }
    }

    private static void FillLake(GameObject lake)
    {
        for (var i = 0; i < 9; i++)
            Swim(lake, i, i * 40 + 9, 33 + i % 3 * 3, -Depth);
    }

    /// <summary>A raft that has seen better days.</summary>
    private static void Moor(GameObject water, float degrees, float radius, float height)
    {
        var place = At(degrees, radius);
        var raft = Raft(degrees);
        raft.Transform.LocalPosition = new(place.X, height + Draught, place.Y);
        water.Add(raft);
    }

    private static GameObject Raft(float degrees) =>
        new("Raft", turn: new(0, 90 - degrees, 0))
        {
            new GameObject("Deck", tag: SeeThrough.StaysSolid)
            {
                new MeshRenderer { Model = CisternWorks.Raft },
                new Afloat(),
            },
        };

    /// <summary>
    /// A ferry from the middle quay to the lowest one. It lies between the chunks, so lay the rocks afterwards.
    /// </summary>
    /// <param name="from">The place on the middle quay, in degrees.</param>
    /// <param name="to">The place on the lowest quay, in degrees.</param>
    public static void Ferry(CaveBuilder cave, string name, float from, float to)
    {
        // Far enough out to be seen over the edge of the quay.
        const float Aside = 2.6f;
        const float Bank = 5.4f;
        const float Inland = 2.4f;

        cave.Ride(
            name,
            Raft(from),
            GameSounds.Splash,
            seconds: 3.2f,
            fare: null,
            new(Afloat(from, Aside), On(1, from, -Bank), On(1, from, -Inland)),
            new(Afloat(to, -Aside), On(2, to, Bank), On(2, to, Inland))
        );

        static Vector3 Afloat(float degrees, float outwards)
        {
            var place = At(degrees, CanalRadii[1] + outwards);
            return new(place.X, Draught - Depth, place.Y);
        }
    }

    private static void Swim(GameObject water, int number, float degrees, float radius, float height)
    {
        var place = At(degrees, radius);
        var swimmer = (number % 5) switch
        {
            0 => CisternMachines.BellBuoy(),
            1 => Adrift(Cistern.RubberHen, .07f),
            2 => Adrift(Cistern.PaperBoats, .05f),
            3 => Adrift(Cistern.LilyPads, .02f),
            _ => Adrift(Cistern.SunkenCabinet, .09f),
        };
        swimmer.Transform.LocalPosition = new(place.X, height, place.Y);
        swimmer.Transform.LocalAngles = new(0, 180 - number * 47 % 90, 0);
        water.Add(swimmer);
    }

    private static GameObject Adrift(Model model, float swell) =>
        new(model.Name, size: new(1.5f))
        {
            new MeshRenderer { Model = model },
            new Hovering { Speed = 5, Height = swell },
        };

    private static IEnumerable<ShinyPlace> FindShine()
    {
        const float Spacing = 4.4f;
        const float Brightness = .24f;

        (float Radius, float Width, float Height, (float From, float To)[] Parts)[] waters =
        [
            (CanalRadii[0], CanalWidth, 3 - Depth, Canals[0]),
            (CanalRadii[1], CanalWidth, -Depth, Canals[1]),
            (CornerCanalRadius, 6, 6 - Depth, [CornerCanal]),
            ((TableRadius + Rings[2].Radius - Side) / 2, Rings[2].Radius - Side - TableRadius, -Depth, [(0, 360)]),
        ];
        foreach (var (middle, width, height, parts) in waters)
        foreach (var (from, to) in parts)
            for (var radius = middle - width / 2 + 2; radius < middle + width / 2; radius += Spacing * .8f)
            for (var degrees = from; degrees < to; degrees += StepOf(Spacing, radius))
            {
                var place = At(degrees + radius * 31 % 3, radius);
                var outwards = Vector2.Normalize(place - Lake);
                yield return new(
                    new(place.X, height + .06f, place.Y),
                    new(-outwards.Y, 0, outwards.X),
                    new(outwards.X, 0, outwards.Y),
                    Brightness
                );
            }
    }

    /// <summary>The light of the water on the rock that the camera sees.</summary>
    private static IEnumerable<ShinyPlace> FindShineOnWalls()
    {
        const float Spacing = 3.6f;
        const float Brightness = .3f;
        const float Height = 2.4f;
        const float Front = .7f;

        foreach (var loop in Outline.Trace(Floor))
        foreach (var (place, way) in Outline.Walk(loop, Spacing))
        {
            var away = Floor.AwayFromWall(place);
            if (away.Y > .25f || Floor.PitAt(place) > -2)
                continue;
            var front = place + away * Front;
            var along = Vector3.Normalize(new(way.X, 0, way.Y));
            yield return new(new(front.X, Floor.HeightAt(place) + Height, front.Y), along, Vector3.UnitY, Brightness);
        }
    }

    /// <summary>The degrees of that many world units along a circle.</summary>
    private static float StepOf(float spacing, float radius) => spacing / radius * 180 / MathF.PI;
}
