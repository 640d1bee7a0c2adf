/*
 * Builds the meshes of two kitchen stoves, whole and battered, of the wreck they leave and of the
 * kettle, and gives the places of kettle and fire. Build puts a stove together from the ground
 * upwards; AddDoor writes into the geometry it gets, while BuildPipe returns its own. Shapes are
 * modelled in small units and enlarged by Size as the last step, and the two places are multiplied
 * by the same Size so that they move along with it. The kettle itself keeps its modelled size.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>
/// A kitchen stove on its own feet. Its enamel takes the tint of its house; one is round and one is pointed.
/// </summary>
[Content]
public static class StoveModels
{
    /// <summary>The stove's size. Players have to see it from the other garden.</summary>
    private const float Size = 1.22f;

    /// <summary>
    /// Nearly white, because the colour of the house is laid over it. It and Soot stand above the
    /// models since static members are set from top to bottom, and the builders read both.
    /// </summary>
    private static readonly Color Enamel = ColorMath.Grey(.93f);
    private static readonly Color Soot = Color.Hex(0x3A2F3C);

    public static Model Round { get; } =
        Modeller.Make(() => Build(isRound: true, isBattered: false), name: "Round stove");
    public static Model RoundBattered { get; } =
        Modeller.Make(() => Build(isRound: true, isBattered: true), name: "Battered round stove");
    public static Model Pointed { get; } =
        Modeller.Make(() => Build(isRound: false, isBattered: false), name: "Pointed stove");
    public static Model PointedBattered { get; } =
        Modeller.Make(() => Build(isRound: false, isBattered: true), name: "Battered pointed stove");
    public static Model Wreck { get; } = Modeller.Make(BuildWreck, name: "Wreck of a stove");

    /// <summary>The kettle on the stove at <see cref="KettlePlace"/>; it leaves last.</summary>
    public static Model Kettle { get; } = Modeller.Make(BuildKettle, Shading.Part);
    public static Vector3 KettlePlace { get; } = WorldScale.ToObject(new Vector3(-.34f, 1.73f, .3f) * Size);

    /// <summary>The place of the fire, behind the door's bars.</summary>
    public static Vector3 FirePlace { get; } = WorldScale.ToObject(new Vector3(0, .9f, 1.3f) * Size);

    private static Geometry Build(bool isRound, bool isBattered)
    {
        var enamel = isBattered ? Enamel.Times(.72f) : Enamel;
        var iron = Color.Hex(0x4B4C63);
        var stove = new Geometry();
        // The feet reach up to .34, a little into the body, which begins at .3 when round and at
        // .31 when pointed (.95 less half of 1.28), so no gap shows.
        foreach (var x in (float[])[-1, 1])
        foreach (var z in (float[])[-1, 1])
            stove.Add(Lathe(6, Paints.Gold.Times(.9f), (.16f, 0), (.1f, .12f), (.14f, .34f)), x * .82f, 0, z * .5f);
        if (isRound)
            stove.Add(
                Lathe(14, enamel, (1.0f, .3f), (1.32f, .62f), (1.36f, 1.1f), (1.1f, 1.5f), (1.14f, 1.6f))
                    .Smooth(40)
                    .Scale(1, 1, .82f)
                    .Tint()
            );
        else
            stove.Add(Cube(2.5f, 1.28f, 1.7f, enamel, .07f).Move(0, .95f, 0).Tint());
        // The hob and the rail.
        stove.Add(
            (
                isRound
                    ? Lathe(14, iron, (1.22f, 1.58f), (1.24f, 1.68f), (1.12f, 1.7f)).Scale(1, 1, .82f)
                    : Cube(2.66f, .12f, 1.84f, iron, .03f).Move(0, 1.64f, 0)
            )
        );
        // How far the body comes forward, for rail, door and plank to hang on. Half the box's
        // depth of 1.7 is .85; the round body's widest ring comes to 1.36 * .82, about 1.12, and
        // 1.08 lies just inside it.
        var front = isRound ? 1.08f : .85f;
        var rail = Tube(
            5,
            Paints.Gold,
            (new(-.9f, 1.36f, front - .02f), .05f),
            (new(0, 1.36f, front + .16f), .05f),
            (new(.9f, 1.36f, front - .02f), .05f)
        );
        stove.Add(rail.Gloss(.6f));
        AddDoor(stove, iron, front, isBattered);
        var pan = Lathe(9, iron.Times(1.2f), (.26f, 0), (.34f, .14f), (.3f, .14f), (.24f, .04f))
            .Add(Bar(new(.3f, .1f, 0), new(.78f, .16f, .1f), .035f, Paints.WoodLow));
        stove.Add(pan, .42f, 1.7f, .2f);
        stove.Add(BuildPipe(isRound, isBattered, iron, enamel));
        if (!isBattered)
            return stove.Scale(Size);

        stove.Add(Plank(1.5f, .2f, .07f, 3).Turn(0, 0, -20), -.2f, 1.1f, front + .12f);
        // Soot goes by the heights as they were modelled, so it comes before the turn and the
        // scaling. There is none at the ground, at most .3 at height .5, and at most .6 from
        // height 1 upwards. The two houses lean to opposite sides.
        return stove
            .Paint(
                (point, _, color) =>
                    color.Mix(Soot, Math.Clamp(Noise.At(point * 1.7f) + .15f, 0, .6f) * Math.Clamp(point.Y, 0, 1))
            )
            .Turn(0, 4, isRound ? 5 : -5)
            .Scale(Size);
    }

    private static void AddDoor(Geometry stove, Color iron, float front, bool isBattered)
    {
        // Built around its own middle, so that the battered door can turn there and be put in its
        // place afterwards.
        var door = Cube(1.0f, .72f, .1f, iron, .04f);
        door.Add(
            Cube(.74f, .44f, .04f, isBattered ? Color.Hex(0xC8501E) : Color.Hex(0xFFA63A), 0)
                .Glow(isBattered ? .5f : 1),
            0,
            0,
            .05f
        );
        for (var i = 0; i < 4; i++)
            door.Add(Cube(.06f, .5f, .05f, iron, 0), (i - 1.5f) * .2f, 0, .08f);
        // Turned by 34 degrees, one edge of the door swings back by about .28, half its width
        // times the sine. Moving it out by .26 instead of .08 keeps that edge from sinking deep
        // into the stove.
        stove.Add(
            isBattered ? door.Turn(0, -34, 8) : door,
            isBattered ? -.1f : 0,
            .84f,
            front + (isBattered ? .26f : .08f)
        );
        stove.Add(Ball(.06f, Paints.Gold, 0), .42f, .9f, front + .18f);
    }

    /// <summary>A pipe as high as a house: its smoke shows from afar who is still cooking.</summary>
    private static Geometry BuildPipe(bool isRound, bool isBattered, Color iron, Color enamel)
    {
        // Zero keeps the pipe upright. Battered, it is .5 aside at height 3.1 and .95 at 3.75, and
        // the cap follows at 1.
        var lean = isBattered ? .5f : 0;
        var pipe = Tube(
            8,
            iron,
            (new(0, 1.6f, -.5f), .2f),
            (new(0, 2.5f, -.5f), .2f),
            (new(lean, 3.1f, -.52f), .2f),
            (new(lean * 1.9f, 3.75f, -.5f), .2f)
        );
        pipe.Add(Lathe(8, Paints.Gold, (.24f, 0), (.27f, .05f), (.24f, .1f)).Gloss(.5f), 0, 2.2f, -.5f);
        var cap = isRound ? Ball(.42f, .24f, .42f, enamel, 2).Tint() : Lathe(4, enamel, (.52f, -.1f), (0, .62f)).Tint();
        return pipe.Add(cap.Turn(0, 0, isBattered ? -24 : 0), lean * 2, 3.95f, -.5f);
    }

    private static Geometry BuildKettle()
    {
        var copper = Color.Hex(0xE08A4A);
        var kettle = Lathe(10, copper, (.3f, 0), (.36f, .1f), (.28f, .3f), (.12f, .38f)).Smooth(45);
        kettle.Add(Lathe(7, copper.Times(1.15f), (.13f, .36f), (.04f, .42f), (.06f, .5f), (0, .53f)));
        kettle.Add(Tube(5, copper, (new(.28f, .14f, 0), .08f), (new(.48f, .28f, 0), .05f), (new(.54f, .4f, 0), .04f)));
        return kettle
            .Add(
                Tube(
                    5,
                    Paints.WoodLow,
                    (new(-.24f, .3f, 0), .035f),
                    (new(-.1f, .68f, 0), .035f),
                    (new(.14f, .66f, 0), .035f),
                    (new(.2f, .32f, 0), .035f)
                )
            )
            .Gloss(.7f);
    }

    private static Geometry BuildWreck()
    {
        var wreck = new Geometry();
        var box = Solid.Box(new Vector3(-1.2f, 0, -.8f), new Vector3(1.2f, 1.2f, .8f));
        Vector3[] seeds =
        [
            new(-.8f, .3f, .3f),
            new(-.2f, .8f, -.4f),
            new(.3f, .3f, .4f),
            new(.8f, .6f, -.2f),
            new(-.9f, .9f, -.4f),
            new(.9f, .2f, .5f),
        ];
        var parts = box.Split(seeds);
        for (var i = 0; i < parts.Length; i++)
        {
            var middle = parts[i].Middle;
            // A piece goes to the origin first, so that it shrinks and turns about its own middle.
            // The angles come from its index: 10, 51 and 5 degrees for piece 1, -7, 102 and -14
            // for piece 2. Paint comes before the turn, so light and dark follow the sides of the
            // unbroken box.
            var part = parts[i]
                .Paint(
                    (kind, normal, _) =>
                        (kind == SideKind.Break ? Soot : Enamel.Times(.66f)).Times(.9f + .2f * normal.Y)
                )
                .Each(face => face.Tint = .8f)
                .Move(-middle)
                .Scale(.84f)
                .Turn(i * 37 % 54 - 27, i * 51, i * 29 % 48 - 24);
            // The heap is wider and flatter than the box: a middle at .9 sinks to .36, while one
            // at .3 would sink to .12 and is held at .2.
            wreck.Add(part, middle.X * 1.2f, MathF.Max(.2f, middle.Y * .4f), middle.Z * 1.3f);
        }
        wreck.Add(Tube(8, Color.Hex(0x4B4C63), (new(-1.5f, .2f, .6f), .2f), (new(-.1f, .34f, 1.3f), .2f)).Flat());
        wreck.Add(Lathe(9, Color.Hex(0xFF7A2A), (.6f, .05f), (.34f, .14f), (0, .16f)).Glow(.8f), .1f, 0, .2f);
        return wreck
            .Add(
                Lathe(9, Color.Hex(0x5B5C73), (.26f, 0), (.34f, .14f), (.3f, .14f), (.24f, .04f)).Turn(150, 20, 0),
                1.5f,
                .16f,
                .9f
            )
            .Scale(Size);
    }
}
