namespace Torvik.Multiplayer;

/// <summary>
/// Hears when its object comes into the match. It hears that again if the object's player or the whole server was lost for a
/// while.
/// </summary>
public abstract partial class MigrationBehaviour : NetworkBehaviour
{
    private bool _migrated;

    /// <summary>Who steered it when it was there last.</summary>
    [Networked]
    public partial PlayerRef LastKnownInputAuth { get; private set; }

    /// <summary>It waits for its player.</summary>
    public bool IsPendingMigration => Object is { IsHeld: true };

    /// <summary>It is there, in every game.</summary>
    /// <param name="isBack">Not for the first time.</param>
    protected virtual void Migrated(bool isBack) { }

    protected override void Spawned()
    {
        base.Spawned();
        Migrate();
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        Migrate();
    }

    private void Migrate()
    {
        var wasThere = _migrated;
        _migrated = !IsPendingMigration;
        if (wasThere || !_migrated)
            return;
        var isBack = !LastKnownInputAuth.IsNone;
        LastKnownInputAuth = Object!.InputAuthority;
        Migrated(isBack);
    }
}
