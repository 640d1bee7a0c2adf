/*
 * Builds the hens, the four stages of their house and the props that go with them. The three
 * characters share BuildHen and differ in feathers; its parts are bound to joints whose places
 * come from MakeRig, so the two must agree. BuildGoldenHen turns the same bird into an ornament
 * for the villa, the palace, the opera and the statue. The buildings are stacked from shapes in
 * metres, with y 0 on the ground and the front at +z. BuildOperaSteps is a model of its own but
 * uses the coordinates of BuildOpera, so change them together.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The hens and their houses.</summary>
[Content]
public static class Hens
{
    private static readonly Color Comb = Color.Hex(0xE2453F);
    private static readonly Color Beak = Color.Hex(0xF5A623);

    /// <summary>A hen: fat, white, offended. Her arms are wings.</summary>
    public static Character Hen { get; } = new("Hen", MakeRig(), () => BuildHen(Color.White.Times(.97f)));

    public static Character BrownHen { get; } = new("Brown hen", MakeRig(), () => BuildHen(Color.Hex(0xC07A48)));

    /// <summary>A chick. The model is as large as a hen: make it smaller where it stands.</summary>
    public static Character Chick { get; } = new("Chick", MakeRig(), () => BuildHen(Color.Hex(0xFFD23C)));

    /// <summary>The house in the order of its growth.</summary>
    public static IReadOnlyList<Model> Houses { get; } =
    [
        Modeller.Make(BuildHut, Shading.Building, "Hen house"),
        Modeller.Make(BuildVilla, Shading.Building, "Hen villa"),
        Modeller.Make(BuildPalace, Shading.Building, "Hen palace"),
        Modeller.Make(BuildOpera, Shading.Building, "Hen opera"),
    ];

    /// <summary>
    /// The steps of the opera. Stand them where the opera stands. They are no part of it: it would thin out in front of
    /// players who climb them.
    /// </summary>
    public static Model OperaSteps { get; } = Modeller.Make(BuildOperaSteps, Shading.Building);

    /// <summary>A statue that was meant to be the mayor.</summary>
    public static Model Statue { get; } = Modeller.Make(BuildStatue);

    /// <summary>A paper hat for festive days; its rim is at the origin.</summary>
    public static Model PaperHat { get; } = Modeller.Make(BuildPaperHat, Shading.Part);

    /// <summary>
    /// Static initialisers run in textual order, so this list has to stay below the three
    /// characters it reads.
    /// </summary>
    public static IReadOnlyList<Model> Models { get; } = [Hen.Model, BrownHen.Model, Chick.Model];

    /// <summary>
    /// Joint places are in metres and match the shapes in BuildHen: the leg joint at x -.08 and y
    /// .16 lies inside the leg, which runs from .02 to .18. Move a shape and its joint together, or
    /// the part will swing about the wrong point. The limbs listed are those at -x, while BuildHen
    /// binds shapes to both sides.
    /// </summary>
    private static Rig MakeRig() =>
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, .18f, 0),
            (J.Chest, 0, .24f, 0),
            (J.Head, 0, .42f, .12f),
            (J.ArmR, -.19f, .34f, .02f),
            (J.ForeR, -.22f, .28f, -.06f),
            (J.HandR, -.22f, .24f, -.12f),
            (J.LegR, -.08f, .16f, 0),
            (J.ShinR, -.08f, .09f, 0),
            (J.FootR, -.08f, .03f, 0),
            (J.Tool, -.22f, .24f, -.12f),
            (J.Pack, 0, .3f, -.2f),
            (J.Jaw, 0, .52f, .24f)
        );

    private static Geometry BuildHen(Color feathers)
    {
        // The warp lifts whatever lies further back than z -.1 by half the excess, so the rump at
        // -.27 rises by .085 towards the tail.
        var hen = Blob(.23f, .19f, .27f, feathers, .88f, 11, 7)
            .Warp(point => point with { Y = point.Y + MathF.Max(0, -point.Z - .1f) * .5f })
            .Move(0, .30f, 0);
        // Three tail feathers fan out at -26, 0 and 26 degrees. Each outline starts at y 0, so it
        // turns about its root before it is set on the rump.
        for (var i = 0; i < 3; i++)
            hen.Add(
                Extrude(.04f, 0, feathers.Times(.92f), new(-.04f, 0), new(.04f, 0), new(.05f, .17f), new(-.05f, .17f))
                    .Turn(-38, 0, (i - 1) * 26),
                0,
                .42f,
                -.20f
            );
        // Bind the body and tail now, before anything else is added. A later call would take in
        // the wings, legs and head as well, as the call in BuildGoldenHen does on purpose.
        hen.On(J.Chest);

        var head = Blob(.115f, .16f, .11f, feathers, .9f, 9, 6).Move(0, .53f, .15f);
        // A lathe grows along y; 90 degrees would point the beak straight ahead, and 96 dips it a
        // little. The red ball hangs below it.
        head.Add(Lathe(4, Beak, (.045f, 0), (0, .10f)).Turn(96, 0, 0), 0, .55f, .24f)
            .Add(Ball(.03f, .045f, .025f, Comb, 0), 0, .47f, .255f);
        // The middle lobe of the comb is the highest, at .69; its neighbours stand at .678.
        for (var i = 0; i < 3; i++)
            head.Add(Ball(.022f, .045f, .035f, Comb, 0), 0, .69f - MathF.Abs(i - 1) * .012f, .09f + i * .05f);
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.02f, .026f, .016f, Paints.Ink, 0), side.Sign * .085f, .575f, .21f);
            // The sign mirrors both turns, so on either side the brow's inner end is the lower
            // one. That makes the scowl.
            head.Add(
                Cube(.07f, .018f, .03f, feathers.Times(.8f), 0).Turn(0, side.Sign * 30, side.Sign * 24),
                side.Sign * .08f,
                .612f,
                .205f
            );
            // The wing is tilted about its own middle before it is moved out to the flank.
            var wing = Blob(.05f, .12f, .17f, feathers.Times(.94f), .85f, 8, 5)
                .Turn(14, 0, 0)
                .Move(side.Sign * .215f, .30f, -.03f);
            hen.Add(wing.On(side.Arm));
            var leg = Lathe(4, Beak, (.018f, .02f), (.02f, .18f)).Move(side.Sign * .08f, 0, 0).On(side.Leg);
            // The foot is .02 thick and centred at .012, so it rests just above the ground and its
            // top reaches the leg, which starts at .02.
            hen.Add(leg).Add(Cube(.09f, .02f, .12f, Beak, 0).Move(side.Sign * .08f, .012f, .03f).On(side.Foot));
        }
        return hen.Add(head.On(J.Head));
    }

    private static Geometry BuildPaperHat()
    {
        var hat = Lathe(6, Color.Hex(0xFF5A8A), (.11f, 0), (.07f, .13f), (0, .3f)).Flat();
        // The band has the same six sides as the cone and is a few thousandths wider, so it shows
        // evenly all round.
        hat.Add(Lathe(6, Color.Hex(0xFFE27A), (.085f, .09f), (.062f, .16f)).Flat());
        return hat.Add(Ball(.04f, Color.White, 0), 0, .31f, 0);
    }

    private static Geometry BuildHut()
    {
        // The legs end at .5 and the box starts at .45, so they run into it. The dark disc lies on
        // the front wall at z .525, half of the depth of 1.05.
        var hut = new Geometry();
        foreach (var x in (float[])[-.6f, .6f])
        {
            foreach (var z in (float[])[-.45f, .45f])
                hut.Add(Plank(.1f, .5f, .1f, 3), x, .25f, z);
        }
        hut.Add(Boards(1.4f, .8f, 1.05f, 6, 2), 0, .85f, 0);
        hut.Add(Lathe(10, Paints.Ink, (.2f, 0), (.2f, .02f)).Turn(90, 0, 0), 0, .82f, .525f);
        // Each roof board is .95 wide and tilted by 34 degrees. Its middle lies .38 from the
        // centre, so the two just overlap at the ridge.
        foreach (var side in (float[])[-1, 1])
            hut.Add(Cube(.95f, .09f, 1.35f, Paints.RoofRed.Times(.95f)).Turn(0, 0, side * -34), side * .38f, 1.45f, 0);
        // The ladder is steep: in front of the hut there has to be room for the player who has just paid for it.
        var ladder = Plank(.36f, .05f, .62f, 4);
        // The rungs are set while the board lies flat, at z -.21, -.07, .07 and .21, and then the
        // whole ladder is tipped up by 62 degrees. Its top leans on the hut near z .51.
        for (var i = 0; i < 4; i++)
            ladder.Add(Plank(.36f, .04f, .04f, 1), 0, .04f, (i - 1.5f) * .14f);
        return hut.Add(ladder.Turn(62, 0, 0), 0, .3f, .66f);
    }

    private static Geometry BuildVilla()
    {
        var villa = new HouseBuilder(Color.Hex(0xE88FA6), 11)
        {
            Width = 2.2f,
            Depth = 1.8f,
            Height = 1.3f,
            RoofHeight = 1.1f,
        }.Build();
        // Scale the house before the hen is added: her size and place are given in finished metres
        // and must not shrink by .9 as well.
        villa.Scale(.9f);
        return villa.Add(BuildGoldenHen().Scale(.8f), 0, 2.75f, .9f);
    }

    private static Geometry BuildPalace()
    {
        var palace = Cube(3.0f, .3f, 2.2f, Paints.CutStone, .05f)
            .Move(0, .15f, 0)
            .Add(Cube(2.5f, 1.5f, 1.7f, Paints.Plaster, .04f), 0, 1.0f, 0);
        foreach (var x in (float[])[-1, 1])
        {
            // The heights in these outlines are measured from the ground, so the tower is added at
            // y 0. The dome below works the same way.
            var tower = Lathe(8, Paints.Plaster, (.45f, .2f), (.42f, 2.2f))
                .Add(Lathe(8, Color.Hex(0xE88FA6), (.62f, 2.15f), (.6f, 2.25f), (0, 3.2f)));
            palace.Add(tower.Add(Lathe(5, Paints.Gold, (.05f, 3.1f), (.05f, 3.4f))), x * 1.35f, 0, .6f);
            palace.Add(HouseBuilder.BuildWindow().Scale(.75f), x * .72f, 1.1f, .86f);
        }
        palace.Add(
            Lathe(12, Color.Hex(0xE88FA6), (.85f, 1.75f), (.9f, 1.95f), (.75f, 2.4f), (.3f, 2.75f), (0, 2.85f))
                .Smooth(30)
        );
        palace.Add(HouseBuilder.BuildDoor(Color.Hex(0x8C3F6A)).Scale(.8f), 0, .3f, .84f);
        palace.Add(Cube(2.6f, .14f, 1.8f, Color.Hex(0xE88FA6), .03f), 0, 1.76f, 0);
        // The merlons are centred at 1.9 and reach down to 1.78, a little into the slab, whose top
        // is at 1.83.
        for (var i = 0; i < 6; i++)
            palace.Add(Cube(.24f, .24f, .16f, Paints.Plaster, .02f), (i - 2.5f) * .42f, 1.9f, .82f);
        foreach (var side in (float[])[-1, 1])
            palace.Add(BuildBanner(), side * .34f, 1.6f, .9f);
        return palace.Add(BuildGoldenHen(), 0, 2.8f, 0);
    }

    private static Geometry BuildOpera()
    {
        var opera = Cube(4.0f, .4f, 3.0f, Paints.CutStone, .06f)
            .Move(0, .2f, 0)
            .Add(Cube(3.3f, 2.0f, 2.2f, Paints.Plaster, .04f), 0, 1.4f, -.2f);
        // The columns stand on the plinth at .4 and end at 2.24, below the beam. Six of them, .58
        // apart, run from x -1.45 to 1.45.
        for (var i = 0; i < 6; i++)
            opera.Add(
                Lathe(8, Color.White.Times(.96f), (.17f, 0), (.13f, .12f), (.11f, 1.7f), (.18f, 1.84f)),
                (i - 2.5f) * .58f,
                .4f,
                1.1f
            );
        opera.Add(Cube(3.6f, .2f, .7f, Paints.CutStone.Times(1.1f)), 0, 2.36f, 1.0f);
        opera.Add(Extrude(.5f, .03f, Paints.Plaster, new(-1.8f, 0), new(1.8f, 0), new(0, .8f)), 0, 2.45f, 1.0f);
        opera.Add(
            Lathe(14, Color.Hex(0x57A89A), (1.3f, 2.3f), (1.35f, 2.6f), (1.1f, 3.2f), (.55f, 3.65f), (0, 3.8f))
                .Smooth(28),
            0,
            0,
            -.2f
        );
        // Tonight and every night: the same aria.
        opera.Add(Ball(.2f, .27f, .08f, Paints.Gold, 1).Gloss(.8f), 0, 2.76f, 1.26f);
        foreach (var side in (float[])[-1, 1])
        {
            opera.Add(Cube(3.7f, .08f, .08f, Paints.Gold, 0), 0, 2.4f + side * .08f, 1.36f);
            opera.Add(BuildBanner().Scale(1.5f), side * 1.86f, 2.1f, .95f);
        }
        // The hall is 2.2 deep and centred at z -.2, so its front is at .9; the red panels at .92
        // stand just proud of it.
        for (var i = 0; i < 3; i++)
            opera.Add(Cube(.62f, 1.3f, .06f, Color.Hex(0xB0384A)), (i - 1) * 1.0f, 1.05f, .92f);
        return opera.Add(BuildGoldenHen().Scale(1.7f), 0, 3.7f, -.2f);
    }

    private static Geometry BuildOperaSteps()
    {
        var steps = new Geometry();
        // The first piece of carpet lies on the opera's plinth, whose top is at .4. Each later one
        // lies on a stone step: piece 1 is centred at .32 and step 0 ends at .33, so the red shows
        // .015 above the stone.
        for (var i = 0; i < 4; i++)
            steps.Add(Cube(.9f, .05f, .34f, Color.Hex(0xC2334A), 0), 0, .42f - i * .1f, 1.34f + i * .26f);
        for (var i = 0; i < 3; i++)
            steps.Add(Cube(4.0f - i * .2f, .1f, .3f, Paints.CutStone), 0, .28f - i * .1f, 1.6f + i * .26f);
        return steps;
    }

    /// <summary>A banner that hangs from the origin: an egg on red.</summary>
    private static Geometry BuildBanner()
    {
        // The outline hangs down from y 0, so the place given by the caller is the upper edge. The
        // point at -.5 between two at -.62 cuts the swallowtail.
        var banner = Extrude(
            .03f,
            0,
            Color.Hex(0xC2334A),
            new(-.13f, 0),
            new(-.13f, -.62f),
            new(0, -.5f),
            new(.13f, -.62f),
            new(.13f, 0)
        );
        return banner.Add(Ball(.07f, .1f, .03f, Paints.Paper, 0), 0, -.24f, .02f);
    }

    /// <summary>
    /// Mixing in .15 of the old colour keeps eyes, beak and comb faintly visible in the gold.
    /// Binding everything to the root replaces the limb joints, because a building has no hen's rig
    /// to move them.
    /// </summary>
    private static Geometry BuildGoldenHen() =>
        BuildHen(Paints.Gold).Paint((_, _, color) => Paints.Gold.Mix(color, .15f)).Gloss(.8f).On(J.Root);

    private static Geometry BuildStatue()
    {
        // The base ends at .3 and the block on it at 1.3, which is where the hen's feet go. The
        // gold plate is centred at z .51, just in front of the block's face at .5.
        var statue = Cube(1.3f, .3f, 1.3f, Paints.CutStone.Times(.9f), .05f)
            .Move(0, .15f, 0)
            .Add(Cube(1.0f, 1.0f, 1.0f, Paints.CutStone, .05f), 0, .8f, 0);
        statue.Add(Cube(.7f, .34f, .04f, Paints.Gold, .01f), 0, .8f, .51f);
        return statue.Add(BuildGoldenHen().Scale(2.6f), 0, 1.3f, 0);
    }
}
