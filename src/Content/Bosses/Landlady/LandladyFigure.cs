/*
 * Assembles the Landlady's visible figure: a body rig, a second rig for the wings and the things
 * she can hold. Two static controllers map state names to clips, one for the body and one for the
 * wings, and figures share them. Things are shown and hidden through Belongings by the name of
 * their model, either when a state starts and ends (With) or at a moment inside a clip (Move and
 * On). Attacks and the entrance choose states by name, so a renamed key has to change in
 * LandladyMoves and LandladyEntrance too.
 */
using Torvik.Bosses;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>Mrs. Ashworth as she is seen, without a mind of her own.</summary>
[Content]
public static class LandladyFigure
{
    /// <summary>
    /// States with a When.End entry lead on by themselves: attacks go back to Move, Drop goes
    /// through Land to Move, and Yields goes through PutsGlassesOn to Reads. Fly, Descend, Sits,
    /// Reads and Sips have no such entry and last until something plays another state. Move blends
    /// by speed, from Idle at 0 to Walk at LandladyMoves.Speed, so a speed of 2.5 lies halfway
    /// between them.
    /// </summary>
    private static readonly AnimatorController Movements = new()
    {
        ["Move"] = new(
            Blend.Line(EnemyParameters.MoveSpeed, (0, AshworthClips.Idle), (LandladyMoves.Speed, AshworthClips.Walk))
        ),
        ["ClawRight"] = new(AshworthClips.ClawRight) { { When.End, "Move" } },
        ["ClawLeft"] = new(AshworthClips.ClawLeft) { { When.End, "Move" } },
        ["ScratchAndFire"] = new(AshworthClips.ScratchAndFire) { { When.End, "Move" } },
        ["TailSweep"] = new(AshworthClips.TailSweep) { { When.End, "Move" } },
        ["LongFire"] = new(AshworthClips.LongFire) { { When.End, "Move" } },
        ["Sigh"] = new(AshworthClips.Sigh) { { When.End, "Move" } },
        ["Roar"] = new(AshworthClips.Roar) { { When.End, "Move" } },
        ["TakeOff"] = new(AshworthClips.TakeOff) { { When.End, "Fly" } },
        ["Fly"] = new(AshworthClips.Fly),
        ["Drop"] = new(AshworthClips.Drop) { { When.End, "Land", 0 } },
        ["Land"] = new(AshworthClips.Land) { { When.End, "Move" } },
        ["Descend"] = new(AshworthClips.Descend),
        ["Stunned"] = new(AshworthClips.Stunned) { { When.End, "Move" } },
        ["Hurt"] = new(AshworthClips.Hurt) { { When.End, "Move" } },
        ["Sits"] = new(AshworthClips.Sits),
        ["Reads"] = With(AshworthClips.Reads, Ashworth.Lease),
        ["TakesGlassesOff"] = With(
            AshworthClips
                .TakesGlassesOff.Move(AshworthClips.GlassesLeaveNose, Ashworth.Glasses, Ashworth.GlassesInHand)
                .On(AshworthClips.GlassesPutAway, nameof(Belongings.HideThing), Ashworth.GlassesInHand.Name),
            Ashworth.Lease,
            next: "Sits"
        ),
        ["GetsUp"] = new(AshworthClips.GetsUp) { { When.End, "Move" } },
        ["Yields"] = new(AshworthClips.Yields) { { When.End, "PutsGlassesOn" } },
        ["PutsGlassesOn"] = With(
            AshworthClips
                .PutsGlassesOn.On(
                    AshworthClips.GlassesTakenOut,
                    nameof(Belongings.ShowThing),
                    Ashworth.GlassesInHand.Name
                )
                .Move(AshworthClips.GlassesOnNose, Ashworth.GlassesInHand, Ashworth.Glasses),
            Ashworth.Lease,
            next: "Reads"
        ),
        ["Signs"] = With(
            AshworthClips
                .Signs.Move(AshworthClips.PenLeavesHair, Ashworth.PenInHair, Ashworth.PenInHand)
                .Move(AshworthClips.PenBackInHair, Ashworth.PenInHand, Ashworth.PenInHair),
            Ashworth.Lease,
            next: "Sits"
        ),
        ["Sips"] = With(AshworthClips.Sips, Ashworth.Teacup, Ashworth.Saucer),
    };

    /// <summary>
    /// Keys repeat the body's names so that both rigs can be in the same state. No state here leads
    /// on by itself, so a wing pose lasts until another is played. Whatever she does while seated
    /// uses the one Sits clip. With does not belong here, because the Wings object carries no
    /// Belongings.
    /// </summary>
    private static readonly AnimatorController WingMovements = new()
    {
        ["Move"] = new(AshworthWingClips.Walk),
        ["ClawRight"] = new(AshworthWingClips.Claw),
        ["ClawLeft"] = new(AshworthWingClips.Claw),
        ["ScratchAndFire"] = new(AshworthWingClips.ScratchAndFire),
        ["TailSweep"] = new(AshworthWingClips.TailSweep),
        ["LongFire"] = new(AshworthWingClips.LongFire),
        ["Roar"] = new(AshworthWingClips.Roar),
        ["TakeOff"] = new(AshworthWingClips.TakeOff),
        ["Fly"] = new(AshworthWingClips.Fly),
        ["Drop"] = new(AshworthWingClips.Drop),
        ["Land"] = new(AshworthWingClips.Land),
        ["Descend"] = new(AshworthWingClips.Descend),
        ["Stunned"] = new(AshworthWingClips.Stunned),
        ["Hurt"] = new(AshworthWingClips.Hurt),
        ["Sits"] = new(AshworthWingClips.Sits),
        ["Reads"] = new(AshworthWingClips.Sits),
        ["TakesGlassesOff"] = new(AshworthWingClips.Sits),
        ["PutsGlassesOn"] = new(AshworthWingClips.Sits),
        ["Signs"] = new(AshworthWingClips.Sits),
        ["Sips"] = new(AshworthWingClips.Sits),
        ["Yields"] = new(AshworthWingClips.Yields),
        ["GetsUp"] = new(AshworthWingClips.GetsUp),
    };

    /// <summary>
    /// A thing that can be held needs its own SkinnedRenderer, and an entry in PutAway if she
    /// should not start with it. The pen in her hair is the one thing left out of PutAway, because
    /// she wears it from the start.
    /// </summary>
    public static GameObject Landlady() =>
        new("Mrs. Ashworth")
        {
            new Animator { Rig = Ashworth.Body.Rig, Controller = Movements },
            new SkinnedRenderer { Model = Ashworth.Body.Model },
            new SkinnedRenderer { Model = Ashworth.Glasses },
            new SkinnedRenderer { Model = Ashworth.GlassesInHand },
            new SkinnedRenderer { Model = Ashworth.PenInHair },
            new SkinnedRenderer { Model = Ashworth.PenInHand },
            new SkinnedRenderer { Model = Ashworth.Lease },
            new SkinnedRenderer { Model = Ashworth.Teacup },
            new SkinnedRenderer { Model = Ashworth.Saucer },
            new Belongings
            {
                PutAway =
                [
                    Ashworth.Glasses.Name,
                    Ashworth.GlassesInHand.Name,
                    Ashworth.PenInHand.Name,
                    Ashworth.Lease.Name,
                    Ashworth.Teacup.Name,
                    Ashworth.Saucer.Name,
                ],
            },
            new GameObject("Wings")
            {
                new Animator { Rig = Ashworth.Wings.Rig, Controller = WingMovements },
                new SkinnedRenderer { Model = Ashworth.Wings.Model },
                new SecondRig(),
            },
        };

    /// <summary>A state in which she holds that thing.</summary>
    private static AnimState With(Clip clip, Model thing, Model? other = null, string? next = null)
    {
        // Showing on enter and hiding on exit means that an interrupted state does not leave the
        // thing in her hand. Reads and TakesGlassesOff both hold the lease, so going from one to
        // the other hides it and shows it again; that works only if the old state's exit runs
        // before the new state's enter.
        var state = new AnimState(
            clip,
            enter: animator => Hold(animator, true),
            exit: animator => Hold(animator, false)
        );
        // Without a next state she stays in this one until something else is played, as in Reads
        // and Sips.
        if (next != null)
            state.Add(When.End, next);
        return state;

        void Hold(Animator animator, bool isHeld)
        {
            // Looked up from the animator at each call, because the controller is static and must
            // not remember one figure.
            var belongings = animator.Need<Belongings>();
            foreach (var held in (Model?[])[thing, other])
            {
                if (held != null && isHeld)
                    belongings.ShowThing(held.Name);
                else if (held != null)
                    belongings.HideThing(held.Name);
            }
        }
    }

    /// <summary>
    /// Swaps two models of the same thing at one moment of the clip, so that it seems to pass from
    /// place to place. In TakesGlassesOff the pair on her nose disappears at GlassesLeaveNose while
    /// the pair in her hand appears.
    /// </summary>
    private static Clip Move(this Clip clip, float at, Model from, Model to) =>
        clip.On(at, nameof(Belongings.HideThing), from.Name).On(at, nameof(Belongings.ShowThing), to.Name);
}
