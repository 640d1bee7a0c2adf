using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Protects a player who was lost from a match and comes back in the middle of a fight, so that he can look round
/// first.
/// </summary>
public sealed class SparedOnReturn : MigrationBehaviour
{
    /// <summary>True if the player was lost from this match before.</summary>
    [Runtime]
    public bool IsBack { get; private set; }

    /// <summary>True if he goes on from where he stood then.</summary>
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
        // If the player was lost while he lay on the ground, he has fallen in another game: nothing in this one would
        // let him get up.
        if (health.IsDead)
            health.SetPercent(1);
        Need<NetworkPlayerRespawn>().LookRound();
    }
}
