namespace Engine;

/// <summary>How far a component has come in its life.</summary>
[Flags]
internal enum Life
{
    Created = 1,
    Enabled = 2,
    Started = 4,
    StartQueued = 8,

    /// <summary>
    /// Destruction is ordered for the component or for an object above it: it counts as absent already.
    /// </summary>
    Doomed = 16,
    Dead = 32,

    /// <summary>Destruction is ordered for this very component.</summary>
    Condemned = 64,

    /// <summary>Its scene is still being created, so it is not enabled yet.</summary>
    Waiting = 128,
}
