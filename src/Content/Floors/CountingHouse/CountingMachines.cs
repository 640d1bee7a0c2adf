using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The machines of the Counting House: for weighing, sliding, flinging and shutting.</summary>
[Content]
public static class CountingMachines
{
    private static readonly Color Brass = CountingHouse.Brass;
    private static readonly Color Velvet = CountingHouse.Velvet;
    private static readonly Color Steel = Color.Hex(0x5A5878);

    /// <summary>The column of the scales. It rises out of a chasm; its foot lies 5 metres below the ground.</summary>
    public static Model ScalesColumn { get; } = Modeller.Make(BuildColumn, new(.6f, .6f));

    /// <summary>The beam of the scales, 11 metres along x. It turns about z at <see cref="ScalesBeamPlace"/>.</summary>
    public static Model ScalesBeam { get; } = Modeller.Make(BuildBeam, Shading.Part);
    public static Vector3 ScalesBeamPlace { get; } = WorldScale.ToObject(new(0, BeamHeight, 0));

    /// <summary>Somebody's thumb on one side of the beam. It goes with it.</summary>
    public static Model ScalesThumb { get; } = Modeller.Make(BuildThumb, Shading.Part);

    /// <summary>
    /// A pan of the scales, 5.4 metres across, to walk over from north to south. Its top is at height 0, its chains are
    /// as high as the beam's lower end.
    /// </summary>
    public static Model ScalesPan { get; } = Modeller.Make(BuildPan, Shading.Part);

    /// <summary>World units from the beam's middle to the place where a pan hangs.</summary>
    public static float ScalesReach { get; } = 5.5f * WorldScale.UnitsPerMetre;

    /// <summary>
    /// The wall round the door of the Vault, as players inside see it. The door lies in the plane of z at
    /// <see cref="VaultDoorPlace"/>.
    /// </summary>
    public static Model VaultWall { get; } = Modeller.Make(BuildVaultWall);

    /// <summary>The door of the Vault. Its hinge is at the origin, at its left edge.</summary>
    public static Model VaultDoor { get; } = Modeller.Make(BuildVaultDoor, Shading.Part);
    public static Vector3 VaultDoorPlace { get; } = WorldScale.ToObject(new(-1.35f, 1.62f, .1f));

    /// <summary>
    /// Eight bolts round the middle of the door: 1 is locked, a scale of .88 in x and y has drawn them back.
    /// </summary>
    public static Model VaultBolts { get; } = Modeller.Make(BuildVaultBolts, Shading.Part);

    /// <summary>The wheel on the door. It turns about z on the middle of the door.</summary>
    public static Model VaultWheel { get; } = Modeller.Make(BuildVaultWheel, Shading.Part);
    public static Vector3 VaultWheelPlace { get; } = WorldScale.ToObject(new(1.35f, 0, .2f));

    /// <summary>A doormat, with the key below it, as everywhere.</summary>
    public static Model Doormat { get; } = Modeller.Make(BuildDoormat);

    /// <summary>A trough of 6 metres along z, flat on the ground. <see cref="SlideButtons"/> run in it.</summary>
    public static Model Slide { get; } = Modeller.Make(BuildSlide);

    /// <summary>
    /// The buttons in the slide. They look the same again when moved by <see cref="SlideStep"/> along z.
    /// </summary>
    public static Model SlideButtons { get; } = Modeller.Make(BuildSlideButtons, Shading.None);
    public static float SlideStep { get; } = ButtonStep * WorldScale.UnitsPerMetre;

    /// <summary>
    /// Two columns of coins, between which <see cref="SlingBand"/> or <see cref="SlingBandDrawn"/> hangs. Flings
    /// towards +z.
    /// </summary>
    public static Model Slingshot { get; } = Modeller.Make(BuildSlingshot);
    public static Model SlingBand { get; } = Modeller.Make(() => BuildBand(.1f), Shading.Part);
    public static Model SlingBandDrawn { get; } = Modeller.Make(() => BuildBand(-1.9f), Shading.Part);

    /// <summary>Cushions on which a player comes down who was flung.</summary>
    public static Model Cushions { get; } = Modeller.Make(BuildCushions);

    private const float BeamHeight = 2.75f;
    private const float ChainHeight = 1.7f;
    private const float ButtonStep = .75f;

    private static Geometry BuildColumn()
    {
        var islet = Solid
            .Rock(new(1.7f, 5, 1.5f), 15, 8, .1f)
            .Cut(Vector3.UnitY, 1.5f)
            .Bevel(.12f, 20, edge => edge.Y > 1);
        var stone = new StonePaint(Color.Hex(0x2E2A44), Color.Hex(0x4B4468), Color.Hex(0x8A80A8));
        var column = stone.Paint(islet, 2).Move(0, -2.2f, 0);
        column.Add(
            Lathe(12, Brass.Times(.75f), (1.05f, -.75f), (1.1f, -.55f), (.7f, -.3f), (.62f, 0)).Smooth(35).Gloss(.6f)
        );
        column.Add(CountingHouse.BuildCoins(4, .62f, 9), 0, -.02f, 0);
        column.Add(
            Lathe(
                    12,
                    Brass,
                    (.42f, .72f),
                    (.5f, .86f),
                    (.26f, 1.1f),
                    (.22f, 1.9f),
                    (.36f, 2.05f),
                    (.42f, 2.2f),
                    (.2f, 2.4f)
                )
                .Smooth(35)
                .Gloss(.7f)
        );
        foreach (var side in (float[])[-1, 1])
            column.Add(Cube(.12f, .9f, .3f, Brass.Times(.85f)), side * .24f, BeamHeight - .15f, 0);
        return column.Add(Bar(new(0, BeamHeight, -.4f), new(0, BeamHeight, .4f), .1f, Paints.Gold, 7));
    }

    private static Geometry BuildBeam()
    {
        var outline = new Vector2[]
        {
            new(-5.5f, -.1f),
            new(-3, -.12f),
            new(0, -.34f),
            new(3, -.12f),
            new(5.5f, -.1f),
            new(5.5f, .1f),
            new(3, .2f),
            new(0, .44f),
            new(-3, .2f),
            new(-5.5f, .1f),
        };
        var beam = Extrude(.26f, .04f, Brass, outline).Gloss(.6f);
        foreach (var side in (float[])[-1, 1])
        {
            beam.Add(Lathe(9, Paints.Gold, (.24f, -.2f), (.24f, .2f)).Turn(90, 0, 0).Gloss(.8f), side * 5.5f, 0, 0);
            beam.AddFine(Ball(.12f, Paints.Gold, 0), side * 3, .3f, 0);
        }
        return beam.Add(Lathe(12, Paints.Gold, (.4f, -.2f), (.4f, .2f)).Turn(90, 0, 0).Gloss(.8f), 0, .05f, 0);
    }

    /// <summary>A bronze fist, its thumb on the side of what you owe.</summary>
    private static Geometry BuildThumb()
    {
        var bronze = Color.Hex(0xB9763C);
        var hand = Blob(.66f, .5f, .58f, bronze, .6f, 11, 7).Move(.5f, 1.1f, 0).Gloss(.6f);
        foreach (var finger in (float[])[-1.5f, -.5f, .5f, 1.5f])
            hand.Add(Blob(.3f, .2f, .15f, bronze.Times(1.1f), .7f, 8, 5).Gloss(.6f), 1.06f, .96f, finger * .27f);
        hand.Add(
            Tube(
                    8,
                    bronze.Times(1.2f),
                    (new(.5f, 1.2f, .3f), .28f),
                    (new(1.3f, 1.25f, .34f), .27f),
                    (new(1.95f, .78f, .14f), .27f),
                    (new(2.3f, .42f, 0), .2f)
                )
                .Gloss(.6f)
        );
        hand.Add(Blob(.17f, .06f, .15f, Color.Hex(0xF0C08A), .7f, 8, 5).Turn(0, 0, -48), 2.16f, .82f, .08f);
        hand.Add(Lathe(11, Velvet, (.5f, 0), (.54f, .5f)).Turn(0, 0, 62), .1f, 1.25f, 0);
        return hand.Add(Lathe(11, Paints.Paper, (.58f, 0), (.6f, .16f)).Turn(0, 0, 62), .16f, 1.22f, 0)
            .Scale(.8f)
            .Move(2.3f, -.05f, 0);
    }

    private static Geometry BuildPan()
    {
        // From bank to bank.
        const float Radius = 3.6f;

        var pan = Lathe(18, Brass.Times(.7f), (.7f, -.9f), (2.3f, -.6f), (Radius, -.06f), (Radius, 0)).Smooth(35);
        pan.Add(Ring(Radius, 3.1f, Paints.Gold, .01f)).Add(Ring(3.1f, 2, Brass.Times(.86f), .01f));
        pan.Add(Ring(2, 1.75f, Paints.Gold, .01f)).Add(Ring(1.75f, 0, Velvet.Times(1.1f), .01f));
        foreach (var side in (float[])[-1, 1])
        foreach (var end in (float[])[-1, 1])
        {
            var rim = new Vector3(side * 3.25f, 0, end * 1.25f);
            pan.Add(Bar(rim, new(0, ChainHeight, 0), .045f, Brass, 4));
            pan.Add(Ball(.15f, Paints.Gold, 0), rim);
        }
        return pan;
    }

    /// <summary>A flat ring of alternating tones.</summary>
    internal static Geometry Ring(float outer, float inner, Color color, float height)
    {
        const int Parts = 16;

        var ring = new Geometry();
        for (var i = 0; i < Parts; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Parts);
            ring.Points.Add(new(sine * outer, height, cosine * outer));
            ring.Points.Add(new(sine * inner, height, cosine * inner));
        }
        for (var i = 0; i < Parts; i++)
        {
            var next = (i + 1) % Parts * 2;
            var tone = color.Times(i % 2 == 0 ? 1 : .88f);
            if (inner > 0)
                ring.AddFace(tone, i * 2, next, next + 1, i * 2 + 1);
            else
                ring.AddFace(tone, i * 2, next, i * 2 + 1);
        }
        return ring.Gloss(.5f);
    }

    private static Geometry BuildVaultWall()
    {
        var wall = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            wall.Add(Cube(.9f, 3.5f, .7f, Steel, .05f), side * 2.05f, 1.75f, -.2f);
            for (var rivet = 0; rivet < 4; rivet++)
                wall.AddFine(Ball(.08f, Paints.IronHigh, 0), side * 2.05f, .5f + rivet * .85f, .18f);
        }
        wall.Add(Cube(5, .5f, .8f, Steel.Times(1.15f), .05f), 0, 3.55f, -.2f);
        wall.Add(Cube(3.4f, .22f, .8f, Steel.Times(.8f), .03f), 0, .11f, -.1f);
        wall.Add(Cube(3.3f, 3.2f, .08f, Color.Hex(0xFFC457), 0).Glow(.75f), 0, 1.75f, -.42f);
        foreach (var (x, size) in ((float, float)[])[(-1.5f, .5f), (1.45f, .62f)])
            wall.Add(BuildGear(size, 9).Turn(0, 0, x * 9), x, 3.72f, .22f);
        return wall;
    }

    private static Geometry BuildGear(float radius, int teeth)
    {
        var gear = Lathe(teeth * 2, Brass, (radius * .8f, -.07f), (radius * .8f, .07f)).Turn(90, 0, 0);
        for (var i = 0; i < teeth; i++)
            gear.Add(
                Cube(radius * .2f, radius * .3f, .14f, Brass.Times(1.1f), 0)
                    .Move(0, radius * .88f, 0)
                    .Turn(0, 0, i * 360f / teeth)
            );
        return gear.Add(Lathe(7, Paints.IronHigh, (radius * .25f, 0), (radius * .2f, .12f)).Turn(90, 0, 0)).Gloss(.5f);
    }

    private static Geometry BuildVaultDoor()
    {
        var door = Lathe(16, Steel.Times(1.2f), (1.42f, -.16f), (1.42f, .04f), (1.3f, .12f)).Turn(90, 0, 0);
        door.Add(Lathe(16, Steel.Times(.8f), (1.1f, .1f), (1.05f, .13f)).Turn(90, 0, 0));
        door.Add(BuildGear(.36f, 8), .62f, .6f, .2f).Add(BuildGear(.28f, 7), -.66f, -.5f, .2f);
        door.Move(1.35f, 0, 0);
        foreach (var side in (float[])[-1, 1])
            door.Add(Cube(.5f, .3f, .26f, Brass, .03f), .05f, side * .66f, .04f);
        return door;
    }

    private static Geometry BuildVaultBolts()
    {
        var bolts = new Geometry();
        for (var i = 0; i < 8; i++)
        {
            var bolt = Lathe(6, Paints.IronHigh, (.1f, .78f), (.1f, 1.56f)).Gloss(.7f);
            bolts.Add(bolt.Add(Cube(.3f, .16f, .22f, Brass, .02f), 0, .94f, 0).Turn(0, 0, i * 45 + 22.5f));
        }
        return bolts;
    }

    private static Geometry BuildVaultWheel()
    {
        var wheel = Lathe(8, Paints.Gold, (.16f, -.08f), (.16f, .1f), (.08f, .16f)).Turn(90, 0, 0);
        for (var i = 0; i < 5; i++)
        {
            var spoke = Bar(new(0, 0, .04f), new(0, .62f, .04f), .05f, Paints.Gold, 5);
            wheel.Add(spoke.Add(Ball(.1f, Velvet.Times(1.3f), 0), 0, .66f, .04f).Turn(0, 0, i * 72));
        }
        return wheel.Gloss(.8f);
    }

    private static Geometry BuildDoormat()
    {
        var mat = Cube(1.5f, .06f, .85f, Color.Hex(0x9C6B46), 0).Move(0, .03f, 0);
        mat.Add(Cube(1.3f, .02f, .65f, Color.Hex(0xB98A5C), 0), 0, .065f, 0);
        foreach (var (x, length) in ((float, float)[])[(-.36f, .34f), (.1f, .42f), (.46f, .16f)])
            mat.Add(Cube(length, .02f, .2f, Paints.Ink, 0), x, .08f, 0);
        mat.Add(Cube(.5f, .05f, .08f, Paints.Gold, 0).Glow(.35f), .86f, .05f, .24f);
        return mat.Add(Lathe(8, Paints.Gold, (.15f, 0), (.15f, .05f)).Glow(.35f), 1.18f, .02f, .24f);
    }

    private static Geometry BuildSlide()
    {
        const float Length = 6;

        var slide = Cube(1.5f, .05f, Length, Color.Hex(0x54405E), 0).Move(0, .03f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            slide.Add(
                Tube(6, Velvet, (new(side * .86f, .1f, -Length / 2), .15f), (new(side * .86f, .1f, Length / 2), .15f))
            );
            foreach (var end in (float[])[-1, 0, 1])
                slide.Add(Lathe(8, Paints.Gold, (.2f, 0), (.2f, .22f), (.1f, .34f)), side * .86f, 0, end * Length / 2);
        }
        for (var arrow = 0; arrow < 3; arrow++)
            slide.AddFine(Cube(.1f, .01f, .5f, Paints.Gold, 0).Turn(0, 45, 0), -.15f, .06f, arrow * 2 - 2);
        return slide;
    }

    private static Geometry BuildSlideButtons()
    {
        var buttons = new Geometry();
        for (var row = 0; row < 7; row++)
        for (var i = 0; i < 2; i++)
            buttons.Add(CountingHouse.BuildButton(.27f, i), i * .62f - .31f, .07f, (row - 3 + i * .5f) * ButtonStep);
        return buttons;
    }

    private static Geometry BuildSlingshot()
    {
        var sling = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            sling.Add(CountingHouse.BuildCoins(9, .4f, side > 0 ? 11 : 12), side * 1.3f, 0, 0);
            sling.Add(
                Lathe(9, Paints.Gold, (.3f, 1.7f), (.34f, 1.85f), (.12f, 2.05f), (0, 2.2f)).Gloss(.8f),
                side * 1.3f,
                0,
                0
            );
            sling.Add(Lathe(8, Velvet, (.44f, 1.36f), (.44f, 1.58f)), side * 1.3f, 0, 0);
        }
        return sling;
    }

    /// <summary>A band made of somebody's braces, with a seat.</summary>
    private static Geometry BuildBand(float seat)
    {
        var band = new Geometry();
        foreach (var side in (float[])[-1, 1])
        foreach (var height in (float[])[1.4f, 1.54f])
            band.Add(
                Tube(
                    5,
                    Velvet.Times(1.3f),
                    (new(side * 1.3f, height, 0), .06f),
                    (new(side * .34f, .4f + height * .35f, seat), .07f)
                )
            );
        band.Add(Blob(.5f, .34f, .12f, Color.Hex(0xC98A4A), .5f, 9, 5), 0, .9f, seat - .08f);
        return band.Add(CountingHouse.BuildButton(.16f, 3).Turn(90, 0, 0), 0, .9f, seat + .04f);
    }

    private static Geometry BuildCushions()
    {
        var heap = new Geometry();
        (float X, float Y, float Z, uint Cloth)[] places =
        [
            (-.55f, .2f, 0, 0x8E3A70),
            (.5f, .2f, .1f, 0x4F5AA8),
            (0, .2f, .62f, 0xC98A3A),
            (.02f, .2f, -.6f, 0xB0486A),
            (0, .52f, .05f, 0xA24A86),
        ];
        foreach (var (x, y, z, cloth) in places)
        {
            var cushion = Blob(.58f, .2f, .5f, Color.Hex(cloth), .5f, 10, 5).Turn(x * 14, x * 70 + z * 50, z * 10);
            heap.Add(cushion.Add(Ball(.07f, Paints.Gold, 0), 0, .2f, 0), x, y, z);
        }
        return heap;
    }
}
