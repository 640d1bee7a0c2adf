using Torvik.Caves;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Guidance;

/// <summary>Reminds a player whose pickaxe is too weak that he can afford the next one.</summary>
public sealed class PlayerHints : Component
{
    private const float LeastRest = 30;

    private PlayerFacade? _player;
    private float _rest;

    public required UiAnimScalable UpgradePickaxeScalable { get; set; }

    /// <summary>A timeline that plays beside the hint.</summary>
    public TimelinePlayer? UpgradePickaxeHint { get; set; }

    /// <summary>Once this is met, no hint is needed any more.</summary>
    public CaveCompletedCondition? CaveCompletedCondition { get; set; }

    /// <summary>Seconds for which the hint stays.</summary>
    public float HintShowDelay { get; set; } = 5;

    protected override void OnStart() => PlayerFacade.OnInitialized(Init);

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(Init);
        if (_player.Exists())
            _player.Attack.RockHit -= OnRockHit;
    }

    protected override void OnFrame() => _rest -= Time.Delta;

    private void Init()
    {
        _player = PlayerFacade.Instance!;
        _player.Attack.RockHit += OnRockHit;
    }

    private void OnRockHit(MineableHitInfo info)
    {
        // For a super hard rock no better pickaxe helps.
        if (info is not { IsHard: true, IsSuperHard: false } || _rest > 0)
            return;

        if (!CaveTrigger.IsPlayerInCave || !_player!.IsRocksNear)
            return;

        var upgrade = _player.PickaxeUpgrade;
        if (!upgrade.Node.PriceCurrency.CanAfford(upgrade.Price))
            return;

        _rest = HintShowDelay + LeastRest;
        if (CaveCompletedCondition is not { IsMet: true })
            ShowHint();
    }

    private void ShowHint()
    {
        UpgradePickaxeHint?.Play();
        UpgradePickaxeScalable.Show();
        Later(HintShowDelay, UpgradePickaxeScalable.Hide);
    }
}
