using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Bed linen, as King Ubbo uses it.</summary>
[Content]
public static class UbboThings
{
    /// <summary>A roll of linen. It rolls towards +z and unrolls as it goes: turn it about x.</summary>
    public static Model LinenRoll { get; } = Modeller.Make(BuildRoll, Shading.Part);

    /// <summary>The linen that the roll leaves behind it, one metre towards -z: scale it along z.</summary>
    public static Model LinenTrail { get; } = Modeller.Make(BuildTrail, Shading.None);

    /// <summary>A fold that runs through the floor towards +z, two metres wide.</summary>
    public static Model Wave { get; } = Modeller.Make(BuildWave, Shading.Part);

    /// <summary>
    /// Linen that the digger wears who was put to bed. It is drawn on the digger's joints, in place of the backpack.
    /// </summary>
    public static Model Tucked { get; } = Modeller.Make(BuildTucked, Shading.Body);

    /// <summary>A feather out of his pillow. One metre long.</summary>
    public static Model Feather { get; } = Modeller.Make(BuildFeather, Shading.None);

    private static Geometry BuildFeather()
    {
        var feather = Extrude(
            .02f,
            0,
            Color.Hex(0xF6F2FA),
            new(0, -.5f),
            new(.14f, -.2f),
            new(.19f, .15f),
            new(.08f, .45f),
            new(-.06f, .5f),
            new(-.17f, .15f),
            new(-.13f, -.2f)
        );
        return feather.Bend(50);
    }

    private static Geometry BuildRoll()
    {
        var roll = Lathe(12, Ubbo.Linen, (.24f, -.42f), (.30f, -.40f), (.30f, .40f), (.24f, .42f)).Smooth(30);
        // The layers inside.
        roll.Add(Lathe(10, Ubbo.Linen.Times(.62f), (.20f, -.43f), (.20f, .43f)));
        roll.Add(Lathe(10, Ubbo.Linen.Times(.92f), (.12f, -.44f), (.12f, .44f)));
        foreach (var stripe in (float[])[-.28f, .28f])
            roll.Add(Lathe(12, Ubbo.Quilt, (.29f, -.045f), (.308f, -.03f), (.308f, .03f), (.29f, .045f)), 0, stripe, 0);
        return roll.Turn(0, 0, 90);
    }

    private static Geometry BuildTrail()
    {
        var trail = Cube(.82f, .02f, 1, Ubbo.Linen, 0).Move(0, .04f, -.5f);
        foreach (var side in Side.Both)
            trail.Add(Cube(.07f, .024f, 1, Ubbo.Quilt, 0), side.Sign * .28f, .04f, -.5f);
        return trail;
    }

    private static Geometry BuildWave()
    {
        const int Columns = 16;

        // Seen from the side: it rises slowly, hangs over, and has a hollow below.
        (float Z, float Y)[] profile =
        [
            (-1.9f, .03f),
            (-1.2f, .16f),
            (-.62f, .46f),
            (-.20f, .80f),
            (.12f, .98f),
            (.46f, .92f),
            (.60f, .72f),
            (.34f, .56f),
            (.16f, .28f),
            (.24f, .03f),
        ];
        var wave = new Geometry();
        for (var column = 0; column <= Columns; column++)
        {
            var side = column / (float)Columns * 2 - 1;
            var height = .06f + .94f * MathF.Pow(MathF.Min(1, (1 - MathF.Abs(side)) * 2.4f), .6f);
            foreach (var (z, y) in profile)
            {
                // The lace at the crest.
                var lace = y is .72f ? (column % 2 == 0 ? .07f : -.05f) : 0;
                wave.Points.Add(
                    new(side * 1.05f, (y - lace) * height, (z + lace) * (.72f + .28f * height) - side * side * .34f)
                );
            }
        }
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row + 1 < profile.Length; row++)
        {
            var here = column * profile.Length + row;
            wave.AddFace(ColorAt(column, row), here, here + 1, here + 1 + profile.Length, here + profile.Length);
        }
        return wave.Smooth(50);

        static Color ColorAt(int column, int row) =>
            row switch
            {
                > 5 => Ubbo.Night,
                4 or 5 => Color.Hex(0xB9AFC4),
                _ => (column % 4 < 2 ? Ubbo.Linen : Ubbo.Quilt).Times(.86f),
            };
    }

    private static Geometry BuildTucked()
    {
        var quilt = Lathe(
                14,
                Ubbo.Quilt,
                (.26f, .05f),
                (.36f, .10f),
                (.45f, .34f),
                (.50f, .62f),
                (.49f, .84f),
                (.36f, .98f)
            )
            .Smooth(50);
        quilt.Add(Lathe(14, Ubbo.Linen, (.38f, .86f), (.52f, .88f), (.49f, 1.0f), (.29f, 1.05f)).Smooth(50));
        foreach (var (height, tilt) in ((float, float)[])[(.26f, 7), (.52f, -6), (.74f, 5)])
        {
            var band = Lathe(14, Ubbo.Linen, (.44f, -.045f), (.525f, -.03f), (.525f, .03f), (.44f, .045f));
            band.Scale(.80f + height * .26f, 1, .80f + height * .26f).Turn(tilt, 0, tilt);
            quilt.Add(band.Drop((_, normal) => MathF.Abs(normal.Y) > .97f), 0, height, 0);
        }
        for (var i = 0; i < 5; i++)
            quilt.AddFine(Ubbo.BuildStar(.075f).Move(0, .40f + i % 2 * .24f, .485f).Turn(0, i * 72, 0));
        quilt.Between(J.Chest, J.Hips, point => (point.Y - .5f) / .3f);
        var pillow = Blob(.42f, .28f, .13f, Ubbo.Linen, .5f, 12, 6).Turn(-16, 0, 0);
        return quilt.Add(Digger.Figure.OnHead(pillow.Move(0, .24f, -.34f)));
    }
}
