namespace Sessions;

/// <summary>What happens to a shared object when the player leaves whose game decides over it.</summary>
public enum LeaveRule : byte
{
    Despawn,

    /// <summary>Another player's game takes the object over.</summary>
    ToMaster,

    /// <summary>The object waits for its player to come back.</summary>
    Hold,
}
