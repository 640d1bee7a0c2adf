using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Things that are nailed together from wood and iron.</summary>
internal static class Carpentry
{
    /// <summary>Thinner than this nobody sees whether an edge is bevelled.</summary>
    private const float ThinBoard = .1f;

    /// <summary>A beam whose colour depends on its seed, so that neighbours differ.</summary>
    public static Geometry Plank(float width, float height, float depth, int seed = 0, float bevel = .02f)
    {
        if (MathF.Min(width, MathF.Min(height, depth)) < ThinBoard)
            bevel = 0;
        var towards = seed % 3 == 0 ? Paints.WoodLow : Paints.WoodHigh;
        return Cube(width, height, depth, Paints.Wood.Mix(towards, .15f + .3f * Noise.Hash(seed, 3, 1)), bevel);
    }

    /// <summary>A row of upright boards, centred.</summary>
    public static Geometry Boards(float width, float height, float depth, int count, int seed = 0)
    {
        var boards = new Geometry();
        var each = width / count;
        for (var i = 0; i < count; i++)
            boards.Add(Plank(each - .012f, height, depth, seed + i * 5), (i + .5f) * each - width / 2, 0, 0);
        return boards;
    }

    /// <summary>A straight bar between two points.</summary>
    public static Geometry Bar(Vector3 from, Vector3 to, float thickness, Color color, int sides = 5) =>
        Tube(sides, color, (from, thickness), (to, thickness)).Flat();

    /// <summary>A lathe's work that is open in the middle, such as a rim or a wheel.</summary>
    public static Geometry Hoop(int sides, Color color, params (float Radius, float Height)[] profile) =>
        Shape
            .Lathe(sides, color, profile)
            .Drop((middle, normal) => MathF.Abs(normal.Y) > .99f && middle.AsXZ().Length() < .01f);

    /// <summary>A rope or chain that hangs through between two points.</summary>
    public static Geometry Rope(Vector3 from, Vector3 to, float sag, float thickness, Color color)
    {
        var path = new (Vector3, float)[DetailScope.IsLow ? 4 : 7];
        for (var i = 0; i < path.Length; i++)
        {
            var part = i / (path.Length - 1f);
            path[i] = (Vector3.Lerp(from, to, part) - new Vector3(0, part * (1 - part) * 4 * sag, 0), thickness);
        }
        return Tube(5, color, path);
    }

    /// <summary>A small iron lantern that hangs from the origin.</summary>
    public static Geometry Lantern(Color light)
    {
        var lantern = Cube(.03f, .12f, .03f, Paints.IronLow, 0).Move(0, -.05f, 0);
        lantern.Add(Lathe(6, Paints.IronLow, (.15f, -.20f), (.15f, -.17f), (.03f, -.09f)));
        lantern.Add(Lathe(6, light, (.09f, -.44f), (.11f, -.32f), (.09f, -.20f)).Glow(1));
        return lantern.Add(Lathe(6, Paints.IronLow, (.13f, -.48f), (.13f, -.44f)));
    }
}
