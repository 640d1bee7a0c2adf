/*
 * Names the chair's states and wires them into one animator controller. Attacks ask for a state by
 * its constant; the way back to rest is built in here, by one of two helpers.
 */
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>The states of the animator that the chair's attacks ask for.</summary>
internal static class BoardMoves
{
    public const string Rest = "Move";
    public const string DualSlam = "DualSlam";
    public const string InkBreath = "InkBreath";
    public const string InkStream = "InkStream";
    public const string InkEnd = "InkEnd";
    public const string CallsTheVote = "CallsTheVote";
    public const string AsksWhoIsAgainst = "AsksWhoIsAgainst";

    /// <summary>
    /// Death leads to Adjourns from any state, and nothing leads out of it again.
    /// </summary>
    public static readonly AnimatorController Chair = new()
    {
        [Rest] = new(BilgeClips.Idle),
        [DualSlam] = Once(BilgeClips.DualSlam),
        [InkBreath] = UntilPeace(BilgeClips.InkBreath),
        [InkStream] = UntilPeace(BilgeClips.InkStream),
        [InkEnd] = Once(BilgeClips.InkEnd),
        [CallsTheVote] = Once(BilgeClips.CallsTheVote),
        [AsksWhoIsAgainst] = Once(BilgeClips.AsksWhoIsAgainst),
        ["Adjourns"] = new(BilgeClips.Adjourns),
        Any = { { EnemyParameters.Death, "Adjourns", .1f } },
    };

    /// <summary>
    /// For motions of fixed length: the end of the clip brings her back to rest.
    /// </summary>
    private static AnimState Once(Clip clip) => new(clip) { { When.End, Rest, .2f } };

    /// <summary>
    /// For motions held as long as the attack lasts: she rests only once Attacking is false,
    /// however short the clip is.
    /// </summary>
    private static AnimState UntilPeace(Clip clip) => new(clip) { { !EnemyParameters.Attacking, Rest, .2f } };
}
