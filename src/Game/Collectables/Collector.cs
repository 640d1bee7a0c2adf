namespace Torvik.Collectables;

/// <summary>A trigger that takes everything that it touches.</summary>
public sealed class Collector : Component
{
    /// <summary>One bit for each layer that it takes from.</summary>
    public uint CollectMask { get; set; } = uint.MaxValue;

    /// <summary>Raised when it touched something, even if that could not be taken yet.</summary>
    public event Action<ICollectable>? Collected;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!other.GameObject.IsInLayer(CollectMask) || other.GameObject.Get<ICollectable>() is not { } found)
            return;

        found.OnCollected(0);
        Collected?.Invoke(found);
    }
}
