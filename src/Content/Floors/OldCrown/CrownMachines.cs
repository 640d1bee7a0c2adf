/*
 * Builds the things in the royal tomb that move, and their guard: a king on a plinth, a
 * fire-breathing lion with a loose jaw, a bed of spikes under a plate, and a sleeper in a
 * nightcap. The properties hand builder methods to Modeller.Make or to a Character, and the
 * builders join simple shapes in metres, with y up and the front towards positive z. A moving part
 * is a model of its own, built round its pivot, and a Place property says where it belongs. Those
 * places repeat numbers from the builders by hand, so both must change together.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The things that turn, spit and rise in the Old Crown, and the guard who should watch over them.</summary>
[Content]
public static class CrownMachines
{
    /// <summary>
    /// Static initialisers run from top to bottom, so the colours stand above the models: a builder
    /// that ran inside Make would otherwise find them unset. Reading OldCrown.Sand also makes that
    /// class set up its own fields first.
    /// </summary>
    private static readonly Color Sand = OldCrown.Sand;
    private static readonly Color Blue = OldCrown.Blue;
    private static readonly Color Marble = Color.Hex(0xC9B6A4);

    /// <summary>A round plinth with a golden mark at each quarter.</summary>
    public static Model StatuePlinth { get; } = Modeller.Make(BuildPlinth);

    /// <summary>
    /// The king in his dressing gown, looking for the light switch. Turns about y on its plinth, at
    /// <see cref="StatuePlace"/>.
    /// </summary>
    public static Model Statue { get; } = Modeller.Make(BuildStatue);
    /// <summary>
    /// The plinth's profile ends at a height of .62, so the king's feet, at y 0 in his own model,
    /// rest on its top.
    /// </summary>
    public static Vector3 StatuePlace { get; } = WorldScale.ToObject(new(0, .62f, 0));

    /// <summary>The place of the lantern in the statue's hand, for its light.</summary>
    public static Vector3 StatueLanternPlace { get; } = WorldScale.ToObject(new(.5f, 1.22f, .95f));

    /// <summary>A lion without its jaw. It has just washed its mane.</summary>
    public static Model Lion { get; } = Modeller.Make(BuildLion);

    /// <summary>The lion's jaw. It turns about x at <see cref="LionJawPlace"/>: 50 degrees are wide open.</summary>
    public static Model LionJaw { get; } = Modeller.Make(BuildLionJaw, Shading.Part);
    /// <summary>
    /// The jaw is modelled with its hinge at the origin, so this one point serves as its position
    /// and as its pivot, measured in the lion's space.
    /// </summary>
    public static Vector3 LionJawPlace { get; } = WorldScale.ToObject(new(0, 1.42f, .5f));

    /// <summary>The place where fire leaves the lion, towards its front.</summary>
    public static Vector3 LionMouthPlace { get; } = WorldScale.ToObject(new(0, 1.4f, 1.05f));

    /// <summary>The plate over the spikes, 2.6 metres square, level with the ground.</summary>
    public static Model SpikePlate { get; } = Modeller.Make(BuildSpikePlate, Shading.None);

    /// <summary>Spikes: the points of smaller crowns. They wait <see cref="SpikeHeight"/> below the ground.</summary>
    public static Model Spikes { get; } = Modeller.Make(BuildSpikes, Shading.Part);
    /// <summary>
    /// PointHeight is in metres, this is in world units. The spikes reach from 0 to PointHeight, so
    /// when lowered by this much their tips are level with the ground.
    /// </summary>
    public static float SpikeHeight { get; } = PointHeight * WorldScale.UnitsPerMetre;

    /// <summary>A guard, on duty since the first dynasty, asleep since the second.</summary>
    public static Character SleepingGuard { get; } =
        new(
            "Sleeping Guard",
            new()
            {
                Legs = .40f,
                Torso = .54f,
                Girth = 1.16f,
                Depth = 1.24f,
                Limbs = .96f,
                Head = 1.1f,
                Stoop = .05f,
            },
            BuildGuard
        );

    /// <summary>
    /// Sets both the length of the spikes and the depth they wait at. As a constant it has its
    /// value before the static initialisers run, so it may stand below SpikeHeight.
    /// </summary>
    private const float PointHeight = 1.05f;

    private static Geometry BuildPlinth()
    {
        var plinth = Lathe(14, Sand.Times(.9f), (1.0f, 0), (1.0f, .22f), (.86f, .3f), (.86f, .56f), (.94f, .62f));
        // Jitter comes before the marks and the band are added, so that it touches the stone
        // alone.
        plinth.Jitter(.05f);
        for (var quarter = 0; quarter < 4; quarter++)
        {
            // The triangle is drawn upright and then laid flat.
            var mark = Extrude(.06f, 0, Paints.Gold, new(-.16f, 0), new(.16f, 0), new(0, .24f))
                .Turn(90, 0, 0)
                .Glow(.15f);
            // The mark is moved out to the rim first and turned second, so the turn carries it
            // round the plinth's axis, to 0, 90, 180 and 270 degrees.
            plinth.Add(mark.Move(0, .25f, .86f).Turn(0, quarter * 90, 0));
        }
        // Drop takes away the faces that look up or down and leaves an open band. Its radius of
        // .87 keeps it just clear of the .86 shaft, as two surfaces in one place would flicker.
        return plinth.Add(Lathe(14, Blue, (.87f, .38f), (.87f, .5f)).Drop((_, normal) => MathF.Abs(normal.Y) > .5f));
    }

    private static Geometry BuildStatue()
    {
        var king = Lathe(10, Marble, (.56f, 0), (.5f, .3f), (.46f, .9f), (.34f, 1.25f)).Smooth(30);
        king.Add(Cube(.16f, 1.16f, .1f, Marble.Times(1.15f), .02f).Turn(-6, 0, 0), 0, .62f, .46f);
        // The robe is about .47 wide here, so a sash of .5 stands a little proud of it.
        king.Add(Lathe(10, Blue, (.5f, .72f), (.5f, .84f)).Drop((_, normal) => MathF.Abs(normal.Y) > .5f));
        king.Add(Blob(.33f, .31f, .31f, Marble.Times(1.08f), .8f, 10, 6), 0, 1.5f, .04f);
        king.Add(Ball(.09f, Marble.Times(1.2f), 0), 0, 1.46f, .36f);
        foreach (var side in (float[])[-1, 1])
        {
            king.Add(
                Cube(.13f, .03f, .05f, Marble.Times(.45f), 0).Turn(0, side * 16, side * 6),
                side * .13f,
                1.55f,
                .32f
            );
            king.Add(OldCrown.BuildSlipper(Blue).Turn(0, side * 10, 0), side * .2f, 0, .46f);
        }
        king.Add(Blob(.17f, .12f, .1f, Marble.Times(.95f), .7f, 8, 4), 0, 1.32f, .32f);
        var crown = Lathe(10, Paints.Gold, (.27f, 0), (.3f, .2f));
        // Five points, 72 degrees apart, close the circle. They start at .18, just under the rim
        // at .2, so no gap shows.
        for (var i = 0; i < 5; i++)
            crown.Add(Lathe(4, Paints.Gold, (.09f, .18f), (0, .4f)).Move(0, 0, .26f).Turn(0, i * 72, 0));
        // The points are already part of the crown here, so the gloss and the tilt take them
        // along.
        king.Add(crown.Gloss(.8f).Turn(-6, 0, 8), .03f, 1.72f, 0);

        // One hand in front of him, one behind his back with the bill.
        king.Add(
            Tube(
                7,
                Marble.Times(1.05f),
                (new(.32f, 1.12f, 0), .15f),
                (new(.48f, 1.04f, .4f), .13f),
                (new(.5f, 1.3f, .86f), .09f)
            )
        );
        king.Add(
            Tube(7, Marble, (new(-.32f, 1.12f, 0), .15f), (new(-.52f, .8f, -.1f), .13f), (new(-.2f, .74f, -.46f), .09f))
        );
        king.Add(Cube(.34f, .5f, .04f, Paints.Paper, 0).Turn(0, 0, 10), -.1f, .66f, -.56f);
        // StatueLanternPlace has the same x and z as this lantern and lies .22 lower. Move the
        // lantern, and the light has to follow.
        return king.Add(Lantern(Color.Hex(0xFFD070)).Scale(1.35f), .5f, 1.44f, .95f);
    }

    private static Geometry BuildLion()
    {
        var stone = Color.Hex(0xD2A971);
        var lion = Cube(1.4f, .4f, 1.9f, Sand.Times(.85f), .05f).Move(0, .2f, 0);
        // The band is .04 wider and longer than the base, so it stands out by .02 on each side.
        lion.Add(Cube(1.44f, .12f, 1.94f, Blue, 0), 0, .3f, 0);
        lion.Add(Blob(.5f, .6f, .56f, stone, .75f, 10, 6).Turn(-22, 0, 0), 0, .92f, -.28f);
        foreach (var side in (float[])[-1, 1])
        {
            lion.Add(Blob(.15f, .42f, .17f, stone.Times(1.06f), .7f, 8, 5), side * .26f, .76f, .4f);
            lion.Add(Blob(.19f, .11f, .26f, stone.Times(1.12f), .7f, 8, 4), side * .27f, .48f, .56f);
            lion.Add(Blob(.25f, .3f, .42f, stone.Times(.95f), .75f, 8, 5), side * .42f, .62f, -.42f);
        }
        lion.Add(
            Tube(6, stone, (new(.3f, .5f, -.8f), .08f), (new(.66f, .62f, -.6f), .08f), (new(.72f, .9f, -.4f), .07f))
        );

        lion.Add(Blob(.66f, .62f, .34f, Color.Hex(0xA8663C), .8f, 11, 6), 0, 1.56f, .06f);
        lion.Add(Blob(.4f, .38f, .4f, stone.Times(1.1f), .8f, 10, 6), 0, 1.62f, .3f);
        lion.Add(Blob(.25f, .14f, .24f, Color.Hex(0xF0D3A4), .7f, 9, 5), 0, 1.54f, .62f);
        lion.Add(Cube(.15f, .09f, .08f, Paints.Ink, .02f), 0, 1.64f, .84f);
        // The glowing throat is as high as LionMouthPlace but .43 further back, so the fire starts
        // in front of it.
        lion.Add(Ball(.17f, .09f, .22f, Color.Hex(0xFF7A1E), 0).Glow(1), 0, 1.4f, .62f);
        foreach (var side in (float[])[-1, 1])
        {
            lion.Add(Ball(.07f, .08f, .04f, Color.Hex(0xFFC24A), 0).Glow(.8f), side * .17f, 1.76f, .64f);
            lion.Add(Cube(.24f, .06f, .1f, Color.Hex(0x8A4E30), 0).Turn(0, 0, side * -16), side * .18f, 1.88f, .62f);
        }
        // Curlers all round the mane.
        for (var i = 0; i < 7; i++)
        {
            // The curler is made standing and turned to lie along z, so that its round end faces
            // the front.
            var curler = Lathe(8, i % 2 == 0 ? Color.Hex(0x6FC2E8) : Color.Hex(0xF08AB0), (.13f, -.2f), (.13f, .2f))
                .Turn(90, 0, 0);
            // Lifted by .62 and then turned about z, the seven curlers fan out from -108 to 108
            // degrees in steps of 36, with the fourth on top. The space under the chin stays free
            // for the jaw.
            lion.Add(curler.Move(0, .62f, 0).Turn(0, 0, (i - 3) * 36), 0, 1.58f, .12f);
        }
        return lion;
    }

    private static Geometry BuildLionJaw()
    {
        // The origin is the hinge, and the jaw lies in front of it. If the shape were centred
        // instead, it would spin on the spot rather than drop open.
        var jaw = Blob(.2f, .08f, .24f, Color.Hex(0xE4C08C), .65f, 9, 4).Move(0, -.04f, .2f);
        foreach (var side in (float[])[-1, 1])
            jaw.Add(Lathe(4, Color.White, (.035f, 0), (0, .12f)), side * .11f, .02f, .34f);
        return jaw;
    }

    private static Geometry BuildSpikePlate()
    {
        const float Half = 1.3f;

        // The top of this cube is at .04 and that of the blue one at .05. The gold rings end at
        // .07 and the dark holes at .075, so each layer shows above the one before.
        var plate = Cube(Half * 2, .06f, Half * 2, Sand.Times(.72f), 0).Move(0, .01f, 0);
        plate.Add(Cube(Half * 1.84f, .03f, Half * 1.84f, Blue.Times(.7f), 0), 0, .035f, 0);
        foreach (var place in SpikePlaces())
            plate
                .Add(Lathe(8, Paints.Gold.Times(.8f), (.2f, .04f), (.2f, .07f)), place)
                .Add(Lathe(8, Paints.Ink, (.14f, .06f), (.14f, .075f)), place);
        return plate;
    }

    private static Geometry BuildSpikes()
    {
        var spikes = new Geometry();
        foreach (var place in SpikePlaces())
        {
            // The widest part, .12 or .125 with the wax band, is narrower than the .14 holes
            // painted on the plate.
            var spike = Lathe(5, Paints.Gold, (.11f, 0), (.12f, PointHeight * .55f), (0, PointHeight)).Gloss(.8f);
            spikes.Add(spike.Add(Lathe(5, Paints.Wax, (.125f, .3f), (.125f, .42f))), place);
        }
        return spikes;
    }

    /// <summary>
    /// The plate and the spikes both take their places from here, which keeps every hole over its
    /// spike. The index is split into column and row: 5 gives column 2 and row 1, so x is .74 and z
    /// is 0.
    /// </summary>
    private static IEnumerable<Vector3> SpikePlaces()
    {
        for (var i = 0; i < 9; i++)
            yield return new((i % 3 - 1) * .74f, 0, (i / 3 - 1) * .74f);
    }

    /// <summary>
    /// The figure puts the parts on the body. What goes to OnChest, OnHead and InHand is therefore
    /// built round its own origin and not at its final height.
    /// </summary>
    private static Geometry BuildGuard(Figure figure)
    {
        var linen = Color.Hex(0xE6D5B4);
        var guard = figure.BuildLegs(linen).Add(figure.BuildHips(linen)).Add(figure.BuildTorso(Blue));
        guard.Add(figure.BuildFeet(_ => OldCrown.BuildSlipper(Color.Hex(0xB8427A)).Scale(.8f)));
        guard.Add(figure.BuildArms(Blue.Times(1.1f))).Add(figure.BuildHands(linen)).Add(figure.BuildCuffs(Paints.Gold));
        foreach (var height in (float[])[.12f, .26f, .40f])
            guard.Add(figure.OnChest(Ball(.035f, Paints.Gold, 0).Move(0, height, .29f)));
        guard.Add(figure.OnChest(Lathe(10, Paints.Gold, (.335f, .04f), (.335f, .10f)).Scale(1, 1, .82f)));

        guard.Add(figure.OnHead(BuildSleepingHead(linen))).Add(figure.InHand(BuildHalberd()));
        return guard;
    }

    private static Geometry BuildSleepingHead(Color linen)
    {
        var head = Blob(.26f, .26f, .24f, linen, .82f, 12, 8).Move(0, .2f, 0);
        // Two bandages, tilted against each other. Squeezed to .94, the radius of .262 becomes
        // .246 in depth, just over the head's own .26 by .24. The caps are dropped before the
        // tilt, while they still look straight up and down.
        foreach (var (height, tilt) in ((float, float)[])[(.09f, 9), (.31f, -7)])
            head.Add(
                Lathe(12, linen.Times(.82f), (.262f, -.02f), (.262f, .02f))
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .5f)
                    .Scale(1, 1, .94f)
                    .Turn(0, 0, tilt),
                0,
                height,
                0
            );
        foreach (var side in (float[])[-1, 1])
            head.Add(Cube(.12f, .028f, .03f, Paints.Ink, 0).Turn(0, side * 18, side * 10), side * .1f, .215f, .235f);
        head.Add(Ball(.07f, Color.Hex(0xE9A98C)), 0, .165f, .26f).Add(Faces.Moustache(Color.White, 1.1f));

        // A nightcap on top of the helmet, as the regulations say.
        head.Add(Lathe(12, Paints.Gold, (.31f, .3f), (.32f, .34f), (.27f, .42f)).Gloss(.8f));
        (Vector3, float)[] cap =
        [
            (new(0, .38f, 0), .26f),
            (new(.04f, .56f, -.03f), .19f),
            (new(.2f, .66f, -.06f), .11f),
            (new(.38f, .5f, -.04f), .05f),
        ];
        // The cap starts inside the helmet, climbs to .66 and sinks again to .5 while it thins
        // from .26 to .05, so it flops to one side. The bobble hangs just under its tip.
        return head.Add(Tube(9, Color.Hex(0xB8427A), cap)).Add(Ball(.075f, Paints.Paper, 0), .4f, .43f, -.04f);
    }

    private static Geometry BuildHalberd()
    {
        // The shaft runs from -.85 to .95 around the origin, which is the point InHand receives as
        // the grip.
        var halberd = Lathe(6, Paints.Wood, (.03f, -.85f), (.03f, .95f));
        halberd.Add(
            Extrude(.04f, 0, Paints.IronHigh, new(.02f, 0), new(.26f, -.1f), new(.3f, .2f), new(.02f, .18f)),
            0,
            .7f,
            0
        );
        return halberd.Add(Lathe(4, Paints.Gold, (.06f, .94f), (0, 1.24f)));
    }
}
