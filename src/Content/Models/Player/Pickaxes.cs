using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Pickaxes
{
    public static Model HandMeDown { get; } = Modeller.Make(BuildHandMeDown, Shading.Body);

    /// <summary>Patched by three generations: a rag for a grip, string round the head, a chipped point.</summary>
    static Geometry BuildHandMeDown()
    {
        var pickaxe = Tools.Handle(Palette.WoodHigh).Add(Tools.Grip(Color.Hex(0xC94F34)));
        pickaxe.Add(Tools.PickHead(Palette.Iron, Palette.IronHigh).Scale(1.05f), 0, .62f, 0);
        pickaxe.Add(Cube(.13f, .18f, .15f, Palette.Gold, .025f), 0, .72f, 0);
        return Digger.Figure.InHand(pickaxe);
    }
}
