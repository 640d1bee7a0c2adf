using Torvik.Enemies;
using static Torvik.Content.Bosses.BossStates;

namespace Torvik.Content.Bosses;

/// <summary>
/// The states of the animator that the Bailiff's attacks ask for. None ends a blow: his attacks count the moments
/// themselves.
/// </summary>
internal static class BailiffMoves
{
    public const string Sweep = "Sweep";
    public const string Spin = "Spin";
    public const string Throw = "Throw";
    public const string Stamp = "Stamp";
    public const string Summon = "Summon";
    public const string Rush = "Rush";
    public const string Drain = "Drain";
    public const string Daze = "Daze";

    /// <summary>World units a second.</summary>
    public const float Speed = 5.5f;

    public static readonly AnimatorController Controller = new()
    {
        ["Move"] = new(Blend.Line(EnemyParameters.MoveSpeed, (0, KnellClips.Hover), (Speed, KnellClips.Glide))),
        [Sweep] = Once(KnellClips.Sweep),
        [Spin] = UntilPeace(KnellClips.Spin),
        [Throw] = Once(KnellClips.ThrowScythe),
        [Stamp] = Once(KnellClips.StampDown),
        [Summon] = Once(KnellClips.Summon),
        [Rush] = UntilPeace(KnellClips.Rush),
        [Drain] = UntilPeace(KnellClips.Drain),
        [Daze] = Once(KnellClips.Hurt),
        ["Death"] = new(KnellClips.Faint),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };
}
