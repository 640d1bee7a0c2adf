namespace Sessions;

/// <summary>What becomes of a shared object when the player leaves whose game decides over it.</summary>
public enum LeaveRule : byte
{
    Despawn,

    /// <summary>Another player's game takes it over.</summary>
    ToMaster,

    /// <summary>It waits for its player to come back.</summary>
    Hold,
}
