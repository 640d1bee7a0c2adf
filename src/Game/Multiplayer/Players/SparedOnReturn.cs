using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Whoever was lost from a match comes back in the middle of a fight, and may look round first.</summary>
public sealed class SparedOnReturn : MigrationBehaviour
{
    /// <summary>Its player was lost from this match before.</summary>
    [Runtime]
    public bool IsBack { get; private set; }

    protected override void Migrated(bool isBack)
    {
        base.Migrated(isBack);
        IsBack = isBack;
        if (!isBack || !HasStateAuthority)
            return;
        // Whoever was lost while he lay there fell in another game: nothing in this one would let him get up.
        if (Need<LegacyHealth>() is { IsDead: true } health)
            health.SetPercent(1);
        Need<NetworkPlayerRespawn>().LookRound();
    }
}
