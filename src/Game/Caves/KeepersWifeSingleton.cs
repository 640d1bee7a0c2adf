namespace Torvik.Caves;

/// <summary>
/// Keeps the player from speaking to the keeper's wife while a <see cref="CaveDoor"/> opens in front of him.
/// </summary>
public sealed class KeepersWifeSingleton : MonoSingleton<KeepersWifeSingleton>
{
    private readonly GameObjectRegistry _registry = new();

    /// <summary>The places where the player can speak to her.</summary>
    public required IReadOnlyList<GameObject> Triggers { get; init; }

    public void DeactivateTriggers()
    {
        _registry.Register(Triggers);
        _registry.DisableAll();
    }

    /// <summary>Sets each trigger back to its state before, however many doors have opened since.</summary>
    public void ActivateTriggers()
    {
        _registry.RestoreAll();
        _registry.Clear();
    }
}
