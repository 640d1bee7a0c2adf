using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>The things that fly out of weapons.</summary>
[Content]
public static class Shots
{
    public static Model Pea { get; } = Modeller.Make(BuildPea, Shading.Part);
    public static Model Staple { get; } = Modeller.Make(BuildStaple, Shading.Part);

    private static Geometry BuildPea() => Ball(.15f, Color.Hex(0x8BE052)).Glow(.35f).Gloss(.8f);

    /// <summary>A staple that flies with its points first, and a burning fuse behind.</summary>
    private static Geometry BuildStaple()
    {
        var staple = Cube(.40f, .07f, .07f, Paints.IronHigh, .015f).Gloss(.8f);
        foreach (var side in Side.Both)
            staple.Add(Cube(.07f, .07f, .26f, Paints.IronHigh, .015f).Gloss(.8f), side.Sign * .165f, 0, .14f);
        return staple
            .Add(Lathe(7, Color.Hex(0xE2453F), (.06f, -.13f), (.06f, .13f)).Turn(0, 0, 90), 0, 0, -.07f)
            .Add(Ball(.05f, Paints.FlameHigh).Glow(1), 0, 0, -.14f);
    }
}
