namespace Torvik.Collectables;

/// <summary>A thing that is taken by touching it.</summary>
public interface ICollectable
{
    GameObject GameObject { get; }

    /// <summary>Raised when it has been taken and has given what it contained.</summary>
    event Action<ICollectable>? Collected;

    /// <summary>Takes it, unless it is taken already.</summary>
    /// <param name="delay">Seconds until it gives its content.</param>
    void OnCollected(float delay);
}
