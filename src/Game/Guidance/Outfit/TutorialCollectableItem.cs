using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Items;

namespace Torvik.Guidance;

/// <summary>A piece of the first outfit: it jumps to where it lies when it is first seen, and whoever takes it wears it.</summary>
public sealed class TutorialCollectableItem : GenericCollectable
{
    public const float FlightSeconds = .9f;
    private const float Height = 4.5f;

    /// <summary>Until it has shrunk to nothing.</summary>
    private const float SecondsOfVanishing = .35f;

    private Vector3 _place;

    public required TutorialItem Item { get; init; }

    /// <summary>Beside it, in the same measure as its place.</summary>
    public required Vector3 JumpsFrom { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _place = Transform.LocalPosition;
    }

    protected override void OnAppear()
    {
        base.OnAppear();
        Tween.Value(0, 1, FlightSeconds, Fly).EndWith(GameObject);
    }

    protected override void OnCollect()
    {
        if (PlayerFacade.Instance is { } player)
            player.Need<PlayerModelSwitcher>().PutOn(Find(player.Inventory));
        Later(SecondsOfVanishing, () => GameObject.Active = false);
    }

    private InventoryItemSlot Find(PlayerInventory inventory) =>
        Item switch
        {
            TutorialItem.Boots => inventory.BootsSlot,
            TutorialItem.Helmet => inventory.HelmetSlot,
            _ => inventory.ArmorSlot,
        };

    private void Fly(float part) =>
        Transform.LocalPosition =
            Vector3.Lerp(JumpsFrom, _place, part) + new Vector3(0, 4 * Height * part * (1 - part), 0);
}
