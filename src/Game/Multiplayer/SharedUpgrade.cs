using Sessions;
using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>An upgrade of a match that all players share: a level that one of them buys counts for everybody.</summary>
public sealed partial class SharedUpgrade : NetworkBehaviour
{
    private bool _isFollowing;
    private int _shown = 1;

    /// <summary>The level that the upgrade had when this game last told the others.</summary>
    private int _told = 1;

    /// <summary>The levels that this game's player has bought, whether the others know of them or not.</summary>
    private int _bought;

    public required UpgradeNode Upgrade { get; init; }

    public int Level
    {
        get
        {
            var level = 1;
            foreach (var levels in Bought)
                level += levels;
            return level;
        }
    }

    /// <summary>The levels by their buyers, so that a purchase that is reported twice counts once.</summary>
    [Networked(Length = SessionHall.MostPlayers, OnChanged = nameof(Follow))]
    private partial NetworkArray<int> Bought { get; }

    private int Me => Math.Max(0, (Runner?.LocalPlayer.Number ?? 0) - 1);

    /// <summary>Raised with the difference between the new value and the last one.</summary>
    public event Action<float>? Raised;

    protected override void OnCreate()
    {
        base.OnCreate();
        Upgrade.SetLevel(0);
        Upgrade.LevelChanged += Share;
    }

    /// <summary>Reports the first level, which counts, too.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        Raised?.Invoke(0);
    }

    protected override void OnDestroy()
    {
        Upgrade.LevelChanged -= Share;
        base.OnDestroy();
    }

    /// <summary>
    /// Takes over the present level. Levels that were bought before this game came, or came back, have had their effect
    /// already.
    /// </summary>
    protected override void Spawned()
    {
        base.Spawned();
        (_shown, _bought) = (Level, Bought[Me]);
    }

    /// <summary>
    /// Reports the last purchase again. The game that was to hear of it may have been lost before, or this game was
    /// behind a dead line.
    /// </summary>
    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        if (_bought > Bought[Me])
            RPC_Buy(Me, _bought);
    }

    /// <summary>Shares a purchase. If two players buy at the same moment, they have bought two levels.</summary>
    private void Share()
    {
        var more = Upgrade.Level - _told;
        _told = Upgrade.Level;
        if (!_isFollowing && more > 0)
            RPC_Buy(Me, _bought += more);
    }

    [Rpc(From.All, To.StateAuthority)]
    private void Buy(int player, int levels)
    {
        if (player >= 0 && player < Bought.Count)
            Bought[player] = Math.Max(Bought[player], levels);
    }

    private void Follow()
    {
        _isFollowing = true;
        Upgrade.SetLevel(Level);
        _isFollowing = false;
        var before = _shown;
        _shown = Level;
        Raised?.Invoke(Upgrade.Value - Upgrade.GetValueForLevel(before));
    }
}
