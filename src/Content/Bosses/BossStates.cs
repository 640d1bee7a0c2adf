using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>States of a boss that lead back to "Move".</summary>
internal static class BossStates
{
    public static AnimState Once(Clip clip) => new(clip) { { When.End, "Move", .15f } };

    /// <summary>A state that lasts as long as the attack.</summary>
    public static AnimState UntilPeace(Clip clip) => new(clip) { { !EnemyParameters.Attacking, "Move", .15f } };
}
