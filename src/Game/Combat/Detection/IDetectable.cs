namespace Torvik.Combat;

/// <summary>An object that enemies, skills and others look for.</summary>
public interface IDetectable
{
    GameObject GameObject { get; }

    /// <summary>True if it can be found now.</summary>
    bool IsDetectable { get; }

    /// <summary>Raised when <see cref="IsDetectable"/> may have changed.</summary>
    event Action<IDetectable>? DetectionChanged;
}

/// <summary>An object that can hide for a moment.</summary>
public interface IMakeUndetectableForWhile
{
    void MakeUndetectableForWhile(float seconds);

    void ToggleDetectable(bool value);
}
