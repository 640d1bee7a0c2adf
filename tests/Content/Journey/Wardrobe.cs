using Torvik.Equipment;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Content.Journey.Tests;

/// <summary>
/// What a player does with things and cards: puts on the best, and makes it better on the equipment screen.
/// </summary>
internal sealed class Wardrobe(Game game)
{
    private const float Moment = .4f;
    private const int FewCards = 3;
    private const int MostWindows = 5;
    private const float MillSeconds = 1.3f;

    private static InventoryController Worn => PlayerFacade.Instance!.Inventory.Controller;

    private static IEnumerable<InventoryItem> Owned =>
        InventoryItemsCollection.Instance.List.Where(static item => item.Upgrades.HasItem);

    public void PutOnTheBest()
    {
        foreach (var kind in Owned.GroupBy(static item => item.Type))
            if (kind.MaxBy(static item => item.Upgrades.Power) is { IsWorn: false } best)
                Worn.EquipItem(best);
    }

    /// <summary>Improves all worn things that have the cards for it and cost only a part of the purse.</summary>
    public void Improve()
    {
        if (!Owned.Any(CanImprove))
            return;

        Press(Key.I);
        if (game.Scenes.Find<InventoryView>() is { } screen)
            ImproveOn(screen);
        // Another window may still be shown in front of the screen.
        for (var i = 0; i < MostWindows && ScreenStates.Inventory.IsActive; i++)
            Press(Key.Escape);
    }

    private void ImproveOn(InventoryView screen)
    {
        foreach (var item in Owned.Where(CanImprove).ToList())
        {
            screen.Page.Wish(new GearWish.OpenType(item.Type.Id));
            GrindFor(item, screen);
            for (var level = item.Upgrades.Level; CanImprove(item); level++)
            {
                screen.Page.Wish(new GearWish.Improve(item.Id));
                game.RunFor(Moment);
                TriumphView.Instance?.End();
                if (item.Upgrades.Level <= level)
                    break;
            }
        }
    }

    /// <summary>Counts the dust that the spare cards of its kind would bring.</summary>
    private static bool CanImprove(InventoryItem item)
    {
        const int PartOfPurse = 2;

        var upgrades = item.Upgrades;
        if (
            !item.IsWorn
            || upgrades.IsMaxLevel
            || !upgrades.CostTable.PriceCurrency.CanAfford(upgrades.UpgradeCost * PartOfPurse)
        )
            return false;

        var spare = Owned
            .Where(other => other.Type == item.Type)
            .Sum(static other => other.Upgrades.Cards * (other.Upgrades.DustPerItem * 9 / 10));
        return item.OwnedDust + spare >= upgrades.RequiredDust;
    }

    /// <summary>Spare cards become dust, of which better things are made.</summary>
    private void GrindFor(InventoryItem item, InventoryView screen)
    {
        if (item.OwnedDust >= item.Upgrades.RequiredDust)
            return;

        screen.Page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        foreach (var other in Owned.Where(other => other.Type == item.Type && other.Upgrades.HasSpareCards).ToList())
        {
            var spare = other.Upgrades.Cards;
            screen.Page.Wish(new GearWish.Choose(other.Id));
            // For a card with many copies the screen asks how many.
            screen.Machines.Question.Wish(spare);
            for (var more = 1; more < spare && spare <= FewCards; more++)
                screen.Page.Wish(new GearWish.Choose(other.Id));
        }
        screen.Page.Wish(new GearWish.Run());
        game.RunFor(MillSeconds);
        screen.Page.Wish(new GearWish.Turn(InventoryView.Mode.Inventory));
        screen.Page.Wish(new GearWish.OpenType(item.Type.Id));
    }

    private void Press(Key key)
    {
        InputState.Current.Press(key);
        game.RunFor(.1f);
        InputState.Current.Release(key);
        game.RunFor(Moment);
    }
}
