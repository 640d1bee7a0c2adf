namespace Torvik.Hero;

/// <summary>What a character looks at when it both walks and fights.</summary>
public enum PlayerLookAtMode
{
    /// <summary>Along its way; only standing still it turns to the enemy.</summary>
    MoveThenAttack,

    /// <summary>At the enemy, also while it walks away.</summary>
    AttackThenMove,
}
