/*
 * Builds a slime creature in a walking bath tub as one jointed body, with a brush and a straw as
 * separate models on the same joints. Build gathers the parts, and each part is bound either to
 * one joint with On or across two with Between. The mouth depends on shared rules: skin and room
 * both meet at Lip, and both pass through Droop and then OnUpper or OnLower, so they bend alike.
 * Profiles are drawn as circles and squashed by Depth. Soles gives the feet both their places and
 * their joints.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Uncle Sump, sitting tenant: three metres of slime in a bath tub that walks. Players who look into his mouth see that
/// he has furnished.
/// </summary>
[Content]
public static class Sump
{
    /// <summary>Upper and lower jaw part here, and hinge at the back.</summary>
    private const float Lip = 1.66f;

    /// <summary>His depth, as a part of his width. His tub has the same shape.</summary>
    private const float Depth = .76f;

    /// <summary>At this distance from him, a turn of a degree moves him by a metre.</summary>
    private const float Rail = 180 / MathF.PI;

    /// <summary>
    /// Low and High are the ends of the slime's gradient; the runs, water, arms and eyelids use
    /// mixes of the two.
    /// </summary>
    private static readonly Color Low = Color.Hex(0x128A6C);
    private static readonly Color High = Color.Hex(0x5FEFA6);
    private static readonly Color Eye = Color.Hex(0x14303A);
    private static readonly Color Foam = Color.Hex(0xE2EEEE);
    private static readonly Color Enamel = Color.Hex(0xDDD8DE);
    private static readonly Color Cap = Color.Hex(0xE26F9F);
    private static readonly Color Gum = Color.Hex(0x0E5C50);

    /// <summary>
    /// The tub is on the hips, a foot under each corner. He himself is on the chest, which leans about x, slides back
    /// about y and rises out of the tub about z, a metre a degree. The bath water is on the pack and moves as he does.
    /// </summary>
    public static Rig Rig { get; } =
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, .20f, 0),
            (J.Chest, -Rail, .75f, 0),
            (J.Head, 0, Lip, -.60f),
            (J.ArmR, -1.30f, 1.44f, .12f),
            (J.ForeR, -1.66f, 1.42f, .42f),
            (J.HandR, -1.38f, 1.30f, .82f),
            (J.Tool, -1.30f, 1.30f, .96f),
            (J.LegR, -1.06f, .30f, .66f),
            (J.ShinR, -1.06f, .30f, -.66f),
            (J.Jaw, 0, 1.86f, .94f),
            (J.Pack, -Rail, 1.09f, 0)
        )
        {
            Parents =
            {
                [(int)J.ShinR] = J.Hips,
                [(int)J.ShinL] = J.Hips,
                [(int)J.Pack] = J.Hips,
            },
        };

    /// <summary>The points at which his tub touches the floor.</summary>
    internal static IReadOnlyList<(J Foot, Vector3 Sole)> Soles { get; } =
    [
        (J.LegR, new(-1.08f, 0, .68f)),
        (J.LegL, new(1.08f, 0, .68f)),
        (J.ShinR, new(-1.08f, 0, -.68f)),
        (J.ShinL, new(1.08f, 0, -.68f)),
    ];

    /// <summary>
    /// Static members get their values from top to bottom. Rig is read here, so it must stay above
    /// this line, or Body would receive an empty one.
    /// </summary>
    public static Character Body { get; } = new("Sump", Rig, Build);

    /// <summary>The brush in his right hand, for <c>SumpClips.Scrub</c>; drawn on his joints.</summary>
    public static Model Brush { get; } = Modeller.Make(BuildBrush, Shading.Part);

    /// <summary>The straw from his mouth to a barrel, for <c>SumpClips.Drink</c>; drawn on his joints.</summary>
    public static Model Straw { get; } = Modeller.Make(BuildStraw, Shading.Part);

    private static Geometry Build()
    {
        // The tub comes with its joints already set, because its water hangs on the pack and its
        // shell on the hips. Only the taps, foam and duck are bound here.
        var sump = BuildTub().Add(BuildTaps().Add(BuildFoam()).Add(BuildDuck()).On(J.Hips));
        sump.Add(BuildFeet()).Add(BuildArms());
        sump.Add(BuildLowerHalf()).Add(BuildUpperHalf()).Add(BuildRoom());
        sump.Add(BuildEyes().Add(BuildCap()).On(J.Head));
        return sump.Add(BuildMoustache().On(J.Jaw));
    }

    /// <summary>
    /// Radii are half widths along x; the depth follows from the scale. The rim's 1.81 becomes 1.38
    /// along z.
    /// </summary>
    private static Geometry Oval(int sides, Color color, params (float Radius, float Height)[] profile) =>
        Lathe(sides, color, profile).Scale(1, 1, Depth);

    private static Geometry BuildTub()
    {
        // The profile climbs the outside, crosses the rim and goes down the inside to a closed
        // floor. Both walls widen upwards, so only the inner one has normals that point up a
        // little. That is how Paint finds it and leaves a slime ring between .8 and 1 inside,
        // without touching the outside. It must follow Gradient, which would otherwise colour over
        // the ring.
        var tub = Oval(
                20,
                Enamel,
                (1.44f, .30f),
                (1.56f, .42f),
                (1.61f, .76f),
                (1.62f, 1.00f),
                (1.73f, 1.03f),
                (1.81f, 1.11f),
                (1.74f, 1.20f),
                (1.60f, 1.18f),
                (1.53f, .90f),
                (1.34f, .50f),
                (0, .46f)
            )
            .Smooth(42)
            .Gloss(.6f)
            .Gradient(.3f, 1, Enamel.Times(.72f), Enamel)
            .Paint((point, normal, color) => normal.Y > .05f && point.Y is > .8f and < 1 ? Low : color)
            .On(J.Hips);
        for (var i = 0; i < 6; i++)
        {
            var run = BuildRun(.32f + .24f * Noise.Hash(i, 5)).Move(0, 1.13f, 1.74f);
            // The angles are 22, 96, 142, 216, 262 and 336 degrees, so the gaps differ. The squash
            // comes after the turn: it brings the circle of 1.74 onto the oval rim. Done before,
            // the runs at front and back would hang in the air.
            tub.Add(run.Turn(0, i * 60 + 22 + i % 2 * 14, 0).Scale(1, 1, Depth).On(J.Hips));
        }
        // Open removes only the lid underneath. The surface itself is nearly flat too, but the
        // middles of its faces lie far from the axis, so it stays.
        var water = Open(Oval(20, Low.Mix(High, .12f), (1.52f, 1.09f), (0, 1.11f)));
        return tub.Add(water.Smooth(60).Gloss(1).On(J.Pack));
    }

    /// <summary>Slime that has run over the rim. It is the ring that he will leave.</summary>
    private static Geometry BuildRun(float length) =>
        Lathe(
                8,
                Low,
                (0, -length),
                (.085f, -length + .05f),
                (.095f, -length + .13f),
                (.055f, -length * .55f),
                (.10f, -.07f),
                (.25f, .03f),
                (.17f, .09f),
                (0, .10f)
            )
            .Scale(1, 1, .62f)
            .Gradient(-length, .05f, High, Low.Mix(High, .3f))
            .Smooth(60)
            .Gloss(1);

    /// <summary>Taps at his left. He has never turned them off.</summary>
    private static Geometry BuildTaps()
    {
        var brass = Paints.Gold.Times(.92f);
        var taps = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            taps.Add(Lathe(6, brass, (.05f, 1.14f), (.05f, 1.38f), (.08f, 1.42f)), 1.68f, 0, side * .26f);
            taps.Add(Cube(.26f, .06f, .06f, brass, 0).Add(Cube(.06f, .06f, .26f, brass, 0)), 1.68f, 1.46f, side * .26f);
        }
        // The spout rises outside and bends inwards to x 1.48, just within the water's 1.52, so it
        // ends over the bath.
        return taps.Add(
            Tube(
                6,
                brass,
                (new(1.74f, 1.05f, 0), .07f),
                (new(1.74f, 1.46f, 0), .07f),
                (new(1.64f, 1.60f, 0), .07f),
                (new(1.48f, 1.54f, 0), .08f)
            )
        );
    }

    private static Geometry BuildFoam()
    {
        var foam = new Geometry();
        const int Count = 11;
        for (var i = 0; i < Count; i++)
        {
            // The hash moves a ball by less than half a step of about 33 degrees, so neighbours
            // keep their order and the ring has no large hole.
            var (sine, cosine) = MathF.SinCos((i + Noise.Hash(i, 1) * .4f) / Count * MathF.Tau);
            var size = .15f + .10f * Noise.Hash(i, 2);
            var shade = Foam.Times(.95f + .07f * Noise.Hash(i, 3));
            // Depth is applied to the place alone. Scaling the finished ring would flatten the
            // balls as well.
            foam.Add(Ball(size * 1.25f, size * .8f, size, shade), sine * 1.50f, 1.15f, cosine * 1.50f * Depth);
        }
        return foam;
    }

    private static Geometry BuildDuck()
    {
        var duck = Blob(.20f, .14f, .26f, Paints.Gold, .85f, 9, 6).Move(0, .10f, 0);
        duck.Add(Ball(.14f, Paints.Gold), 0, .32f, .13f);
        duck.Add(Blob(.07f, .035f, .09f, Color.Hex(0xF2762E), .7f, 7, 4), 0, .29f, .29f);
        foreach (var side in Side.Both)
            duck.Add(Ball(.028f, Eye, 0), side.Sign * .07f, .36f, .24f);
        // Turned about its own middle first and then moved; the other way round it would swing
        // about the middle of the tub.
        return duck.Turn(0, 24, 0).Move(.40f, 1.14f, 1.16f);
    }

    /// <summary>Brass claws, which do the walking.</summary>
    private static Geometry BuildFeet()
    {
        var feet = new Geometry();
        // The leg joints carry the front feet and the shin joints the rear ones, as Soles pairs
        // them.
        foreach (var (joint, sole) in Soles)
        {
            var foot = Lathe(7, Paints.Gold.Times(.88f), (.13f, .02f), (.14f, .13f), (.10f, .26f), (.15f, .36f));
            foot.Smooth(40);
            for (var toe = -1; toe < 2; toe++)
                foot.Add(Ball(.07f, .075f, .12f, Paints.Gold, 0), toe * .10f, .07f, .13f);
            // The sign of x turns the toes outwards on both sides. The foot is made with its sole
            // near nought, so moving it to the sole point puts it on the floor.
            feet.Add(foot.Turn(0, MathF.Sign(sole.X) * 24, 0).Move(sole).On(joint));
        }
        return feet;
    }

    /// <summary>How far the jaws part at a place: not at all behind the hinge.</summary>
    private static float Parting(Vector3 point) => Math.Clamp((point.Z + .62f) / .5f, 0, 1);

    /// <summary>
    /// The value is the head's share. In front of z -.12 it is 1, so the upper jaw lifts freely; at
    /// z -.37 on the lip it is .75. At the middle of the back it is .5, the same as in OnLower, so
    /// the halves hold together there. Droop can bring a point below Lip, but Parting is never
    /// under 0, so the share never drops below .5.
    /// </summary>
    private static Geometry OnUpper(Geometry piece) =>
        piece.Between(J.Head, J.Chest, point => .5f + .5f * MathF.Max(Parting(point), (point.Y - Lip) / .5f));

    /// <summary>
    /// The mirror of OnUpper, with the chest's share and the height taken downwards from Lip.
    /// Change the two together.
    /// </summary>
    private static Geometry OnLower(Geometry piece) =>
        piece.Between(J.Chest, J.Head, point => .5f + .5f * MathF.Max(Parting(point), (Lip - point.Y) / .5f));

    /// <summary>The corners of the mouth hang a little.</summary>
    private static Geometry Droop(Geometry piece) =>
        piece.Warp(point =>
        {
            // Full at Lip and gone half a metre above or below it. At x 1.25 on the lip the drop
            // is .10 × 1.25 × 1.25 = .16; in the middle it is nought. It depends on the place
            // alone, so two edges that meet before it still meet after it.
            var near = Math.Clamp(1 - MathF.Abs(point.Y - Lip) / .5f, 0, 1);
            return point with { Y = point.Y - .10f * near * point.X * point.X };
        });

    /// <summary>Takes away the lids that close a turned shape.</summary>
    private static Geometry Open(Geometry piece) =>
        piece.Drop((middle, normal) => MathF.Abs(normal.Y) > .98f && middle.AsXZ().Length() < .05f);

    private static Geometry BuildLowerHalf()
    {
        var skin = Oval(
            20,
            Low,
            (.95f, .44f),
            (1.30f, .92f),
            (1.42f, 1.28f),
            (1.40f, 1.47f),
            (1.33f, 1.60f),
            (1.25f, Lip)
        );
        // Both halves use the same gradient limits, .6 to 2.7, so the colour runs on across the
        // mouth, about half way between Low and High there.
        return OnLower(Droop(Open(skin).Gradient(.6f, 2.7f, Low, High)).Smooth(60).Gloss(1));
    }

    private static Geometry BuildUpperHalf()
    {
        // The first ring repeats the last one of the lower half, with the same number of sides, so
        // that the closed mouth has no step. Open takes away the lid that would seal it.
        var skin = Oval(
            20,
            High,
            (1.25f, Lip),
            (1.27f, 1.76f),
            (1.20f, 1.94f),
            (1.05f, 2.22f),
            (.86f, 2.48f),
            (.60f, 2.70f),
            (.28f, 2.82f),
            (0, 2.85f)
        );
        return OnUpper(Droop(Open(skin).Gradient(.6f, 2.7f, Low, High)).Smooth(60).Gloss(1));
    }

    /// <summary>Wallpaper, carpet, a sofa and a lamp: he has lived here for forty years.</summary>
    private static Geometry BuildRoom()
    {
        const float FloorHeight = 1.14f;

        // This profile runs downwards, unlike the skin's, so its faces look inwards and are seen
        // through the open mouth.
        var ceiling = Open(Oval(20, SumpHome.Wallpaper, (0, 2.46f), (.80f, 2.38f), (1.04f, 2.02f), (1.16f, Lip)));
        // Counts faces across all rings, and relies on Each going ring by ring. With 20 sides, an
        // even number, every ring starts on the same colour and the stripes run straight down. An
        // odd number would shift them.
        var column = 0;
        ceiling
            .Each(face => Array.Fill(face.Colors, column++ % 2 == 0 ? SumpHome.Wallpaper : SumpHome.Stripe))
            .Glow(.3f);
        // The gum joins after the stripes and the glow, so it gets neither.
        var upper = ceiling.Add(Open(Oval(20, Gum, (1.16f, Lip), (1.25f, Lip))));

        // Only the flat lip at the top passes the test and becomes gum; the walls are too steep.
        // The boards are flat as well, so they are added after the painting.
        var walls = Open(Oval(20, Paints.WoodLow, (1.25f, Lip), (1.16f, Lip), (1.12f, 1.36f), (1.04f, FloorHeight)))
            .Paint((_, normal, color) => normal.Y > .9f ? Gum : color);
        var boards = Open(Oval(20, Paints.Wood, (1.04f, FloorHeight), (.82f, FloorHeight)));
        var rug = Open(Oval(12, SumpHome.Stripe.Times(.8f), (.82f, FloorHeight + .005f), (0, FloorHeight + .01f)));
        var room = OnUpper(Droop(upper)).Add(OnLower(Droop(walls.Add(boards).Add(rug))));

        // The floor lies .52 below Lip. That is beyond the reach of Droop, and far enough for
        // OnLower to give the chest the full share. The floor therefore stays level and moves as
        // the furniture does, which hangs on the chest alone.
        var furniture = SumpHome.Sofa.Build().Scale(.46f).Turn(0, 14, 0).Move(-.22f, FloorHeight, -.30f);
        furniture.Add(SumpHome.Lamp.Build().Scale(.52f), .52f, FloorHeight, -.20f);
        furniture.Add(SumpHome.Slippers.Build().Scale(.55f).Turn(0, -20, 0), .12f, FloorHeight, .26f);
        return room.Add(furniture.On(J.Chest));
    }

    private static Geometry BuildArms()
    {
        var arms = new Geometry();
        var color = Low.Mix(High, .45f);
        foreach (var side in Side.Both)
        {
            Vector3 Sided(float x, float y, float z) => new(side.Sign * x, y, z);
            var arm = Tube(
                    9,
                    color,
                    (Sided(1.20f, 1.42f, .02f), .20f),
                    (Sided(1.46f, 1.50f, .14f), .25f),
                    (Sided(1.70f, 1.44f, .42f), .21f),
                    (Sided(1.58f, 1.36f, .66f), .18f),
                    (Sided(1.38f, 1.30f, .82f), .16f)
                )
                .Gloss(1);
            // The upper arm's share falls from 1 at z .30 to 0 at z .54, and is half at z .42,
            // where the forearm joint of Rig lies.
            arms.Add(arm.Between(side.Arm, side.Forearm, point => 1 - (point.Z - .30f) / .24f));
            var hand = Blob(.21f, .15f, .23f, color.Times(1.08f), .8f, 10, 6).Gloss(1);
            for (var finger = -1; finger < 2; finger++)
                hand.Add(Ball(.08f, .08f, .13f, color.Times(1.08f), 1).Gloss(1), finger * .13f, -.05f, .19f);
            arms.Add(hand.Turn(22, side.Sign * -24, 0).Move(Sided(1.30f, 1.29f, .90f)).On(side.Hand));
        }
        return arms;
    }

    private static Geometry BuildEyes()
    {
        var eyes = new Geometry();
        foreach (var side in Side.Both)
        {
            var eye = Ball(.17f, .22f, .10f, Eye).Gloss(1);
            // The glint is at +x in both eyes and is not mirrored, as if one light fell on them.
            eye.Add(Ball(.055f, .065f, .03f, Color.White, 0).Glow(.8f), .05f, .06f, .085f);
            eye.Add(Ball(.20f, .13f, .13f, Low.Mix(High, .5f)).Gloss(1), 0, .17f, 0);
            eyes.Add(eye.Turn(-26, side.Sign * 20, 0), side.Sign * .37f, 2.10f, .78f);
            var brow = Blob(.25f, .08f, .11f, Foam, .8f, 9, 5).Turn(-20, side.Sign * 20, side.Sign * 13);
            eyes.Add(brow, side.Sign * .41f, 2.37f, .70f);
        }
        return eyes;
    }

    /// <summary>A moustache of foam: he has never dried it.</summary>
    private static Geometry BuildMoustache()
    {
        var moustache = new Geometry();
        foreach (var side in Side.Both)
        {
            // Each half begins .06 beyond the middle, on the other side, so the two overlap and
            // leave no gap under the nose.
            moustache.Add(
                Tube(
                    8,
                    Foam,
                    (new(side.Sign * -.06f, 1.83f, 1.00f), .10f),
                    (new(side.Sign * .16f, 1.85f, 1.02f), .17f),
                    (new(side.Sign * .46f, 1.79f, .98f), .17f),
                    (new(side.Sign * .74f, 1.67f, .90f), .11f),
                    (new(side.Sign * .93f, 1.68f, .80f), .06f),
                    (new(side.Sign * 1.00f, 1.78f, .74f), .02f)
                )
            );
        }
        return moustache.Add(Ball(.17f, .12f, .14f, High.Times(.96f)).Gloss(1), 0, 1.97f, 1.02f);
    }

    /// <summary>A shower cap with dots.</summary>
    private static Geometry BuildCap()
    {
        var cap = Lathe(14, Cap, (.90f, .10f), (.99f, .24f), (.95f, .46f), (.70f, .65f), (.34f, .75f), (0, .77f))
            .Smooth(50);
        // One bump for each of the cap's 14 sides, set half a step round. Each is moved out first
        // and then turned about the cap's axis.
        for (var i = 0; i < 14; i++)
            cap.Add(Ball(.20f, .09f, .12f, Cap.Times(1.16f), 0).Move(0, .08f, .92f).Turn(0, (i + .5f) * 360 / 14, 0));
        for (var i = 0; i < 11; i++)
        {
            // Seven dots go round the side, 51.4 degrees apart, which is a seventh of a circle.
            // The other four sit higher, at 290, 20, 110 and 200 degrees once full circles are
            // taken off. Height and distance follow the profile: at .40 the cap is about .96 wide
            // from its axis.
            var isLow = i < 7;
            var dot = Lathe(7, Foam, (.13f, 0), (.11f, .03f)).Turn(isLow ? 78 : 34, 0, 0);
            cap.Add(dot.Move(0, isLow ? .40f : .68f, isLow ? .955f : .60f).Turn(0, isLow ? i * 51.4f : i * 90 + 20, 0));
        }
        // The cap is round until here, so the bumps and dots are squashed and tilted together with
        // it.
        return cap.Scale(.94f, 1, .82f).Turn(-10, 0, 0).Move(0, 2.36f, -.12f);
    }

    private static Geometry BuildBrush()
    {
        var brush = Lathe(7, Paints.WoodHigh, (.06f, -.3f), (.045f, 0), (.05f, 1.0f), (.07f, 1.2f)).Smooth(40);
        brush.Add(Blob(.17f, .30f, .08f, Paints.WoodHigh, .7f, 9, 6), 0, 1.42f, 0);
        brush.Add(Blob(.14f, .26f, .09f, Foam, .5f, 9, 5), 0, 1.42f, .12f);
        // The grip is at the origin until the move, which takes it to the place of J.Tool in Rig.
        // The brush therefore turns about the hand; if that joint moves, change these numbers too.
        return brush.Turn(26, 0, 0).Move(-1.30f, 1.30f, .96f).On(J.Tool);
    }

    private static Geometry BuildStraw()
    {
        var straw = new Geometry();
        Vector3[] path =
        [
            new(-.12f, 1.56f, 1.06f),
            new(-.10f, 1.50f, 1.50f),
            new(-.06f, 1.46f, 1.94f),
            new(0, 1.30f, 2.26f),
            new(0, .92f, 2.42f),
        ];
        // Stops one point early, because each step reads the next point. Four stretches, each cut
        // in half, give eight pieces in turn pink and white: the second half runs from .5 to 1 of
        // its stretch.
        for (var i = 0; i + 1 < path.Length; i++)
        for (var half = 0; half < 2; half++)
        {
            var from = Vector3.Lerp(path[i], path[i + 1], half * .5f);
            var to = Vector3.Lerp(path[i], path[i + 1], half * .5f + .5f);
            straw.Add(Tube(6, half == 0 ? Cap : Foam, (from, .06f), (to, .06f)));
        }
        // Bound to the chest, like the front of the lower jaw, so that it stays put when the head
        // lifts.
        return straw.On(J.Chest);
    }
}
