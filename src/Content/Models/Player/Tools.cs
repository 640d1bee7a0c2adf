using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Pieces of which tools are made: handles run up from the grip at the origin, heads look along z.</summary>
internal static class Tools
{
    public static Geometry Handle(Color wood, float length = .8f, float thickness = 1) =>
        Tube(
                7,
                wood,
                (new(0, -.26f, 0), .036f * thickness),
                (new(0, -.22f, 0), .046f * thickness),
                (new(0, .1f, 0), .034f * thickness),
                (new(0, length * .78f, 0), .040f * thickness),
                (new(0, length, 0), .045f * thickness)
            )
            .Flat();

    public static Geometry Grip(Color wrap, int turns = 3)
    {
        var grip = new Geometry();
        for (var i = 0; i < turns; i++)
            grip.Add(Lathe(7, wrap, (.048f, 0), (.055f, .025f), (.048f, .05f)), 0, -.14f + i * .07f, 0);
        return grip;
    }

    /// <summary>The head of a pickaxe: two points across z, bright towards the tips.</summary>
    public static Geometry PickHead(Color metal, Color edge, float length = 1)
    {
        Vector2[] outline =
        [
            new(-.46f, -.15f),
            new(-.30f, -.015f),
            new(-.10f, .045f),
            new(.10f, .045f),
            new(.30f, -.015f),
            new(.46f, -.15f),
            new(.33f, .08f),
            new(.13f, .165f),
            new(-.13f, .165f),
            new(-.33f, .08f),
        ];
        return Extrude(.12f, .03f, metal, outline)
            .Paint((point, _, color) => color.Mix(edge, (MathF.Abs(point.X) - .28f) / .1f))
            .Warp(point => new(point.X * length, point.Y, point.Z * (1.25f - MathF.Abs(point.X) * 1.7f)))
            .Turn(0, 90, 0);
    }
}
