namespace Engine;

public enum NavPathStatus
{
    /// <summary>The path leads to the goal.</summary>
    Complete,

    /// <summary>The goal can't be reached; the path leads as near as possible.</summary>
    Partial,

    /// <summary>There is no path: nothing walkable is near its start.</summary>
    Invalid,
}
