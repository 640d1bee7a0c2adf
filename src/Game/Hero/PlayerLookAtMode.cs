namespace Torvik.Hero;

/// <summary>Where a character looks when it both walks and fights.</summary>
public enum PlayerLookAtMode
{
    /// <summary>In the direction in which it walks; it turns to the enemy only while it stands.</summary>
    MoveThenAttack,

    /// <summary>To the enemy, also while it walks away.</summary>
    AttackThenMove,
}
