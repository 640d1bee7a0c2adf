namespace Torvik.Hero;

/// <summary>Where a character looks when it both walks and fights.</summary>
public enum PlayerLookAtMode
{
    /// <summary>Looks in the direction in which it walks. It turns to the enemy only while it stands still.</summary>
    MoveThenAttack,

    /// <summary>Looks at the enemy, even while it walks away.</summary>
    AttackThenMove,
}
