using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Matches;

/// <summary>
/// A lamp-post that has had enough. It stands on its foot (hips), bows from its neck (chest) and looks with its lamp
/// (head). The hood over the light has the colour of its side.
/// </summary>
[Content]
public static class LampPost
{
    private const float Neck = 1.75f;
    private const float Reach = .62f;
    private const float LampHeight = 2.92f;

    public static Character Body { get; } =
        new(
            "LampPost",
            new Rig(
                WorldScale.UnitsPerMetre,
                (J.Hips, 0, .2f, 0),
                (J.Chest, 0, Neck, 0),
                (J.Head, 0, LampHeight, Reach),
                (J.Jaw, 0, LampHeight - .28f, Reach + .12f)
            ),
            Build
        );

    /// <summary>The place where its beam begins, seen from <see cref="J.Head"/>.</summary>
    public static Vector3 Light { get; } = WorldScale.ToObject(new(0, -.22f, .34f));

    private static Geometry Build()
    {
        var iron = Color.Hex(0x59607C);
        var foot = Lathe(8, iron, (.46f, 0), (.46f, .1f), (.34f, .18f), (.26f, .42f), (.13f, .55f), (.11f, Neck + .05f))
            .Smooth(28);
        foot.Add(Lathe(8, Paints.Gold, (.16f, .98f), (.19f, 1.03f), (.16f, 1.08f)).Gloss(.6f));
        // Two short arms on which ladders used to lean. It crosses them when it is offended.
        foot.Add(Carpentry.Bar(new(-.42f, 1.42f, 0), new(.42f, 1.42f, 0), .04f, iron));
        foreach (var side in (float[])[-1, 1])
            foot.Add(Ball(.075f, Paints.Gold, 0), side * .42f, 1.42f, 0);
        var post = foot.On(J.Hips);

        var neck = Tube(
            7,
            iron.Times(1.1f),
            (new(0, Neck - .08f, 0), .12f),
            (new(0, 2.35f, -.08f), .1f),
            (new(0, 2.86f, .04f), .09f),
            (new(0, 3.08f, .34f), .08f),
            (new(0, LampHeight + .04f, Reach), .07f)
        );
        neck.Add(Ball(.17f, Paints.Gold, 1).Gloss(.5f), 0, Neck, 0);
        return post.Add(neck.On(J.Chest)).Add(BuildHead().Move(0, LampHeight, Reach).On(J.Head));
    }

    /// <summary>The head round its joint, looking forwards and a little down.</summary>
    private static Geometry BuildHead()
    {
        var hood = Lathe(9, ColorMath.Grey(.95f), (.46f, -.16f), (.47f, -.1f), (.34f, .12f), (.16f, .24f), (.07f, .3f))
            .Smooth(35)
            .Tint();
        var head = hood.Add(Lathe(9, Paints.Gold, (.5f, -.2f), (.51f, -.15f), (.46f, -.12f)).Gloss(.5f));
        head.Add(Lathe(8, Color.Hex(0xFFF0B4), (.12f, -.46f), (.3f, -.36f), (.34f, -.18f)).Smooth(50).Glow(1));
        // Brows, to show whom it means.
        foreach (var side in (float[])[-1, 1])
            head.Add(Cube(.26f, .07f, .07f, Paints.Ink, 0).Turn(0, side * 18, side * 16), side * .16f, .02f, .42f);
        return head.Turn(-26, 0, 0);
    }
}
