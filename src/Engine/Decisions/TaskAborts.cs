namespace Engine;

/// <summary>
/// Which running tasks have to stop when a condition of a composite task, once decided, turns out otherwise.
/// </summary>
[Flags]
public enum TaskAborts
{
    None = 0,

    /// <summary>Tasks that come after the condition in the same composite have to stop.</summary>
    Own = 1,

    /// <summary>Tasks that come after the composite among its siblings have to stop.</summary>
    Later = 2,

    Both = Own | Later,
}
