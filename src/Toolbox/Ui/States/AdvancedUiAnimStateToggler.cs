using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Ui;

/// <summary>
/// Shows its object in some modes of the screen, as long as the player's place and actions allow it. Before there is a
/// player, it shows nothing.
/// </summary>
public sealed class AdvancedUiAnimStateToggler : UiAnimStateToggler
{
    private PlayerFacade? _player;

    public bool CanShowInCombat { get; set; }

    /// <summary>Whether it may show while rocks are near the player.</summary>
    public bool CanShowInMining { get; set; }
    public bool CanShowInCave { get; set; }

    /// <summary>Whether it may show outside of caves.</summary>
    public bool CanShowInTown { get; set; }
    public bool CanShowWhenEmptyBackpack { get; set; } = true;

    public bool CanShowInBonusCave { get; set; }

    /// <summary>Further conditions. All of them must be met.</summary>
    public Condition[] CustomShowConditions { get; set; } = [];

    protected override void OnStart()
    {
        base.OnStart();
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnStateChanged(UiAnimState? state)
    {
        if (_player is not null && IsAllowed(_player) && Contains(ShowStates, state))
        {
            if (Anim.IsShown)
                return;
            Anim.Show();
            RaiseChangedOnMyState();
        }
        else if (Anim.IsShown)
        {
            Anim.Hide();
        }
    }

    private bool IsAllowed(PlayerFacade player) =>
        (CanShowInCombat || !player.IsInCombat && !player.IsInCombatZone)
        && (CanShowInMining || !player.IsRocksNear)
        && (CanShowInCave || !CaveTrigger.IsPlayerInCave)
        && (CanShowInTown || CaveTrigger.IsPlayerInCave)
        && (CanShowWhenEmptyBackpack || !player.Backpack.IsEmpty)
        && (CanShowInBonusCave || !BonusCaveTrigger.IsPlayerIn)
        && Array.TrueForAll(CustomShowConditions, static condition => condition.IsMet);

    private void Watch(PlayerFacade player)
    {
        _player = player;
        player.IsInCombatChanged += Refresh;
        player.IsInCombatZoneChanged += Refresh;
        player.IsRockNearChanged += Refresh;
        player.Backpack.OnCountChanged += RefreshCount;
        CaveTrigger.PlayerLocationChanged += Refresh;
        BonusCaveTrigger.PlayerLocationChanged += Refresh;
        Refresh();
    }

    private void Unwatch(PlayerFacade player)
    {
        player.IsInCombatChanged -= Refresh;
        player.IsInCombatZoneChanged -= Refresh;
        player.IsRockNearChanged -= Refresh;
        player.Backpack.OnCountChanged -= RefreshCount;
        CaveTrigger.PlayerLocationChanged -= Refresh;
        BonusCaveTrigger.PlayerLocationChanged -= Refresh;
        _player = null;
    }

    private void RefreshCount(int count) => Refresh();
}
