using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>The states that the Bailiff's attacks ask for. None ends a blow: his attacks count the moments themselves.</summary>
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
        [Sweep] = new(KnellClips.Sweep) { { When.End, "Move", .15f } },
        [Spin] = UntilPeace(KnellClips.Spin),
        [Throw] = new(KnellClips.ThrowScythe) { { When.End, "Move", .15f } },
        [Stamp] = new(KnellClips.StampDown) { { When.End, "Move", .15f } },
        [Summon] = new(KnellClips.Summon) { { When.End, "Move", .15f } },
        [Rush] = UntilPeace(KnellClips.Rush),
        [Drain] = UntilPeace(KnellClips.Drain),
        [Daze] = new(KnellClips.Hurt) { { When.End, "Move", .15f } },
        ["Death"] = new(KnellClips.Faint),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };

    private static AnimState UntilPeace(Clip clip) => new(clip) { { !EnemyParameters.Attacking, "Move", .15f } };
}
