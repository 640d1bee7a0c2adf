using Sessions;
using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>An upgrade of a match for all players: a level that one of them buys is everybody's.</summary>
public sealed partial class SharedUpgrade : NetworkBehaviour
{
    private bool _isFollowing;
    private int _shown = 1;

    /// <summary>What this game has bought last may still be on its way.</summary>
    private int _told = 1;

    /// <summary>Levels that the player here has bought, whether the others know or not.</summary>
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

    /// <summary>Levels by their buyer, so that a purchase that is reported twice counts once.</summary>
    [Networked(Length = SessionHall.MostPlayers, OnChanged = nameof(Follow))]
    private partial NetworkArray<int> Bought { get; }

    private int Me => Math.Max(0, (Runner?.LocalPlayer.Number ?? 0) - 1);

    /// <summary>With how much more its value is than before.</summary>
    public event Action<float>? Raised;

    protected override void OnCreate()
    {
        base.OnCreate();
        Upgrade.SetLevel(0);
        Upgrade.LevelChanged += Share;
    }

    /// <summary>The first level counts, too.</summary>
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

    /// <summary>What was bought before this game came, or came back, has had its effect already.</summary>
    protected override void Spawned()
    {
        base.Spawned();
        (_shown, _bought) = (Level, Bought[Me]);
    }

    /// <summary>Whoever was to hear of the last purchase may have been lost before, or was this game behind a dead line.</summary>
    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        if (_bought > Bought[Me])
            RPC_Buy(Me, _bought);
    }

    /// <summary>Two who buy at the same moment have bought two levels.</summary>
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
