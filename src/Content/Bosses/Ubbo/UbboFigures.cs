/*
 * Builds the game objects for King Ubbo and for the hands that act apart from him. Each gets an
 * Animator and skinned models, and other code asks for the states. The loose hands share Build and
 * differ in their Character and controller, while the king takes his controller from UbboMoves.
 */
using Torvik.Bosses;
using Torvik.Content.Models;

namespace Torvik.Content.Bosses;

/// <summary>King Ubbo and his hands as they are seen, without a mind of their own.</summary>
[Content]
public static class UbboFigures
{
    /// <summary>
    /// Only Slap moves on by itself. Its last key is the pose of Feels, so the change does not
    /// jump; the other states stay until another is asked for.
    /// </summary>
    private static readonly AnimatorController HandMoves = new()
    {
        ["Feels"] = new(UbboHandClips.Feels),
        ["Listens"] = new(UbboHandClips.Listens),
        ["Slap"] = new(UbboHandClips.Slap) { { When.End, "Feels" } },
        ["Drops"] = new(UbboHandClips.Drops),
    };

    /// <summary>
    /// Grab begins and ends with the hips at 14 degrees, the middle of the sway in Whirls (14 ± 6),
    /// so it joins on closely.
    /// </summary>
    private static readonly AnimatorController TornadoMoves = new()
    {
        ["Whirls"] = new(UbboHandClips.Whirls),
        ["Grab"] = new(UbboHandClips.Grab) { { When.End, "Whirls" } },
        ["Drops"] = new(UbboHandClips.Drops),
    };

    /// <summary>
    /// The hands have renderers of their own and Belongings must be present: the clips and states
    /// of UbboMoves call it to hide and show each hand by name.
    /// </summary>
    public static GameObject King() =>
        new("King Ubbo")
        {
            new Animator { Rig = Ubbo.Rig, Controller = UbboMoves.Controller },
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

    /// <summary>His right hand, at work while he sleeps.</summary>
    public static GameObject RightHand() => Build("Right Hand of King Ubbo", UbboHand.Body, HandMoves);

    /// <summary>
    /// The same moves serve both hands: the left one is mirrored in x, and a finger's bend about x
    /// survives that unchanged.
    /// </summary>
    public static GameObject LeftHand() => Build("Left Hand of King Ubbo", UbboHand.Left, HandMoves);

    /// <summary>A hand on a whirlwind that circles the arena.</summary>
    public static GameObject TornadoHand()
    {
        var hand = Build("Tornado Hand", UbboHand.Body, TornadoMoves);
        // A child outside the hand's rig, so it can spin while the clips pose the fingers.
        hand.Add(
            new GameObject("Whirl")
            {
                new MeshRenderer { Model = UbboHand.Whirl },
                new ObjectRotator { Speed = new(0, 900, 0) },
            }
        );
        hand.Add(new GameObject("Dust") { UbboEffects.Whirlwind() });
        return hand;
    }

    /// <summary>
    /// Rig and model must come from the same Character, since the left hand's pivots are mirrored
    /// along with its mesh.
    /// </summary>
    private static GameObject Build(string name, Character hand, AnimatorController moves) =>
        new(name, size: new(Ubbo.HandSize))
        {
            new Animator { Rig = hand.Rig, Controller = moves },
            new SkinnedRenderer { Model = hand.Model },
        };
}
