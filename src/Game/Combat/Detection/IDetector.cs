namespace Torvik.Combat;

/// <summary>Knows what is near.</summary>
public interface IDetector
{
    GameObject GameObject { get; }

    bool IsAnyDetected { get; }

    /// <summary>In the order in which they were found.</summary>
    IReadOnlyList<IDetectable> AllDetected { get; }

    IDetectable? GetClosest();

    /// <summary>Forgets everything and says so for each.</summary>
    void Clear();
}
