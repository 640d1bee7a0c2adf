namespace Engine;

/// <summary>How a tween goes on after its end.</summary>
public enum LoopType
{
    Restart,

    /// <summary>Every second loop runs backwards.</summary>
    Yoyo,

    /// <summary>Each loop begins where the last one ended. Sequences restart.</summary>
    Incremental,
}
