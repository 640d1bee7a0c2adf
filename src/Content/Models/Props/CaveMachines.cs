/*
 * Builds the cage, bridges, chests, dynamite, sign, lever, waypoint and seal. What moves is a
 * model of its own with its hinge at the origin, and a matching Place vector tells where to set it
 * on the fixed part. Those vectors are written in the builders' measure and then go through
 * WorldScale.ToObject, so fixed part, moving part and Place share numbers and have to change
 * together. The builders put a Geometry together in place, with Bars, BuildBow and Write for parts
 * that repeat. The chest builders take their colours as arguments, so one shape serves several
 * chests.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>Machines that open, close, carry and explode on the way through the mountain.</summary>
[Content]
public static class CaveMachines
{
    /// <summary>A cage that is open to the front, where <see cref="CageDoor"/> hangs.</summary>
    public static Model Cage { get; } = Modeller.Make(BuildCage);

    /// <summary>The cage's door. Its hinge is at the origin; place it at <see cref="CageDoorPlace"/>.</summary>
    public static Model CageDoor { get; } = Modeller.Make(BuildCageDoor);
    /// <summary>
    /// The door reaches from its hinge to x 1.6, so from -.8 it fills the front up to .8, between
    /// the short rows of bars that start at .85 on both sides.
    /// </summary>
    public static Vector3 CageDoorPlace { get; } = WorldScale.ToObject(new(-.8f, 0, 1.2f));

    /// <summary>A board as wide as the cage, nailed on at both ends; its middle is at the origin.</summary>
    public static Model CageBoard { get; } = Modeller.Make(BuildCageBoard);

    /// <summary>A bridge of 6 metres (9.84 units) along z.</summary>
    public static Model Bridge { get; } = Modeller.Make(BuildBridge);

    /// <summary>The same place before it is paid for.</summary>
    public static Model BridgeBroken { get; } = Modeller.Make(BuildBrokenBridge);
    public static Model Chest { get; } = Modeller.Make(() => BuildChest(Paints.Wood, Paints.Iron));

    /// <summary>The chest's lid. Its hinge is at the origin; place it at <see cref="ChestLidPlace"/>.</summary>
    public static Model ChestLid { get; } = Modeller.Make(() => BuildChestLid(Paints.Wood, Paints.Iron));
    /// <summary>
    /// A chest and its lid need the same pair of colours, as they are built apart and meet only
    /// when placed.
    /// </summary>
    public static Model GoldenChest { get; } = Modeller.Make(() => BuildChest(Color.Hex(0x7A3E8C), Paints.Gold));
    public static Model GoldenChestLid { get; } = Modeller.Make(() => BuildChestLid(Color.Hex(0x7A3E8C), Paints.Gold));
    public static Model Strongbox { get; } = Modeller.Make(() => BuildChest(Color.Hex(0x7D8FC4), Paints.Gold));
    public static Model StrongboxLid { get; } = Modeller.Make(() => BuildChestLid(Color.Hex(0x7D8FC4), Paints.Gold));
    /// <summary>
    /// The height .52 is the top of the chest's box (.27 + .25). The z of -.32 undoes the shift of
    /// .32 in BuildChestLid, so the closed lid lies centred over the chest.
    /// </summary>
    public static Vector3 ChestLidPlace { get; } = WorldScale.ToObject(new(0, .52f, -.32f));

    /// <summary>Party dynamite, with a bow.</summary>
    public static Model Dynamite { get; } = Modeller.Make(BuildDynamite);
    public static Model SignBoard { get; } = Modeller.Make(BuildSignBoard);
    public static Model Lever { get; } = Modeller.Make(BuildLever);

    /// <summary>
    /// The lever's handle. It turns about x at the origin; place it at <see cref="LeverHandlePlace"/>.
    /// </summary>
    public static Model LeverHandle { get; } = Modeller.Make(BuildLeverHandle);
    /// <summary>
    /// This is just under the top of the lever's block at .43, so the handle seems to come out of
    /// the slot.
    /// </summary>
    public static Vector3 LeverHandlePlace { get; } = WorldScale.ToObject(new(0, .42f, 0));

    /// <summary>A stone with a lamp, which takes the tint.</summary>
    public static Model Waypoint { get; } = Modeller.Make(BuildWaypoint);
    public static Model Seal { get; } = Modeller.Make(BuildSeal, Shading.Part);

    /// <summary>
    /// Spreads the bars evenly over the width, centred on x 0, with their feet at y 0. For width
    /// 2.3 and count 7 they go from -1.15 to 1.15 in steps of about .38. The count must be at least
    /// 2, because count - 1 is the divisor; its f keeps the division from dropping the fraction.
    /// </summary>
    private static Geometry Bars(float width, float height, int count, Color color)
    {
        var bars = new Geometry();
        for (var i = 0; i < count; i++)
            bars.Add(Lathe(5, color, (.045f, 0), (.045f, height)), (i / (count - 1f) - .5f) * width, 0, 0);
        return bars;
    }

    private static Geometry BuildCage()
    {
        var cage = Plank(2.5f, .14f, 2.5f, 2, .03f).Move(0, .07f, 0).Add(Plank(2.5f, .14f, 2.5f, 5, .03f), 0, 2.2f, 0);
        // Starts at 1 because turn 0 is the front, which stays open for the door. Each row is
        // moved out to z 1.17 first and turned about the origin after that; the other way round,
        // all would stand at the front.
        for (var turn = 1; turn < 4; turn++)
            cage.Add(Bars(2.3f, 2.0f, 7, Paints.Iron).Move(0, .14f, 1.17f).Turn(0, turn * 90, 0));
        foreach (var side in (float[])[-1, 1])
        {
            // Two bars at .85 and 1.15 on either side close what the door leaves open.
            cage.Add(Bars(.3f, 2.0f, 2, Paints.Iron), side * 1.0f, .14f, 1.17f);
            foreach (var end in (float[])[-1, 1])
                cage.Add(Cube(.16f, 2.2f, .16f, Paints.IronLow), side * 1.18f, 1.12f, end * 1.18f);
        }
        cage.Add(Lathe(8, Paints.Gold, (.1f, 0), (.14f, .06f), (.05f, .2f)), 0, 2.27f, 0);
        return cage.AddFine(Cube(.9f, .3f, .04f, Paints.Paper, 0).Turn(0, 0, 3), 0, 2.06f, 1.27f);
    }

    private static Geometry BuildCageDoor()
    {
        // The whole door is built to the right of x 0, centred on .8, so that a turn about y
        // swings it on its edge. The lock at 1.42 sits near the free end at 1.6.
        var door = Bars(1.45f, 1.9f, 5, Paints.IronHigh.Times(.85f)).Move(.8f, .18f, 0);
        foreach (var height in (float[])[.2f, 1.1f, 2.0f])
            door.Add(Cube(1.6f, .09f, .09f, Paints.IronLow, .01f), .8f, height, 0);
        return door.Add(Cube(.3f, .34f, .14f, Paints.Gold, .03f), 1.42f, 1.1f, .06f)
            .Add(Cube(.06f, .12f, .03f, Paints.Ink, 0), 1.42f, 1.08f, .14f);
    }

    private static Geometry BuildCageBoard()
    {
        var board = Plank(2.5f, .24f, .1f, 4, .02f);
        // The nail heads at 1.12 lie over the cage's corner posts, which reach from 1.10 to 1.26.
        foreach (var end in (float[])[-1, 1])
            board.Add(Cube(.08f, .08f, .06f, Paints.IronLow, 0), end * 1.12f, 0, .06f);
        return board;
    }

    private static Geometry BuildBridge()
    {
        var bridge = new Geometry();
        const int Count = 14;
        for (var i = 0; i < Count; i++)
        {
            // Runs from about -.93 to .93, the middles of 14 equal steps between -1 and 1. Times 3
            // this gives z, with steps of .43 for boards .40 deep, which leaves a narrow gap.
            var along = (i + .5f) / Count * 2 - 1;
            // A parabola: .32 high in the middle and 0 at the ends.
            var rise = .32f * (1 - along * along);
            // The tilt of along * 12 degrees follows the arch, whose slope at the ends is 2 * .32
            // / 3 = .21, or about 12 degrees. Change the rise or the length and this number has to
            // follow.
            var board = Plank(2.3f, .12f, .40f, i, .02f).Turn(along * 12, (Noise.Hash(i, 4) - .5f) * 3, 0);
            // Half the thickness is taken off, so the upper face of a board, not its middle, lies
            // at the rise, level with the ground at both ends.
            bridge.Add(board, 0, rise - .06f, along * 3);
        }
        foreach (var side in (float[])[-1, 1])
        {
            foreach (var end in (float[])[-1, 1])
            {
                bridge.Add(Plank(.22f, 1.5f, .22f, 3, .03f), side * 1.2f, .5f, end * 3);
                bridge.AddFine(Lathe(6, Paints.Gold, (.12f, 0), (.15f, .05f), (0, .18f)), side * 1.2f, 1.25f, end * 3);
            }
            bridge.Add(Plank(.18f, 1.05f, .18f, 5), side * 1.2f, .75f, 0);
            // Two spans a side meet at the middle post, so their shared point (y 1.16, z 0) must
            // stay the same in both lines.
            bridge.Add(Rope(new(side * 1.2f, 1.12f, -3), new(side * 1.2f, 1.16f, 0), .16f, .045f, Paints.WoodHigh));
            bridge.Add(Rope(new(side * 1.2f, 1.16f, 0), new(side * 1.2f, 1.12f, 3), .16f, .045f, Paints.WoodHigh));
        }
        return bridge;
    }

    private static Geometry BuildBrokenBridge()
    {
        var bridge = new Geometry();
        foreach (var end in (float[])[-1, 1])
        {
            foreach (var side in (float[])[-1, 1])
                bridge.Add(Plank(.22f, 1.2f, .22f, 3, .03f).Turn(end * 9, 0, side * 7), side * 1.2f, .35f, end * 3);
            // From each end three boards go inwards and fail more and more: tilt 8, 24, 40
            // degrees, height .06, -.03, -.30, width 2.3, 1.9, 1.5. The last lies at z 1.96, so
            // the middle stays open. The posts stand where those of the whole bridge do, so one
            // model can take the other's place.
            for (var i = 0; i < 3; i++)
            {
                var tilt = end * (8 + i * 16);
                bridge.Add(
                    Plank(2.3f - i * .4f, .12f, .4f, i + 2, .02f).Turn(tilt, i * 7, i * 4),
                    i * .2f,
                    .06f - i * i * .09f,
                    end * (2.8f - i * .42f)
                );
            }
        }
        return bridge.Add(Rope(new(1.2f, .85f, -3), new(1.2f, .85f, 3), .8f, .04f, Paints.WoodLow));
    }

    internal static Geometry BuildChest(Color wood, Color metal)
    {
        var chest = Cube(1.0f, .5f, .66f, wood, .03f).Move(0, .27f, 0);
        // A dark sheet just above the box's top at .52 passes for the hollow inside when the lid
        // is open.
        chest.Add(Cube(.9f, .02f, .56f, Paints.Ink, 0), 0, .525f, 0);
        // The bands stand at the same x as those of the lid, so they line up when it is shut.
        foreach (var x in (float[])[-.4f, 0, .4f])
            chest.Add(Cube(.12f, .52f, .72f, metal, .015f), x, .27f, 0);
        return chest.Add(Cube(1.06f, .08f, .72f, metal.Times(.85f), .015f), 0, .05f, 0);
    }

    internal static Geometry BuildChestLid(Color wood, Color metal)
    {
        var lid = HalfRound(1.0f, .33f, wood);
        foreach (var x in (float[])[-.4f, 0, .4f])
            // The metal is not as deep as the wood: both are seen from below when the lid is open.
            lid.Add(HalfRound(.12f, .365f, metal), x, .012f, 0);
        lid.Add(Cube(.2f, .24f, .08f, Paints.Gold, .02f), 0, -.02f, .37f)
            .AddFine(Cube(.04f, .09f, .02f, Paints.Ink, 0), 0, -.04f, .415f);
        // The lid is built centred on z 0; this shift brings its back edge to the hinge at the
        // origin.
        return lid.Move(0, 0, .32f);

        static Geometry HalfRound(float width, float radius, Color color)
        {
            // Seven points at 0, 30, up to 180 degrees make a half circle, flattened to .8 of its
            // height: radius .33 gives a top at .264. Extrude gives it depth along z, and the turn
            // lays that width along x.
            var outline = new Vector2[7];
            for (var i = 0; i < outline.Length; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.PI / 6);
                outline[i] = new(cosine * radius, sine * radius * .8f);
            }
            return Extrude(width, .015f, color, outline).Turn(0, 90, 0);
        }
    }

    private static Geometry BuildBow(Color ribbon)
    {
        var bow = Ball(.05f, ribbon, 0);
        // Loop and tail are drawn for the right side only; the scale by -1 mirrors them together.
        // Both are made anew in each pass, since Scale and Add change them in place.
        foreach (var side in (float[])[-1, 1])
        {
            var loop = Extrude(
                .06f,
                0,
                ribbon,
                new(0, -.02f),
                new(.16f, -.10f),
                new(.20f, 0),
                new(.16f, .10f),
                new(0, .02f)
            );
            var tail = Extrude(
                .03f,
                0,
                ribbon.Times(.9f),
                new(0, 0),
                new(.10f, -.22f),
                new(.17f, -.19f),
                new(.05f, .01f)
            );
            bow.Add(loop.Add(tail).Scale(side, 1, 1));
        }
        return bow;
    }

    private static Geometry BuildDynamite()
    {
        var red = Color.Hex(0xE2453F);
        var dynamite = new Geometry();
        for (var i = 0; i < 7; i++)
        {
            // Sticks 0 to 5 stand in a ring 60 degrees apart, and stick 6 in the middle. In such a
            // ring neighbours are as far apart as the ring's radius, .17, which is twice a stick's
            // .085, so they just touch.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 6);
            var away = i == 6 ? 0 : .17f;
            var stick = Lathe(
                7,
                i % 2 == 0 ? red : red.Times(.88f),
                (.082f, 0),
                (.085f, .02f),
                (.085f, .60f),
                (.07f, .62f)
            );
            dynamite.Add(stick, cosine * away, 0, sine * away);
        }
        // The ribbon's .265 clears the bundle's outer edge at .17 + .085 = .255.
        dynamite.Add(Lathe(12, Color.Hex(0xFFE066), (.265f, .24f), (.275f, .26f), (.275f, .34f), (.265f, .36f)));
        dynamite.Add(BuildBow(Color.Hex(0xFFE066)).Scale(1.15f), 0, .32f, .30f);
        dynamite.Add(
            Tube(
                5,
                Paints.WoodLow,
                (new(0, .6f, 0), .02f),
                (new(.03f, .74f, .02f), .018f),
                (new(.12f, .82f, .05f), .018f)
            )
        );
        return dynamite.Add(Ball(.045f, Paints.FlameHigh, 0).Glow(1), .13f, .83f, .05f);
    }

    /// <summary>A notice of the Deep Office: a headline, fine print, a stamp.</summary>
    private static Geometry BuildSignBoard()
    {
        var sign = new Geometry();
        foreach (var side in (float[])[-1, 1])
            sign.Add(Plank(.13f, 1.9f, .13f, 3), side * .66f, .95f, -.05f);
        sign.Add(Boards(1.6f, .9f, .07f, 1, 4), 0, 1.35f, .04f)
            .Add(Cube(1.44f, .74f, .03f, Paints.Paper, 0), 0, 1.35f, .08f);
        sign.Add(Plank(1.8f, .1f, .22f, 2), 0, 1.88f, .03f);
        Write(sign, 1.6f, .1f, 0, .9f);
        // The four lines of fine print share a left edge at -.66, as middle - length / 2 is the
        // same for each: -.1 - .56, or -.28 - .38. To change a length, move the middle by half as
        // much. The headline is centred instead.
        Write(sign, 1.43f, .05f, -.1f, 1.12f);
        Write(sign, 1.32f, .05f, -.04f, 1.24f);
        Write(sign, 1.21f, .05f, -.16f, 1);
        Write(sign, 1.1f, .05f, -.28f, .76f);
        return sign.AddFine(Lathe(8, Paints.Wax, (.09f, 0), (.07f, .03f)).Turn(90, 0, 0), .56f, 1.08f, .095f);
    }

    /// <summary>A line of words that nobody can read from where the player stands.</summary>
    private static void Write(Geometry sign, float height, float letters, float middle, float length)
    {
        const float Space = .05f;
        // Shares of the line that sum to 1, so words and gaps together fill the length exactly.
        // For length .9 the two gaps take .1, and the words get .272, .16 and .368.
        float[] words = [.34f, .2f, .46f];

        var left = middle - length / 2;
        foreach (var word in words)
        {
            var width = (length - Space * (words.Length - 1)) * word;
            sign.Add(Cube(width, letters, .01f, Paints.Ink, 0), left + width / 2, height, .1f);
            left += width + Space;
        }
    }

    private static Geometry BuildLever()
    {
        var lever = Cube(.7f, .3f, .5f, Paints.IronLow, .04f).Move(0, .15f, 0);
        // The dark slot is long in z, the way in which the handle swings, and its .12 is wider
        // than the handle's .08.
        lever
            .Add(Cube(.5f, .14f, .36f, Paints.Iron), 0, .36f, 0)
            .Add(Cube(.12f, .02f, .32f, Paints.Ink, 0), 0, .435f, 0);
        return lever.Add(Cube(.6f, .05f, .14f, Paints.Gold, 0), 0, .2f, .25f);
    }

    private static Geometry BuildLeverHandle()
    {
        var handle = Lathe(6, Paints.IronHigh, (.04f, 0), (.04f, .62f));
        return handle.Add(Ball(.1f, Color.Hex(0xE2453F)), 0, .68f, 0);
    }

    private static Geometry BuildWaypoint()
    {
        var waypoint = Lathe(8, Paints.CutStone.Times(.75f), (.75f, 0), (.75f, .12f), (.66f, .16f)).Jitter(.05f);
        // Two planes through the foot's edges lean inwards by .16 for each unit of height, so the
        // stone narrows from .24 at the foot to about .056 at the top, each way from the middle.
        waypoint.Add(
            StonePaint.Rock.Paint(
                Solid
                    .Box(new(-.24f, .1f, -.2f), new(.24f, 1.25f, .2f))
                    .CutThrough(new(.24f, .1f, 0), new(1, .16f, 0))
                    .CutThrough(new(-.24f, .1f, 0), new(-1, .16f, 0))
                    .Bevel(.04f),
                1.3f
            )
        );
        waypoint.Add(Lathe(6, Paints.IronLow, (.18f, 1.22f), (.2f, 1.28f)));
        waypoint.Add(Lathe(6, ColorMath.Grey(.95f), (.12f, 1.28f), (.18f, 1.46f), (0, 1.74f)).Tint().Glow(.9f));
        // Only the upper side of the ring is kept: Drop takes away faces that look down and those
        // whose middle is within .3 of the origin. Tint is called on lamp and ring before they are
        // added, so the stone keeps its colour.
        return waypoint.Add(
            Lathe(16, ColorMath.Grey(.9f), (.60f, .165f), (.56f, .175f), (.50f, .165f))
                .Drop((middle, normal) => normal.Y < 0 || middle.Length() < .3f)
                .Tint()
                .Glow(.6f)
        );
    }

    /// <summary>The Office's wax seal, flat against z.</summary>
    internal static Geometry BuildSeal()
    {
        var outline = new Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / outline.Length);
            // The radius starts at .17 and gets an uneven addition for each corner, which gives
            // the rim of poured wax.
            outline[i] = new Vector2(cosine, sine) * (.17f + .03f * Noise.Hash(i, 3));
        }
        var seal = Extrude(.06f, .015f, Paints.Wax, outline);
        return seal.Add(Lathe(8, Paints.Wax.Times(.78f), (.11f, 0), (.11f, .012f)).Turn(90, 0, 0), 0, 0, .03f);
    }
}
