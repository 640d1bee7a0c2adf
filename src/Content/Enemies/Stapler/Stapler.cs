using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>
/// Long arms, a bent back, and a stapler of the larger kind. His visor shines, as he likes to stand in the dark.
/// </summary>
[Content]
public static class Stapler
{
    private static readonly Figure Frame = new()
    {
        Legs = .36f,
        Torso = .44f,
        Girth = .80f,
        Arms = 1.35f,
        Limbs = .78f,
        Head = .92f,
        Stoop = .17f,
    };

    public static Character Body { get; } = new("Stapler", Frame, static figure => Build(figure, 0));

    /// <summary>The stapler with three mouths.</summary>
    public static Character HeavyBody { get; } =
        new("Heavy Stapler", Frame, static figure => Build(figure, -24, 0, 24));

    /// <param name="mouths">Degrees by which each of his staplers looks aside.</param>
    private static Geometry Build(Figure figure, params float[] mouths)
    {
        var skin = Color.Hex(0xB07A3C);
        var body = Clerks.BuildBody(figure, skin, Color.Hex(0xD8B45A), Color.Hex(0x4A4258));
        var head = ClerkHead.Build(skin, .62f).Add(Faces.Glasses(Paints.IronHigh, .08f).Move(0, .02f, .045f));
        var visor = Lathe(12, Color.Hex(0x6FE0A0), 180, (.50f, -.05f), (.30f, 0)).Glow(.45f).Turn(0, -90, 0);
        head.Add(
            visor.Add(Lathe(12, Color.Hex(0x4FB884), (.29f, -.02f), (.29f, .04f)).Glow(.3f)).Scale(1.05f, 1, .95f),
            0,
            .34f,
            .05f
        );
        body.Add(figure.OnHead(head)).Add(figure.OnHead(ClerkHead.Jaw(skin), J.Jaw));

        var staplers = new Geometry();
        foreach (var mouth in mouths)
            staplers.Add(BuildStapler().Turn(0, 0, mouth));
        return body.Add(figure.InHand(staplers.Scale(1.25f)));
    }

    /// <summary>A stapler that is held like a crossbow: its mouth looks along the forearm.</summary>
    private static Geometry BuildStapler()
    {
        var stapler = Cube(.15f, .62f, .12f, Paints.Wax, .03f).Move(0, .24f, .10f);
        stapler
            .Add(Cube(.13f, .66f, .05f, Paints.IronHigh, .01f), 0, .25f, -.02f)
            .Add(Cube(.17f, .12f, .22f, Paints.IronLow, .02f), 0, -.06f, .04f);
        return stapler
            .Add(Cube(.11f, .05f, .07f, Paints.Ink, 0), 0, .56f, .07f)
            .Add(Lathe(6, Paints.IronLow, (.04f, -.2f), (.045f, .1f)));
    }
}
