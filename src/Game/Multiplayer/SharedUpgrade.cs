using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>An upgrade of a match that all players share: whoever buys a level has bought it for everybody.</summary>
public sealed partial class SharedUpgrade : NetworkBehaviour
{
    private bool _isFollowing;
    private int _shown = 1;

    /// <summary>What this game has bought last may still be on its way.</summary>
    private int _told = 1;

    public required UpgradeNode Upgrade { get; init; }

    [Networked(OnChanged = nameof(Follow), Default = 1)]
    public partial int Level { get; private set; }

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
        _shown = Level;
    }

    /// <summary>Whoever was to hear of the last purchase may have been lost before.</summary>
    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        if (Upgrade.Level > Level)
            RPC_Raise(Upgrade.Level - Level);
    }

    /// <summary>Two who buy at the same moment have bought two levels.</summary>
    private void Share()
    {
        var more = Upgrade.Level - _told;
        _told = Upgrade.Level;
        if (!_isFollowing && more > 0)
            RPC_Raise(more);
    }

    [Rpc(From.All, To.StateAuthority)]
    private void Raise(int levels) => Level += levels;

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
