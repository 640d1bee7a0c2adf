using Torvik.Enemies;
using static Torvik.Content.Bosses.BossStates;

namespace Torvik.Content.Bosses;

/// <summary>
/// The states of the animator that Uncle Sump's attacks ask for. None ends a blow: his attacks count the moments
/// themselves.
/// </summary>
internal static class SumpMoves
{
    public const string RearUp = "RearUp";
    public const string Slam = "Slam";
    public const string Waves = "Waves";
    public const string Inhale = "Inhale";
    public const string Suck = "Suck";
    public const string Spit = "Spit";
    public const string Shake = "Shake";
    public const string Drink = "Drink";
    public const string Hurt = "Hurt";

    /// <summary>World units a second. It is a tub.</summary>
    public const float Speed = 4;

    public static readonly AnimatorController Controller = new()
    {
        ["Move"] = new(Blend.Line(EnemyParameters.MoveSpeed, (0, SumpClips.Soak), (Speed, SumpClips.Waddle))),
        [RearUp] = new(SumpClips.SlamReady),
        [Slam] = Once(SumpClips.Slam),
        [Waves] = Once(SumpClips.MakeWaves),
        [Inhale] = new(SumpClips.InhaleBegins) { { When.End, Suck, .05f } },
        [Suck] = UntilPeace(SumpClips.Inhale),
        [Spit] = Once(SumpClips.Spit),
        [Shake] = Once(SumpClips.Shake),
        [Drink] = Once(SumpClips.Drink),
        [Hurt] = Once(SumpClips.Hurt),
        ["Death"] = new(SumpClips.Drain),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };
}
