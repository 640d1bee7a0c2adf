namespace Torvik.Caves;

/// <summary>Whom the player can't turn to while a <see cref="CaveDoor"/> opens before his eyes.</summary>
public sealed class KeepersWifeSingleton : MonoSingleton<KeepersWifeSingleton>
{
    private readonly GameObjectRegistry _registry = new();

    /// <summary>The places at which one can.</summary>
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
