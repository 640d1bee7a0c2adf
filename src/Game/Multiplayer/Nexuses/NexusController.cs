using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Gives a nexus without levels its health.</summary>
public sealed class NexusController : NetworkBehaviour
{
    public required NexusConfig NexusConfig { get; init; }

    protected override void Spawned()
    {
        base.Spawned();
        // A game that takes the nexus over leaves its health as it is, with all that players have bought for it.
        var health = GetInChildren<LegacyHealth>()!;
        if (health.MaxValue < NexusConfig.MaxHealth)
            health.Setup(NexusConfig.MaxHealth, NexusConfig.MaxHealth);
    }
}
