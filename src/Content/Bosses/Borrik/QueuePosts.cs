using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Bosses;

/// <summary>The posts of the queue, what hangs between them, and what becomes of both in a bull's fists.</summary>
[Content]
public static class QueuePosts
{
    /// <summary>Metres from the grip to the sole, and to the ball at the other end, where ropes are tied.</summary>
    internal const float Reach = 1.02f;
    internal const float HeadHeight = -.74f;

    internal static readonly Color Iron = Color.Hex(0x4A4450);

    /// <summary>A post as it stands on each side of the throne, until he needs them.</summary>
    public static Model Post { get; } = Modeller.Make(() => BuildPost().Turn(180, 0, 0).Move(0, Reach, 0));

    /// <summary>A post with its rope to the next one, 2.17 metres to the right as the player sees it.</summary>
    public static Model Barrier { get; } = Modeller.Make(BuildBarrier);

    /// <summary>A piece of rope, half a metre along z.</summary>
    public static Model RopeLink { get; } = Modeller.Make(BuildRopeLink, Shading.None);

    /// <summary>The crescent that a blow with two hot posts cuts out of the air. It flies along its front.</summary>
    public static Model Crescent { get; } = Modeller.Make(BuildCrescent, Shading.None);

    /// <summary>A post as a weapon: the grip at the origin, its heavy foot above.</summary>
    internal static Geometry BuildPost()
    {
        var post = Lathe(7, Paints.Gold.Times(.92f), (.05f, HeadHeight), (.05f, Reach - .16f));
        post.Add(Ball(.10f, Paints.Gold, 1), 0, HeadHeight, 0);
        post.Add(Lathe(7, Borrik.Plum, (.062f, -.16f), (.062f, .16f)));
        var foot = Lathe(12, Iron, (.10f, -.34f), (.17f, -.24f), (.36f, -.17f), (.40f, -.13f)).Smooth(30);
        foot.Add(Lathe(12, Borrik.Ember, (.40f, -.13f), (.425f, -.09f), (.40f, -.05f)).Glow(1));
        return post.Add(foot.Add(Lathe(12, Iron.Times(.8f), (.40f, -.05f), (.30f, 0))), 0, Reach, 0);
    }

    internal static Geometry BuildRing(float radius, float thickness, Color color)
    {
        var ring = Lathe(
            12,
            color,
            (radius, -thickness),
            (radius + thickness, 0),
            (radius, thickness),
            (radius - thickness, 0),
            (radius, -thickness)
        );
        return ring.Drop((_, normal) => MathF.Abs(normal.Y) > .98f).Turn(90, 0, 0).Smooth(60);
    }

    private static Geometry BuildBarrier()
    {
        const float Length = 2.17f;
        const float Hook = 1.58f;
        var barrier = BuildPost().Turn(180, 0, 0).Move(0, Reach, 0).Glow(0);
        return barrier.Add(Rope(new(0, Hook, 0), new(-Length, Hook, 0), .42f, .07f, Borrik.Velvet));
    }

    private static Geometry BuildRopeLink()
    {
        var link = Tube(
            6,
            Borrik.Velvet,
            (new(0, 0, -.28f), .05f),
            (new(0, 0, -.2f), .075f),
            (new(0, 0, .2f), .075f),
            (new(0, 0, .28f), .05f)
        );
        return link.Gloss(.3f);
    }

    private static Geometry BuildCrescent()
    {
        const int Steps = 11;
        var path = new (Vector3, float)[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var part = i / (Steps - 1f);
            var (sine, cosine) = MathF.SinCos((part - .5f) * 2.7f);
            path[i] = (new(sine * 1.25f, 0, cosine * 1.1f - .7f), .015f + .20f * MathF.Sin(part * MathF.PI));
        }
        var blade = Tube(6, Borrik.Ember, path).Scale(1, .4f, 1);
        return blade.Paint((point, _, _) => Color.Hex(0xFF5A1E).Mix(Paints.FlameHigh, (point.Z + .3f) * 1.2f)).Glow(1);
    }
}
