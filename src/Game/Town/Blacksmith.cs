using Torvik.Commentary;
using Torvik.Economy;

namespace Torvik.Town;

/// <summary>
/// Makes pickaxe and weapon better. The first level of both pays for the smithy itself; until it stands, the game counts
/// its player as new.
/// </summary>
public sealed class Blacksmith : MonoSingleton<Blacksmith>
{
    private static readonly PerGame<Action?> WhenBuilt = new();

    /// <summary>Whether the smithy stands.</summary>
    public static bool IsBuild => IsBuildData.Value;

    /// <summary>Raised once in a player's life.</summary>
    public static event Action? Built
    {
        add => WhenBuilt.Value += value;
        remove => WhenBuilt.Value -= value;
    }

    public event Action? OnUpgradeSomething;
    public event Action? OnUpgradePickaxe;
    public event Action? OnUpgradeWeapon;

    public required UpgradeNode PickaxeNode { get; init; }
    public required UpgradeNode WeaponNode { get; init; }

    /// <summary>The first level of both has been bought.</summary>
    public bool IsPaid => PickaxeNode.Level > 1 && WeaponNode.Level > 1;

    private static IDataProperty<bool> IsBuildData => DataSaveManager.Instance.GetProperty("BlacksmithBought", false);

    public void BuyBlacksmith()
    {
        if (IsBuild)
            return;

        IsBuildData.Value = true;
        Analytics.GameEvents.BuildingAdded("smith");
        Analytics.Tutorial.Complete();
        WhenBuilt.Value?.Invoke();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        PickaxeNode.LevelChanged += UpgradePick;
        WeaponNode.LevelChanged += UpgradeWeapon;
        if (IsPaid)
            BuyBlacksmith();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PickaxeNode.LevelChanged -= UpgradePick;
        WeaponNode.LevelChanged -= UpgradeWeapon;
    }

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
