using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>What the town wraps its thanks in: paper, a ribbon, and a bow that somebody's aunt has tied.</summary>
[Content]
public static class ThanksBox
{
    private const float Width = .9f;
    private const float Depth = .66f;
    private const float Height = .52f;

    private static readonly Color Wrapping = Color.Hex(0x57B8E8);
    private static readonly Color Ribbon = Color.Hex(0xFFD24A);

    public static Model Body { get; } = Modeller.Make(BuildBody, name: "Thank-you box");

    /// <summary>Its hinge is at the origin; place it at <see cref="CaveMachines.ChestLidPlace"/>.</summary>
    public static Model Lid { get; } = Modeller.Make(BuildLid, name: "Thank-you lid");

    private static Geometry BuildBody()
    {
        var box = Cube(Width, Height, Depth, Wrapping, .03f).Move(0, Height / 2, 0);
        return box.Add(Cube(.16f, Height + .01f, Depth + .03f, Ribbon, 0), 0, Height / 2, 0);
    }

    private static Geometry BuildLid()
    {
        var lid = Cube(Width + .08f, .13f, Depth + .08f, Wrapping.Times(1.1f), .03f)
            .Add(Cube(.17f, .14f, Depth + .1f, Ribbon, 0))
            .Add(Cube(Width + .1f, .14f, .17f, Ribbon, 0));
        foreach (var side in (float[])[-1, 1])
            lid.Add(Ball(.15f, .1f, .08f, Ribbon, 1).Turn(0, 0, side * 28), side * .15f, .14f, 0);
        return lid.Add(Ball(.07f, Ribbon.Times(.85f), 0), 0, .12f, 0).Move(0, .05f, Depth / 2);
    }
}
