namespace Velmora.Levels;

public enum EntryPointState
{
    Locked,

    /// <summary>The one that comes next.</summary>
    Active,

    /// <summary>Can be played, though another one comes next.</summary>
    Unlocked,
    Completed,
}
