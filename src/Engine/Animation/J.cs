namespace Engine;

/// <summary>
/// One joint list for every humanoid, so that all of them share their clips. A short name, as clips are tables of
/// joints.
/// </summary>
public enum J
{
    Root,
    Hips,
    Chest,
    Head,
    ArmR,
    ForeR,
    HandR,
    ArmL,
    ForeL,
    HandL,
    LegR,
    ShinR,
    FootR,
    LegL,
    ShinL,
    FootL,
    Tool,
    Pack,
    Jaw,
    Count,

    /// <summary>In clip keys: the hips' offset in metres.</summary>
    Pos,

    /// <summary>In clip keys: how much the whole body is stretched (x).</summary>
    Squash,
}
