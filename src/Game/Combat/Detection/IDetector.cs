namespace Torvik.Combat;

/// <summary>Knows which objects are near.</summary>
public interface IDetector
{
    GameObject GameObject { get; }

    bool IsAnyDetected { get; }

    /// <summary>The objects that it knows of, in the order in which they were found.</summary>
    IReadOnlyList<IDetectable> AllDetected { get; }

    IDetectable? GetClosest();

    /// <summary>Forgets all objects and reports that for each.</summary>
    void Clear();
}
