/*
 * Ties state names to clips in one animator controller. Attacks made with Blow go back to Move
 * when their clip ends; Aim, Beam and Vanish have no such exit and wait for another state to be
 * asked for. Death can be entered from any state.
 */
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>The states of the animator that Madam Rime's attacks ask for.</summary>
internal static class RimeMoves
{
    public const string Waves = "Waves";
    public const string Aim = "Aim";
    public const string Beam = "Beam";
    public const string TurnDown = "TurnDown";
    public const string Stamp = "Stamp";
    public const string Vanish = "Vanish";
    public const string Appear = "Appear";
    public const string Unveil = "Unveil";
    public const string Hurt = "Hurt";

    /// <summary>World units a second.</summary>
    public const float Speed = 6;

    /// <summary>
    /// Move blends by speed: Poise at 0, Skate at 6, and half of each at 3.
    /// </summary>
    public static readonly AnimatorController Controller = new()
    {
        ["Move"] = new(Blend.Line(EnemyParameters.MoveSpeed, (0, RimeClips.Poise), (Speed, RimeClips.Skate))),
        [Waves] = Blow(RimeClips.Waves),
        [Aim] = new(RimeClips.Aim),
        [Beam] = new(RimeClips.Beam),
        [TurnDown] = Blow(RimeClips.TurnDown),
        [Stamp] = Blow(RimeClips.Stamp),
        [Vanish] = new(RimeClips.Vanish),
        [Appear] = Blow(RimeClips.Appear),
        [Unveil] = Blow(RimeClips.Unveil),
        [Hurt] = Blow(RimeClips.Hurt),
        ["Death"] = new(RimeClips.Freeze),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };

    /// <summary>
    /// The target has to match the "Move" key above.
    /// </summary>
    private static AnimState Blow(Clip clip) => new(clip) { { When.End, "Move", .15f } };
}
