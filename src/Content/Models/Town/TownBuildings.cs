/*
 * Builds the town's houses, workshops, stall and tent as meshes, with the ground at y = 0. Plain
 * houses come complete from HouseBuilder; the smithy and the tavern take only some of its parts
 * and supply their own walls, while the stall, the tower and the tent are put together from basic
 * shapes. Small builders for awnings, hanging signs, anvils and umbrellas are shared between them.
 * Add changes the geometry it is called on, so passes over a whole mesh, such as the tent's
 * stripes and the tower's lean, depend on what has been added before them.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The houses of Lower Tuppence; their doors look to +z.</summary>
[Content]
public static class TownBuildings
{
    /// <summary>
    /// Stands above the models because static initialisers run from top to bottom; a build started
    /// during initialisation would otherwise find it unset.
    /// </summary>
    private static readonly Color Cream = Color.Hex(0xFFF3DE);

    /// <summary>
    /// Sets no Door and so keeps HouseBuilder's own door colour, unlike the blue and yellow houses.
    /// </summary>
    public static Model HouseRed { get; } =
        Modeller.Make(() => new HouseBuilder(Paints.RoofRed, 1).Build(), Shading.Building);

    public static Model HouseBlue { get; } =
        Modeller.Make(
            () => new HouseBuilder(Paints.RoofBlue, 2) { Door = Color.Hex(0x3F7F6A) }.Build(),
            Shading.Building
        );

    public static Model HouseYellow { get; } =
        Modeller.Make(
            () => new HouseBuilder(Paints.RoofYellow, 3) { Door = Color.Hex(0x4F6F9E) }.Build(),
            Shading.Building
        );

    /// <summary>Barnaby's stall: he stands behind the counter, customers in front of it.</summary>
    public static Model Stall { get; } = Modeller.Make(BuildStall);

    /// <summary>Hetta's smithy: open to the front, the fire inside glows.</summary>
    public static Model Smithy { get; } = Modeller.Make(BuildSmithy, Shading.Building);

    /// <summary>An anvil on its stump; a smith stands behind it.</summary>
    public static Model Anvil { get; } = Modeller.Make(BuildAnvil);

    /// <summary>"The Empty Purse".</summary>
    public static Model Tavern { get; } = Modeller.Make(BuildTavern, Shading.Building);

    /// <summary>Ambrose's tower: leaning, with the rest of its second roof.</summary>
    public static Model Tower { get; } = Modeller.Make(BuildTower, Shading.Building);
    public static Model LostProperty { get; } = Modeller.Make(BuildLostProperty, Shading.Building);

    /// <summary>The tent of Nurse Nettle.</summary>
    public static Model NurseTent { get; } = Modeller.Make(BuildNurseTent, Shading.Building);

    /// <summary>
    /// Lays count strips side by side, centred on x = 0, with the front edge towards +z. An odd
    /// count begins and ends with the stripe colour; a count of zero gives an empty geometry.
    /// </summary>
    internal static Geometry Awning(float width, float depth, Color stripe, int count)
    {
        var awning = new Geometry();
        var each = width / count;
        for (var i = 0; i < count; i++)
        {
            var color = i % 2 == 0 ? stripe : Cream;
            // The middle of strip i. For width 2.9 and count 7 a strip is about .414 wide, and the
            // middles run from -1.243 to 1.243.
            var x = (i + .5f) * each - width / 2;
            awning.Add(Cube(each, .08f, depth, color, .025f), x, 0, 0);
            var flap = Extrude(
                .05f,
                0,
                color,
                new(-each / 2, 0),
                new(-each * .3f, -.2f),
                new(each * .3f, -.2f),
                new(each / 2, 0)
            );
            awning.Add(flap, x, .02f, depth / 2);
        }
        // Tilts strips and flaps together, lowering the front. The posts or wall beneath must
        // allow for the slope: the stall's back posts are 2.6 high, its front ones 2.15.
        return awning.Turn(15, 0, 0);
    }

    /// <summary>
    /// The origin is the wall end of the arm, which reaches .8 towards +z. Pass a sign that looks
    /// to +z: it is turned with the board to look to +x and set .05 out, just proud of the board's
    /// surface at .035.
    /// </summary>
    private static Geometry HangingSign(Geometry sign)
    {
        var arm = Cube(.06f, .06f, .8f, Paints.IronLow, 0).Move(0, 0, .4f);
        arm.Add(Cube(.7f, .56f, .07f, Paints.WoodHigh, .02f).Turn(0, 90, 0), 0, -.42f, .42f);
        return arm.Add(sign.Turn(0, 90, 0), .05f, -.42f, .42f);
    }

    private static Geometry BuildStall()
    {
        var stall = new Geometry();
        // The awning keeps back, so that the person behind the counter is seen from above.
        foreach (var x in (float[])[-1, 1])
        {
            stall.Add(Plank(.13f, 2.15f, .13f, 6), x * 1.25f, 1.07f, -.1f);
            stall.Add(Plank(.13f, 2.6f, .13f, 4), x * 1.25f, 1.3f, -1.4f);
        }
        // The counter's middle is at .85 and it is .12 thick, so its top is at .91, the height
        // used for the scales and the till below. Change them together.
        stall.Add(Plank(2.7f, .12f, .8f, 3, .03f), 0, .85f, .42f).Add(Boards(2.5f, .74f, .07f, 7, 1), 0, .42f, .74f);
        stall.Add(Awning(2.9f, 1.9f, Color.Hex(0xE9503F), 7), 0, 2.42f, -.78f);
        stall.Add(BuildScales(), -.8f, .91f, .42f).Add(BuildTill(), .85f, .91f, .38f);
        for (var i = 0; i < 7; i++)
        {
            var color =
                i % 3 == 0 ? Paints.Amber
                : i % 3 == 1 ? Color.Hex(0x4FA8FF)
                : Paints.Violet;
            var lump = Solid
                .Rock(new(.1f), 9, i)
                .Paint((_, normal, _) => color.Times(.85f + .2f * normal.Y))
                .Glow(.3f)
                .Gloss(.7f);
            // Integer division makes two layers: lumps 0 to 3 lie at .97, lumps 4 to 6 at 1.08.
            // Lump 5, for example, is violet and lies at x = -.06, y = 1.08, z = .55.
            stall.Add(lump, -.22f + i % 4 * .16f, .97f + i / 4 * .11f, .42f + i % 2 * .13f);
        }
        // A coin as large as a wheel says from afar what is bought here.
        stall.Add(BuildCoin().Turn(-28, 0, 0), 0, 2.72f, .2f);
        return stall
            .Add(MineProps.BuildCrate().Turn(0, 12, 0), -1.75f, 0, .1f)
            .Add(MineProps.BuildCrate().Scale(.8f).Turn(0, -20, 0), -1.7f, .68f, .1f);
    }

    private static Geometry BuildCoin()
    {
        var coin = Lathe(14, Paints.Gold, (.44f, -.05f), (.48f, 0), (.44f, .05f), (.36f, .05f), (.34f, .02f));
        var star = new Vector2[10];
        for (var i = 0; i < star.Length; i++)
        {
            // The sine goes to x and the cosine to y, so the first point is at the top. Negating x
            // makes the outline run anticlockwise, like the other outlines given to Extrude here.
            // Even points are tips at .27, odd ones notches at .12, which needs an even number of
            // points.
            var (x, y) = MathF.SinCos(i * MathF.Tau / star.Length);
            star[i] = new Vector2(-x, y) * (i % 2 == 0 ? .27f : .12f);
        }
        // The amber disc, .35 in radius, closes the gold ring, whose profile stops at .34. The
        // coin is turned upright before the star is added, because the star is already drawn
        // facing +z.
        coin = coin.Add(Lathe(14, Paints.Amber, (.35f, 0), (.35f, .02f), (0, .025f))).Turn(90, 0, 0);
        return coin.Add(Extrude(.04f, 0, Paints.Gold.Times(1.1f), star), 0, 0, .04f).Gloss(.6f);
    }

    private static Geometry BuildScales()
    {
        var scales = Lathe(8, Paints.Gold, (.15f, 0), (.15f, .03f), (.025f, .06f), (.025f, .5f), (0, .55f));
        scales.Add(Cube(.58f, .03f, .03f, Paints.Gold, 0).Turn(0, 0, 8), 0, .47f, 0);
        // The beam is tilted by 8 degrees, which lifts or lowers a point .27 from the middle by
        // about .04. The pans follow it, so the one at +x hangs higher.
        foreach (var side in (float[])[-1, 1])
            scales.Add(Lathe(8, Paints.Gold.Times(.9f), (.05f, -.04f), (.13f, 0)), side * .27f, .25f + side * .04f, 0);
        return scales;
    }

    private static Geometry BuildTill()
    {
        var till = Cube(.5f, .26f, .42f, Color.Hex(0x8C3F52), .03f).Move(0, .13f, 0);
        till.Add(Cube(.46f, .2f, .2f, Paints.Gold).Turn(-24, 0, 0), 0, .34f, -.06f);
        till.AddFine(Cube(.34f, .1f, .06f, Paints.Paper, 0), 0, .48f, -.14f);
        // The crank starts on the side of the case, at x = .25, and the knob sits just beyond its
        // far end.
        return till.Add(Bar(new(.25f, .2f, .05f), new(.36f, .34f, .05f), .018f, Paints.IronLow))
            .Add(Ball(.035f, Paints.Ink, 0), .37f, .36f, .05f);
    }

    /// <summary>
    /// Uses the builder's foundation, frame, roof and gable but not its Build, and adds only a back
    /// and a left wall, so the front and the right side stay open. The floor is at .4, which is why
    /// that height returns for the things standing on it.
    /// </summary>
    private static Geometry BuildSmithy()
    {
        var builder = new HouseBuilder(Color.Hex(0x6E7387), 5)
        {
            Width = 3.6f,
            Depth = 2.6f,
            Height = 2.0f,
            RoofHeight = 1.5f,
        };
        var smithy = builder
            .BuildFoundation()
            .Add(builder.BuildFrame())
            .Add(builder.BuildRoof())
            .Add(builder.BuildGable());
        // Two units high around 1.4, so it stands from the floor at .4 to 2.4. Both walls end
        // flush with the builder's Width and Depth and must be changed with them.
        smithy.Add(Cube(3.5f, 2.0f, .2f, Paints.CutStone.Times(.8f), .03f), 0, 1.4f, -1.2f);
        smithy.Add(Cube(.2f, 2.0f, 2.4f, Paints.CutStone.Times(.85f), .03f), -1.7f, 1.4f, 0);

        // The forge is modelled round its own origin and moved into place as a whole afterwards,
        // so the coals and the hood use local heights.
        var forge = Cube(1.3f, .8f, .9f, Paints.CutStone.Times(.7f), .06f).Move(0, .4f, 0);
        forge.Add(Cube(1.0f, .06f, .62f, Color.Hex(0xFF6A1E), 0).Glow(1), 0, .82f, 0);
        // Even coals are flame-coloured and glow, odd ones are dark. They spread from -.35 to .35
        // in x, while z cycles through -.15, 0 and .15; coal 4 glows at x = .21, z = 0.
        for (var i = 0; i < 6; i++)
            forge.Add(
                Solid.Rock(new(.1f), 8, i).Paint(i % 2 == 0 ? Paints.Flame : Paints.Ink).Glow(i % 2 == 0 ? .9f : 0),
                -.35f + i * .14f,
                .87f,
                i % 3 * .15f - .15f
            );
        // A lathe with four sides has its corners on the axes; the turn of 45 degrees sets its
        // sides parallel to the forge.
        forge.Add(Lathe(4, Paints.CutStone.Times(.75f), (.85f, 1.4f), (.35f, 2.3f)).Turn(0, 45, 0));
        smithy.Add(forge, -.85f, .4f, -.1f);
        // Spans 2.55 to 4.45, starting below the hood's top, which is at 2.7 once the forge stands
        // on the floor. The cap is centred on the upper end.
        smithy.Add(Cube(.7f, 1.9f, .7f, Paints.CutStone.Times(.85f), .05f), -.85f, 3.5f, -.5f);
        smithy.Add(Cube(.86f, .2f, .86f, Paints.CutStone, .05f), -.85f, 4.45f, -.5f);

        smithy.Add(BuildAnvil(), 1.05f, .4f, .45f).Add(MineProps.BuildBarrel().Scale(.9f), 1.3f, .4f, -.7f);
        for (var i = 0; i < 3; i++)
            smithy.Add(
                Tools.PickHead(Paints.Iron, Paints.IronHigh).Turn(0, 90, 0).Scale(.62f),
                -.1f + i * .62f,
                1.85f,
                -1.02f
            );
        return smithy.Add(
            HangingSign(Tools.PickHead(Paints.Iron, Paints.IronHigh).Turn(0, 90, 0).Scale(.6f)),
            1.95f,
            2.5f,
            1.2f
        );
    }

    /// <summary>
    /// Shared by the model of its own and the smithy, each call making fresh geometry. The pieces
    /// stack without gaps: the stump ends at .42, the foot at .58, the body at .74. The horn is a
    /// cone turned to point to -x, starting just inside the body.
    /// </summary>
    internal static Geometry BuildAnvil()
    {
        var anvil = Lathe(8, Paints.WoodLow, (.26f, 0), (.24f, .42f))
            .Add(Cube(.30f, .16f, .22f, Paints.IronLow, .03f), 0, .5f, 0);
        anvil.Add(Cube(.62f, .16f, .26f, Paints.Iron, .03f), 0, .66f, 0);
        return anvil.Add(Lathe(7, Paints.Iron, (.09f, 0), (.01f, .3f)).Turn(0, 0, 90), -.3f, .67f, 0);
    }

    private static Geometry BuildTavern()
    {
        var ground = new HouseBuilder(Color.Hex(0xA8455A), 7)
        {
            Width = 4.2f,
            Depth = 3.2f,
            Height = 3.3f,
            RoofHeight = 1.9f,
        };
        // The walls are one block of the same size as the builder's, with its middle at .4 + 3.3 /
        // 2 = 2.05. The numbers are repeated by hand, so a new Width, Depth or Height must be
        // entered here as well, or the frame and the roof no longer fit.
        var tavern = ground.BuildFoundation().Add(Cube(4.2f, 3.3f, 3.2f, ground.Plaster, .04f), 0, 2.05f, 0);
        tavern.Add(ground.BuildFrame()).Add(ground.BuildGable()).Add(ground.BuildRoof());
        tavern.Add(Plank(4.5f, .24f, .3f, 5, .04f), 0, 2.1f, 1.66f);
        tavern.Add(HouseBuilder.BuildDoor(Color.Hex(0x3F6F8C)).Scale(1.15f), 0, .4f, 1.6f);
        // Gives each half two front windows and two on its side wall. Turning by side * 90 makes
        // the latter look outwards, and 2.12 puts them just outside the wall at 2.1.
        foreach (var side in (float[])[-1, 1])
        {
            tavern.Add(HouseBuilder.BuildWindow().Scale(1.1f), side * 1.35f, 1.35f, 1.62f);
            tavern.Add(HouseBuilder.BuildWindow(), side * 1.1f, 2.85f, 1.62f);
            tavern.Add(HouseBuilder.BuildWindow().Turn(0, side * 90, 0), side * 2.12f, 2.75f, 0);
            tavern.Add(HouseBuilder.BuildWindow().Turn(0, side * 90, 0), side * 2.12f, 1.4f, 0);
        }
        tavern.Add(HouseBuilder.BuildChimney().Scale(1.15f), 1.1f, 3.7f, -.7f);
        tavern.Add(MineProps.BuildBarrel().Scale(1.1f), -1.9f, 0, 2.0f).Add(MineProps.BuildBarrel(), -2.45f, 0, 1.7f);
        // Squeezed to about a third of its depth so that it lies almost flat on the sign board.
        var purse = Lathe(8, Color.Hex(0x9A5A36), (.02f, -.2f), (.16f, -.12f), (.17f, .02f), (.06f, .12f), (.12f, .2f))
            .Scale(1, 1, .35f)
            .Smooth(40);
        return tavern.Add(HangingSign(purse), .95f, 2.4f, 1.75f);
    }

    /// <summary>
    /// Everything is placed as if the tower stood straight; the warp at the end bends it. Give new
    /// parts their upright positions and add them before that step.
    /// </summary>
    private static Geometry BuildTower()
    {
        var tower = Lathe(8, Paints.CutStone.Times(.82f), (1.5f, 0), (1.42f, .5f), (1.3f, .6f));
        tower.Add(Lathe(8, Paints.Plaster, (1.28f, .5f), (1.12f, 3.6f)).Jitter(.03f));
        tower.Add(Lathe(8, Paints.Wood, (1.15f, 3.5f), (1.5f, 3.8f), (1.5f, 3.95f)));
        tower.Add(Lathe(8, Color.Hex(0xE7D3F0), (1.4f, 3.9f), (1.36f, 4.9f)).Jitter(.03f, 4));
        tower.Add(
            Lathe(8, Color.Hex(0x7A54B0), (1.85f, 4.8f), (1.8f, 4.95f), (1.1f, 5.9f), (.5f, 7.1f), (0, 8.0f))
                .Jitter(.08f, 5)
        );
        // The tower has eight sides with their middles at 22.5 degrees and every 45 from there.
        // The upper wall's flat sides are about 1.28 from the axis, so 1.30 sets the windows just
        // in front. Moving before turning carries them round the tower.
        for (var i = 0; i < 4; i++)
            tower.Add(HouseBuilder.BuildWindow().Scale(.9f).Move(0, 4.42f, 1.30f).Turn(0, i * 90 + 22.5f, 0));
        // Where something has gone off: soot, a patch, a plank.
        tower.Add(
            Extrude(
                    .03f,
                    0,
                    Paints.Ink.Times(1.6f),
                    new(-.4f, -.2f),
                    new(-.1f, -.42f),
                    new(.35f, -.3f),
                    new(.5f, .1f),
                    new(.1f, .4f),
                    new(-.35f, .28f)
                )
                .Move(.1f, 2.9f, 1.1f)
                .Turn(0, 67.5f, 0)
        );
        // The planks lie at 1.14 and 1.18, the soot at 1.1, so the layers do not coincide. They
        // share its turn of 67.5 degrees, one side further round than the door.
        tower
            .Add(Plank(.9f, .14f, .06f, 3).Turn(0, 0, 24).Move(.1f, 2.85f, 1.14f).Turn(0, 67.5f, 0))
            .Add(Plank(.8f, .14f, .06f, 5).Turn(0, 0, -30).Move(.1f, 2.9f, 1.18f).Turn(0, 67.5f, 0));
        tower.Add(HouseBuilder.BuildDoor(Color.Hex(0x6A4A9E)).Turn(0, 22.5f, 0), .46f, .4f, 1.1f);
        var telescope = Lathe(8, Paints.Gold, (.12f, 0), (.12f, .5f), (.17f, .52f), (.17f, 1.1f))
            .Smooth(30)
            .Turn(56, 30, 0);
        tower.Add(telescope, 1.0f, 5.3f, .9f);
        // Shifts x by height alone, so parts at the same height move together and windows stay on
        // their walls. The lean starts above .6 and a sine adds a slight bend: at y = 8 the shift
        // is .518 - .063, about .455.
        return tower.Warp(point =>
            point with
            {
                X = point.X + MathF.Max(0, point.Y - .6f) * .07f + MathF.Sin(point.Y * .7f) * .10f,
            }
        );
    }

    private static Geometry BuildLostProperty()
    {
        var house = new HouseBuilder(Color.Hex(0x3F9E8C), 9)
        {
            Width = 3.4f,
            Door = Color.Hex(0xB5612F),
            Plaster = Color.Hex(0xF6E3D2),
        };
        var office = house.Build().Add(Awning(1.7f, .8f, Color.Hex(0x3F9E8C), 5), .8f, 2.2f, 1.7f);
        // The shelf is filled round its own origin and then set in front of the house, under the
        // awning, so its contents move with it.
        var shelf = Plank(1.3f, .08f, .5f, 3).Move(0, .6f, 0).Add(Plank(1.3f, .08f, .5f, 5), 0, .1f, 0);
        foreach (var side in (float[])[-1, 1])
            shelf.Add(Plank(.1f, .9f, .5f, 2), side * .62f, .45f, 0);
        shelf.Add(BuildUmbrella(Color.Hex(0xE0564A)).Turn(0, 0, 72), -.1f, .75f, .1f);
        shelf.Add(Lathe(8, Paints.Ink, (.24f, 0), (.24f, .03f), (.14f, .05f), (.15f, .32f)), .35f, .64f, 0);
        shelf
            .Add(Cube(.4f, .3f, .3f, Paints.Leather), -.3f, .3f, 0)
            .Add(Ball(.14f, Color.Hex(0xF1C84B), 1), .25f, .28f, .05f);
        office.Add(shelf, .85f, .05f, 1.85f);
        // Fans three umbrellas out: they tilt by -9, 0 and 9 degrees about x and by -12, 0 and 12
        // about z. The middle one stands at x = -1.45, the centre of the iron stand added below.
        foreach (var i in Enumerable.Range(0, 3))
            office.Add(
                BuildUmbrella(
                        i == 0 ? Paints.RoofBlue
                        : i == 1 ? Paints.Gold
                        : Color.Hex(0x8D6BD1)
                    )
                    .Turn(i * 9 - 9, 0, i * 12 - 12),
                -1.55f + i * .1f,
                .35f,
                1.75f
            );
        return office.Add(Lathe(8, Paints.Iron, (.16f, 0), (.2f, .55f)), -1.45f, 0, 1.75f);
    }

    /// <summary>
    /// The origin is on the shaft, .35 above its lower tip, so a height of .35 stands an upright
    /// umbrella on the ground.
    /// </summary>
    private static Geometry BuildUmbrella(Color cloth)
    {
        var umbrella = Lathe(5, Paints.WoodLow, (.018f, -.35f), (.018f, .55f));
        return umbrella.Add(Lathe(6, cloth, (.03f, -.2f), (.075f, .12f), (.02f, .5f)).Flat());
    }

    private static Geometry BuildNurseTent()
    {
        var cloth = Color.Hex(0xF7F1E6);
        var leaf = Color.Hex(0x4FA25A);
        var tent = new Geometry();
        for (var i = 0; i < 8; i++)
        {
            // Skips the panel that would look to +z, which leaves the entrance open.
            if (i == 0)
                continue;
            var panel = Extrude(
                .05f,
                0,
                i % 2 == 0 ? cloth : leaf.Mix(cloth, .35f),
                new(-.68f, 0),
                new(.68f, 0),
                new(.62f, 1.5f),
                new(-.62f, 1.5f)
            );
            // At 1.6 from the middle an eight-sided ring needs panels about 1.33 wide at the foot;
            // 1.36 lets them overlap slightly and closes the corners.
            tent.Add(panel.Move(0, 0, 1.6f).Turn(0, i * 45, 0));
        }
        tent.Add(
            Lathe(8, cloth, (1.95f, 1.4f), (1.9f, 1.52f), (.9f, 2.2f), (.12f, 3.0f))
                .Paint((point, normal, color) => color.Times(.96f + .04f * normal.Y))
        );
        var stripe = 0;
        // Recolours every second sloping roof face. The height and slope tests pick out the roof,
        // and because && stops early, stripe counts only faces that passed them. It runs before
        // the pole, the bed and the table are added, so they are not considered.
        tent.Each(face =>
        {
            if (face.Points.Length == 4 && tent.Middle(face).Y > 1.5f && tent.Normal(face).Y > .2f && stripe++ % 2 == 0)
                Array.Fill(face.Colors, leaf.Mix(cloth, .35f));
        });
        foreach (var side in (float[])[-1, 1])
        {
            // The flap is drawn with its straight edge at x = 0 and mirrored for the right side,
            // so both reach inwards from their posts. It narrows from .34 to .12 at the top, like
            // a curtain held aside.
            tent.Add(
                Extrude(.05f, 0, cloth, new(0, 0), new(.34f, 0), new(.12f, 1.5f), new(0, 1.5f))
                    .Scale(-side, 1, 1)
                    .Turn(0, side * 18, 0),
                side * .68f,
                0,
                1.58f
            );
            tent.Add(Plank(.1f, 1.7f, .1f, 3), side * .72f, .85f, 1.62f);
        }
        // The pole starts at 2.9, inside the roof that ends at 3.0, so there is no gap at the tip.
        tent.Add(Lathe(6, Paints.WoodHigh, (.05f, 2.9f), (.05f, 3.5f)))
            .Add(Extrude(.03f, 0, leaf, new(0, 0), new(.55f, .14f), new(0, .3f)), .02f, 3.15f, 0);
        tent.Add(Cube(1.1f, .42f, 1.7f, Paints.WoodHigh).Move(0, .21f, -.25f))
            .Add(Blob(.5f, .12f, .8f, Color.White, .5f, 10, 5), 0, .46f, -.25f);
        return tent.Add(BuildTeaTable(), 1.45f, 0, 1.9f);
    }

    /// <summary>A table with nettle tea, always hot.</summary>
    private static Geometry BuildTeaTable()
    {
        // The table top is at .66, where the pot and the cup are set down.
        var table = Lathe(10, Paints.Wood, (.36f, .58f), (.38f, .62f), (.36f, .66f))
            .Add(Lathe(6, Paints.WoodLow, (.16f, 0), (.05f, .1f), (.06f, .6f)));
        var pot = Lathe(9, Color.Hex(0x4FA25A), (.08f, 0), (.14f, .06f), (.13f, .16f), (.05f, .22f), (0, .26f))
            .Smooth(50)
            .Gloss(.8f);
        // The spout begins inside the pot's belly, which hides its open end.
        pot.Add(
            Tube(
                5,
                Color.Hex(0x4FA25A),
                (new(.11f, .08f, 0), .03f),
                (new(.19f, .12f, 0), .022f),
                (new(.22f, .2f, 0), .018f)
            )
        );
        return table.Add(pot, 0, .66f, 0).Add(Lathe(7, Color.White, (.03f, 0), (.055f, .08f)), -.2f, .66f, .1f);
    }
}
