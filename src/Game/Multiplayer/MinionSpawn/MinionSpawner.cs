namespace Torvik.Multiplayer;

/// <summary>
/// Brings hired minions into the match, on its own side. Another player's game may decide over them: then the order is
/// sent there, and that game tells when a minion has come.
/// </summary>
public sealed partial class MinionSpawner : NetworkBehaviour
{
    private NetworkEnemyFactory _enemyFactory = null!;

    /// <summary>The minions that can be ordered. An order names one by its place in this list.</summary>
    public required MinionSpawnItemsCollection Items { get; init; }

    /// <summary>Raised when a minion that this game has ordered has come.</summary>
    public event Action<MinionSpawnItem>? Delivered;

    /// <summary>Raised when the last orders of this game were lost with the game that they were sent to.</summary>
    public event Action? OrdersLost;

    public void SpawnMinion(MinionSpawnItem item)
    {
        for (var number = 0; number < Items.Items.Count; number++)
            if (Items.Items[number] == item)
                RPC_Order(number, Runner?.LocalPlayer ?? default);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enemyFactory = Need<NetworkEnemyFactory>();
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        // While no game was known to decide, the orders have waited here.
        if (!before.IsNone)
            OrdersLost?.Invoke();
    }

    [Rpc(From.All, To.StateAuthority)]
    private void Order(int number, PlayerRef by)
    {
        if (number < 0 || number >= Items.Items.Count)
            return;

        var template = Items.Items[number].Template;
        if (_enemyFactory.Create(template, template.Stats, Transform.Position, Transform.Rotation) is not null)
            RPC_Deliver(number, by);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Deliver(int number, PlayerRef to)
    {
        if (to == (Runner?.LocalPlayer ?? default))
            Delivered?.Invoke(Items.Items[number]);
    }
}
