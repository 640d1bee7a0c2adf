/*
 * Models the golem Big Stamp: a rig of joints and the geometry that hangs on it. Body joins the
 * two and takes Build as the maker of the mesh. Build calls the smaller methods, each of which
 * shapes its part round its own origin, then moves the part to its place on the standing figure
 * and binds it to a joint with On. Radius and Middle describe the wheel he becomes, and
 * BigStampClips reads both to roll him, so the tread and the animation depend on the same numbers.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>
/// Guard of the Root Cellar: a golem who is a rubber stamp from his handle to his knuckles. Curled up he prints without
/// end.
/// </summary>
[Content]
public static class BigStamp
{
    /// <summary>The radius of his back, round which he rolls, in metres.</summary>
    internal const float Radius = .66f;
    /// <summary>
    /// The hub of the wheel. Build centres the tread here and BigStampClips rolls him about the
    /// same point, so it can't be moved for looks alone.
    /// </summary>
    internal static readonly Vector3 Middle = new(0, 1.06f, -.04f);

    private static readonly Color Rubber = Color.Hex(0xC8455A);
    private static readonly Color Moss = Color.Hex(0x7E9A4A);

    /// <summary>
    /// Limbs are listed for the right side only, which lies at negative X. Head and Jaw repeat the
    /// places where Build puts the head and the handle. If only one of the two is changed, the part
    /// turns about a point outside its own foot.
    /// </summary>
    private static readonly Rig Rig = new(
        WorldScale.UnitsPerMetre,
        (J.Hips, 0, .56f, 0),
        (J.Chest, 0, .70f, 0),
        (J.Head, 0, 1.36f, .34f),
        (J.Jaw, 0, 1.68f, .30f),
        (J.ArmR, -.64f, 1.34f, .06f),
        (J.ForeR, -.86f, .96f, .08f),
        (J.HandR, -.90f, .54f, .16f),
        (J.Tool, -.90f, .30f, .18f),
        (J.LegR, -.26f, .54f, 0),
        (J.ShinR, -.30f, .36f, .04f),
        (J.FootR, -.30f, .16f, 0),
        (J.Pack, 0, 1.06f, -.30f)
    );

    /// <summary>
    /// Static initialisers run in the order of the text, so Rig has to stand above this line, and
    /// so should whatever else Build reads.
    /// </summary>
    public static Character Body { get; } = new("Big Stamp", Rig, Build);

    private static Geometry Build()
    {
        var body = Rock(.58f, .50f, .50f, 4)
            .Move(0, 1.06f, -.02f)
            .Add(Rock(.42f, .26f, .36f, 7), 0, .66f, 0)
            .On(J.Chest);
        body.Add(BuildTread().Move(Middle).On(J.Chest)).Add(BuildTie().Move(0, 1.20f, .50f).On(J.Chest));
        // Sign mirrors the X of each place, so one line serves both arms or both legs. Each pair
        // shares its seed as well.
        foreach (var side in Side.Both)
        {
            body.Add(Rock(.27f, .27f, .27f, 11).Move(side.Sign * .70f, 1.36f, .04f).On(side.Arm));
            body.Add(Rock(.17f, .22f, .17f, 13).Move(side.Sign * .82f, 1.08f, .07f).On(side.Arm));
            body.Add(Rock(.23f, .27f, .23f, 16).Move(side.Sign * .89f, .76f, .12f).On(side.Forearm));
            body.Add(BuildFist().Move(side.Sign * .90f, .40f, .18f).On(side.Hand));
            body.Add(Rock(.18f, .18f, .19f, 18).Move(side.Sign * .29f, .46f, .02f).On(side.Leg));
            body.Add(Rock(.20f, .17f, .26f, 21).Move(side.Sign * .31f, .14f, .06f).On(side.Foot));
        }
        // The moustache joins the head before the move, so its points are measured from the head's
        // own origin.
        body.Add(BuildHead().Add(BuildMoustache()).Move(0, 1.36f, .34f).On(J.Head));
        return body.Add(BuildHandle().Move(0, 1.68f, .30f).On(J.Jaw));
    }

    /// <summary>
    /// The paint receives twice the stone's y size, so it follows each stone: .50 gives 1, and .17
    /// gives .34.
    /// </summary>
    private static Geometry Rock(float x, float y, float z, int seed) =>
        StonePaint.Rock.Paint(Solid.Rock(new(x, y, z), 12, seed, .12f).Bevel(.045f, 20), y * 2);

    /// <summary>A belt of rubber over his back, with what it prints standing out.</summary>
    private static Geometry BuildTread()
    {
        const int Plates = 7;
        // The lathe turns its profile about Y. The last turn, about Z, lays that axle along X,
        // which is the axis he rolls on.
        var tread = Lathe(
                10,
                Paints.RockLow,
                230,
                (Radius - .12f, -.27f),
                (Radius - .08f, -.24f),
                (Radius - .08f, .24f),
                (Radius - .12f, .27f)
            )
            .Turn(0, 50, 0)
            .Turn(0, 0, 90)
            .Jitter(.08f);
        for (var i = 0; i < Plates; i++)
        {
            var plate = Cube(.66f, .10f, .36f, Rubber.Times(i % 2 == 0 ? 1 : .88f), .025f);
            plate.Add(
                i % 2 == 0
                    ? BuildTick().Move(0, .06f, 0)
                    : Cube(.34f, .05f, .10f, Rubber.Times(1.3f), 0).Move(0, .06f, 0)
            );
            // Moving out first and turning second spreads the plates round the hub, while the
            // other order would leave them stacked on one side. The angles run from 36 down to 36
            // - 6 * 34 = -168, over the top and down his back, and leave his front bare. A plate
            // .10 thick centred at Radius - .05 has its outer face exactly at Radius.
            tread.Add(plate.Move(0, Radius - .05f, 0).Turn(36 - i * 34, 0, 0));
        }
        return tread;
    }

    /// <summary>
    /// The outline is drawn upright, so the turn at the end lays it flat on the plate.
    /// </summary>
    private static Geometry BuildTick() =>
        Extrude(
                .05f,
                0,
                Rubber.Times(1.3f),
                new(-.15f, .01f),
                new(-.04f, -.11f),
                new(.17f, .10f),
                new(.12f, .14f),
                new(-.04f, -.03f),
                new(-.11f, .05f)
            )
            .Turn(-90, 0, 0);

    /// <summary>A fist below the stone: the block, and the rubber.</summary>
    private static Geometry BuildFist()
    {
        var fist = Rock(.24f, .20f, .25f, 23).Add(Cube(.46f, .12f, .48f, Paints.WoodLow, .03f), 0, -.18f, 0);
        // The rubber begins at -.23 and the wood ends at -.24, so they overlap by .01 and no gap
        // shows between them.
        return fist.Add(Cube(.40f, .08f, .42f, Rubber, .02f).Glow(.12f), 0, -.27f, 0);
    }

    private static Geometry BuildTie()
    {
        var tie = Cube(.10f, .08f, .06f, Rubber.Times(1.2f), .015f);
        return tie.Add(
            Extrude(
                .04f,
                .01f,
                Rubber,
                new(0, -.30f),
                new(.065f, -.22f),
                new(.03f, 0),
                new(-.03f, 0),
                new(-.065f, -.22f)
            )
        );
    }

    private static Geometry BuildHead()
    {
        var head = Rock(.30f, .25f, .27f, 27)
            .Move(0, .16f, .02f)
            .Add(Cube(.50f, .10f, .16f, Paints.Rock.Times(.82f), .03f).Turn(10, 0, 0), 0, .255f, .20f);
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.052f, .045f, .03f, Color.Hex(0xFFE36B)).Glow(.9f), side.Sign * .115f, .165f, .275f);
            // The profile ends where it began, which makes a ring. Drop removes faces that look
            // along the axle, the flat caps that would close the lens, and spares the slanted
            // sides, whose normals reach only about .86 in Y. It has to come before the turn,
            // while the axle is still Y.
            head.Add(
                Lathe(9, Paints.Gold, (.075f, -.01f), (.092f, 0), (.075f, .01f), (.066f, 0), (.075f, -.01f))
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .98f)
                    .Turn(90, 0, 0),
                side.Sign * .115f,
                .13f,
                .305f
            );
        }
        head.Add(Cube(.07f, .018f, .018f, Paints.Gold, 0), 0, .14f, .31f);
        return head;
    }

    /// <summary>The handle by which he was held once. Nobody remembers by whom.</summary>
    private static Geometry BuildHandle()
    {
        var handle = Lathe(
                11,
                Paints.WoodHigh,
                (.15f, 0),
                (.13f, .05f),
                (.075f, .12f),
                (.09f, .18f),
                (.16f, .27f),
                (.165f, .34f),
                (.11f, .41f),
                (0, .44f)
            )
            .Smooth(45);
        handle.Add(Lathe(11, Paints.Gold, (.155f, -.01f), (.165f, .02f), (.14f, .05f)).Smooth());
        // The tilt comes last so that the gold ring leans with the wood. The foot stays at the
        // origin, which Build sets on the joint.
        return handle.Gloss(.5f).Turn(-8, 0, 5);
    }

    private static Geometry BuildMoustache()
    {
        var moustache = new Geometry();
        foreach (var side in Side.Both)
            moustache.Add(
                Tube(
                        6,
                        Moss,
                        (new(side.Sign * .01f, .07f, .30f), .055f),
                        (new(side.Sign * .11f, .05f, .31f), .085f),
                        (new(side.Sign * .23f, -.04f, .25f), .055f),
                        (new(side.Sign * .28f, -.13f, .19f), .01f)
                    )
                    .Flat()
                    .Jitter(.15f)
            );
        return moustache;
    }
}
