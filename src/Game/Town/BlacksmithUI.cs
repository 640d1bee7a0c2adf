using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Shop;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>The screen of the smithy.</summary>
public sealed class BlacksmithUI : UIPanel
{
    public required UpgradeButton AttackUpgradeButton { get; init; }
    public required UpgradeButton MineUpgradeButton { get; init; }
    public required GameObject ExitButton { get; init; }

    /// <summary>
    /// Shows the exit only when it should be used: a new player who has the money leaves with both tools made better,
    /// not with one.
    /// </summary>
    public void RefreshExitButton() =>
        ExitButton.Active =
            Beginning.IsOver || !IsFirstStepOpen(AttackUpgradeButton) && !IsFirstStepOpen(MineUpgradeButton);

    protected override void OnEnable()
    {
        base.OnEnable();
        AttackUpgradeButton.Bought += RefreshExitButton;
        MineUpgradeButton.Bought += RefreshExitButton;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        AttackUpgradeButton.Bought -= RefreshExitButton;
        MineUpgradeButton.Bought -= RefreshExitButton;
    }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        // In a match the player has other tools.
        if (PlayerFacade.Instance is { } player)
        {
            AttackUpgradeButton.ChangeNode(player.WeaponUpgrade.Node);
            MineUpgradeButton.ChangeNode(player.PickaxeUpgrade.Node);
        }
        ExitButton.Active = true;
        VoiceEvents.Instance?.EnterBlacksmith();
    }

    protected override void OnAnimHide()
    {
        base.OnAnimHide();
        VoiceEvents.Instance?.ExitBlacksmith();
    }

    private static bool IsFirstStepOpen(UpgradeButton button) => button.UpgradeNode is { Level: 1, CanAfford: true };
}
