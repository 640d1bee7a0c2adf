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
            new GameObject("Smoke", at: new(0, 1.5f, 0)) { BailiffSmoke.Burst(playsAtOnce: false).As(out var smoke) },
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
}
