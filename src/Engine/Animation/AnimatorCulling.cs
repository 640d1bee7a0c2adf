namespace Engine;

/// <summary>What an animator leaves out while no camera sees it.</summary>
public enum AnimatorCulling
{
    Always,

    /// <summary>Time, events and transitions go on, so blows still land; joints and moved objects rest.</summary>
    Pose,

    /// <summary>It stands still altogether.</summary>
    Completely,
}
