using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The one stove of the seventh floor. Red, large, and off: heating has been discussed.</summary>
[Content]
public static class RedStove
{
    private static readonly Color Red = Color.Hex(0xD8432F);
    private static readonly Color Brass = Paints.Gold.Times(.85f);

    /// <summary>The stove, 2 metres high with its pipe; snow lies on it as long as it is off.</summary>
    public static Model Body { get; } = Modeller.Make(BuildBody);

    /// <summary>The snow on the stove. It slides off when the stove is lit.</summary>
    public static Model Snow { get; } = Modeller.Make(BuildSnow, Shading.None);
    public static Vector3 SnowPlace { get; } = WorldScale.ToObject(new(0, 1.62f, 0));

    /// <summary>The stove's door. It turns about y at <see cref="DoorPlace"/>: 110 is open.</summary>
    public static Model Door { get; } = Modeller.Make(BuildDoor, Shading.Part);
    public static Vector3 DoorPlace { get; } = WorldScale.ToObject(new(-.42f, .86f, .66f));

    /// <summary>The fire in the stove. It grows from nothing.</summary>
    public static Model Fire { get; } = Modeller.Make(BuildFire, Shading.None);
    public static Vector3 FirePlace { get; } = WorldScale.ToObject(new(0, .62f, .5f));

    private static Geometry BuildBody()
    {
        var stove = Lathe(12, Red, (.62f, .3f), (.76f, .42f), (.72f, 1.36f), (.8f, 1.44f), (.8f, 1.56f), (.5f, 1.66f))
            .Smooth(30);
        stove.Paint((point, normal, color) => color.Times(.78f + .16f * point.Y + .1f * normal.Y));
        stove.Add(Lathe(12, Brass, (.77f, .4f), (.79f, .42f), (.79f, .5f), (.76f, .52f)));
        stove
            .Add(Cube(.98f, .84f, .2f, Red.Times(1.1f), .04f), 0, .86f, .6f)
            .Add(Cube(.78f, .64f, .08f, Paints.Ink, 0), 0, .86f, .68f);
        foreach (var side in (float[])[-1, 1])
        foreach (var end in (float[])[-1, 1])
            stove.Add(Lathe(6, Brass, (.12f, 0), (.07f, .12f), (.12f, .36f)), side * .46f, 0, end * .42f);
        stove.Add(Bar(new(0, 1.5f, -.3f), new(0, 3.1f, -.3f), .17f, Paints.IronLow, 8));
        stove.Add(Lathe(8, Brass, (.2f, 2.1f), (.22f, 2.2f), (.2f, 2.3f)), 0, 0, -.3f);
        return stove.Add(Cube(.44f, .3f, .03f, Paints.Paper, 0).Turn(-6, 0, 5), .1f, 1.36f, .76f);
    }

    private static Geometry BuildSnow()
    {
        var snow = Blob(.76f, .2f, .74f, Color.Hex(0xD2E4F2), .5f, 10, 5);
        return snow.Add(Blob(.26f, .14f, .26f, Color.Hex(0xD2E4F2), .6f, 8, 4), 0, 1.5f, -.3f);
    }

    private static Geometry BuildDoor()
    {
        var door = Cube(.84f, .7f, .08f, Red.Times(.92f), .03f).Move(.42f, 0, .06f);
        for (var bar = 0; bar < 3; bar++)
            door.Add(Cube(.56f, .07f, .04f, Paints.Ink, 0), .42f, bar * .15f - .15f, .11f);
        return door.Add(Ball(.07f, Brass, 1), .76f, 0, .14f);
    }

    private static Geometry BuildFire()
    {
        var fire = new Geometry();
        foreach (var (x, size) in ((float, float)[])[(-.22f, .7f), (0, 1), (.22f, .8f)])
            fire.Add(
                Lathe(6, Paints.Flame, (.08f, 0), (.14f, .12f), (.08f, .3f), (0, .52f))
                    .Scale(size)
                    .Gradient(0, .45f * size, Paints.FlameHigh, Color.Hex(0xFF7A22)),
                x,
                0,
                .16f
            );
        return fire.Glow(1).Sway(middle => Math.Clamp(middle.Y * 2, 0, 1));
    }
}
