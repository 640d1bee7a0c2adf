using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Weapons
{
    public static Model TinShovel { get; } = Modeller.Make(BuildTinShovel, Shading.Body);

    static Geometry BuildTinShovel()
    {
        var shovel = Tools.Handle(Palette.Wood, .62f).Add(Tools.Grip(Color.Hex(0x5E7F8C), 2));
        shovel.Add(Tube(6, Palette.WoodHigh, (new(-.10f, -.28f, 0), .035f), (new(.10f, -.28f, 0), .035f)));
        Vector2[] outline =
        [
            new(-.06f, 0),
            new(.06f, 0),
            new(.17f, .05f),
            new(.18f, .30f),
            new(.10f, .44f),
            new(0, .50f),
            new(-.10f, .44f),
            new(-.18f, .30f),
            new(-.17f, .05f),
        ];
        var blade = Extrude(.045f, .012f, Palette.Iron, outline)
            .Paint((point, _, color) => color.Mix(Palette.IronHigh, (point.Y - .28f) / .14f))
            .Warp(point => point with { Z = point.Z + point.X * point.X * 2.4f });
        shovel.Add(blade, 0, .54f, 0).Add(Lathe(7, Palette.IronLow, (.05f, .50f), (.06f, .62f), (.03f, .70f)));
        return Digger.Figure.InHand(shovel);
    }
}
