using Torvik.Enemies;
using static Torvik.Content.Bosses.BossStates;

namespace Torvik.Content.Bosses;

/// <summary>
/// The states of the animator that Miss Tangle's attacks ask for. None ends a blow: her attacks count the moments
/// themselves.
/// </summary>
internal static class TangleMoves
{
    public const string Stab = "Stab";
    public const string Sweep = "Sweep";
    public const string Wind = "Wind";
    public const string Fling = "Fling";
    public const string Call = "Call";
    public const string Climb = "Climb";
    public const string Away = "Away";
    public const string Drop = "Drop";
    public const string Rush = "Rush";
    public const string Hurt = "Hurt";

    /// <summary>World units a second.</summary>
    public const float Speed = 5.5f;

    /// <summary>She is too far up for every camera.</summary>
    private static readonly Clip Gone = new Clip("Gone", 1).K(0, E.Lin, (J.Pos, 0, 60, 0));

    public static readonly AnimatorController Controller = new()
    {
        ["Move"] = new(Blend.Line(EnemyParameters.MoveSpeed, (0, TangleClips.Wait), (Speed, TangleClips.Scuttle))),
        [Stab] = Once(TangleClips.Stab),
        [Sweep] = Once(TangleClips.Sweep),
        [Wind] = UntilPeace(TangleClips.Wind),
        [Fling] = Once(TangleClips.Fling),
        [Call] = Once(TangleClips.Call),
        [Climb] = new(TangleClips.Climb) { { When.End, Away, 0 } },
        [Away] = UntilPeace(Gone),
        [Drop] = Once(TangleClips.Drop),
        [Rush] = UntilPeace(TangleClips.Scuttle),
        [Hurt] = Once(TangleClips.Hurt),
        ["Death"] = new(TangleClips.Faint),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };
}
