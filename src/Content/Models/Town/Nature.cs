/*
 * Builds the town's greenery and path stones as meshes assembled in code from tubes, lathed shapes
 * and rough rocks. The public properties hand a builder function to Modeller.Make, and the
 * builders put their parts into one Geometry, which Add, Jitter and Gradient change in place. The
 * order of calls therefore matters: a pass such as Jitter or Sway reaches only what has been added
 * by then. Variety comes from small integer seeds, which feed angles, the noise hash and the
 * rocks, so a changed seed gives a different shape.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Trees, bushes and flowers.</summary>
[Content]
public static class Nature
{
    /// <summary>
    /// Must stay above Tufts: static initialisers run from top to bottom, and Tufts enumerates this
    /// array at once. The position of a colour is also its seed and the number in the model's name.
    /// </summary>
    private static readonly Color[] Blossoms =
    [
        Color.Hex(0xFF9EB5),
        Color.Hex(0xFFE066),
        Color.White,
        Color.Hex(0x9E8CF0),
    ];

    /// <summary>The crooked lime tree in the middle of the square, with the bench round it.</summary>
    public static Model LimeTree { get; } = Modeller.Make(BuildLimeTree);

    /// <summary>
    /// The first two share their colours and differ by seed; an even seed gives the wider crown, so
    /// the blossoming tree is wide as well.
    /// </summary>
    public static IReadOnlyList<Model> Trees { get; } =
    [
        Modeller.Make(() => BuildTree(1, 0x4C9A45, 0x9BD055), name: "Tree green"),
        Modeller.Make(() => BuildTree(2, 0x4C9A45, 0x9BD055), name: "Tree green wide"),
        Modeller.Make(() => BuildTree(3, 0x5FA040, 0xC4DC58), name: "Tree yellow"),
        Modeller.Make(() => BuildTree(4, 0xD9688C, 0xFFC4CF), name: "Tree in blossom"),
    ];

    /// <summary>
    /// Seed 0 stacks the skirts straight above each other; seed 1 shifts them sideways.
    /// </summary>
    public static IReadOnlyList<Model> Pines { get; } =
    [Modeller.Make(() => BuildPine(0), name: "Pine"), Modeller.Make(() => BuildPine(1), name: "Pine crooked")];

    public static IReadOnlyList<Model> Bushes { get; } =
    [
        Modeller.Make(() => BuildBush(0, 0x74C04C), name: "Bush"),
        Modeller.Make(() => BuildBush(1, 0x57A85A), name: "Bush dark"),
        Modeller.Make(BuildRoseBush, name: "Bush of roses"),
    ];

    /// <summary>Grass, then flowers in four colours.</summary>
    public static IReadOnlyList<Model> Tufts { get; } =
    [
        Modeller.Make(() => BuildTuft(4, null), Shading.None, "Tuft"),
        .. Blossoms.Select(
            (color, index) => Modeller.Make(() => BuildTuft(index, color), Shading.None, $"Flowers {index}")
        ),
    ];

    /// <summary>Stones that feet have trodden into the paths: flat ones, then groups of small ones.</summary>
    public static IReadOnlyList<Model> PathStones { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildFlatStones(seed), Shading.None, $"Path stones {seed}")),
        .. Enumerable
            .Range(0, 2)
            .Select(seed => Modeller.Make(() => BuildPebbles(seed), Shading.None, $"Pebbles {seed}")),
    ];

    /// <summary>
    /// Merges several rocks into one crown. The values lowest and height span the colour gradient
    /// in the tree's own coordinates, so the clouds are shaded as one mass and not one by one.
    /// </summary>
    private static Geometry BuildCrown(
        int seed,
        Color low,
        Color high,
        float lowest,
        float height,
        params (Vector3 Place, float Radius)[] clouds
    )
    {
        var crown = new Geometry();
        foreach (var (place, radius) in clouds)
        {
            // The face count so far goes into the seed, so clouds of one crown get different
            // shapes. Reordering the clouds therefore changes their shapes too.
            var cloud = Solid
                .Rock(new(radius, radius * .86f, radius), 18, seed * 7 + crown.Faces.Count, .07f)
                .Bevel(.06f, 16);
            crown.Add(
                cloud.Paint(
                    (kind, normal, middle) =>
                    {
                        // The cloud is painted before it is moved, so place.Y is added to get the
                        // height in the tree. With lowest 1.3 and height 1.9, a sideways face at
                        // 2.25 gives .5 and an upward one .78. Results can fall below 0 or exceed
                        // 1 at the extremes.
                        var part = (middle.Y + place.Y - lowest) / height + normal.Y * .28f;
                        return low.Mix(high, part).Times(kind == SideKind.Bevel ? 1.07f : 1);
                    }
                ),
                place
            );
        }
        return crown.Sway(.35f);
    }

    private static Geometry BuildTree(int seed, uint low, uint high)
    {
        var tree = Tube(
            7,
            Paints.WoodLow,
            (new(0, -.1f, 0), .26f),
            (new(.04f, .35f, 0), .16f),
            (new(-.02f, .9f, .03f), .13f),
            (new(.05f, 1.5f, 0), .10f)
        );
        // Widens the middle cloud and pushes the side clouds outwards, but leaves the side clouds'
        // own radii alone: .62 becomes about .69 as an offset only. The trunk ends at 1.5, inside
        // the middle cloud, whose underside lies near 1.33.
        var spread = seed % 2 == 0 ? 1.12f : 1;
        return tree.Add(
            BuildCrown(
                seed,
                Color.Hex(low),
                Color.Hex(high),
                1.3f,
                1.9f,
                (new(0, 2.15f, 0), .95f * spread),
                (new(.62f * spread, 1.75f, .2f), .62f),
                (new(-.6f * spread, 1.8f, -.1f), .66f),
                (new(.05f, 1.7f, .62f * spread), .6f),
                (new(-.1f, 2.75f, -.05f), .62f)
            )
        );
    }

    /// <summary>
    /// Wood comes first, then the crown, then the bench, because the jitter in between is meant for
    /// the wood only. The branches begin inside the trunk and end inside clouds of the crown, which
    /// hides their open ends; move a branch and its cloud together.
    /// </summary>
    private static Geometry BuildLimeTree()
    {
        var bark = Color.Hex(0x8A6247);
        var tree = Tube(
                9,
                bark,
                (new(-.25f, -.15f, 0), .74f),
                (new(-.15f, .4f, 0), .46f),
                (new(.25f, 1.3f, .05f), .38f),
                (new(.75f, 2.1f, .1f), .33f),
                (new(.55f, 2.9f, 0), .29f),
                (new(-.1f, 3.7f, -.05f), .22f)
            )
            .Flat();
        tree.Add(
            Tube(7, bark, (new(.65f, 2.3f, .1f), .22f), (new(1.4f, 2.9f, .3f), .16f), (new(1.9f, 3.5f, .3f), .10f))
                .Flat()
        );
        tree.Add(
            Tube(7, bark, (new(.6f, 2.8f, 0), .2f), (new(-.4f, 3.0f, .5f), .15f), (new(-1.2f, 3.5f, .6f), .09f)).Flat()
        );
        // Five roots, 72 degrees apart. They are centred on x = -.2 because the leaning trunk
        // meets the ground there, and their tips dip to -.06 so that they vanish into the soil.
        for (var i = 0; i < 5; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 5 + .4f);
            tree.Add(
                Tube(
                        5,
                        bark.Times(.92f),
                        (new(cosine * .3f - .2f, .25f, sine * .3f), .22f),
                        (new(cosine * .95f - .2f, -.06f, sine * .95f), .10f)
                    )
                    .Flat()
            );
        }
        // Works on what the tree holds now. Called any later, it would also roughen the crown and
        // the bench.
        tree.Jitter(.06f);
        tree.Add(
            BuildCrown(
                5,
                Color.Hex(0x58A33F),
                Color.Hex(0xD2E85E),
                2.6f,
                3.4f,
                (new(-.1f, 4.6f, -.1f), 1.45f),
                (new(1.9f, 4.1f, .3f), 1.1f),
                (new(-1.5f, 4.1f, .5f), 1.1f),
                (new(.4f, 3.9f, 1.3f), .95f),
                (new(.6f, 4.2f, -1.3f), 1.05f),
                (new(.5f, 5.7f, .1f), 1.0f),
                (new(-1.0f, 5.3f, -.5f), .8f)
            )
        );
        for (var i = 0; i < 8; i++)
        {
            // Leaves out the seat at 90 degrees, on the +x side, towards which the trunk leans.
            if (i == 2)
                continue;
            // The seat is moved 1.25 out before it is turned, so the turn swings it round the
            // tree's origin. Eight seats at 45 degrees need about 1.04 each at that distance; .92
            // leaves narrow gaps.
            var bench = Carpentry.Plank(.92f, .08f, .44f, i).Move(0, .46f, 1.25f);
            bench.Add(Carpentry.Plank(.1f, .44f, .38f, i + 3), .4f, .22f, 1.25f);
            tree.Add(bench.Turn(0, i * 45, 0));
        }
        return tree;
    }

    private static Geometry BuildPine(int seed)
    {
        var pine = Tube(6, Paints.WoodLow, (new(0, -.1f, 0), .2f), (new(0, .8f, 0), .13f));
        // The skirts start at .55, 1.17, 1.79 and 2.41 and reach 1.60, 2.14, 2.68 and 3.22 before
        // tilting. They overlap, so no trunk shows between them; check this when changing a height
        // or a step.
        for (var i = 0; i < 4; i++)
        {
            var radius = 1 - i * .22f;
            var height = 1.05f - i * .08f;
            var skirt = Lathe(
                8,
                Paints.Leaf,
                (radius * .35f, .12f),
                (radius, 0),
                (radius * .93f, .13f),
                (radius * .42f, height * .6f),
                (0, height)
            );
            // The gradient runs over the skirt's own height, so the dark-to-light run starts anew
            // at each tier.
            skirt.Gradient(0, height, Color.Hex(0x2F8A5B), Color.Hex(0x7CCB6A)).Jitter(.07f, i + seed);
            pine.Add(
                skirt.Turn(i * 2 - 3, i * 25 + seed * 40, 3 - i).Sway(.2f + i * .08f),
                seed * i * .05f,
                .55f + i * .62f,
                0
            );
        }
        return pine;
    }

    private static Geometry BuildBush(int seed, uint color)
    {
        var leaf = Color.Hex(color);
        var bush = new Geometry();
        // The first cloud sits in the middle and the other two .28 away, 2.2 radians apart; the
        // seed turns the whole arrangement.
        for (var i = 0; i < 3; i++)
        {
            var cloud = Solid.Rock(new(.34f - .05f * i, .28f, .32f), DetailScope.IsLow ? 9 : 14, seed + i, .08f);
            var away = i > 0 ? .28f : 0;
            // Maps normal.Y from -1..1 to 0..1: undersides get .7 of the leaf colour, sides about
            // .95, tops 1.2.
            bush.Add(
                cloud.Paint((_, normal, _) => leaf.Times(.7f).Mix(leaf.Times(1.2f), normal.Y * .5f + .5f)),
                MathF.Cos(i * 2.2f + seed) * away,
                .18f,
                MathF.Sin(i * 2.2f + seed) * away
            );
        }
        return bush.Sway(.1f);
    }

    private static Geometry BuildRoseBush()
    {
        var bush = BuildBush(2, 0x4F9E55);
        for (var i = 0; i < 9; i++)
        {
            // A step of 2.4 radians, about 137.5 degrees, keeps the nine roses from lining up.
            // Their heights cycle through .2, .3 and .4.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var height = .2f + i % 3 * .1f;
            bush.Add(
                Ball(.065f, i % 2 == 0 ? Color.Hex(0xFF6B7E) : Color.Hex(0xFFB3C1), 0).Flat(),
                cosine * .34f,
                height,
                sine * .32f
            );
        }
        // BuildBush applied its sway before the roses existed, so this call is what includes them.
        return bush.Sway(.1f);
    }

    /// <summary>
    /// Makes five blades of one triangle each; a null blossom gives plain grass, a colour adds two
    /// flower heads.
    /// </summary>
    private static Geometry BuildTuft(int seed, Color? blossom)
    {
        var tuft = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 1.3f + seed);
            var height = .16f + Noise.Hash(seed, i) * .14f;
            var outwards = new Vector3(cosine, 0, sine);
            var side = new Vector3(-sine, 0, cosine) * .035f;
            // Must be read before the points are added, since the faces refer to points by their
            // index in the whole tuft.
            var first = tuft.Points.Count;
            tuft.Points.AddRange([
                outwards * .04f - side,
                outwards * .04f + side,
                outwards * (.04f + height * .45f) + new Vector3(0, height, 0),
            ]);
            tuft.AddFace(Paints.Grass, first, first + 1, first + 2).Colors =
            [
                Paints.GrassLow,
                Paints.GrassLow,
                Paints.LeafHigh,
            ];
            // The same triangle wound the other way, so that the blade has a face on both sides.
            // The colours are reversed with the corners to keep the light one at the tip.
            tuft.AddFace(Paints.Grass, first + 2, first + 1, first).Colors =
            [
                Paints.LeafHigh,
                Paints.GrassLow,
                Paints.GrassLow,
            ];
        }
        if (blossom is { } color)
        {
            tuft.Add(Lathe(5, color, (.02f, 0), (.07f, .03f), (0, .065f)), -.09f, .24f, .04f);
            tuft.Add(Lathe(5, color, (.02f, 0), (.06f, .03f), (0, .055f)), .09f, .30f, -.02f);
        }
        return tuft.Sway(.3f);
    }

    private static Geometry BuildFlatStones(int seed)
    {
        var stones = new Geometry();
        // Seeds 0, 1 and 2 give 3, 4 and 3 stones. The first lies in the middle, the others in a
        // ring round it.
        for (var i = 0; i < 3 + seed % 2; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.1f + seed);
            var away = i == 0 ? 0 : .46f + .1f * Noise.Hash(seed, i, 2);
            var size = .2f + .12f * Noise.Hash(seed, i);
            stones.Add(BuildStone(new(size, .06f, size * .86f), seed * 5 + i), cosine * away, -.02f, sine * away);
        }
        return stones;
    }

    private static Geometry BuildPebbles(int seed)
    {
        var pebbles = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var size = .05f + .05f * Noise.Hash(seed, i, 1);
            // The factor 5 for flat stones and 9 here keep the stone seeds of different groups
            // apart: 0 to 2, then 9 to 11.
            pebbles.Add(
                BuildStone(new(size, size * .8f, size), seed * 9 + i),
                (Noise.Hash(seed, i, 2) - .5f) * 1.3f,
                size * .2f,
                (Noise.Hash(seed, i, 3) - .5f) * 1.3f
            );
        }
        return pebbles;
    }

    private static Geometry BuildStone(Vector3 radii, int seed)
    {
        var color = Paints.Path.Mix(Paints.CutStone, .1f + .4f * Noise.Hash(seed, 7));
        // Painting comes after the cut so that the cut face is coloured too. Faces within about 53
        // degrees of straight up count as top and are lighter.
        return Solid
            .Rock(radii, DetailScope.IsLow ? 9 : 13, seed, .05f)
            .Cut(-Vector3.UnitY, 0)
            .Paint((_, normal, _) => color.Times(normal.Y > .6f ? 1.05f : .84f));
    }
}
