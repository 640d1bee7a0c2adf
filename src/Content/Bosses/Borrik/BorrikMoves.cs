/*
 * Maps state names to clips, transitions and hooks in a single animator controller. States with a
 * When.End entry move on by themselves; Rise, TakePosts and Hold have none, so they last until a
 * caller asks for another state or Any takes over. What he holds is kept in step through
 * Belongings: clip events and the enter hooks show or hide the posts by name.
 */
using Torvik.Bosses;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>
/// The states of the animator that Grand Usher Borrik's attacks ask for: first on his throne, then below it.
/// </summary>
internal static class BorrikMoves
{
    public const string Next = "Next";
    public const string ReadsNumber = "ReadsNumber";
    public const string Rise = "Rise";
    public const string TakePosts = "TakePosts";
    public const string Leap = "Leap";
    public const string BlowRight = "BlowRight";
    public const string BlowLeft = "BlowLeft";
    public const string Slam = "Slam";
    public const string Slash = "Slash";
    public const string Bellow = "Bellow";
    public const string Call = "Call";
    public const string Catch = "Catch";
    public const string Throw = "Throw";

    /// <summary>World units a second.</summary>
    public const float Speed = 5;

    /// <summary>
    /// Move blends from Stand at a MoveSpeed of 0 to March at Speed, so 2.5 gives half of each.
    /// GrandUsher hands the same constant to BossBody, which keeps the walk and this blend in step
    /// when it changes.
    /// </summary>
    public static readonly AnimatorController Controller = new()
    {
        ["Sit"] = new(BorrikClips.Sit),
        [Next] = new(BorrikClips.Next) { { When.End, "Sit" } },
        [ReadsNumber] = new(BorrikClips.ReadsNumber) { { When.End, Rise } },
        [Rise] = new(BorrikClips.Rise),
        [TakePosts] = new(
            BorrikClips
                .TakePosts.On(BorrikClips.PostsInHand, nameof(Belongings.ShowThing), Borrik.PostRight.Name)
                .On(BorrikClips.PostsInHand, nameof(Belongings.ShowThing), Borrik.PostLeft.Name)
        ),
        [Leap] = Blow(BorrikClips.Leap),
        ["Move"] = new(
            Blend.Line(EnemyParameters.MoveSpeed, (0, BorrikClips.Stand), (Speed, BorrikClips.March)),
            enter: TakeBothPosts
        ),
        [BlowRight] = Blow(BorrikClips.BlowRight),
        [BlowLeft] = Blow(BorrikClips.BlowLeft),
        [Slam] = Blow(BorrikClips.Slam),
        [Slash] = Blow(BorrikClips.Slash),
        [Bellow] = Blow(BorrikClips.Bellow),
        [Call] = Blow(BorrikClips.Call),
        [Catch] = new(BorrikClips.Catch, enter: FreeLeftHand) { { When.End, "Hold" } },
        ["Hold"] = new(BorrikClips.Hold, enter: FreeLeftHand),
        [Throw] = new(BorrikClips.Throw, enter: FreeLeftHand) { { When.End, "Move", .15f } },
        ["Death"] = new(
            BorrikClips
                .TakesNumber.On(BorrikClips.PostsFall, nameof(Belongings.HideThing), Borrik.PostRight.Name)
                .On(BorrikClips.PostsFall, nameof(Belongings.HideThing), Borrik.PostLeft.Name)
                .On(BorrikClips.TicketDrawn, nameof(Belongings.ShowThing), Borrik.OwnTicket.Name),
            enter: GiveUp
        )
        {
            { When.End, "Wait" },
        },
        ["Wait"] = new(BorrikClips.Wait),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };

    /// <summary>
    /// The state itself touches no post. Its end leads to Move, whose enter hook puts both back in
    /// his hands.
    /// </summary>
    private static AnimState Blow(Clip clip) => new(clip) { { When.End, "Move", .15f } };

    /// <summary>
    /// Undoes FreeLeftHand. PostAside has to go when PostLeft comes back, or both would show at
    /// once.
    /// </summary>
    private static void TakeBothPosts(Animator body)
    {
        var things = body.Need<Belongings>();
        things.ShowThing(Borrik.PostRight.Name);
        things.ShowThing(Borrik.PostLeft.Name);
        things.HideThing(Borrik.PostAside.Name);
    }

    /// <summary>He sits down with his ticket, and from then on nothing moves him.</summary>
    private static void GiveUp(Animator body)
    {
        // Death can come during Catch, Hold or Throw, while PostLeft is hidden. Showing both here
        // gives the clip's PostsFall event two posts to hide.
        TakeBothPosts(body);
        // Any leads to Death while this parameter is set. Left on, it could pull him out of Wait
        // and start the fall again.
        body.Set(EnemyParameters.Death, false);
    }

    /// <summary>
    /// Catch, Hold and Throw all run this on entry, so the hand is free even if one of them is
    /// entered directly. PostRight stays as it is.
    /// </summary>
    private static void FreeLeftHand(Animator body)
    {
        var things = body.Need<Belongings>();
        things.HideThing(Borrik.PostLeft.Name);
        things.ShowThing(Borrik.PostAside.Name);
    }
}
