using Torvik.Collectables;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Items;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Guidance;

/// <summary>
/// A thing with which a newcomer begins. It jumps to its place when it is first seen. A player who takes it wears it,
/// or has it in his hand or purse.
/// </summary>
public sealed class TutorialCollectableItem : GenericCollectable
{
    public const float FlightSeconds = .9f;
    private const float Height = 2;

    /// <summary>Seconds until it has shrunk to nothing.</summary>
    private const float SecondsOfVanishing = .35f;

    private Vector3 _place;

    public required TutorialItem Item { get; init; }

    /// <summary>The number of gems or coins.</summary>
    public int AmountToCollect { get; init; }

    /// <summary>The offset from which it jumps, in the space of its own place.</summary>
    public required Vector3 JumpsFrom { get; init; }

    public Signal OnLanded { get; init; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _place = Transform.LocalPosition;
    }

    protected override void OnAppear()
    {
        base.OnAppear();
        Fly(0);
        Tween.Value(0, 1, FlightSeconds, Fly).EndWith(GameObject).OnComplete(OnLanded.Raise);
    }

    protected override void OnCollect()
    {
        if (PlayerFacade.Instance is { } player)
            GiveTo(player);
        Later(SecondsOfVanishing, () => GameObject.Active = false);
    }

    private void GiveTo(PlayerFacade player)
    {
        var inventory = player.Inventory;
        switch (Item)
        {
            case TutorialItem.Backpack:
                inventory.BackpackSlot.GameObject.Active = true;
                break;
            case TutorialItem.Boots:
                Wear(inventory.BootsSlot);
                break;
            case TutorialItem.Helmet:
                Wear(inventory.HelmetSlot);
                break;
            case TutorialItem.Armor:
                Wear(inventory.ArmorSlot);
                break;
            case TutorialItem.Pickaxe:
                inventory.HandSwitch.CurrentToolType = ToolType.Pickaxe;
                break;
            case TutorialItem.Weapon:
                inventory.HandSwitch.CurrentToolType = ToolType.Weapon;
                break;
            case TutorialItem.Gem:
                Pay(player.Gems);
                break;
            case TutorialItem.Coins:
                Pay(player.Coins);
                break;
        }

        void Wear(InventoryItemSlot slot) => player.Need<PlayerModelSwitcher>().PutOn(slot);

        void Pay(CurrencyNode currency)
        {
            if (AmountToCollect > 0)
                currency.AddWithAnimation(AmountToCollect, Transform.Position);
        }
    }

    private void Fly(float part) =>
        Transform.LocalPosition =
            Vector3.Lerp(JumpsFrom, _place, part) + new Vector3(0, 4 * Height * part * (1 - part), 0);
}
