/*
 * Puts together the visible figures from rigs, models and animators. Every arm carries a ballot, a
 * bottle and a handkerchief as renderers on its own rig, and Belongings shows or hides them by
 * name. The states of the arm's animator do that as they begin and end, so whoever plays a state
 * needn't care about the things.
 */
using Torvik.Bosses;

namespace Torvik.Content.Bosses;

/// <summary>The Water Board as it is seen, without a mind of its own.</summary>
[Content]
public static class BoardFigures
{
    /// <summary>
    /// The keys are what BoardMember plays by name, so renaming one breaks its callers. Only Rises
    /// and Votes lead on by themselves; the others wait for the next request. The bottle is hidden
    /// in the middle of Throw, when the hand lets go, and not only when the state ends.
    /// </summary>
    private static readonly AnimatorController Member = new()
    {
        ["Sways"] = new(BoardClips.Sways),
        ["Rises"] = new(BoardClips.Rises) { { When.End, "Sways" } },
        ["Sinks"] = new(BoardClips.Sinks),
        ["Slam"] = new(BoardClips.Slam),
        ["Swipe"] = new(BoardClips.Swipe),
        ["Throw"] = With(
            BoardClips.Throw.On(BoardClips.ThrowLetsGo, nameof(Belongings.HideThing), BoardMembers.Bottle.Name),
            BoardMembers.Bottle
        ),
        ["Votes"] = With(BoardClips.Votes, BoardMembers.Ballot, next: "Aye"),
        ["Aye"] = With(BoardClips.Aye, BoardMembers.Ballot),
        ["Waves"] = With(BoardClips.Waves, BoardMembers.Handkerchief),
    };

    public static GameObject Aunt() =>
        new("Aunt Bilge")
        {
            new Animator { Rig = Bilge.Body.Rig, Controller = BoardMoves.Chair },
            new SkinnedRenderer { Model = Bilge.Body.Model },
            new SkinnedRenderer { Model = Bilge.Gavel },
        };

    /// <summary>
    /// An arm in a default suit, for when the colour doesn't matter.
    /// </summary>
    public static GameObject BoardMember() => Dressed(Color.Hex(0x4A5270));

    /// <param name="suit">No two members wear the same.</param>
    internal static GameObject Dressed(Color suit) =>
        new("Board member")
        {
            new Animator { Rig = BoardMembers.Arm.Rig, Controller = Member },
            new SkinnedRenderer { Model = BoardMembers.Arm.Model, Tint = suit },
            new SkinnedRenderer { Model = BoardMembers.Ballot },
            new SkinnedRenderer { Model = BoardMembers.Bottle },
            new SkinnedRenderer { Model = BoardMembers.Handkerchief },
            new Belongings
            {
                PutAway = [BoardMembers.Ballot.Name, BoardMembers.Bottle.Name, BoardMembers.Handkerchief.Name],
            },
        };

    /// <summary>A state in which the arm holds something.</summary>
    private static AnimState With(Clip clip, Model thing, string? next = null)
    {
        // The animator's object must have Belongings. Aye shows the ballot itself, since leaving
        // Votes has hidden it.
        var state = new AnimState(
            clip,
            enter: animator => animator.Need<Belongings>().ShowThing(thing.Name),
            exit: animator => animator.Need<Belongings>().HideThing(thing.Name)
        );
        // Without a next state the arm stays in this one until another is played.
        if (next != null)
            state.Add(When.End, next);
        return state;
    }
}
