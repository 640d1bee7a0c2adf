using Torvik.Bosses;
using Torvik.Content.Models;
using Torvik.Content.Places;

namespace Torvik.Content.Bosses;

/// <summary>King Ubbo and his hands as they are seen, without a mind of their own.</summary>
[Content]
public static class UbboFigures
{
    static readonly string[] Hands = [Ubbo.RightHand.Name, Ubbo.LeftHand.Name];

    static readonly AnimatorController Moves = new()
    {
        ["Dozes"] = new(UbboClips.Dozes),
        ["Sleepwalks"] = new(UbboClips.Sleepwalks),
        ["Rises"] = new(UbboClips.Rises) { { When.End, "Dozes" } },
        ["Punch"] = new(UbboClips.Punch) { { When.End, "Dozes" } },
        ["MakesBed"] = new(UbboClips.MakesBed) { { When.End, "Dozes" } },
        ["Tucks"] = new(UbboClips.Tucks) { { When.End, "Dozes" } },
        ["SendsHands"] = new(WithHands(UbboClips.SendsHands, UbboClips.HandsLeave, nameof(Belongings.HideThing)))
        {
            { When.End, "Dozes" },
        },
        ["TakesHands"] = new(WithHands(UbboClips.TakesHands, UbboClips.HandsReturn, nameof(Belongings.ShowThing)))
        {
            { When.End, "Dozes" },
        },
        ["FallsAsleep"] = new(WithHands(UbboClips.FallsAsleep, UbboClips.HandsGoOn, nameof(Belongings.HideThing)))
        {
            { When.End, "Sleeps" },
        },
        ["Sleeps"] = new(UbboClips.Sleeps),
        ["WakesUp"] = new(WithHands(UbboClips.WakesUp, UbboClips.StartsUp, nameof(Belongings.ShowThing)))
        {
            { When.End, "Dozes" },
        },
        ["Hurt"] = new(UbboClips.Hurt) { { When.End, "Dozes" } },
        ["BackToBed"] = new(UbboClips.BackToBed),
    };

    static readonly AnimatorController HandMoves = new()
    {
        ["Feels"] = new(UbboHandClips.Feels),
        ["Listens"] = new(UbboHandClips.Listens),
        ["Slap"] = new(UbboHandClips.Slap) { { When.End, "Feels" } },
        ["Drops"] = new(UbboHandClips.Drops),
    };

    static readonly AnimatorController TornadoMoves = new()
    {
        ["Whirls"] = new(UbboHandClips.Whirls),
        ["Grab"] = new(UbboHandClips.Grab) { { When.End, "Whirls" } },
        ["Drops"] = new(UbboHandClips.Drops),
    };

    public static GameObject King() =>
        new("King Ubbo")
        {
            new Animator { Rig = Ubbo.Rig, Controller = Moves },
            new SkinnedRenderer { Model = Ubbo.Body.Model }.As(out var skin),
            new SkinnedRenderer { Model = Ubbo.RightHand },
            new SkinnedRenderer { Model = Ubbo.LeftHand },
            new Belongings(),
            UbboEffects.Trickle(skin),
            // However tired, a king is never in the dark.
            new GameObject("Light", at: WorldScale.ToObject(new(0, 3.5f, 2.2f)))
            {
                new PointLight
                {
                    Color = Color.Hex(0xFFDCA8),
                    Intensity = 3.4f,
                    Range = 9,
                },
            },
        };

    /// <summary>At work while he sleeps.</summary>
    public static GameObject RightHand() => Build("Right Hand of King Ubbo", UbboHand.Body, HandMoves);

    public static GameObject LeftHand() => Build("Left Hand of King Ubbo", UbboHand.Left, HandMoves);

    /// <summary>Circles the arena.</summary>
    public static GameObject TornadoHand()
    {
        var hand = Build("Tornado Hand", UbboHand.Body, TornadoMoves);
        hand.Add(
            new GameObject("Whirl")
            {
                new MeshRenderer { Model = UbboHand.Whirl },
                new Spinning { Speed = new(0, 900, 0) },
            }
        );
        hand.Add(new GameObject("Dust") { UbboEffects.Whirlwind() });
        return hand;
    }

    static GameObject Build(string name, Character hand, AnimatorController moves) =>
        new(name, size: new(Ubbo.HandSize))
        {
            new Animator { Rig = hand.Rig, Controller = moves },
            new SkinnedRenderer { Model = hand.Model },
        };

    static Clip WithHands(Clip clip, float at, string call)
    {
        foreach (var hand in Hands)
            clip = clip.On(at, call, hand);
        return clip;
    }
}
