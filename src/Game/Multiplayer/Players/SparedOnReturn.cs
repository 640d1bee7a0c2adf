namespace Torvik.Multiplayer;

/// <summary>Whoever was lost from a match comes back in the middle of a fight, and may look round first.</summary>
public sealed class SparedOnReturn : MigrationBehaviour
{
    protected override void Migrated(bool isBack)
    {
        base.Migrated(isBack);
        if (isBack && HasStateAuthority)
            Need<NetworkPlayerRespawn>().LookRound();
    }
}
