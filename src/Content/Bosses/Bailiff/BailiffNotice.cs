using Torvik.Bosses;
using Torvik.Content.Town;

namespace Torvik.Content.Bosses;

/// <summary>One floor before his court the Bailiff has seen the player, and sends some of his people.</summary>
[Content]
public static class BailiffNotice
{
    const float BubbleHeight = 6.4f;

    static readonly AnimatorController Sending = new()
    {
        ["Summon"] = new(KnellClips.Summon) { { When.End, "Hover", .2f } },
        ["Hover"] = new(KnellClips.Hover),
    };

    /// <summary>Belongs into a combat zone.</summary>
    [Unseen]
    public static GameObject Notice()
    {
        var body = new GameObject("Mr. Knell", active: false)
        {
            new Animator { Rig = Knell.Body.Rig, Controller = Sending },
            new SkinnedRenderer { Model = Knell.Body.Model },
            new SkinnedRenderer { Model = Knell.Scythe },
        };
        var visit = new GameObject("Notice")
        {
            body,
            new GameObject("Smoke", at: new(0, 1.5f, 0)) { Smoke().As(out var smoke) },
        };
        visit.Add(Townsfolk.Bubble(visit.Transform, out var bubble, BubbleHeight));
        visit.Add(
            new PassingVisit
            {
                Body = body,
                Bubble = bubble,
                Words = "talk_bailiff_notice",
                Smoke = smoke,
            }
        );
        return visit;
    }

    static ParticleSystem Smoke() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 40)],
            Duration = .3f,
            Lifetime = (.5f, 1.2f),
            Speed = (1, 5),
            Drag = 2,
            Size = (.6f, 1.5f),
            Color = Color.Hex(0x3A3358).WithAlpha(.8f),
            Shape = new Ball(1.2f),
        };
}
