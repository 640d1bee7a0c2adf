/*
 * Builds the models of the penthouse from code. Each public property hands a builder method to
 * Modeller.Make, and the builder joins simple solids such as Cube, Lathe and Ball into one
 * Geometry, or adds the faces itself, as the rose floor does. BuildRose serves the urn, bushes,
 * boxes, arch, cascades and hen, so a change to it shows in all of them. Some builders read
 * DetailScope.IsLow and then use fewer points or parts, so both branches have to give a fitting
 * shape. Where a model has variants, they differ only by the seed, which counts up from 0.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The eleventh floor: marble, roses, and everything that rent can buy.</summary>
[Content]
public static class Penthouse
{
    /// <summary>
    /// Static fields are set in the order of the text, and the colours stand above the models whose
    /// builders read them. A colour moved below could still be unset when a builder runs.
    /// </summary>
    internal static readonly Color Marble = Color.Hex(0xE9D2C6);
    internal static readonly Color MarbleLow = Color.Hex(0xB98E96);

    /// <summary>The colour of places where people fight: all that hurts is red here.</summary>
    internal static readonly Color CoolMarble = Color.Hex(0x9FC3DE);
    internal static readonly Color CoolLow = Color.Hex(0x7FA3CC);
    internal static readonly Color Leaf = Color.Hex(0x55985A);
    internal static readonly Color LeafHigh = Color.Hex(0x86B870);
    internal static readonly Color Rose = Color.Hex(0xFF4F7B);
    internal static readonly Color Blush = Color.Hex(0xFFC2CE);
    private static readonly Color Cloud = Color.Hex(0xFFE8D8);
    private static readonly Color CloudLow = Color.Hex(0x9C86C4);

    /// <summary>A piece of parapet, knee-high and 1.22 metres (2 units) long.</summary>
    public static Model Balustrade { get; } = Modeller.Make(BuildBalustrade, new(.5f, .3f));

    /// <summary>A post between two pieces of parapet, with a globe that is always lit.</summary>
    public static Model GlobeLamp { get; } = Modeller.Make(BuildGlobeLamp);
    public static Model RoseUrn { get; } = Modeller.Make(BuildRoseUrn);
    /// <summary>
    /// The spread runs the query once, here, so Make is called for seeds 0, 1 and 2 and later reads
    /// of the list give the same models. Each lambda keeps its own seed, whenever it is run.
    /// </summary>
    public static IReadOnlyList<Model> RoseBushes { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildRoseBush(seed), name: $"Rose bush {seed}"))];

    public static IReadOnlyList<Model> RoseBoxes { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildRoseBox(seed), name: $"Rose box {seed}"))];

    /// <summary>An arch of roses, 4.4 metres between its feet. People walk underneath.</summary>
    public static Model RoseArch { get; } = Modeller.Make(BuildRoseArch);

    /// <summary>Roses that hang over the edge of a terrace, from the origin down.</summary>
    public static IReadOnlyList<Model> Cascades { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildCascade(seed), Shading.Part, $"Rose cascade {seed}")),
    ];

    /// <summary>A lit window in the wall below a terrace. Somebody lives there. They are late, too.</summary>
    public static Model Window { get; } = Modeller.Make(BuildWindow, Shading.None);

    /// <summary>A hedge like a hen, clipped by somebody who misses the village.</summary>
    public static Model TopiaryHen { get; } = Modeller.Make(BuildTopiaryHen);

    /// <summary>A telescope that points down at people who still owe something.</summary>
    public static Model Telescope { get; } = Modeller.Make(BuildTelescope);
    public static Model Parasol { get; } = Modeller.Make(BuildParasol);
    public static Model DeckChair { get; } = Modeller.Make(BuildDeckChair);

    /// <summary>A fountain that pours tea, all day, for nobody. 2.6 metres high.</summary>
    public static Model TeaFountain { get; } = Modeller.Make(BuildTeaFountain);

    /// <summary>A clerk of plaster, where others have gnomes.</summary>
    public static Model PlasterClerk { get; } = Modeller.Make(BuildPlasterClerk);

    public static Model Cake { get; } = Modeller.Make(BuildCake);

    /// <summary>A floor like a rose, 12.7 metres from its middle to the rim. Can be walked over.</summary>
    public static Model RoseFloor { get; } = Modeller.Make(BuildRoseFloor, Shading.None);

    /// <summary>Petals that can be walked over.</summary>
    public static Model Petals { get; } = Modeller.Make(BuildPetals, Shading.None);

    public static IReadOnlyList<Model> Clouds { get; } =
    [.. Enumerable.Range(0, 4).Select(seed => Modeller.Make(() => BuildCloud(seed), Shading.None, $"Cloud {seed}"))];

    /// <summary>Lower Tuppence, as the Landlady sees it: 7 metres across, through a hole in the clouds.</summary>
    public static Model VillageBelow { get; } = Modeller.Make(BuildVillage, Shading.None);

    private static Geometry BuildBalustrade()
    {
        // Derived from the world scale, so that pieces set two world units apart meet end to end
        // whatever the scale is.
        const float Length = 2 / WorldScale.UnitsPerMetre;

        var piece = Cube(Length, .14f, .34f, MarbleLow, .02f).Move(0, .07f, 0);
        piece.Add(Cube(Length + .3f, .13f, .36f, Marble.Times(1.05f), .03f), 0, .62f, 0);
        // Takes off the undersides and both ends. The ends are not missed, because the rail
        // reaches .15 past the base on each side, into that of the next piece. This must come
        // before the balusters are added, or it would cut faces from them, too.
        piece.Drop((_, normal) => normal.Y < -.9f || MathF.Abs(normal.X) > .9f);
        (float, float)[] baluster = DetailScope.IsLow
            ? [(.10f, .12f), (.07f, .56f)]
            : [(.06f, .12f), (.12f, .26f), (.06f, .44f), (.08f, .56f)];
        // Thirds of the length put the balusters at about -.41, 0 and .41. The gap across the
        // joint to the next piece is a third as well, so a long row stays even. Their flat ends
        // can go: they lie at .12 and .56, inside the base and the rail.
        for (var i = 0; i < 3; i++)
            piece.Add(
                Lathe(DetailScope.IsLow ? 4 : 6, Marble.Times(.92f), baluster)
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .9f),
                (i - 1) * Length / 3,
                0,
                0
            );
        return piece;
    }

    /// <summary>Tiles in rings, like a rose that has opened.</summary>
    private static Geometry BuildRoseFloor()
    {
        // A petal takes two steps of 15 degrees, one to its tip and one back. The number of steps
        // is therefore even, which On needs: point 24 has to be the same kind of point as point 0,
        // or the ring would not close.
        const int Petals = 12;
        // Ring r lies between rings[r] and rings[r + 1] and takes colors[r], so there is one
        // radius more than there are colours. A further radius without its colour would run past
        // the end of colors.
        float[] rings = [0, 1.6f, 3.6f, 5.8f, 8.2f, 10.6f, 12.2f, 12.7f];
        // Cool colours, so that the Landlady and her red warnings stand out.
        Color[] colors = [Paints.Gold, CoolMarble, CoolLow, CoolMarble, CoolLow, CoolMarble, Paints.Gold];

        var floor = new Geometry();
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        for (var i = 0; i < Petals * 2; i++)
        {
            // Read before the four points are added, as it is the index of the first of them. In
            // ring 0 both inner points fall on the middle, so those tiles are triangles.
            var first = floor.Points.Count;
            floor.Points.AddRange([On(ring, i), On(ring + 1, i), On(ring + 1, i + 1), On(ring, i + 1)]);
            var isPale = (i + ring) % 2 == 0;
            var color = colors[ring].Times(isPale ? 1.06f : .94f);
            floor.AddFace(color, first, first + 1, first + 2, first + 3);
        }
        return floor;

        // Every other point lies farther out, so that the rings have tips.
        Vector3 On(int ring, int i)
        {
            // The parity alternates from ring to ring, so a tip points between two tips of the
            // next ring. Point 1 of ring 1 lies at 1.6 + .7 = 2.3, its neighbours at 1.6. Ring 0
            // is the middle and has no tips; rings 6 and 7 have none either, which keeps the
            // golden rim round.
            var isTip = (i + ring) % 2 == 0 && ring is > 0 and < 6;
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / Petals);
            return new Vector3(sine, 0, cosine) * (rings[ring] + (isTip ? .7f : 0));
        }
    }

    /// <summary>A cake of three storeys, with a notice on top. It is the final one.</summary>
    private static Geometry BuildCake()
    {
        var cake = Lathe(
                12,
                Marble,
                (.5f, 0),
                (.42f, .08f),
                (.14f, .2f),
                (.14f, .7f),
                (.9f, .78f),
                (1.0f, .84f),
                (1.0f, .9f)
            )
            .Smooth(30);
        // Each storey is .46 high, so the lower two end at 1.36 and 1.81, just above the feet of
        // the next at 1.35 and 1.75: they overlap a little and leave no gap. The first stands on
        // the plate, whose top is at .9.
        foreach (var (height, radius) in ((float, float)[])[(.9f, .78f), (1.35f, .54f), (1.75f, .32f)])
        {
            cake.Add(
                Lathe(11, Paints.Paper, (radius, 0), (radius, .38f), (radius * .9f, .45f), (0, .46f)),
                0,
                height,
                0
            );
            cake.Add(
                Lathe(11, Rose, (radius * 1.04f, .22f), (radius * 1.08f, .30f), (radius * 1.02f, .38f)),
                0,
                height,
                0
            );
            // Moved out first and turned about the cake's axis afterwards, which makes a ring of
            // six. The factor .82 keeps the balls on the ledge: .78 * .82 is .64, outside the next
            // storey's .54.
            for (var i = 0; i < 6; i++)
                cake.AddFine(Ball(.07f, Rose, 0).Move(0, height + .47f, radius * .82f).Turn(0, i * 60, 0));
        }
        // The paper and the wax on it share the turn of -14 degrees, so that they stay parallel.
        // The stick starts at 2.15, a little inside the top storey, which ends at 2.21.
        cake.Add(Cube(.42f, .3f, .03f, Paints.Paper, 0).Turn(-14, 0, 0), 0, 2.42f, 0);
        return cake.Add(Cube(.3f, .05f, .02f, Paints.Wax, 0).Turn(-14, 0, 0), 0, 2.47f, .03f)
            .Add(Lathe(4, Paints.WoodHigh, (.02f, 2.15f), (.02f, 2.4f)));
    }

    private static Geometry BuildGlobeLamp()
    {
        var lamp = Cube(.46f, .9f, .46f, Marble, .04f)
            .Move(0, .45f, 0)
            .Add(Cube(.56f, .12f, .56f, Marble.Times(1.06f), .03f), 0, .94f, 0);
        lamp.Add(Lathe(7, Paints.Gold, (.13f, 1.0f), (.06f, 1.1f), (.05f, 1.5f), (.15f, 1.58f)));
        // Glow is called on the ball before it joins the lamp, so the post stays dark. The globe's
        // lowest point, 1.8 - .27 = 1.53, sinks into the golden holder that ends at 1.58.
        return lamp.Add(Ball(.27f, Color.Hex(0xFFD9A0), 1).Glow(1), 0, 1.8f, 0);
    }

    private static Geometry BuildRoseUrn()
    {
        var urn = Lathe(
            9,
            Marble,
            (.34f, 0),
            (.36f, .08f),
            (.16f, .2f),
            (.2f, .3f),
            (.46f, .6f),
            (.52f, .9f),
            (.58f, .96f),
            (.46f, .96f)
        );
        urn.Smooth(30).Add(Ball(.5f, .36f, .5f, Leaf, 1).Flat().Jitter(.12f), 0, 1.1f, 0);
        for (var i = 0; i < 8; i++)
        {
            // 2.4 radians are about 137.5 degrees, the golden angle: each rose lands well away
            // from the last, and they spread evenly for any count.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            urn.Add(BuildRose(.13f + .03f * (i % 2), i), sine * .36f, 1.22f + .16f * (i % 3), cosine * .36f);
        }
        return urn;
    }

    internal static Geometry BuildRose(float size, int seed)
    {
        // The seed alone decides colour and turn. Seeds 1, 4 and 7 give Blush; the others give
        // Rose at .92 to 1.07 of its brightness, for instance seed 3 at .92 + .15. Callers pass
        // seeds of 0 and up.
        var color = seed % 3 == 1 ? Blush : Rose.Times(.92f + .05f * (seed % 4));
        (float, float)[] petals = DetailScope.IsLow
            ? [(size * .6f, -size * .4f), (size, size * .3f), (0, size * .5f)]
            : [(size * .5f, -size * .6f), (size, size * .1f), (size * .7f, size * .6f), (0, size * .45f)];
        // Paint and Drop look for faces that point up or down, so they must run while the rose
        // still stands upright. After the tilt of -22 degrees the same limits would pick other
        // faces.
        return Lathe(6, color, petals)
            .Paint((_, normal, paint) => normal.Y > .5f ? paint.Times(.8f) : paint)
            .Drop((_, normal) => normal.Y < -.9f)
            .Turn(-22, seed * 77, 0)
            .Glow(.16f);
    }

    /// <summary>1.22 metres of roses for the top of a parapet, hanging down on the side of +z.</summary>
    private static Geometry BuildRoseBox(int seed)
    {
        // The underside lies at .78 - .11 = .67, just within the rail of BuildBalustrade, whose
        // top is at .685. If the parapet changes its height, the box, leaves and roses have to
        // follow.
        var box = Cube(1.2f, .22f, .42f, MarbleLow.Times(1.1f), .03f).Move(0, .78f, .06f);
        for (var i = 0; i < 2; i++)
        {
            var leaves = Ball(.46f, .27f, .36f, Leaf.Times(.95f + .25f * Noise.Hash(seed, i)), 0).Flat();
            box.Add(leaves.Turn(0, i * 50 + seed * 20, 0), (i - .5f) * .62f, 1.0f, .08f);
        }
        for (var i = 0; i < 7; i++)
        {
            // Low detail leaves out roses 1 and 4, and the five that remain are larger, .24
            // instead of .2, to fill the gaps.
            if (DetailScope.IsLow && i % 3 == 1)
                continue;
            var rose = BuildRose((DetailScope.IsLow ? .24f : .2f) + .04f * (i % 2), i + seed);
            // The remainder of i lets the roses fall in three steps: from height 1.2 to 1.02 and
            // .84, while z grows from .16 to .29 and .42. That makes them hang over the front.
            box.Add(rose, (i - 3) * .19f, 1.2f - .18f * (i % 3), .16f + .13f * (i % 3));
        }
        return box;
    }

    private static Geometry BuildRoseBush(int seed)
    {
        var bush = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var size = .62f - .1f * i;
            var angle = i * 2.2f + seed;
            var away = i == 0 ? 0 : .5f;
            // Four seeds are set aside for each bush, of which three are used: 0 to 2, then 4 to
            // 6, then 8 to 10. No two bushes share a rock.
            var leaves = Solid.Rock(new(size, size * .8f, size), 13, seed * 4 + i, .1f);
            // The shade follows the normal: a face that looks sideways gets .35 of LeafHigh, one
            // that looks up .75.
            bush.Add(
                leaves.Paint((_, normal, _) => Leaf.Times(.7f).Mix(LeafHigh, normal.Y * .4f + .35f)),
                MathF.Cos(angle) * away,
                size * .7f,
                MathF.Sin(angle) * away
            );
        }
        for (var i = 0; i < 11; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f + seed);
            bush.Add(BuildRose(.15f, i + seed), sine * .62f, .5f + .13f * (i % 5), cosine * .62f);
        }
        return bush;
    }

    private static Geometry BuildRoseArch()
    {
        const int Steps = 9;
        const float Half = 2.2f;
        const float Height = 2.5f;

        var arch = new Geometry();
        // Ten points of the curve, since the loop counts from 0 to Steps inclusive, and one foot
        // at each end.
        var path = new (Vector3 Place, float Radius)[Steps + 3];
        path[0] = (new(-Half, 0, 0), .09f);
        path[^1] = (new(Half, 0, 0), .09f);
        for (var i = 0; i <= Steps; i++)
        {
            // Counting down from pi makes the curve run from the left foot to the right one, in
            // the order of the path. It starts at (-2.2, 1.55), right above the foot, so the posts
            // are upright; its highest points reach about 2.83, more than Height. Without the cast
            // the division would be one of integers and give 0 until the last step.
            var angle = MathF.PI * (1 - i / (float)Steps);
            path[i + 1] = (new(MathF.Cos(angle) * Half, Height * .62f + MathF.Sin(angle) * 1.3f, 0), .08f);
        }
        foreach (var z in (float[])[-.32f, .32f])
            arch.Add(Tube(5, Paints.Paper, path).Move(0, 0, z));
        // Leaves out the first and last entry, the feet, so that nothing grows on the ground where
        // people pass.
        for (var i = 1; i < path.Length - 1; i++)
        {
            var place = path[i].Place;
            arch.Add(
                Ball(.36f, .28f, .46f, Leaf.Times(.86f + .2f * Noise.Hash(i, 2)), 0).Flat().Turn(0, i * 40, 0),
                place
            );
            arch.Add(BuildRose(.2f, i), place + new Vector3(0, .2f, .3f));
            foreach (var side in (float[])[-1, 1])
                arch.AddFine(
                    BuildRose(.17f, i + 1 + (int)side),
                    place.X + .2f * side,
                    place.Y + .2f,
                    -.1f + .1f * side
                );
        }
        return arch;
    }

    private static Geometry BuildCascade(int seed)
    {
        var cascade = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            var length = .7f + 1.1f * Noise.Hash(seed, i, 3);
            // The strands are .42 apart but up to .6 wide, so they overlap and hide the wall
            // between them.
            var x = (i - 2) * .42f;
            cascade.Add(
                Lathe(
                        5,
                        Leaf.Times(.8f + .25f * Noise.Hash(i, seed)),
                        (.05f, -length),
                        (.24f, -length * .5f),
                        (.30f, -.05f),
                        (.1f, .14f)
                    )
                    .Scale(1, 1, .7f),
                x,
                0,
                .1f
            );
            // The roses hang at .12, .40 and .68 of the strand's length, so they stay on it
            // whether it is long or short.
            for (var rose = 0; rose < 3; rose++)
                cascade.Add(
                    BuildRose(.14f, seed + i + rose),
                    x + .12f * (rose - 1),
                    -length * (.12f + .28f * rose),
                    .27f
                );
        }
        // It hangs on a wall.
        return cascade.Drop((_, normal) => normal.Z < -.3f);
    }

    private static Geometry BuildWindow()
    {
        var window = Cube(1.1f, 1.3f, .1f, Marble, 0)
            .Add(Cube(.86f, 1.06f, .06f, Paints.WindowLight, 0).Glow(1), 0, 0, .05f);
        window.Add(Cube(.06f, 1.06f, .05f, Marble, 0), 0, 0, .08f).Add(Cube(.86f, .06f, .05f, Marble, 0), 0, .1f, .08f);
        // The last Move shifts the whole window, as Add returns what it was called on. The frame's
        // top ends at .65 - 1.15 = -.5, below the origin, and its back at z = .01, just in front
        // of the wall's plane.
        return window.Add(Cube(1.3f, .12f, .3f, Marble.Times(1.05f), 0), 0, -.7f, .08f).Move(0, -1.15f, .06f);
    }

    private static Geometry BuildTopiaryHen()
    {
        var hen = Lathe(9, Marble, (.5f, 0), (.62f, .5f), (.68f, .54f), (.5f, .54f));
        hen.Add(Lathe(6, Paints.WoodLow, (.09f, .5f), (.08f, 1.0f)));
        // Hedge adds to the local variable hen, so the pot has to be made first. The hen looks
        // towards +z: the tail is at -.72, the head at .56 and the beak at .86.
        Hedge(.66f, .56f, .84f, 0, 1.5f, 0);
        Hedge(.34f, .52f, .30f, 0, 2.0f, -.72f);
        Hedge(.34f, .42f, .34f, 0, 2.15f, .56f);
        foreach (var side in (float[])[-1, 1])
            Hedge(.16f, .32f, .48f, side * .62f, 1.55f, -.05f);
        hen.Add(Lathe(5, Paints.Gold, (.12f, 0), (0, .3f)).Turn(90, 0, 0), 0, 2.2f, .86f);
        // The seeds 0, 3 and 6 never give Blush in BuildRose, so the comb is red throughout.
        for (var i = 0; i < 3; i++)
            hen.Add(BuildRose(.15f, i * 3), 0, 2.62f - .07f * i, .66f - .17f * i);
        return hen;

        void Hedge(float x, float y, float z, float atX, float atY, float atZ) =>
            hen.Add(
                Ball(x, y, z, Leaf, 1)
                    .Flat()
                    .Paint((_, normal, _) => Leaf.Times(.72f).Mix(LeafHigh, normal.Y * .4f + .35f))
                    .Jitter(.07f),
                atX,
                atY,
                atZ
            );
    }

    private static Geometry BuildTelescope()
    {
        var telescope = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3);
            telescope.Add(Bar(new(sine * .5f, 0, cosine * .5f), new(0, 1.25f, 0), .05f, Paints.WoodLow));
        }
        // Modelled upright, with the wide end on top, and tipped only when it is whole.
        var tube = Lathe(
            9,
            Paints.Gold,
            (.10f, -.8f),
            (.10f, -.3f),
            (.15f, -.26f),
            (.15f, .35f),
            (.21f, .40f),
            (.21f, .95f),
            (.17f, .95f)
        );
        tube.Add(Lathe(9, Color.Hex(0xBFE6FF), (.17f, .9f), (0, .92f)).Glow(.5f));
        // The lens is already part of the tube, so both turn together. 90 degrees would lay the
        // tube level; 112 point its wide end 22 degrees below the horizon.
        telescope.Add(tube.Turn(112, 0, 0), 0, 1.42f, 0);
        return telescope
            .Add(Cube(.24f, .3f, .2f, Paints.Wax, .03f), .2f, 1.1f, 0)
            .AddFine(Cube(.03f, .12f, .02f, Paints.Ink, 0), .2f, 1.14f, .11f);
    }

    private static Geometry BuildParasol()
    {
        const int Gores = 8;
        var parasol = Lathe(8, Marble, (.42f, 0), (.42f, .1f), (.12f, .2f))
            .Add(Lathe(6, Paints.Paper, (.05f, .1f), (.05f, 2.5f)));
        var cloth = Lathe(Gores, Rose, (1.5f, 2.02f), (1.46f, 2.10f), (.8f, 2.42f), (0, 2.62f));
        // The count goes on over the whole cloth, so the pattern depends on the order in which
        // Each visits the faces. If that is band by band, the even number of gores starts every
        // band with Rose, and the stripes run unbroken from rim to top.
        var face = 0;
        cloth.Each(side => Array.Fill(side.Colors, face++ % 2 == 0 ? Rose : Paints.Paper));
        parasol.Add(cloth).Add(Ball(.08f, Paints.Gold, 0), 0, 2.64f, 0);
        parasol.Add(Lathe(10, Marble.Times(1.05f), (.62f, .82f), (.66f, .86f), (.62f, .9f)));
        // The glass starts at .9, the height of the table top, and stands .36 from the pole, well
        // within the table's radius of .62.
        return parasol.Add(
            Lathe(7, Color.Hex(0xFFA14A), (.09f, .9f), (.11f, 1.2f), (0, 1.2f)).Glow(.4f).Gloss(1),
            .3f,
            0,
            .2f
        );
    }

    private static Geometry BuildDeckChair()
    {
        var chair = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            chair.Add(Bar(new(side * .42f, 0, .8f), new(side * .42f, 1.15f, -.7f), .045f, Paints.WoodHigh));
            chair.Add(Bar(new(side * .42f, 0, -.6f), new(side * .42f, .62f, .3f), .045f, Paints.WoodHigh));
        }
        // The strips climb backwards along the longer bars, each a little flatter in its turn than
        // the one before. The sine, in radians, lowers the second and third by about .035, so that
        // the cloth sags.
        for (var i = 0; i < 5; i++)
            chair.Add(
                Cube(.8f, .03f, .34f, i % 2 == 0 ? Rose : Paints.Paper, 0).Turn(38 - i * 4, 0, 0),
                0,
                .28f + i * .2f - .04f * MathF.Sin(i),
                .55f - i * .28f
            );
        return chair.Add(Cube(.6f, .12f, .26f, Paints.Paper, .04f).Turn(34, 0, 0), 0, 1.08f, -.52f);
    }

    private static Geometry BuildTeaFountain()
    {
        var tea = Color.Hex(0xFFA14A);
        var fountain = Lathe(12, Marble, (1.7f, 0), (1.8f, .3f), (1.86f, .5f), (1.66f, .5f), (1.6f, .3f)).Smooth(30);
        fountain.Add(Lathe(12, tea, (1.64f, .30f), (1.5f, .38f), (0, .40f)).Jitter(.08f).Glow(.5f).Gloss(1));
        // A stack of cups, each of which has had enough.
        foreach (var (height, size) in ((float, float)[])[(.4f, 1.0f), (1.1f, .72f), (1.65f, .48f)])
        {
            var cup = Lathe(10, Paints.Paper, (.3f, 0), (.4f, .06f), (.8f, .46f), (.86f, .62f), (.76f, .6f)).Smooth(35);
            cup.Add(Lathe(10, Rose, (.83f, .42f), (.87f, .5f), (.84f, .54f)))
                .Add(Lathe(10, tea, (.76f, .5f), (.6f, .58f), (0, .58f)).Glow(.55f));
            // The streams stand at .9, just outside the rim of .86. The height enters the angle,
            // so those of the three cups start at 24, 66 and 99 degrees and do not hang in line.
            // Each reaches below the tea under it: those of the second cup end at 1.1 - .36 = .74,
            // and the first cup's tea stands at .98.
            for (var i = 0; i < 4; i++)
                cup.Add(
                    Lathe(4, tea, (.1f, -.5f), (.07f, .5f), (.04f, .62f))
                        .Glow(.55f)
                        .Move(0, 0, .9f)
                        .Turn(0, i * 90 + height * 60, 0)
                );
            // The cup is scaled about its own foot before it is lifted, so size does not change
            // the height at which it stands.
            fountain.Add(cup.Scale(size), 0, height, 0);
        }
        return fountain.Add(Lathe(7, Paints.Gold, (.12f, 2.0f), (.06f, 2.2f), (.16f, 2.4f), (0, 2.6f)));
    }

    /// <summary>A clerk of plaster who has been asked to fish. There is no water.</summary>
    private static Geometry BuildPlasterClerk()
    {
        var (plaster, suit) = (Color.Hex(0xA9C98A), Color.Hex(0x5F7FB0));
        var clerk = Lathe(8, MarbleLow, (.32f, 0), (.32f, .1f), (.26f, .12f));
        clerk
            .Add(Blob(.24f, .28f, .2f, suit, .7f, 9, 5), 0, .38f, 0)
            .Add(Ball(.23f, .2f, .21f, plaster, 1), 0, .78f, 0);
        // Offset and turn both carry the sign of side; changing only one would break the mirror
        // image.
        foreach (var side in (float[])[-1, 1])
        {
            clerk.Add(
                Lathe(4, plaster, (.09f, 0), (0, .36f)).Scale(1, 1, .5f).Turn(0, 0, side * -74),
                side * .18f,
                .82f,
                0
            );
            clerk.Add(Ball(.035f, Paints.Ink, 0), side * .09f, .82f, .19f);
        }
        clerk.Add(Lathe(7, Rose, (.24f, .9f), (.1f, 1.15f), (0, 1.42f))).Add(Ball(.05f, Paints.Paper, 0), 0, 1.42f, 0);
        clerk.Add(Bar(new(.2f, .42f, .1f), new(.3f, 1.0f, .8f), .022f, Paints.WoodLow));
        // The paper shares x and z with the end of the rod, (.3, 1.0, .8), and so hangs straight
        // below it. Move the two together.
        return clerk.AddFine(Cube(.16f, .2f, .02f, Paints.Paper, 0).Turn(0, 20, 6), .3f, .62f, .8f);
    }

    private static Geometry BuildPetals()
    {
        var petals = new Geometry();
        for (var i = 0; i < 9; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // The distance grows from .16 to .88, which turns the ring into a spiral. The petals'
            // rims lie at .012, because at the height of the floor itself the two surfaces would
            // flicker.
            var away = .16f + .09f * i;
            petals.Add(
                Lathe(4, i % 3 == 1 ? Blush : Rose, (.10f, .012f), (0, .03f)).Scale(1, 1, .6f).Turn(0, i * 61, 0),
                sine * away,
                0,
                cosine * away
            );
        }
        return petals;
    }

    /// <summary>A cloud of domes; nobody sees it from below.</summary>
    private static Geometry BuildCloud(int seed)
    {
        var cloud = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            // The first dome is the largest and stays in the middle; the other two lean on it from
            // 1.6 away, each set lower by .12.
            var size = (i == 0 ? 1.9f : 1.35f) * (.85f + .35f * Noise.Hash(seed, i));
            var angle = i * 2.6f + seed * 1.3f;
            var away = i == 0 ? 0 : 1.6f;
            var dome = Lathe(
                DetailScope.IsLow ? 7 : 13,
                Cloud,
                (size, -.3f * size),
                (size * .93f, .25f * size),
                (size * .6f, .58f * size),
                (0, .74f * size)
            );
            cloud.Add(
                dome.Drop((_, normal) => normal.Y < -.9f).Turn(0, i * 20, 0),
                MathF.Cos(angle) * away,
                -.12f * i,
                MathF.Sin(angle) * away * .75f
            );
        }
        // Shaded after the domes are joined, so that one gradient runs through the whole cloud
        // from -.9 to 1.2 and does not start anew in each dome.
        return cloud.Gradient(-.9f, 1.2f, CloudLow, Cloud).Glow(.09f).Smooth(85);
    }

    private static Geometry BuildVillage()
    {
        var haze = Color.Hex(0xE79C92);
        // Mixes about a third of haze into a colour, which makes the village look distant. The
        // windows skip it and glow, so they stand out.
        Color Far(Color color) => color.Mix(haze, .34f);

        var village = Lathe(14, Far(Paints.Grass), (3.6f, -.3f), (3.5f, 0)).Jitter(.05f);
        village.Add(
            Tube(
                4,
                Far(Paints.RoofBlue),
                (new(-3.4f, .02f, -1), .12f),
                (new(-1.4f, .02f, -.4f), .12f),
                (new(-1.1f, .02f, 3.2f), .12f)
            )
        );
        village.Add(Lathe(9, Far(Paints.Path), (1.0f, .02f), (.95f, .05f)));
        Color[] roofs = [Paints.RoofRed, Paints.RoofBlue, Paints.RoofYellow];
        for (var i = 0; i < 11; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // The houses wind outwards from 1.15 to 2.75, on a disc with a radius of 3.5. More of
            // them need smaller steps: house 15 would stand at 3.55, beyond the rim.
            var away = 1.15f + .16f * i;
            var house = Cube(.34f, .26f, .3f, Far(Paints.Plaster), 0).Move(0, .13f, 0);
            house.Add(Extrude(.38f, 0, Far(roofs[i % 3]), new(-.24f, 0), new(.24f, 0), new(0, .26f)), 0, .25f, 0);
            house.Add(Cube(.07f, .08f, .02f, Paints.WindowLight, 0).Glow(1), 0, .13f, .16f);
            // The house is turned about its own middle first and then put in its place, so the
            // turn does not move it.
            village.Add(house.Turn(0, i * 50, 0), sine * away, 0, cosine * away);
            village.Add(
                Lathe(5, Far(Paints.Leaf), (.14f, .05f), (0, .36f)),
                sine * (away + .5f),
                0,
                cosine * (away - .4f)
            );
        }
        return village.Add(Lathe(5, Far(Paints.Leaf), (.2f, .05f), (.26f, .2f), (0, .5f)), 0, 0, 0);
    }
}
