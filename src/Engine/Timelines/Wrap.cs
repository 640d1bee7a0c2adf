namespace Engine;

/// <summary>What a timeline does at its end.</summary>
public enum Wrap
{
    /// <summary>It stops and lets go of everything.</summary>
    Stop,

    /// <summary>It keeps its last picture until it is stopped.</summary>
    Hold,

    Loop,
}
