/*
 * Names the animator states for King Ubbo's attacks and joins them to his clips. Two chains take
 * his hands away: SendsHands leads to Waits, and FallsAsleep to Sleeps. Events in the clips tell
 * Belongings when to hide or show the hands, and Walks and BackToBed show them again on entry, so
 * a chain that was cut short is made good there.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using static Torvik.Content.Bosses.BossStates;

namespace Torvik.Content.Bosses;

/// <summary>The states of the animator that King Ubbo's attacks ask for.</summary>
internal static class UbboMoves
{
    public const string Walks = "Move";
    public const string Punch = "Punch";
    public const string MakesBed = "MakesBed";
    public const string Tucks = "Tucks";
    public const string SendsHands = "SendsHands";
    public const string TakesHands = "TakesHands";
    public const string FallsAsleep = "FallsAsleep";
    public const string WakesUp = "WakesUp";

    /// <summary>World units a second: nobody runs in his sleep.</summary>
    public const float Speed = 4.6f;

    /// <summary>
    /// Must stand above Controller: static fields are set in the order of the text, and WithHands
    /// reads this array while Controller is being built.
    /// </summary>
    private static readonly string[] Hands = [Ubbo.RightHand.Name, Ubbo.LeftHand.Name];

    /// <summary>
    /// Waits and Sleeps last until Attacking turns false, so an attack must keep it true while the
    /// hands are away. Waits then goes to Walks, which shows the hands on entry; Sleeps goes to
    /// WakesUp, which shows them by an event.
    /// </summary>
    public static readonly AnimatorController Controller = new()
    {
        [Walks] = new(
            Blend.Line(EnemyParameters.MoveSpeed, (0, UbboClips.Dozes), (Speed, UbboClips.Sleepwalks)),
            enter: static animator => TakeHands(animator)
        ),
        [Punch] = Once(UbboClips.Punch),
        [MakesBed] = Once(UbboClips.MakesBed),
        [Tucks] = Once(UbboClips.Tucks),
        // His sleeves stay empty until he takes his hands back.
        [SendsHands] = new(WithHands(UbboClips.SendsHands, UbboClips.HandsLeave, nameof(Belongings.HideThing)))
        {
            { When.End, "Waits" },
        },
        ["Waits"] = new(UbboClips.Dozes) { { !EnemyParameters.Attacking, Walks, .2f } },
        [TakesHands] = Once(WithHands(UbboClips.TakesHands, UbboClips.HandsReturn, nameof(Belongings.ShowThing))),
        [FallsAsleep] = new(WithHands(UbboClips.FallsAsleep, UbboClips.HandsGoOn, nameof(Belongings.HideThing)))
        {
            { When.End, "Sleeps" },
        },
        ["Sleeps"] = new(UbboClips.Sleeps) { { !EnemyParameters.Attacking, WakesUp, .1f } },
        [WakesUp] = Once(WithHands(UbboClips.WakesUp, UbboClips.StartsUp, nameof(Belongings.ShowThing))),
        ["BackToBed"] = new(UbboClips.BackToBed, enter: static animator => TakeHands(animator)),
        Any = { { EnemyParameters.Death, "BackToBed", .1f } },
    };

    private static Clip WithHands(Clip clip, float at, string call)
    {
        // One event for each hand, at the same moment. The result of On is carried along, so the
        // second event joins the first.
        foreach (var hand in Hands)
            clip = clip.On(at, call, hand);
        return clip;
    }

    /// <summary>Gives him his hands again, however they were lost.</summary>
    private static void TakeHands(Animator animator)
    {
        // Entering Walks runs this even if no hand was lost, so it also names hands that are
        // already showing.
        foreach (var hand in Hands)
            animator.Need<Belongings>().ShowThing(hand);
    }
}
