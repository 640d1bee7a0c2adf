/*
 * Models the Bailiff from simple solids in code: his body, the scythe in his hand, the same scythe
 * in flight, and the skull he sends as a reminder. Build gathers the body's pieces, each shaped
 * about a handy origin and then bound to a joint of the Figure, so that the clips can move it.
 * Calls such as Add, Turn and Move change the piece they are called on and return it, which is why
 * many results are dropped, and why their order matters. Sizes are in metres.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Mr. Knell, the Bailiff: three metres of black coat, a tall hat and a quill made into a scythe.</summary>
[Content]
public static class Knell
{
    private static readonly Color Coat = Color.Hex(0x2E2B45);
    private static readonly Color Lining = Color.Hex(0x8C3550);
    private static readonly Color Skin = Color.Hex(0xC9D1C4);

    /// <summary>
    /// Static initialisers run from top to bottom, so this and the colours have to stay above Body,
    /// which takes them.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .95f,
        Torso = 1.02f,
        Girth = 1.75f,
        Depth = .9f,
        Arms = 2.25f,
        Limbs = 1.5f,
        Head = 1.28f,
        Stoop = .16f,
    };

    public static Character Body { get; } = new("Knell", Figure, Build);

    /// <summary>Drawn on the body's joints; hide it while the scythe flies.</summary>
    public static Model Scythe { get; } =
        Modeller.Make(() => Figure.InHand(BuildScythe().Move(0, -.2f, 0)), Shading.Body);

    /// <summary>The scythe by itself, turning about its middle.</summary>
    public static Model FlyingScythe { get; } =
        Modeller.Make(() => BuildScythe().Turn(90, 0, 0).Move(0, 0, -.8f), Shading.Part);

    /// <summary>A reminder: a small skull with a letter in its teeth. Final ones take a red tint.</summary>
    public static Model Reminder { get; } = Modeller.Make(BuildReminder, Shading.Part);

    /// <summary>
    /// The chin is bound to the jaw and not to the head like the rest of the face, so that it can
    /// move by itself.
    /// </summary>
    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildTorso(Coat.Times(.8f)).Add(figure.BuildArms(Coat)).Add(figure.BuildHands(Skin, .95f));
        body.Add(BuildSleeves(figure)).Add(BuildSkirts(figure)).Add(BuildShoulders(figure));
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildChin(), J.Jaw));
        return body.Add(BuildLedger(figure));
    }

    /// <summary>Wide cuffs with a red lining.</summary>
    private static Geometry BuildSleeves(Figure figure)
    {
        var sleeves = figure.BuildCuffs(Lining);
        foreach (var side in Side.Both)
        {
            // The coat's cuff goes over the lining's and is scaled as a whole: its widest radius,
            // .19, becomes about .29.
            var cuff = Lathe(9, Coat, (.17f, -.14f), (.19f, -.12f), (.115f, .14f)).Smooth(30).Scale(1.55f);
            // Pivots are in world units and the pieces in metres, hence the division. The cuff
            // sits .16 above the wrist and is bound to the forearm, so bending the hand leaves it
            // in place.
            var wrist = figure.Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
            sleeves.Add(cuff.Move(wrist + new Vector3(0, .16f, 0)).On(side.Forearm));
        }
        return sleeves;
    }

    /// <summary>No feet are ever seen: the hem is torn into strips that glide over the floor.</summary>
    private static Geometry BuildSkirts(Figure figure)
    {
        var skirts = new Geometry();
        const int Strips = 14;
        for (var layer = 0; layer < 2; layer++)
        {
            for (var i = 0; i < Strips; i++)
            {
                // Before the noise shortens them, strips of the first layer are .95 + .04 = .99
                // long and those of the second .83, so the upper layer ends higher.
                var length = figure.Legs + .04f - layer * .16f - Noise.Hash(i, layer, 4) * .14f;
                // The strip at angle 0 points straight ahead and shows the lining.
                var isFront = i == 0 && layer == 0;
                var strip = Extrude(
                    .05f,
                    0,
                    isFront ? Lining : Coat.Times(1 + layer * .22f + Noise.Hash(i, layer) * .12f),
                    new(-.17f, -length * .86f),
                    new(-.02f, -length),
                    new(.17f, -length * .8f),
                    new(.12f, .14f),
                    new(-.12f, .14f)
                );
                // The strip is tilted and pushed out from the axis first; the turn below then
                // carries it round the body. Turned before the move, the strips would all stand at
                // the front.
                strip.Turn(-13 - layer * 5, 0, 0).Move(0, figure.Legs, .44f + layer * .02f);
                // Strips are 360 / 14, about 25.7 degrees apart. The second layer is shifted by
                // half a step, about 12.9, so that it covers the gaps of the first.
                skirts.Add(strip.Turn(0, (i + layer * .5f) * 360 / Strips, 0));
            }
        }
        // Wider than deep, so the skirts form an oval.
        return skirts.Scale(1.12f, 1, .92f).On(J.Hips);
    }

    private static Geometry BuildShoulders(Figure figure)
    {
        // Drops the faces in a narrow slit down the front (less than .07 from the middle) and
        // those above .26, where the neck goes. The limits count before the move: .26 ends up at
        // .53.
        var top = Blob(.36f, .31f, .285f, Coat, .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .12f && MathF.Abs(middle.X) < .07f || middle.Y > .26f)
            .Move(0, .27f, 0);
        // The collar is two shells, the coat's .02 outside the lining's. Their turn of 55 is half
        // of the 110 degrees that 250 leaves of a full circle, so both need the same one.
        top.Add(Lathe(10, Lining, 250, (.20f, .46f), (.33f, .72f)).Turn(0, 55, 0))
            .Add(Lathe(10, Coat, 250, (.35f, .72f), (.22f, .46f)).Turn(0, 55, 0));
        top.Add(Clothes.Buttons(Paints.Gold, 4, .42f))
            .Add(Cube(.14f, .18f, .05f, Color.White.Times(.94f), .02f), 0, .46f, .25f);
        foreach (var side in Side.Both)
        {
            for (var i = 0; i < 4; i++)
            {
                var scroll = Lathe(7, Paints.Paper, (.045f, -.13f), (.045f, .13f))
                    .Add(Lathe(7, Paints.Wax, (.048f, -.02f), (.048f, .02f)));
                // Four scrolls to a shoulder, in two rows of two: i / 2 is a whole-number
                // division, so 0 and 1 lie at .52 and 2 and 3 at .58. The remainder sets each pair
                // apart, at .31 and .36 from the middle.
                top.Add(
                    scroll.Turn(70, side.Sign * (i * 22 - 20), 0),
                    side.Sign * (.31f + i % 2 * .05f),
                    .52f + i / 2 * .06f,
                    i % 2 * .1f - .08f
                );
            }
        }
        return figure.OnChest(top);
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.215f, .28f, .215f, Skin, .78f, 12, 8).Move(0, .24f, .02f);
        head.Add(
            Tube(
                6,
                Skin.Times(1.06f),
                (new(0, .30f, .20f), .03f),
                (new(0, .22f, .34f), .045f),
                (new(0, .12f, .37f), .022f)
            )
        );
        foreach (var side in Side.Both)
        {
            // The glowing pupil below is centred .025 in front of this dark ball; further back it
            // would sink into it.
            head.Add(Ball(.062f, .05f, .03f, Paints.Ink), side.Sign * .095f, .30f, .20f);
            head.Add(Ball(.028f, Color.Hex(0xFFC04A), 0).Glow(1), side.Sign * .095f, .30f, .225f);
            head.Add(
                Cube(.14f, .04f, .06f, Color.Hex(0x55505E), .012f).Turn(0, side.Sign * 14, side.Sign * 20),
                side.Sign * .10f,
                .372f,
                .20f
            );
            head.Add(Blob(.045f, .15f, .08f, Color.Hex(0x55505E), .8f, 7, 5), side.Sign * .205f, .20f, .02f);
        }
        var hat = Lathe(12, Coat.Times(.85f), (.40f, 0), (.41f, .03f), (.235f, .05f), (.22f, .50f), (.27f, .66f))
            .Smooth(25);
        // The band's radii, .242 and .236, are a little larger than the crown's at the same
        // heights, or the hat would swallow it.
        hat.Add(Lathe(12, Lining, (.242f, .05f), (.236f, .15f)))
            .Add(CaveMachines.BuildSeal().Scale(.8f), .10f, .12f, .235f);
        hat.Add(Cube(.17f, .12f, .015f, Paints.Paper, 0).Turn(0, 0, 14), -.12f, .17f, .225f);
        return head.Add(hat.Turn(-8, 0, -5), 0, .42f, -.01f);
    }

    /// <summary>
    /// Shaped about the same origin as the head, so that the two meet although they hang from
    /// different joints.
    /// </summary>
    private static Geometry BuildChin() =>
        Blob(.14f, .09f, .13f, Skin.Times(.94f), .75f, 10, 5)
            .Move(0, .02f, .09f)
            .Add(Cube(.13f, .018f, .03f, Color.Hex(0x5A3A44), 0), 0, .08f, .225f);

    /// <summary>Everything that is owed, on a chain.</summary>
    private static Geometry BuildLedger(Figure figure)
    {
        // The pages are thinner in width and height than the cover but moved by .03, so they stick
        // out by .01 on one edge: .19 + .03 against .21.
        var ledger = Cube(.42f, .52f, .14f, Lining, .02f).Add(Cube(.38f, .47f, .15f, Paints.Paper, 0), .03f, 0, 0);
        ledger.Add(Cube(.16f, .16f, .02f, Paints.Gold).Turn(0, 0, 45), 0, 0, .08f);
        return ledger.Turn(0, 62, 8).Move(.60f, figure.Legs - .12f, .22f).On(J.Hips);
    }

    /// <summary>A quill as long as a door: its nib is the blade.</summary>
    private static Geometry BuildScythe()
    {
        // The shaft stands upright along Y from -.75 to 1.75, with the grip near 0. Both scythe
        // models start from this and shift it for their own use, so a change of origin moves both.
        var scythe = Tube(
            7,
            Paints.Paper,
            (new(0, -.75f, 0), .03f),
            (new(0, -.2f, .02f), .055f),
            (new(0, .8f, -.03f), .05f),
            (new(0, 1.75f, .04f), .06f)
        );
        var feather = Color.Hex(0x6A5B9A);
        for (var i = 0; i < 7; i++)
        {
            var barb = Extrude(
                .03f,
                0,
                i % 2 == 0 ? feather : feather.Times(1.2f),
                new(0, 0),
                new(.24f, -.16f),
                new(.36f, -.06f),
                new(.06f, .20f)
            );
            // Seven barbs climb from -.72 to -.12, which keeps them on the lower end, below the
            // grip.
            scythe.Add(barb.Mirror().Turn(0, 90, 0), 0, -.72f + i * .10f, 0);
        }
        // Painted before the turn, while X still runs along the blade: the mix is 0 at .2 and
        // reaches 1 at .7, so the metal brightens towards the tip.
        var blade = Extrude(
                .07f,
                .02f,
                Paints.Iron,
                new(-.16f, -.08f),
                new(.28f, -.06f),
                new(.72f, -.22f),
                new(1.16f, -.62f),
                new(.86f, -.08f),
                new(.40f, .19f),
                new(-.10f, .22f)
            )
            .Paint((point, _, color) => color.Mix(Paints.IronHigh, (point.X - .2f) / .5f))
            .Turn(0, -62, 0);
        // The gold sleeve, from 1.5 to 1.66, ends just under the place where the blade is set on,
        // at 1.72.
        scythe
            .Add(blade, 0, 1.72f, .02f)
            .Add(Lathe(8, Paints.Gold, (.085f, 1.5f), (.10f, 1.54f), (.10f, 1.62f), (.085f, 1.66f)));
        return scythe.Add(Ball(.06f, Paints.Wax.Times(1.2f), 0).Glow(.5f), 0, 1.78f, 0);
    }

    private static Geometry BuildReminder()
    {
        var bone = ColorMath.Grey(.95f);
        var skull = Blob(.26f, .23f, .25f, bone, .85f, 10, 7)
            .Move(0, .30f, 0)
            .Add(Blob(.16f, .10f, .15f, bone, .7f, 8, 5), 0, .10f, .08f);
        // Has to come before eyes, letter and flame are added, so that the bone alone takes the
        // tint.
        skull.Tint();
        foreach (var side in Side.Both)
            skull
                .Add(Ball(.075f, .085f, .05f, Paints.Ink), side.Sign * .10f, .29f, .21f)
                .Add(Ball(.03f, Paints.FlameHigh, 0).Glow(1), side.Sign * .10f, .29f, .245f);
        skull
            .Add(Cube(.50f, .03f, .30f, Paints.Paper, 0).Turn(8, 0, 6), 0, .07f, .24f)
            .Add(Cube(.08f, .04f, .08f, Paints.Wax, 0), 0, .085f, .26f);
        // The gradient is laid along the upright flame, from 0 to .5, and the turn then tips it
        // backwards with its colours, so that it trails behind the skull.
        return skull.Add(
            Lathe(6, Paints.Flame, (.16f, 0), (.10f, .26f), (0, .5f))
                .Gradient(0, .5f, Color.Hex(0x9F7CFF), Color.Hex(0x4F3AA8))
                .Glow(.8f)
                .Turn(-78, 0, 0),
            0,
            .30f,
            -.14f
        );
    }
}
