namespace Engine;

/// <summary>The way to an angle.</summary>
public enum RotateMode
{
    /// <summary>The shortest way.</summary>
    Fast,

    /// <summary>The angles count as they are written: 720 turns twice.</summary>
    FastBeyond360,

    /// <summary>Turns by the angles about the axes of the world (for local rotations: the parent's).</summary>
    WorldAxisAdd,

    /// <summary>Turns by the angles about the object's own axes.</summary>
    LocalAxisAdd,
}
