using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// The box in which the town wraps its thanks, and the shop its wares: paper, a ribbon, and a bow that somebody's aunt
/// has tied.
/// </summary>
[Content]
public static class ThanksBox
{
    private const float Width = .9f;
    private const float Depth = .66f;
    private const float Height = .52f;

    private static readonly Color Wrapping = Color.Hex(0x57B8E8);
    private static readonly Color Ribbon = Color.Hex(0xFFD24A);

    private static readonly Color BrownPaper = Color.Hex(0xD9A066);
    private static readonly Color String = Color.Hex(0xF3E6C8);

    public static Model Body { get; } = Modeller.Make(() => BuildBody(Wrapping, Ribbon), name: "Thank-you box");

    /// <summary>The lid. Its hinge is at the origin; place it at <see cref="CaveMachines.ChestLidPlace"/>.</summary>
    public static Model Lid { get; } = Modeller.Make(() => BuildLid(Wrapping, Ribbon), name: "Thank-you lid");

    public static Model Parcel { get; } = Modeller.Make(() => BuildBody(BrownPaper, String), name: "Parcel");

    /// <inheritdoc cref="Lid"/>
    public static Model ParcelLid { get; } = Modeller.Make(() => BuildLid(BrownPaper, String), name: "Parcel lid");

    private static Geometry BuildBody(Color paper, Color ribbon)
    {
        var box = Cube(Width, Height, Depth, paper, .03f).Move(0, Height / 2, 0);
        return box.Add(Cube(.16f, Height + .01f, Depth + .03f, ribbon, 0), 0, Height / 2, 0)
            .Add(Cube(Width - .1f, .02f, Depth - .1f, Paints.Ink, 0), 0, Height, 0);
    }

    private static Geometry BuildLid(Color paper, Color ribbon)
    {
        var lid = Cube(Width + .08f, .13f, Depth + .08f, paper.Times(1.1f), .03f)
            .Add(Cube(.17f, .14f, Depth + .1f, ribbon, 0))
            .Add(Cube(Width + .1f, .14f, .17f, ribbon, 0));
        foreach (var side in (float[])[-1, 1])
            lid.Add(Ball(.15f, .1f, .08f, ribbon, 1).Turn(0, 0, side * 28), side * .15f, .14f, 0);
        return lid.Add(Ball(.07f, ribbon.Times(.85f), 0), 0, .12f, 0).Move(0, .05f, Depth / 2);
    }
}
