/*
 * Builds the furniture, carpets, ropes, windmill and forks of a floor out of simple solids. The
 * Build methods are handed to Modeller.Make in static initialisers, so the class keeps one Model
 * of each kind for all its users to share. Each call of a Build method returns new Geometry, which
 * is how BuildStack can tilt and pile up whole pieces. Add changes the geometry it is called on
 * and returns it, so calls are chained or their result is dropped. Measures are metres with y up,
 * and the furniture stands on y = 0 with its front towards +z.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The third floor: streets of impounded furniture, each piece with its label, and one windmill.</summary>
[Content]
public static class RepossessionYard
{
    /// <summary>
    /// Must stay above the models: static initialisers run from top to bottom, and a builder that
    /// ran during Make would otherwise read an unset colour.
    /// </summary>
    private static readonly Color Linen = Color.Hex(0xE8DCCB);

    public static Model Wardrobe { get; } = Modeller.Make(() => BuildWardrobe(0x8C5A46));
    public static Model WardrobeBlue { get; } = Modeller.Make(() => BuildWardrobe(0x4F7291));
    public static Model WardrobeGreen { get; } = Modeller.Make(() => BuildWardrobe(0x6B8455));
    public static Model Bed { get; } = Modeller.Make(() => BuildBed(0xC8455A));
    public static Model BedBlue { get; } = Modeller.Make(() => BuildBed(0x5673B8));

    /// <summary>Carpets of 3 metres by 1.8, to lay on the ground.</summary>
    public static IReadOnlyList<Model> Carpets { get; } =
    [
        Modeller.Make(() => BuildCarpet(0x8C3B4A, 0xC9A262), name: "Carpet red"),
        Modeller.Make(() => BuildCarpet(0x43597F, 0xA9B4C8), name: "Carpet blue"),
        Modeller.Make(() => BuildCarpet(0x4C6B55, 0xC4B58C), name: "Carpet green"),
    ];

    /// <summary>A mattress of 2.2 metres by 1.5, on the springs that have come out of it.</summary>
    public static Model Mattress { get; } = Modeller.Make(BuildMattress, Shading.Part);

    public static Model Armchair { get; } = Modeller.Make(BuildArmchair);
    public static Model GrandfatherClock { get; } = Modeller.Make(BuildClock);

    /// <summary>Beds, chairs and wardrobes on each other: a wall of 3 metres.</summary>
    public static Model FurnitureStack { get; } = Modeller.Make(BuildStack);

    /// <summary>The windmill without its sails.</summary>
    public static Model Windmill { get; } = Modeller.Make(BuildWindmill, Shading.Building);

    /// <summary>The windmill's sails. They turn about z at <see cref="WindmillSailsPlace"/>.</summary>
    public static Model WindmillSails { get; } = Modeller.Make(BuildSails, Shading.Part);
    /// <summary>
    /// The tip of the axle in BuildWindmill, converted from metres to object units. Whoever moves
    /// the axle must move this too, or the sails come off it.
    /// </summary>
    public static Vector3 WindmillSailsPlace { get; } = WorldScale.ToObject(new(0, 4.3f, 1.55f));

    /// <summary>A rope of 5 metres along x, 3 metres up, with three lanterns.</summary>
    public static Model LanternRope { get; } = Modeller.Make(BuildLanternRope);

    /// <summary>A post that holds one end of a <see cref="LanternRope"/>.</summary>
    public static Model LanternPost { get; } = Modeller.Make(BuildLanternPost);
    public static Model QueueRope { get; } = Modeller.Make(BuildQueueRope);

    /// <summary>Forks that somebody has hidden under a carpet, points up: <see cref="SilverHeight"/> high.</summary>
    public static Model Silver { get; } = Modeller.Make(BuildSilver, Shading.Part);
    /// <summary>
    /// Repeats the Height of BuildSilver, in object units. The two are written separately and must
    /// change together.
    /// </summary>
    public static float SilverHeight { get; } = .95f * WorldScale.UnitsPerMetre;

    /// <summary>The label that the Office ties to everything.</summary>
    private static Geometry BuildLabel()
    {
        // The wax bar is only 2 mm thicker than the paper but sits 3 mm forward: its front is at
        // .014 against the paper's .01, its back at -.008 against -.01. So it shows on the front
        // alone, and a label must face +z.
        var label = Cube(.26f, .16f, .02f, Paints.Paper, 0).Add(Cube(.18f, .05f, .022f, Paints.Wax, 0), 0, .01f, .003f);
        return label.Turn(0, 0, -14);
    }

    /// <summary>
    /// All tones are multiples of the one paint, so a new colour needs only a new number. The parts
    /// overlap in height: feet to .10, plinth from .09 to .23, body from .15 to 2.05, cornice from
    /// 2.03 to 2.17, crest from 2.16.
    /// </summary>
    private static Geometry BuildWardrobe(uint paint)
    {
        var wood = Color.Hex(paint);
        var wardrobe = Cube(1.3f, 1.9f, .72f, wood.Times(.85f), .04f).Move(0, 1.1f, 0);
        wardrobe.Add(Cube(1.46f, .14f, .86f, wood.Times(1.15f), .03f), 0, 2.1f, .01f);
        wardrobe.Add(Cube(1.42f, .14f, .82f, wood.Times(.7f), .03f), 0, .16f, .01f);
        var crest = Extrude(
            .1f,
            .02f,
            wood.Times(1.1f),
            new(-.5f, 0),
            new(.5f, 0),
            new(.3f, .16f),
            new(0, .26f),
            new(-.3f, .16f)
        );
        wardrobe.Add(crest, 0, 2.16f, .3f);
        foreach (var side in (float[])[-1, 1])
        {
            // Each door reaches from .02 to .58 on its side, which leaves a gap of 4 cm in the
            // middle where the darker body shows.
            wardrobe.Add(Cube(.56f, 1.6f, .06f, wood, .02f), side * .30f, 1.1f, .37f);
            wardrobe.AddFine(Cube(.38f, .62f, .05f, wood.Times(1.12f), .015f), side * .30f, 1.45f, .40f);
            wardrobe.AddFine(Cube(.38f, .62f, .05f, wood.Times(1.12f), .015f), side * .30f, .72f, .40f);
            wardrobe.Add(Ball(.04f, Paints.Gold, 0), side * .07f, 1.1f, .43f);
            foreach (var end in (float[])[-1, 1])
                wardrobe.Add(Lathe(6, wood.Times(.6f), (.05f, 0), (.08f, .10f)), side * .56f, 0, end * .26f);
        }
        // The scaled label is 2.6 cm thick, so its back is at .427, just in front of the door
        // panel, which ends at .425.
        return wardrobe.Add(BuildLabel().Scale(1.3f), .30f, 1.45f, .44f);
    }

    private static Geometry BuildBed(uint blanket)
    {
        var cover = Color.Hex(blanket);
        var bed = Plank(1.1f, .18f, 2.0f, 3, .03f).Move(0, .32f, 0);
        bed.Add(Blob(.55f, .16f, .98f, Linen, .45f, 12, 6), 0, .5f, 0);
        // The blanket is 2 cm wider on each side than the mattress and lies higher, so the linen
        // does not poke through. The strip of sheet covers z from -.38 to -.18 and so hides the
        // blanket's upper edge at -.34.
        bed.Add(Blob(.57f, .17f, .66f, cover, .45f, 12, 6), 0, .53f, .32f)
            .Add(Cube(1.16f, .05f, .2f, Linen, .02f), 0, .67f, -.28f);
        bed.Add(Blob(.36f, .11f, .2f, Color.White, .6f, 10, 5).Turn(-12, 6, 0), 0, .70f, -.68f);
        (float Z, float Height)[] boards = [(-1.02f, 1.1f), (1.02f, .72f)];
        // The head is at -z, with the higher board. Board, rail and posts are fractions of that
        // height, so they still meet when it changes.
        foreach (var (z, height) in boards)
        {
            bed.Add(Plank(1.1f, height * .55f, .07f, 7), 0, height * .62f, z);
            bed.Add(Plank(1.2f, .1f, .12f, 4), 0, height * .92f, z);
            foreach (var side in (float[])[-1, 1])
            {
                bed.Add(Plank(.11f, height, .11f, 2), side * .55f, height / 2, z);
                bed.AddFine(Ball(.08f, Paints.WoodHigh, 0), side * .55f, height + .05f, z);
            }
        }
        return bed.Add(BuildLabel(), .3f, .55f, 1.08f);
    }

    private static Geometry BuildMattress()
    {
        // The height of the mattress's underside. Only the top ring of each spring follows it; the
        // other rings are fixed, up to .26, so a much lower value would fold the springs back into
        // themselves.
        const float Rest = .3f;

        var mattress = Cube(2.2f, .3f, 1.5f, Linen, .1f).Move(0, Rest + .15f, 0);
        // The stripes stand out 1.5 cm above and below but end 2 cm short of the long sides, so
        // they show on the top and the underside only.
        foreach (var x in (float[])[-.84f, -.42f, 0, .42f, .84f])
            mattress.Add(Cube(.2f, .33f, 1.46f, Color.Hex(0x5673B8), .03f), x, Rest + .15f, 0);
        foreach (var x in (float[])[-.85f, 0, .85f])
        foreach (var z in (float[])[-.5f, .5f])
            mattress.Add(
                Lathe(
                    8,
                    Paints.Iron,
                    (.08f, 0),
                    (.17f, .04f),
                    (.08f, .1f),
                    (.17f, .15f),
                    (.08f, .21f),
                    (.17f, .26f),
                    (.08f, Rest + .02f)
                ),
                x,
                0,
                z
            );
        return mattress.Add(BuildLabel(), .6f, Rest + .16f, .78f);
    }

    private static Geometry BuildArmchair()
    {
        var cloth = Color.Hex(0xB0703F);
        var chair = Blob(.46f, .22f, .42f, cloth, .5f, 12, 6).Move(0, .42f, .02f);
        chair.Add(Blob(.46f, .52f, .16f, cloth.Times(1.08f), .55f, 12, 7).Turn(-10, 0, 0), 0, .78f, -.34f);
        foreach (var side in (float[])[-1, 1])
        {
            chair.Add(Blob(.13f, .24f, .42f, cloth.Times(.92f), .6f, 10, 6), side * .45f, .54f, .02f);
            foreach (var end in (float[])[-1, 1])
                chair.Add(Lathe(5, Paints.WoodLow, (.035f, 0), (.06f, .22f)), side * .36f, 0, end * .3f);
        }
        // The label already hangs at -14 degrees, so this turn leaves it at 6.
        return chair.Add(BuildLabel().Turn(0, 0, 20), .1f, .95f, -.16f);
    }

    private static Geometry BuildClock()
    {
        var wood = Color.Hex(0x6E4432);
        var clock = Cube(.62f, .5f, .42f, wood.Times(.85f)).Move(0, .25f, 0);
        clock.Add(Cube(.44f, 1.2f, .32f, wood), 0, 1.05f, 0).Add(Cube(.62f, .62f, .42f, wood.Times(1.1f)), 0, 1.9f, 0);
        clock.Add(Extrude(.4f, .02f, wood, new(-.36f, 0), new(.36f, 0), new(0, .26f)), 0, 2.2f, 0);
        // A lathe grows along y; the quarter turn about x makes the disc face +z. Its face ends at
        // .23, exactly where the hands begin.
        clock.Add(Lathe(12, Paints.Paper, (.23f, 0), (.23f, .03f)).Turn(90, 0, 0).Glow(.15f), 0, 1.9f, .20f);
        clock
            .Add(Cube(.03f, .16f, .02f, Paints.Ink, 0), 0, 1.96f, .24f)
            .Add(Cube(.12f, .03f, .02f, Paints.Ink, 0), .05f, 1.9f, .24f);
        // The dark pane stands 1 cm out of the case, whose front is at .16, and the pendulum
        // starts at the pane's face, .17.
        clock.Add(Cube(.24f, .8f, .03f, Paints.Ink, 0), 0, 1.05f, .155f);
        clock
            .Add(Cube(.03f, .5f, .02f, Paints.Gold, 0), 0, 1.15f, .18f)
            .Add(Lathe(8, Paints.Gold, (.08f, 0), (.08f, .02f)).Turn(90, 0, 0), 0, .85f, .18f);
        return clock.Add(BuildLabel(), .08f, 1.5f, .18f);
    }

    /// <summary>
    /// The paints repeat those of Wardrobe, WardrobeBlue and BedBlue by value, so a change of
    /// colour there must be made here as well.
    /// </summary>
    private static Geometry BuildStack()
    {
        var stack = BuildWardrobe(0x8C5A46).Turn(0, 8, 0).Move(-1.0f, 0, 0);
        // The quarter turn about z lays the wardrobe on its side. Its body is 1.3 wide, so a
        // middle at .66 just clears the ground and puts the upper side at 1.31, about where the
        // bed stands.
        stack.Add(BuildWardrobe(0x4F7291).Turn(0, -10, 90).Turn(0, 4, 0), 1.5f, .66f, 0);
        stack.Add(BuildBed(0x5673B8).Turn(0, 90, 0).Turn(0, 0, 6), .9f, 1.35f, 0);
        stack.Add(BuildArmchair().Turn(0, -25, 8), -1.0f, 2.2f, .05f);
        return stack.Add(BuildClock().Turn(0, 0, -78).Turn(0, 12, 0), .1f, 2.42f, .1f);
    }

    private static Geometry BuildWindmill()
    {
        var stone = Paints.CutStone;
        var mill = Lathe(8, stone.Times(.8f), (1.9f, 0), (1.9f, .5f), (1.75f, .6f));
        mill.Add(Lathe(8, Paints.Plaster, (1.7f, .5f), (1.15f, 3.7f)).Jitter(.03f));
        mill.Add(Lathe(8, Paints.RoofRed, (1.5f, 3.6f), (1.5f, 3.75f), (.9f, 4.6f), (0, 5.3f)).Jitter(.07f, 3));
        // The order matters: each post leans in with the wall, moves out to it and only then goes
        // round the mill. Starting at 22.5 degrees, half of one of the eight sides, keeps the
        // posts clear of the door at 0.
        foreach (var turn in (float[])[22.5f, 112.5f, 202.5f, 292.5f])
            mill.Add(Plank(.18f, 3.2f, .14f, 4).Turn(-9.5f, 0, 0).Move(0, 2.1f, 1.46f).Turn(0, turn, 0));
        var door = Plank(.95f, 1.5f, .14f, 3, .03f).Add(Boards(.76f, 1.34f, .08f, 3, 9), 0, -.03f, .06f);
        mill.Add(door.Turn(-9.5f, 0, 0), 0, 1.2f, 1.55f).Add(Cube(1.3f, .2f, .7f, stone, .04f), 0, .4f, 1.9f);
        mill.Add(
            Cube(.5f, .5f, .12f, Paints.WoodHigh)
                .Add(Cube(.36f, .36f, .06f, Paints.WindowLight, 0).Glow(.6f), 0, 0, .05f)
                .Turn(-9.5f, 0, 0),
            0,
            2.9f,
            1.28f
        );
        // The axle begins inside the roof and runs .7 along z, from .85 to 1.55.
        mill.Add(Lathe(8, Paints.WoodLow, (.2f, 0), (.16f, .7f)).Turn(90, 0, 0), 0, 4.3f, .85f);
        return mill.Add(BuildLabel().Scale(3.4f), .5f, 1.75f, 1.62f);
    }

    private static Geometry BuildSails()
    {
        // The hub is centred on the origin, so that a turn about z spins the sails in place.
        var sails = Lathe(8, Paints.WoodLow, (.24f, -.1f), (.24f, .1f), (.1f, .22f)).Turn(90, 0, 0);
        for (var i = 0; i < 4; i++)
        {
            // Each sail is built pointing up, from .05 to 2.65, so its foot is hidden in the hub
            // of radius .24. The rungs run from .62 to 2.52, and the turn at the end of the loop
            // spreads the sails.
            var sail = Plank(.1f, 2.6f, .1f, i).Move(0, 1.35f, 0);
            for (var rung = 0; rung < 6; rung++)
                sail.AddFine(Plank(.62f, .05f, .05f, rung), .26f, .62f + rung * .38f, .02f);
            sail.Add(Cube(.50f, 1.95f, .03f, i == 2 ? Color.Hex(0xC9D7E4) : Linen, 0).Turn(0, 8, 0), .30f, 1.6f, -.01f);
            sails.Add(sail.Turn(0, 0, i * 90));
        }
        return sails;
    }

    private static Geometry BuildLanternRope()
    {
        var rope = Rope(new(-2.5f, 3, 0), new(2.5f, 3, 0), .45f, .022f, Paints.WoodLow);
        foreach (var x in (float[])[-1.4f, 0, 1.4f])
        {
            // Despite its name, this is the height of the rope at x: a parabola with the ends and
            // sag given to Rope, where 6.25 is the half length 2.5 squared. At 0 it gives 2.55, at
            // 1.4 about 2.69. A change to the rope must be repeated here.
            var drop = 3 - .45f * (1 - x * x / 6.25f);
            rope.Add(Lantern(Color.Hex(0xFFD98A)).Scale(.9f), x, drop, 0);
        }
        return rope;
    }

    private static Geometry BuildCarpet(uint cloth, uint pattern)
    {
        var (ground, thread) = (Color.Hex(cloth), Color.Hex(pattern));
        // Each layer's top is 1 cm above the last, at .055, .065, .075 and .085, so no two faces
        // share a plane and flicker. The fringe brings the whole length to 3.3.
        var carpet = Cube(3, .05f, 1.8f, ground, 0).Move(0, .03f, 0);
        carpet.Add(Cube(2.6f, .02f, 1.4f, thread, 0), 0, .055f, 0);
        carpet.Add(Cube(2.42f, .02f, 1.22f, ground.Times(.82f), 0), 0, .065f, 0);
        foreach (var x in (float[])[-.75f, 0, .75f])
            carpet.Add(Cube(.42f, .02f, .42f, thread, 0).Turn(0, 45, 0), x, .075f, 0);
        foreach (var side in (float[])[-1, 1])
            for (var i = 0; i < 9; i++)
                carpet.AddFine(Cube(.16f, .03f, .07f, thread, 0), side * 1.57f, .025f, (i - 4) * .2f);
        return carpet;
    }

    /// <summary>
    /// A rope's end, 3 metres up, meets the post below its cap, which begins at 3.13.
    /// </summary>
    private static Geometry BuildLanternPost() =>
        Cube(.16f, 3.2f, .16f, Paints.Wood)
            .Move(0, 1.6f, 0)
            .Add(Cube(.34f, .3f, .34f, Paints.IronLow, .04f), 0, .15f, 0)
            .Add(Cube(.26f, .14f, .26f, Paints.WoodHigh, .03f), 0, 3.2f, 0);

    /// <summary>
    /// Brings both its posts, at x -1 and 1, so ropes laid end to end every 2 metres have two posts
    /// in the same place.
    /// </summary>
    private static Geometry BuildQueueRope()
    {
        var queue = Rope(new(-1, .86f, 0), new(1, .86f, 0), .22f, .045f, Paints.Wax);
        foreach (var side in (float[])[-1, 1])
        {
            var post = Lathe(
                9,
                Paints.Gold.Times(.9f),
                (.2f, 0),
                (.2f, .05f),
                (.05f, .1f),
                (.045f, .9f),
                (.08f, .94f),
                (0, 1.04f)
            );
            queue.Add(post.Smooth(35), side, 0, 0);
        }
        return queue;
    }

    private static Geometry BuildSilver()
    {
        const float Height = .95f;

        var silver = new Geometry();
        for (var i = 0; i < 11; i++)
        {
            // 2.4 radians is about the golden angle, and the distance grows with the root of i, so
            // the forks spread evenly over a disc without forming rows. The first stands in the
            // middle, the last about .82 away.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = .26f * MathF.Sqrt(i);
            var fork = Cube(.06f, Height * .62f, .04f, Paints.IronHigh, 0).Move(0, Height * .31f, 0);
            fork.Add(Cube(.2f, .07f, .05f, Paints.IronHigh, 0), 0, Height * .64f, 0);
            // The tines start at .66 of the height and are .34 of it long, so their tips end
            // exactly at Height.
            foreach (var tine in (float[])[-.08f, 0, .08f])
                fork.Add(Lathe(4, Color.White, (.028f, 0), (.001f, Height * .34f)), tine, Height * .66f, 0);
            silver.Add(fork.Turn(0, i * 57, 0), cosine * away, 0, sine * away);
        }
        return silver.Gloss(.6f);
    }
}
