using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Whoever was lost from a match comes back in the middle of a fight, and may look round first.</summary>
public sealed class SparedOnReturn : MigrationBehaviour
{
    /// <summary>Its player was lost from this match before.</summary>
    [Runtime]
    public bool IsBack { get; private set; }

    /// <summary>It goes on from where it stood then.</summary>
    [Runtime]
    public bool IsBackOnItsFeet { get; private set; }

    protected override void Migrated(bool isBack)
    {
        base.Migrated(isBack);
        IsBack = isBack;
        if (!isBack || !HasStateAuthority)
            return;
        var health = Need<LegacyHealth>();
        IsBackOnItsFeet = !health.IsDead;
        // Whoever was lost while he lay there fell in another game: nothing in this one would let him get up.
        if (health.IsDead)
            health.SetPercent(1);
        Need<NetworkPlayerRespawn>().LookRound();
    }
}
