namespace Torvik.Collectables;

/// <summary>A trigger that takes whatever it touches.</summary>
public sealed class Collector : Component
{
    /// <summary>A bit for each layer that it takes from.</summary>
    public uint CollectMask { get; set; } = uint.MaxValue;

    /// <summary>It touched something, which may not have been ready to be taken.</summary>
    public event Action<ICollectable>? Collected;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!other.GameObject.IsInLayer(CollectMask) || other.GameObject.Get<ICollectable>() is not { } found)
            return;

        found.OnCollected(0);
        Collected?.Invoke(found);
    }
}
