namespace Torvik.Multiplayer;

/// <summary>
/// Notices when its object comes into the match. It notices that again if the object's player or the whole server was
/// lost for a while.
/// </summary>
public abstract partial class MigrationBehaviour : NetworkBehaviour
{
    private bool _migrated;

    /// <summary>The player who steered the object when it was last in the match.</summary>
    [Networked]
    public partial PlayerRef LastKnownInputAuth { get; private set; }

    /// <summary>True while the object waits for its player.</summary>
    public bool IsPendingMigration => Object is { IsHeld: true };

    /// <summary>Called in every game when the object is in the match.</summary>
    /// <param name="isBack">True if it was there before.</param>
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
