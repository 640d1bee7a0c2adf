/*
 * Models the tea trolley with its pusher and its rider, and a lone version where a teapot takes
 * the rider's place. All of it moves on one ordinary skeleton: the trolley is bound to the hips,
 * the rider to chest, head and arms, and the pusher to the joints of the legs. Each Build method
 * shapes its part in metres, and most bind it with On or Between, while small helpers leave that
 * to their caller. Seat, Pusher and Rig are set in this order, as Rig needs the other two.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Tea for two, who come at you. One pushes, the other has the toasting fork.</summary>
[Content]
public static class Trolley
{
    /// <summary>
    /// Height of the upper board's middle. Handle, cloth, urn, teapot, rider and the pusher's hands
    /// are measured from it, so they rise and sink with it.
    /// </summary>
    private const float Shelf = .66f;
    /// <summary>
    /// Comes to .71, just above the cloth, whose top is at .705.
    /// </summary>
    private static readonly Vector3 Seat = new(0, Shelf + .05f, .20f);
    /// <summary>
    /// The pusher's hips. They lie behind the handle at -.50, which leaves him room to lean
    /// forward.
    /// </summary>
    private static readonly Vector3 Pusher = new(0, .34f, -.74f);

    private static readonly Color Brass = Color.Hex(0xD9A441);
    private static readonly Color Skin = Color.Hex(0xB9A06A);
    private static readonly Color Apron = Color.Hex(0x6B4F5E);

    // The trolley is the hips. The rider sits on it with chest, head and arms. The right leg is the pusher, except for
    // his left leg, which is the left one.
    private static readonly Rig Rig = new(
        WorldScale.UnitsPerMetre,
        (J.Hips, 0, .10f, -.36f),
        (J.Chest, Seat.X, Seat.Y, Seat.Z),
        (J.Head, 0, Seat.Y + .30f, Seat.Z + .05f),
        (J.Jaw, 0, Seat.Y + .36f, Seat.Z + .17f),
        (J.ArmR, -.20f, Seat.Y + .24f, Seat.Z),
        (J.ForeR, -.25f, Seat.Y + .08f, Seat.Z + .02f),
        (J.HandR, -.26f, Seat.Y - .04f, Seat.Z + .06f),
        (J.Tool, -.26f, Seat.Y - .09f, Seat.Z + .07f),
        (J.LegR, Pusher.X, Pusher.Y, Pusher.Z),
        (J.ShinR, -.10f, Pusher.Y - .02f, Pusher.Z),
        (J.FootR, -.11f, .19f, Pusher.Z),
        (J.LegL, .10f, Pusher.Y - .02f, Pusher.Z),
        (J.ShinL, .11f, .19f, Pusher.Z)
    );

    /// <summary>
    /// The geometry is given as a function because the rider's parts look up their places in Rig.
    /// </summary>
    public static Character Body { get; } =
        new("Trolley", Rig, () => BuildTrolley().Add(BuildPusher()).Add(BuildRider()));

    /// <summary>The trolley of a clerk with whom nobody rides, so he rides himself.</summary>
    public static Character Lone { get; } =
        new("Lone trolley", Rig, () => BuildTrolley().Add(BuildTeapot().On(J.Hips)).Add(BuildPusher()));

    /// <summary>
    /// No part is bound singly; the last line binds them all to the hips, so the trolley moves as
    /// one stiff piece.
    /// </summary>
    private static Geometry BuildTrolley()
    {
        // The lower board, a little smaller than the upper one. Its top at .285 is where the cups
        // and the box below stand.
        var trolley = Cube(.62f, .05f, .98f, Brass, 0)
            .Move(0, .26f, .08f)
            .Add(Cube(.66f, .05f, 1.02f, Brass, 0), 0, Shelf, .08f);
        foreach (var side in (float[])[-1, 1])
        {
            foreach (var z in (float[])[-.36f, .52f])
            {
                trolley.Add(
                    Carpentry.Bar(new(side * .28f, .10f, z), new(side * .28f, Shelf + .08f, z), .026f, Brass.Times(.8f))
                );
                // Turned on its side to roll forwards. The radius and the height of the centre are
                // both .085, so the wheel just touches the ground.
                trolley.Add(
                    Lathe(7, Paints.Ink.Times(1.5f), (.085f, -.03f), (.085f, .03f)).Turn(0, 0, 90),
                    side * .28f,
                    .085f,
                    z
                );
            }
            // Two brackets lead back and up from the board to the ends of the handle.
            trolley.AddFine(
                Carpentry.Bar(
                    new(side * .26f, Shelf, -.38f),
                    new(side * .26f, Shelf + .12f, -.50f),
                    .026f,
                    Brass.Times(.8f)
                )
            );
        }
        // BuildPusher puts his hands at this same height and depth, so move them together.
        trolley.Add(
            Carpentry.Bar(new(-.28f, Shelf + .12f, -.50f), new(.28f, Shelf + .12f, -.50f), .034f, Paints.WoodLow, 6)
        );
        // The cloth hangs over on both sides.
        trolley.Add(Cube(.68f, .02f, .56f, Paints.Paper, 0), 0, Shelf + .035f, .08f);
        // The outline is drawn flat and then turned a quarter, so that its width of .56 runs along
        // the cloth's edge. At .345 it hangs just outside the cloth, which ends at .34.
        foreach (var side in (float[])[-1, 1])
            trolley.AddFine(
                Extrude(
                        .012f,
                        0,
                        Paints.Paper.Times(.94f),
                        new(-.28f, 0),
                        new(-.19f, -.17f),
                        new(-.09f, -.10f),
                        new(0, -.19f),
                        new(.09f, -.10f),
                        new(.19f, -.17f),
                        new(.28f, 0)
                    )
                    .Turn(0, 90, 0),
                side * .345f,
                Shelf + .04f,
                .08f
            );
        // Stands behind the rider, who sits at .20.
        trolley.Add(BuildUrn().Scale(.82f), 0, Shelf + .04f, -.17f);
        // The profile climbs the outside and then drops to .04 in the middle, which makes the cups
        // hollow.
        foreach (var x in (float[])[-.12f, .10f])
            trolley.AddFine(Lathe(6, Color.White, (.05f, 0), (.085f, .09f), (.07f, .09f), (0, .04f)), x, .285f, .36f);
        // Half its height of .18 below .375 is .285, so it rests on the lower board.
        trolley.AddFine(Cube(.34f, .18f, .24f, Paints.Wax, 0), 0, .375f, .02f);
        // The pivot of the hips lies at the foot of the rear posts, so a pitch of this joint tips
        // the trolley over its back wheels.
        return trolley.On(J.Hips);
    }

    /// <summary>
    /// The profile closes at the top with radius 0. The bottom stays open, which the cloth under it
    /// hides.
    /// </summary>
    private static Geometry BuildUrn()
    {
        var urn = Lathe(
                10,
                Brass.Times(1.1f),
                (.12f, 0),
                (.10f, .05f),
                (.165f, .11f),
                (.18f, .27f),
                (.13f, .36f),
                (.15f, .38f),
                (.05f, .45f),
                (.03f, .49f),
                (0, .52f)
            )
            .Smooth(35)
            .Gloss(1);
        // The tap: one bar leads out to the side, and a short one goes down from its end.
        return urn.Add(Carpentry.Bar(new(.15f, .15f, 0), new(.25f, .14f, 0), .022f, Paints.IronLow))
            .AddFine(Carpentry.Bar(new(.24f, .14f, 0), new(.24f, .08f, 0), .022f, Paints.IronLow));
    }

    /// <summary>A teapot. On the lone trolley its spout goes first.</summary>
    private static Geometry BuildTeapot()
    {
        var pot = Lathe(
                10,
                Color.White,
                (.11f, 0),
                (.19f, .06f),
                (.20f, .16f),
                (.13f, .26f),
                (.05f, .28f),
                (.045f, .33f),
                (0, .35f)
            )
            .Smooth(45)
            .Gloss(.8f);
        // A painted band, about .005 outside the pot's wall so that it isn't swallowed. Faces that
        // look almost straight up or down are dropped, and only the ring is left.
        pot.Add(
            Lathe(10, Color.Hex(0x4489C8), (.196f, .07f), (.203f, .13f)).Drop((_, normal) => MathF.Abs(normal.Y) > .9f)
        );
        // Begins inside the pot, so no gap shows where the spout meets the wall. The handle below
        // does the same at both ends.
        pot.Add(
            Tube(6, Color.White, (new(0, .08f, .16f), .055f), (new(0, .13f, .28f), .040f), (new(0, .25f, .35f), .032f))
        );
        pot.Add(
            Tube(
                5,
                Color.White,
                (new(0, .22f, -.14f), .022f),
                (new(0, .24f, -.27f), .024f),
                (new(0, .08f, -.26f), .024f),
                (new(0, .06f, -.16f), .022f)
            )
        );
        // Scaled before it is moved, or the scale would also push it off its place on the shelf.
        return pot.Scale(1.15f).Move(0, Shelf + .04f, .28f);
    }

    /// <summary>
    /// Legs and shoes are bound to the hips, not to the chest, so he stays seated when his upper
    /// body leans.
    /// </summary>
    private static Geometry BuildRider()
    {
        var rider = Blob(.19f, .17f, .15f, Clerks.Shirt, .7f, 9, 5).Move(Seat + new Vector3(0, .14f, 0));
        // On works on all that rider holds so far, the shirt and the apron. It has to come before
        // the parts below, which bring their own joints.
        rider.Add(Blob(.20f, .13f, .16f, Apron, .7f, 9, 5), Seat + new Vector3(0, .10f, .01f)).On(J.Chest);
        foreach (var side in Side.Both)
        {
            // Legs crossed under him, as far as the player sees.
            rider.Add(
                Tube(
                        5,
                        Apron.Times(.7f),
                        (Seat + new Vector3(side.Sign * .09f, .04f, .05f), .075f),
                        (Seat + new Vector3(side.Sign * .15f, .04f, .22f), .06f),
                        (Seat + new Vector3(side.Sign * .13f, -.10f, .34f), .055f)
                    )
                    .On(J.Hips)
            );
            rider.Add(
                Blob(.06f, .05f, .10f, Paints.Ink.Times(1.5f), .7f, 7, 4)
                    .Move(Seat + new Vector3(side.Sign * .13f, -.14f, .38f))
                    .On(J.Hips)
            );
            // Blends the sleeve over the elbow: the weight is .5 at the forearm's pivot, 1 at .05
            // above it and 0 at .05 below, so the bend is round and not a crack.
            rider.Add(
                BuildArm(Place(side.Arm), Place(side.Forearm), Place(side.Hand))
                    .Between(side.Arm, side.Forearm, point => .5f + (point.Y - Place(side.Forearm).Y) * 10)
            );
            // Hangs .04 below the wrist, near the pivot of the tool, so that the fist closes round
            // the fork.
            rider.Add(
                Blob(.07f, .075f, .075f, Skin, .7f, 7, 4)
                    .Move(Place(side.Hand) + new Vector3(0, -.04f, 0))
                    .On(side.Hand)
            );
        }
        // The cosy is added first so that it shrinks with the head. Only then does the whole go to
        // its pivot, which the scale must not shift.
        rider.Add(BuildHead().Add(BuildCosy()).Scale(.80f).Move(Place(J.Head)).On(J.Head));
        // The fork is built upright with its grip at the origin. The turn points it forwards, and
        // the move puts the grip on the tool's pivot.
        return rider.Add(BuildFork().Turn(90, 0, 0).Move(Place(J.Tool)).On(J.Tool));
    }

    /// <summary>
    /// His trunk, arms and head hang together on J.LegR, and only his legs have joints of their
    /// own. A clip that turns the right leg therefore moves the whole upper body.
    /// </summary>
    private static Geometry BuildPusher()
    {
        var hips = Pusher;
        // Lies .10 ahead of the hips and .46 above them, which gives him his stoop. The points of
        // shirt and apron are taken along this line, so they follow if it moves.
        var neck = new Vector3(0, .80f, -.64f);
        var pusher = Tube(
            8,
            Clerks.Shirt,
            (hips - new Vector3(0, .05f, 0), .14f),
            (Vector3.Lerp(hips, neck, .3f), .19f),
            (Vector3.Lerp(hips, neck, .75f), .17f),
            (neck, .10f)
        );
        // Slightly wider than the shirt at the same heights, so the shirt doesn't poke through.
        pusher.Add(
            Tube(
                8,
                Apron,
                (hips - new Vector3(0, .07f, 0), .16f),
                (Vector3.Lerp(hips, neck, .2f), .198f),
                (Vector3.Lerp(hips, neck, .5f), .192f)
            )
        );
        foreach (var side in Side.Both)
        {
            var shoulder = new Vector3(side.Sign * .19f, .72f, -.66f);
            // A point on the handle; see the crossbar in BuildTrolley.
            var hand = new Vector3(side.Sign * .21f, Shelf + .12f, -.50f);
            pusher
                .Add(BuildArm(shoulder, new(side.Sign * .28f, .66f, -.56f), hand))
                .Add(Blob(.07f, .07f, .075f, Skin, .7f, 7, 4), hand);
        }
        // Add returns pusher itself, so On binds everything up to here. The legs must be added
        // afterwards to keep their own joints.
        pusher.Add(BuildHead().Add(BuildCup()).Scale(.80f).Turn(-4, 0, 0), neck + new Vector3(0, 0, .05f)).On(J.LegR);
        // The joints are shifted by one for the right leg: J.ShinR is his thigh and J.FootR his
        // shin, because J.LegR is already taken by his body. The left leg uses the usual names.
        return pusher.Add(BuildLeg(-1, J.ShinR, J.FootR)).Add(BuildLeg(1, J.LegL, J.ShinL));
    }

    /// <summary>
    /// Binds nothing: the rider's arms are blended over two joints, while the pusher's go with his
    /// body.
    /// </summary>
    private static Geometry BuildArm(Vector3 shoulder, Vector3 elbow, Vector3 hand) =>
        Tube(6, Clerks.Shirt.Times(.96f), (shoulder, .065f), (elbow, .055f), (hand, .045f));

    /// <summary>
    /// The knee is at .19, like the pivots of J.FootR and J.ShinL. The weight goes from 0 to 1
    /// within about .042 on either side of it, so change the height in all these places or the leg
    /// bends beside its knee.
    /// </summary>
    private static Geometry BuildLeg(float side, J thigh, J shin)
    {
        var leg = Tube(
                6,
                Apron.Times(.7f),
                (new(side * .09f, Pusher.Y, Pusher.Z), .085f),
                (new(side * .11f, .19f, Pusher.Z), .075f),
                (new(side * .11f, .08f, Pusher.Z), .07f)
            )
            .Between(thigh, shin, point => .5f + (point.Y - .19f) * 12);
        // Bound to the shin, as no joint is left over for a foot.
        return leg.Add(Figure.Toe(Paints.Ink.Times(1.5f), .085f, .15f).Move(side * .11f, 0, Pusher.Z).On(shin));
    }

    /// <summary>Two heads in one monster: both are the light version.</summary>
    private static Geometry BuildHead() =>
        DetailScope.Run(Detail.Low, () => ClerkHead.Build(Skin, .55f).Add(ClerkHead.Jaw(Skin)));

    /// <summary>A tea cosy. What keeps tea warm keeps a head warm.</summary>
    private static Geometry BuildCosy()
    {
        // The lower edge starts at -.05, so it reaches down over the head. The stripe further on
        // is slightly wider than the wool beneath it.
        var cosy = Lathe(9, Paints.Wax, (.30f, -.05f), (.325f, 0), (.30f, .11f), (.19f, .23f), (.05f, .28f)).Smooth(50);
        cosy.Add(Lathe(9, Paints.Paper, (.322f, .03f), (.305f, .105f)).Drop((_, normal) => MathF.Abs(normal.Y) > .9f));
        cosy.Add(Ball(.09f, Paints.Paper, 0), 0, .32f, 0);
        return cosy.Turn(-14, 0, 0).Move(0, .34f, 0);
    }

    /// <summary>
    /// A cup worn upside down: the wide rim is at the bottom, and the foot, .13 in radius, closes
    /// it at the top.
    /// </summary>
    private static Geometry BuildCup()
    {
        var cup = Lathe(
                10,
                Color.White,
                (.30f, -.02f),
                (.285f, .10f),
                (.20f, .21f),
                (.13f, .22f),
                (.13f, .26f),
                (0, .26f)
            )
            .Smooth(40);
        cup.Add(
            Lathe(10, Color.Hex(0x4489C8), (.304f, .01f), (.300f, .045f)).Drop((_, normal) => MathF.Abs(normal.Y) > .9f)
        );
        // Both ends start within the wall, so the handle grows out of the cup without a gap.
        cup.Add(
            Tube(
                5,
                Color.White,
                (new(.27f, .02f, 0), .022f),
                (new(.39f, .05f, 0), .025f),
                (new(.38f, .15f, 0), .025f),
                (new(.25f, .15f, 0), .022f)
            )
        );
        // Tilted about its own middle before it is set on the head, so the angles don't change
        // where it sits.
        return cup.Turn(-12, 20, 6).Move(0, .345f, -.02f);
    }

    /// <summary>A toasting fork with a bun on it, for safety.</summary>
    private static Geometry BuildFork()
    {
        // The origin is where the hand holds it. A thicker wooden bar covers the iron from -.24 to
        // -.02 as the grip.
        var fork = Carpentry
            .Bar(new(0, -.24f, 0), new(0, .74f, 0), .022f, Paints.Iron)
            .Add(Carpentry.Bar(new(0, -.24f, 0), new(0, -.02f, 0), .034f, Paints.WoodLow));
        fork.Add(Cube(.18f, .03f, .03f, Paints.Iron, 0), 0, .74f, 0);
        // Three prongs rise from the crossbar at .74 and taper to a point at 1.02.
        foreach (var x in (float[])[-.075f, 0, .075f])
            fork.Add(Lathe(4, Paints.IronHigh, (.02f, .74f), (.016f, .94f), (0, 1.02f)), x, 0, 0);
        var bun = Lathe(9, Paints.WoodHigh, (.10f, -.05f), (.135f, -.01f), (.10f, .05f), (0, .075f))
            .Smooth(50)
            .Gradient(-.05f, .07f, Paints.Paper.Times(.9f), Paints.Wood);
        // The bun then reaches from .81 to .935, so the prongs go through it and their tips stick
        // out by .085.
        return fork.Add(bun, 0, .86f, 0);
    }

    /// <summary>
    /// Gives a joint's pivot in metres, the measure the shapes are built in. Rig was made with
    /// WorldScale.UnitsPerMetre, so its pivots are divided by that again; without it the parts
    /// would land away from their joints.
    /// </summary>
    private static Vector3 Place(J joint) => Rig.Pivots[(int)joint] / WorldScale.UnitsPerMetre;
}
