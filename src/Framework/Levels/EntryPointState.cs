namespace Velmora.Levels;

public enum EntryPointState
{
    Locked,

    /// <summary>The chunk comes next.</summary>
    Active,

    /// <summary>The chunk can be played, though another one comes next.</summary>
    Unlocked,
    Completed,
}
