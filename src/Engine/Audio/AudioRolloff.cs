namespace Engine;

/// <summary>How a sound falls off between a source's minimum and maximum distance.</summary>
public enum AudioRolloff
{
    /// <summary>Half the volume at each doubling of the distance; it never goes quite silent.</summary>
    Logarithmic,

    /// <summary>Silent at the maximum distance.</summary>
    Linear,

    /// <summary>The source's own curve.</summary>
    Custom,
}
