namespace Engine;

/// <summary>A load of any kind, as the loader drives it.</summary>
internal interface ILoad
{
    string Key { get; }
    bool IsDone { get; }

    /// <summary>Does the next step of the work.</summary>
    LoadStep Advance();

    /// <summary>The error with which the work is to fail, to simulate that.</summary>
    Exception? Trouble { set; }
}
