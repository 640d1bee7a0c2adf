/*
 * Builds the props of this floor in code, out of boxes, bars, turned profiles and rocks that are
 * merged into one Geometry per prop. The public properties pass the Build methods to Modeller.Make
 * and keep the resulting models; smaller builders such as BuildPost, BuildGauge and BuildLump are
 * shared between props. Builders work in metres, and the public lengths are multiplied by
 * UnitsPerMetre for whoever lays the pieces in a row. Flat things on the ground keep to slightly
 * different heights so that their surfaces do not coincide.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The sixth floor: barriers for a queue, and what has gathered round people who have waited for very long.
/// </summary>
[Content]
public static class BoilerFloor
{
    /// <summary>
    /// The colours stand above the models because static members are initialised from top to
    /// bottom: a builder run during initialisation would otherwise read them before they are set.
    /// </summary>
    private static readonly Color Brass = Color.Hex(0xD9A441);
    private static readonly Color Belt = Color.Hex(0x9C3A3F);
    private static readonly Color Copper = Color.Hex(0xB8663C);
    private static readonly Color Soot = Color.Hex(0x3C3138);
    private static readonly Color Ember = Color.Hex(0xFF7A2E);

    /// <summary>A barrier, 2.4 metres along x: a post at its left end, a belt to the next.</summary>
    public static Model Barrier { get; } = Modeller.Make(BuildBarrier);
    /// <summary>
    /// Equals the length of the belts, which run from -1.2 to 1.2. Barriers set this far apart
    /// therefore join, and the last one needs a post, such as CounterLamp, at its open end.
    /// </summary>
    public static float BarrierLength { get; } = 2.4f * WorldScale.UnitsPerMetre;

    /// <summary>The last post of a row, with the lamp that says "next".</summary>
    public static Model CounterLamp { get; } = Modeller.Make(BuildCounterLamp);

    /// <summary>A gate of two posts, 5 metres apart, with an arrow of lamps to the right.</summary>
    public static Model ArrowRight { get; } = Modeller.Make(() => BuildGate(1));
    /// <summary>
    /// Posts and beam are symmetrical, so the -1 changes only the arrow.
    /// </summary>
    public static Model ArrowLeft { get; } = Modeller.Make(() => BuildGate(-1));

    /// <summary>A glowing grating in the ground, 1.6 metres square.</summary>
    public static Model EmberGrate { get; } = Modeller.Make(BuildEmberGrate, Shading.Part);

    /// <summary>A riveted plate of the floor, <see cref="PlateSize"/> square.</summary>
    public static IReadOnlyList<Model> Plates { get; } = [.. MakePlates("Plate", Color.Hex(0x735A54))];

    /// <summary>Plates for places where people fight: marks of blows are red, and have to be seen.</summary>
    public static IReadOnlyList<Model> CoolPlates { get; } = [.. MakePlates("Cool plate", Color.Hex(0x56677C))];
    /// <summary>
    /// The spacing of the plates, not their width: a plate is built 1.74 wide, which leaves a joint
    /// of .06 between neighbours.
    /// </summary>
    public static float PlateSize { get; } = 1.8f * WorldScale.UnitsPerMetre;

    /// <summary>Footprints painted on the ground: here stands the next one.</summary>
    public static Model Footprints { get; } = Modeller.Make(BuildFootprints, Shading.None);

    /// <summary>Copper pipes with a gauge, 2.3 metres wide: they stick half in the wall.</summary>
    public static Model Pipes { get; } = Modeller.Make(() => BuildPipes(0));

    /// <summary>A hatch into the fire that burns behind the whole wall.</summary>
    public static Model FireHatch { get; } = Modeller.Make(BuildFireHatch);
    public static Model PipesWithValve { get; } = Modeller.Make(() => BuildPipes(1));

    /// <summary>
    /// 2.4 metres along x of the pipe that lies on the rock between the lanes, with a window into the fire.
    /// </summary>
    public static Model Main { get; } = Modeller.Make(BuildMain);
    /// <summary>
    /// Matches the pipe in BuildMain, from -1.2 to 1.2; change both together or a row gets gaps.
    /// </summary>
    public static float MainLength { get; } = 2.4f * WorldScale.UnitsPerMetre;
    public static Model CoalChute { get; } = Modeller.Make(BuildCoalChute);
    public static Model CoalHeap { get; } = Modeller.Make(() => BuildCoalHeap(.95f, .62f, 3));
    public static Model CoalScuttle { get; } = Modeller.Make(BuildCoalScuttle);

    /// <summary>The coal that the belts carry.</summary>
    public static Model HotCoal { get; } = Modeller.Make(BuildHotCoal, Shading.None);
    public static Model Coal { get; } = Modeller.Make(BuildCoal);

    /// <summary>A bench. Somebody has knitted while waiting.</summary>
    public static Model WaitingBench { get; } = Modeller.Make(BuildWaitingBench);
    public static Model Luggage { get; } = Modeller.Make(BuildLuggage);
    public static Model Tickets { get; } = Modeller.Make(BuildTickets, Shading.None);

    /// <summary>
    /// The pairs are radius and height. The knob rises .12 above the given height, so a post of .95
    /// ends at 1.07.
    /// </summary>
    private static Geometry BuildPost(float height)
    {
        var post = Lathe(8, Brass, (.2f, 0), (.2f, .05f), (.06f, .1f), (.055f, height - .1f), (.1f, height - .04f));
        // Begins at the very point where the shaft ends, so the lighter knob closes on it without
        // a gap.
        return post.Add(Lathe(8, Brass.Times(1.25f), (.1f, height - .04f), (.08f, height + .06f), (0, height + .12f)))
            .Smooth(35);
    }

    private static Geometry BuildBarrier()
    {
        const float Half = 1.2f;
        var barrier = BuildPost(.95f).Move(-Half, 0, 0);
        foreach (var height in (float[])[.82f, .45f])
            barrier.Add(Cube(2.4f, .13f, .035f, Belt, 0).Move(0, height, 0));
        return barrier;
    }

    private static Geometry BuildCounterLamp()
    {
        // The tip of this post is at 1.87 and disappears in the box, which spans 1.78 to 2.18; the
        // flame-coloured lamp starts exactly at the top of that box.
        var lamp = BuildPost(1.75f);
        lamp.Add(Cube(.62f, .4f, .2f, Soot, .03f), 0, 1.98f, 0);
        // Centred on the front face of the box, so it stands out by .02. The two strokes that form
        // a V lie directly on it, from z .12.
        lamp.Add(Cube(.5f, .28f, .04f, Ember, 0).Glow(1), 0, 1.98f, .1f);
        foreach (var side in (float[])[-1, 1])
            lamp.Add(Cube(.2f, .05f, .02f, Soot, 0).Turn(0, 0, side * 42), side * .07f, 1.97f, .13f);
        return lamp.Add(Lathe(8, Paints.FlameHigh, (.1f, 2.18f), (.15f, 2.28f), (.1f, 2.4f), (0, 2.44f)).Glow(1));
    }

    /// <param name="way">The direction of the arrow: 1 to the right, as the player sees it; -1 to the left.</param>
    private static Geometry BuildGate(float way)
    {
        var gate = new Geometry();
        foreach (var side in (float[])[-2.5f, 2.5f])
        {
            gate.Add(Cube(.3f, 2.9f, .3f, Paints.IronLow.Mix(Soot, .5f), .04f), side, 1.45f, 0);
            gate.Add(Cube(.5f, .3f, .5f, Brass.Times(.8f), .05f), side, .15f, 0);
            gate.Add(Cube(.42f, .12f, .42f, Brass.Times(.8f), .03f), side, 2.6f, 0);
        }
        // Wider than the 5 metres between the posts, so it overhangs them by .1 on each side. Its
        // underside at 2.87 cuts into their tops at 2.9, which hides the seam.
        gate.Add(Cube(5.5f, .26f, .3f, Paints.IronLow.Mix(Soot, .5f), .04f), 0, 3.0f, 0);
        gate.Add(Cube(2.1f, .8f, .16f, Soot, .04f).Turn(-24, 0, 0), 0, 2.76f, .2f);
        // The arrow is made flat around the origin and pointing to +x, so that it can be mirrored
        // before it is put in place.
        var arrow = Cube(.9f, .17f, .04f, Ember, 0).Move(-.2f, 0, 0);
        foreach (var end in (float[])[-1, 1])
            arrow.Add(Cube(.56f, .17f, .04f, Ember, 0).Turn(0, 0, end * -42), .38f, end * .16f, 0);
        // Mirrors first and tilts afterwards, with the same -24 degrees as the board, so the arrow
        // stays parallel to it for both directions and lies just in front.
        return gate.Add(arrow.Glow(1).Scale(way, 1, 1).Turn(-24, 0, 0), 0, 2.79f, .3f);
    }

    private static Geometry BuildEmberGrate()
    {
        const float Size = 1.6f;
        // Just above the plates of the floor.
        var grate = Cube(Size - .1f, .02f, Size - .1f, Ember, 0).Move(0, .055f, 0).Glow(1);
        // The beams are set in by half their own width: (1.6 - .14) / 2 = .73, and their outer
        // edge ends at .8, half of the size.
        foreach (var side in (float[])[-1, 1])
        {
            grate.Add(Cube(Size, .09f, .14f, Paints.IronLow, 0), 0, .06f, side * (Size - .14f) / 2);
            grate.Add(Cube(.14f, .09f, Size, Paints.IronLow, 0), side * (Size - .14f) / 2, .06f, 0);
        }
        // Five bars from -.5 to .5. Their tops at .095 are above the glowing sheet at .065, so
        // they show dark against it.
        for (var bar = -2; bar <= 2; bar++)
            grate.Add(Cube(.1f, .06f, Size - .2f, Soot.Times(1.2f), 0), bar * .25f, .065f, 0);
        // Faces that look down lie on the ground, where nobody sees them.
        return grate.Drop((_, normal) => normal.Y < -.9f);
    }

    /// <summary>
    /// The query is lazy and would make new models on each pass; the properties spread it into a
    /// list once. The shades are numbered from 1, as in "Plate 1" to "Plate 3".
    /// </summary>
    private static IEnumerable<Model> MakePlates(string name, Color color)
    {
        float[] lights = [.95f, 1.06f, 1.18f];
        return lights.Select(
            (light, i) => Modeller.Make(() => BuildPlate(color.Times(light)), Shading.None, $"{name} {i + 1}")
        );
    }

    private static Geometry BuildPlate(Color color)
    {
        const float Size = 1.74f;
        // The darker base ends at .035 and the lighter sheet above it at .045. The sheet is .12
        // smaller, which leaves a dark rim of .06 all round.
        var plate = Cube(Size, .05f, Size, color.Times(.72f), 0).Move(0, .01f, 0);
        plate.Add(Cube(Size - .12f, .02f, Size - .12f, color, 0), 0, .035f, 0);
        // A rivet in each corner, with its top at .07, the highest point of a plate.
        foreach (var side in (float[])[-.7f, .7f])
        foreach (var end in (float[])[-.7f, .7f])
            plate.AddFine(Lathe(6, color.Times(1.5f), (.05f, .04f), (.03f, .07f)), side, 0, end);
        return plate.Drop((_, normal) => normal.Y < -.9f);
    }

    private static Geometry BuildFootprints()
    {
        // On the plates, below the tickets and the conveyors.
        const float Height = .04f;

        var paint = Brass.Times(1.05f);
        var prints = Cube(1.1f, .02f, .1f, paint, 0).Move(0, Height, .5f);
        // Sole and heel are separate pieces; the sole lies nearer to the line at z .5, so the feet
        // point towards it.
        foreach (var side in (float[])[-1, 1])
        {
            prints.Add(Cube(.22f, .02f, .34f, paint, 0).Turn(0, side * 8, 0), side * .2f, Height, .12f);
            prints.Add(Cube(.18f, .02f, .14f, paint, 0).Turn(0, side * 8, 0), side * .17f, Height, -.18f);
        }
        // Keeps only what faces upwards. Without side faces the prints look painted on, and their
        // surface at .05 clears the plates at .045.
        return prints.Drop((_, normal) => normal.Y < .5f);
    }

    /// <summary>
    /// Kind 0 gets the gauge; any other number gets the valve.
    /// </summary>
    private static Geometry BuildPipes(int kind)
    {
        var pipes = new Geometry();
        // Two level pipes with a collar at either end. A profile is turned about the upright axis,
        // hence the quarter turn that lays each collar along x.
        foreach (var (height, radius) in ((float, float)[])[(.55f, .17f), (1.35f, .12f)])
        {
            pipes.Add(Bar(new(-1.15f, height, 0), new(1.15f, height, 0), radius, Copper, 7));
            foreach (var x in (float[])[-1.1f, 1.1f])
                pipes.Add(
                    Lathe(8, Brass.Times(.8f), (radius * 1.5f, -.06f), (radius * 1.5f, .06f)).Turn(0, 0, 90),
                    x,
                    height,
                    0
                );
        }
        pipes.Add(Bar(new(.5f, 0, .02f), new(.5f, 2.5f, .02f), .14f, Copper.Times(1.12f), 7));
        pipes.Add(Lathe(8, Brass.Times(.8f), (.2f, 1.9f), (.2f, 2.02f)), .5f, 0, .02f);
        // Both fittings meet the upper pipe at 1.35: the gauge hangs higher because its stem
        // reaches .38 down, to 1.34, while the valve sits at the pipe's own height with its axle
        // running into it.
        return kind == 0 ? pipes.Add(BuildGauge(), -.4f, 1.72f, .1f) : pipes.Add(BuildValve(), -.4f, 1.35f, .18f);
    }

    private static Geometry BuildFireHatch()
    {
        var hatch = Cube(2, 1.9f, .3f, Soot.Times(1.3f), .05f).Move(0, 1, 0);
        foreach (var height in (float[])[.1f, 1.9f])
            hatch.Add(Bar(new(-1.5f, height, .08f), new(1.5f, height, .08f), .13f, Copper, 6));
        // The quarter turn about x makes the turned profile face forwards, so its heights become
        // depths: this ring ends at z .28, and the flame disc starts at .31.
        hatch.Add(Lathe(10, Brass.Times(.85f), (.76f, 0), (.74f, .14f)).Turn(90, 0, 0), 0, 1, .14f);
        hatch.Add(Lathe(10, Paints.Flame, (.64f, 0), (0, .03f)).Turn(90, 0, 0).Glow(1), 0, 1, .31f);
        // Three dark bars at z .37, in front of the flame disc, whose middle comes out to .34.
        for (var bar = -1; bar <= 1; bar++)
            hatch.Add(Cube(.09f, 1.24f, .08f, Soot, 0), bar * .34f, 1, .37f);
        return hatch.AddFine(BuildGauge(), .86f, 1.66f, .2f);
    }

    private static Geometry BuildMain()
    {
        var main = Bar(new(-1.2f, 0, 0), new(1.2f, 0, 0), .34f, Copper.Times(.8f), 8);
        // A collar at the left end only: in a row, the next piece brings the one for the shared
        // joint.
        main.Add(Lathe(8, Brass.Times(.75f), (.44f, -.1f), (.44f, .1f)).Turn(0, 0, 90), -1.2f, 0, 0);
        main.Add(Cube(.9f, .34f, .12f, Soot, 0).Turn(-42, 0, 0), 0, .22f, .24f);
        // Same tilt as the dark box but set a little further out, so the slits show on its face.
        // Steps of .27 for slits .2 wide leave .07 of dark between them.
        for (var slit = -1; slit <= 1; slit++)
            main.Add(Cube(.2f, .24f, .06f, Ember, 0).Turn(-42, 0, 0).Glow(1), slit * .27f, .27f, .29f);
        // Height 0 is the axis of the pipe, not the ground: this support reaches down to -1.45, so
        // the piece has to be placed that much higher.
        main.Add(Cube(.3f, 1.4f, .3f, Paints.IronLow.Mix(Soot, .5f), 0), -.7f, -.75f, 0);
        return main;
    }

    /// <summary>
    /// Looks towards +z, with its stem ending .38 below the centre. The paper starts where the
    /// brass ends at .1, and the pointer lies on top of it at .12.
    /// </summary>
    private static Geometry BuildGauge()
    {
        var gauge = Lathe(10, Brass, (.24f, 0), (.24f, .1f)).Turn(90, 0, 0);
        gauge.Add(Lathe(10, Paints.Paper, (.19f, .1f), (.18f, .115f)).Turn(90, 0, 0).Glow(.3f));
        gauge.Add(Cube(.035f, .17f, .02f, Paints.Wax, 0).Turn(0, 0, -55), .05f, .03f, .12f);
        return gauge.Add(Bar(new(0, -.38f, .03f), new(0, -.2f, .03f), .05f, Brass, 5));
    }

    private static Geometry BuildValve()
    {
        var wheel = new Geometry();
        // Moved out to .3 first and turned afterwards, so the eight pieces go round the hub in
        // steps of 45 degrees and form the rim. In the other order they would all land above it.
        for (var i = 0; i < 8; i++)
            wheel.Add(Cube(.26f, .06f, .06f, Paints.Wax, 0).Move(0, .3f, 0).Turn(0, 0, i * 45));
        foreach (var turn in (float[])[0, 90])
            wheel.Add(Cube(.6f, .05f, .05f, Paints.Wax, 0).Turn(0, 0, turn));
        // The wheel is brought forward before the axle is added, so the axle keeps its own
        // coordinates.
        return wheel.Move(0, 0, .12f).Add(Bar(new(0, 0, -.1f), new(0, 0, .16f), .05f, Brass, 5));
    }

    /// <summary>
    /// Bevels are lightest at 1.7 so that edges stand out; other faces go from 1.0 to 1.55 the more
    /// they look up. The seed selects the shape, and callers vary it to get different lumps.
    /// </summary>
    private static Geometry BuildLump(float size, int seed) =>
        Solid
            .Rock(new(size, size * .8f, size), 9, seed)
            .Paint(
                (kind, normal, _) => Soot.Times(kind == SideKind.Bevel ? 1.7f : 1.0f + .55f * MathF.Max(0, normal.Y))
            );

    private static Geometry BuildCoalHeap(float radius, float height, int seed)
    {
        // Cut off at height 0, so that the heap has a flat foot to stand on.
        var heap = Solid
            .Rock(new(radius, height, radius * .9f), 15, seed, .12f)
            .Cut(-Vector3.UnitY, 0)
            .Paint((_, normal, _) => Soot.Times(.85f + .5f * MathF.Max(0, normal.Y)));
        // Low detail takes the first seven places of the same thirteen, because the distance is
        // still divided by 13. They lie within about .7 of the radius, so what is left out is the
        // outer edge.
        for (var i = 0; i < (DetailScope.IsLow ? 7 : 13); i++)
        {
            // About the golden angle in radians, so successive lumps do not line up in spokes; the
            // square root below spreads them evenly over the area.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = MathF.Sqrt((i + .5f) / 13);
            var lump = BuildLump(.13f + .07f * Noise.Hash(i, seed), i + seed);
            // Lumps 1, 5 and 9 glow, of which low detail keeps the first two.
            if (i % 4 == 1)
                lump.Paint(Ember).Glow(.9f);
            // Follows a dome: nearly the full height in the middle, falling with the square of the
            // distance to almost nothing at the rim.
            heap.Add(lump, cosine * away * radius, height * (1 - away * away) * .95f, sine * away * radius * .9f);
        }
        return heap;
    }

    private static Geometry BuildCoalChute()
    {
        var iron = Paints.IronLow.Mix(Soot, .3f);
        var trough = Cube(1.3f, .1f, 3.0f, iron.Times(1.25f), .02f);
        foreach (var side in (float[])[-1, 1])
            trough.Add(Cube(.1f, .42f, 3.0f, iron, .02f), side * .65f, .18f, 0);
        // The coal is laid in while the trough is still level at the origin, so the tilt below
        // carries it along.
        for (var i = 0; i < 6; i++)
            trough.Add(BuildLump(.2f, i), Noise.Hash(i, 2) * .8f - .4f, .16f, i * .42f - 1);
        // Raises the back end to about 2.6 at z -1.56, inside the hopper added next, and leaves
        // the low end pointing at the heap in front.
        var chute = trough.Turn(36, 0, 0).Move(0, 1.75f, -.35f);
        chute.Add(Cube(1.9f, 1.5f, .7f, iron, .06f), 0, 2.75f, -1.6f);
        chute.Add(Cube(2.1f, .16f, .9f, Brass.Times(.85f), .03f), 0, 3.5f, -1.6f);
        foreach (var side in (float[])[-1, 1])
            chute.Add(Bar(new(side * .7f, 0, -.3f), new(side * .7f, 1.6f, -.3f), .07f, iron, 5));
        return chute.Add(BuildCoalHeap(1.25f, .75f, 5), 0, 0, 1.35f);
    }

    private static Geometry BuildCoalScuttle()
    {
        var scuttle = Lathe(9, Copper, (.2f, 0), (.34f, .42f), (.31f, .42f)).Smooth(35);
        // Steps of 1.6 radians are roughly quarter turns, so four lumps fill the ring. They are
        // centred at the height of the rim and stick out by half.
        for (var i = 0; i < 4; i++)
            scuttle.Add(BuildLump(.13f, i), MathF.Cos(i * 1.6f) * .13f, .42f, MathF.Sin(i * 1.6f) * .13f);
        // This bar and the one below start on opposite sides of the rim and meet at .74 as a
        // pointed handle.
        scuttle.Add(Bar(new(-.33f, .42f, 0), new(0, .74f, 0), .025f, Brass, 4));
        return scuttle.Add(Bar(new(.33f, .42f, 0), new(0, .74f, 0), .025f, Brass, 4));
    }

    private static Geometry BuildCoal()
    {
        var coal = new Geometry();
        // Sizes and places come from hashes of the index, so the scatter is the same each time it
        // is built.
        for (var i = 0; i < 5; i++)
            coal.Add(
                BuildLump(.07f + .08f * Noise.Hash(i, 4), i),
                (Noise.Hash(i, 1) - .5f) * 1.1f,
                .04f,
                (Noise.Hash(i, 2) - .5f) * 1.1f
            );
        return coal;
    }

    private static Geometry BuildHotCoal()
    {
        var coal = new Geometry();
        for (var i = 0; i < 6; i++)
        {
            // Paint and Glow change the lump itself, so their result need not be kept. Lumps 0, 2
            // and 4 glow and the rest stay dark.
            var lump = BuildLump(.1f + .07f * Noise.Hash(i, 5), i + 3);
            if (i % 2 == 0)
                lump.Paint(Ember).Glow(1);
            coal.Add(lump, (Noise.Hash(i, 1, 8) - .5f) * 1.1f, .05f, (Noise.Hash(i, 2, 8) - .5f) * .8f);
        }
        // Stricter than for the plates: faces that slant downwards go too, not just the level
        // undersides.
        return coal.Drop((_, normal) => normal.Y < -.3f);
    }

    private static Geometry BuildWaitingBench()
    {
        var bench = new Geometry();
        // One seat board and one back board per turn. Each back board is .21 higher and .04
        // further back, which follows the lean of 10 degrees that the iron supports have too.
        for (var board = 0; board < 3; board++)
        {
            bench.Add(Plank(2.1f, .07f, .17f, board), 0, .5f, board * .2f - .16f);
            bench.Add(Plank(2.1f, .17f, .06f, board + 4).Turn(-10, 0, 0), 0, .7f + board * .21f, -.34f - board * .04f);
        }
        foreach (var side in (float[])[-.85f, .85f])
        {
            bench.Add(Cube(.1f, .5f, .5f, Paints.IronLow, .01f), side, .25f, 0);
            bench.Add(Cube(.1f, .75f, .08f, Paints.IronLow, .01f).Turn(-10, 0, 0), side, .86f, -.4f);
        }
        return bench.Add(BuildKnitting(), .25f, 0, 0);
    }

    /// <summary>A scarf that runs down from the bench and on over the floor.</summary>
    private static Geometry BuildKnitting()
    {
        Color[] wools = [Color.Hex(0xE2603F), Color.Hex(0xF0C35A), Color.Hex(0x3FA0B0), Paints.Paper];
        // The ball of wool lies on the seat beside the scarf, in one of its colours.
        var scarf = Ball(.17f, wools[2], 1).Move(.42f, .7f, 0);
        var from = new Vector3(0, .56f, 0);
        for (var i = 0; i < 15; i++)
        {
            // The first three points lead over the edge of the seat and down to .04 above the
            // floor. The twelve after that keep this height and wander sideways while going .13
            // forwards, to about z 2.06.
            var to = i switch
            {
                0 => new(0, .57f, .3f),
                1 => new(0, .3f, .4f),
                2 => new(0, .04f, .5f),
                _ => from + new Vector3(MathF.Sin(i * .55f) * .17f, 0, .13f),
            };
            // Where the pieces overlap, no two have the same height.
            var piece = Cube(.32f, .04f + i % 3 * .008f, Vector3.Distance(from, to) + .03f, wools[i % wools.Length], 0);
            var way = to - from;
            // A piece lies along z, and a positive turn about x lowers its front, hence the minus.
            // The third goes by (0, -.26, .1), and an arcsine of about -69 degrees becomes a pitch
            // of 69.
            var pitch = -MathF.Asin(way.Y / way.Length()) * 180 / MathF.PI;
            piece.Turn(pitch, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
            // Boxes are centred on their origin, so each goes halfway between its ends. This has
            // to happen before from moves on to the next point.
            scarf.Add(piece, (from + to) / 2);
            from = to;
        }
        foreach (var side in (float[])[-1, 1])
            scarf.AddFine(Bar(new(-.1f, .62f, .1f), new(side * .3f, .84f, -.12f), .014f, Paints.IronHigh, 4));
        return scarf;
    }

    private static Geometry BuildLuggage()
    {
        var luggage = Cube(.9f, .55f, .34f, Color.Hex(0x8E5A3C), .05f).Move(0, .28f, 0);
        // The straps are .02 taller and .03 deeper than the case, so they stand out from it and do
        // not share its faces.
        foreach (var x in (float[])[-.26f, .26f])
            luggage.Add(Cube(.08f, .57f, .37f, Color.Hex(0x5A3A2C), .01f), x, .28f, 0);
        // Rests on the case below, whose top is at .555; its own top at .92 is where the hat
        // starts.
        luggage.Add(Cube(.66f, .36f, .3f, Color.Hex(0x4F7291), .05f).Turn(0, 9, 0), .05f, .74f, 0);
        luggage.Add(
            Lathe(10, Color.Hex(0x4A3A3C), (.3f, 0), (.3f, .03f), (.16f, .04f), (.14f, .22f), (0, .24f)),
            0,
            .92f,
            0
        );
        return luggage.Add(Furnaces.BuildTicket().Turn(-8, 0, -12), -.05f, .3f, .2f);
    }

    private static Geometry BuildTickets()
    {
        var tickets = new Geometry();
        // Turned flat, with only the upward faces kept. Each ticket lies .002 above the one
        // before, so overlapping ones do not flicker, and all are above the footprints at .05.
        for (var i = 0; i < 5; i++)
            tickets.Add(
                Furnaces.BuildTicket().Turn(-90, i * 67, 0).Drop((_, normal) => normal.Y < .5f),
                (Noise.Hash(i, 6) - .5f) * 1.3f,
                .055f + i * .002f,
                (Noise.Hash(i, 7) - .5f) * 1.3f
            );
        return tickets;
    }
}
