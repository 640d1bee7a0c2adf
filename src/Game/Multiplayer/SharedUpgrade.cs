using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>An upgrade of a match that all players share: whoever buys a level has bought it for everybody.</summary>
public sealed partial class SharedUpgrade : NetworkBehaviour
{
    private bool _isFollowing;
    private int _shown = 1;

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

    /// <summary>Two who buy at the same moment have bought two levels.</summary>
    private void Share()
    {
        if (!_isFollowing && Upgrade.Level > Level)
            RPC_Raise(Upgrade.Level - Level);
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
