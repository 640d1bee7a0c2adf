using Torvik.Commentary;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.States;

namespace Torvik.Town;

/// <summary>
/// The smithy, which makes pickaxe and weapon better. The first level of both pays for the smithy itself. Until it is
/// built, the player counts as new.
/// </summary>
public sealed class Blacksmith : MonoSingleton<Blacksmith>
{
    /// <summary>True if the smithy is built.</summary>
    public static bool IsBuild => Beginning.IsOver;

    /// <summary>Raised once in a player's life.</summary>
    public static event Action? Built
    {
        add => Beginning.Ended += value;
        remove => Beginning.Ended -= value;
    }

    /// <summary>Throws out the experience for milestones of both tools, wherever the player reaches them.</summary>
    public ExpDropper? ExpDropper { get; set; }

    /// <summary>The experience that each milestone brings.</summary>
    public IntRemoteValue ExpRewardAmount { get; set; } = new("UPGRADEKEY_EXPKEY", 2500);

    /// <summary>Raised when the player has come, and both upgrades are known.</summary>
    public event Action? Initialized;
    public event Action? OnUpgradeSomething;
    public event Action? OnUpgradePickaxe;
    public event Action? OnUpgradeWeapon;

    /// <summary>The player's pickaxe; null while there is no player.</summary>
    [Runtime]
    public PlayerUpgradeNodeHolder? PickaxeNode { get; private set; }

    /// <inheritdoc cref="PickaxeNode"/>
    [Runtime]
    public PlayerUpgradeNodeHolder? WeaponNode { get; private set; }

    /// <summary>True if the first level of both tools has been bought.</summary>
    public bool IsPaid => PickaxeNode is { Level: > 1 } && WeaponNode is { Level: > 1 };

    public void BuyBlacksmith()
    {
        if (IsBuild)
            return;

        Analytics.GameEvents.BuildingAdded("smith");
        Analytics.Tutorial.Complete();
        Beginning.End();
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    private void Watch(PlayerFacade player)
    {
        PickaxeNode = player.PickaxeUpgrade;
        WeaponNode = player.WeaponUpgrade;
        PickaxeNode.LevelChanged += UpgradePick;
        WeaponNode.LevelChanged += UpgradeWeapon;
        PickaxeNode.Node.MilestoneReached += GiveExperience;
        WeaponNode.Node.MilestoneReached += GiveExperience;
        Initialized?.Invoke();
        if (IsPaid)
            BuyBlacksmith();
    }

    private void Unwatch(PlayerFacade player)
    {
        PickaxeNode?.LevelChanged -= UpgradePick;
        WeaponNode?.LevelChanged -= UpgradeWeapon;
        PickaxeNode?.Node.MilestoneReached -= GiveExperience;
        WeaponNode?.Node.MilestoneReached -= GiveExperience;
        PickaxeNode = WeaponNode = null;
    }

    private void GiveExperience(UpgradeNode tool) => ExpDropper?.CallDrop(ExpRewardAmount.Value);

    private void UpgradePick()
    {
        OnUpgradePickaxe?.Invoke();
        VoiceEvents.Instance?.UpgradePickaxe();
        Upgraded();
    }

    private void UpgradeWeapon()
    {
        OnUpgradeWeapon?.Invoke();
        VoiceEvents.Instance?.UpgradeWeapon();
        Upgraded();
    }

    private void Upgraded()
    {
        Analytics.TutorialProgress.Upgraded();
        OnUpgradeSomething?.Invoke();
        if (IsPaid)
            BuyBlacksmith();
    }
}
