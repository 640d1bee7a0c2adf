namespace Engine;

/// <summary>Which running tasks have to stop when a condition of a composite task, once decided, turns out otherwise.</summary>
[Flags]
public enum TaskAborts
{
    None = 0,

    /// <summary>Those that come after the condition in the same composite.</summary>
    Own = 1,

    /// <summary>Those that come after the composite among its siblings.</summary>
    Later = 2,

    Both = Own | Later,
}
