using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Bosses;

/// <summary>
/// Uncle Sump's bath hall. Nothing stands within 15 units of its middle, so that he has room to swim in.
/// </summary>
[Content]
public static class SumpBath
{
    /// <summary>For the curtain's animator: drawn aside, it hangs behind him.</summary>
    public static readonly AnimBool IsOpen = new("Open");

    private const string Left = "Left";
    private const string Right = "Right";

    private static readonly AnimatorController Curtains = new()
    {
        ["Closed"] = new(Draw("Closed", .1f, 0, 0)) { { IsOpen, "Open" } },
        ["Open"] = new(Draw("Open", .7f, 0, 104)) { { !IsOpen, "Closed", .5f } },
    };

    /// <summary>Hides him while he sings. 7 units high, 8 across.</summary>
    public static GameObject Curtain() =>
        new("Curtain")
        {
            new MeshRenderer { Model = SumpThings.CurtainRail },
            new GameObject(Left)
            {
                new GameObject("Cloth", turn: new(0, -90, 0)) { new MeshRenderer { Model = SumpThings.Curtain } },
            },
            new GameObject(Right)
            {
                new GameObject("Cloth", turn: new(0, 90, 0), size: new(.96f, 1, .96f))
                {
                    new MeshRenderer { Model = SumpThings.Curtain },
                },
            },
            new Animator { Controller = Curtains },
        };

    /// <param name="cave">A room with a radius of 24 round the place.</param>
    public static void Furnish(CaveBuilder cave, float x, float z)
    {
        const float Rim = 20;

        cave.Put(SumpThings.Mosaic, x, z, scale: 1.9f);
        cave.Keep(x, z, 15);
        cave.Root.Add(FromAbove(x, z, Color.Hex(0xFFF0D8)));
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / 10 * MathF.Tau);
            var (atX, atZ) = (x + sine * Rim, z + cosine * Rim);
            // Tall things stand where they cannot hide anybody.
            if (cosine > .2f)
                cave.PutWide(SumpThings.Pipes, atX, atZ, 2.6f, 1.2f, facing: -sine * 40);
            else if (i % 2 == 0)
                cave.PutWide(SumpThings.TowelRail, atX, atZ, 3.2f, .6f, facing: -sine * 30);
            else
                cave.PutWide(SumpThings.Soap, atX, atZ, 3.2f, 2.2f, facing: i * 25);
            cave.Light(x + sine * 17.5f, 3.4f, z + cosine * 17.5f, Paints.WindowLight, 5.5f, 12, flicker: .04f);
        }
    }

    /// <summary>Even light over the whole arena, so that players see their opponents.</summary>
    internal static GameObject FromAbove(float x, float z, Color color) =>
        new("Light from above", at: new(x, 14, z))
        {
            new FixedLight
            {
                Color = color,
                Intensity = 2,
                Range = 24,
            },
        };

    private static Clip Draw(string name, float seconds, float from, float to) =>
        new Clip(name, seconds)
            .Move(Channel.Turn, Left, E.Back, (0, 0, from, 0), (seconds, 0, -to, 0))
            .Move(Channel.Turn, Right, E.Back, (0, 0, from, 0), (seconds, 0, to, 0));
}
