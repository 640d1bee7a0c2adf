namespace Torvik.Caves;

/// <summary>Can't be spoken to while a <see cref="CaveDoor"/> opens before the player's eyes.</summary>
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

    /// <summary>Each is as it was before, however many doors have opened meanwhile.</summary>
    public void ActivateTriggers()
    {
        _registry.RestoreAll();
        _registry.Clear();
    }
}
