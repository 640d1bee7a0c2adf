namespace Torvik.Collectables;

/// <summary>Something that is taken by touching it.</summary>
public interface ICollectable
{
    GameObject GameObject { get; }

    /// <summary>It has been taken and has given what it held.</summary>
    event Action<ICollectable>? Collected;

    /// <summary>Takes it, unless it is taken already.</summary>
    /// <param name="delay">Seconds until it gives what it holds.</param>
    void OnCollected(float delay);
}
