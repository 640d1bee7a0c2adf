namespace Torvik.Town;

/// <summary>
/// Lets content react to the work at the smithy, and once in a player's life to the first level of both tools.
/// </summary>
public sealed class BlacksmithSubscriber : Component
{
    private readonly IDataProperty<bool> _bothUpgradesDone = DataSaveManager.Instance.GetProperty(
        "bothUpgradesDone",
        false
    );
    private BlacksmithUI? _panel;

    public required Blacksmith Blacksmith { get; init; }

    public Signal OnUpgradeItem { get; } = [];
    public Signal OnUpgradePickaxe { get; } = [];
    public Signal OnUpgradeWeapon { get; } = [];

    /// <summary>Raised when the screen of the smithy opens.</summary>
    public Signal OnBlacksmithShow { get; } = [];
    public Signal OnBlacksmithHide { get; } = [];

    /// <summary>Raised once. It never is for players who had both tools before this was counted.</summary>
    public Signal OnBothUpgradesDone { get; } = [];

    protected override void OnCreate()
    {
        Blacksmith.Initialized += OnInitialized;
        Blacksmith.OnUpgradeSomething += OnUpgradeItem.Raise;
        Blacksmith.OnUpgradePickaxe += OnPickaxe;
        Blacksmith.OnUpgradeWeapon += OnWeapon;
    }

    protected override void OnStart()
    {
        _panel = Game.Current.Scenes.Find<BlacksmithUI>(inactive: true);
        _panel?.OnShow += OnBlacksmithShow.Raise;
        _panel?.OnHide += OnBlacksmithHide.Raise;
    }

    protected override void OnDestroy()
    {
        Blacksmith.Initialized -= OnInitialized;
        Blacksmith.OnUpgradeSomething -= OnUpgradeItem.Raise;
        Blacksmith.OnUpgradePickaxe -= OnPickaxe;
        Blacksmith.OnUpgradeWeapon -= OnWeapon;
        _panel?.OnShow -= OnBlacksmithShow.Raise;
        _panel?.OnHide -= OnBlacksmithHide.Raise;
    }

    private void OnInitialized()
    {
        if (Blacksmith.IsPaid)
            _bothUpgradesDone.Value = true;
    }

    private void OnPickaxe()
    {
        OnUpgradePickaxe.Raise();
        CheckBoth();
    }

    private void OnWeapon()
    {
        OnUpgradeWeapon.Raise();
        CheckBoth();
    }

    private void CheckBoth()
    {
        if (_bothUpgradesDone.Value || !Blacksmith.IsPaid)
            return;
        _bothUpgradesDone.Value = true;
        OnBothUpgradesDone.Raise();
    }
}
