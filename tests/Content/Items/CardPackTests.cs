/*
 * Checks which cards packs give and how the dealer shows them. Collecting puts a card in a queue,
 * the dealer shows it later, and IsDealing stays true until the queue is done. The tests therefore
 * look at ownership at once, but at the display only after frames have run.
 */
using Torvik.Collectables;
using Torvik.Content.Dialogues;
using Torvik.Content.Mining;
using Torvik.Dialogues;
using Torvik.Hud;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Content.Items.Tests;

public sealed class CardPackTests
{
    [Fact]
    public void BadLuckEndsWithSomethingNew()
    {
        using var game = new TestGame();
        var pack = CardPacks.Cellars;
        // All common items but the first get a card, so that a single one is left to be drawn.
        foreach (var item in InventoryItemsCollection.Instance.Get(new() { Rarity = Rarity.Common }).Skip(1))
            item.Upgrades.AddCard(1);
        var missing = InventoryItemsCollection.Instance.List[0].Upgrades;
        missing.ResetData();
        var draws = 0;

        // The limit ends a run without luck: draws is then 21, which the range below rejects.
        while (!missing.HasItem && draws++ < 20)
            pack.GetPityBasedCard()!.Upgrades.AddCard(1);

        // Three common ones in vain, and a few rare ones between them.
        Assert.InRange(draws, 1, 8);
    }

    [Fact]
    public void AGuardsChestHoldsSomethingNewUntilThePlayerHasEverything()
    {
        using var game = new TestGame();
        var all = InventoryItemsCollection.Instance;
        // The set is filled now, before cards are added. Asked later, the query would leave out
        // what the player has gained.
        var missing = all.GetItemsNotOwned().Where(item => item.Rarity <= Rarity.Rare).ToHashSet();

        while (CardPacks.Cellars.GetNewCard() is { } item)
        {
            // Remove returns false for an item that came before or is rarer than Rare, so either
            // fails here.
            Assert.True(missing.Remove(item));
            item.Upgrades.AddCard(1);
        }

        Assert.Empty(missing);
    }

    [Fact]
    public void CardsOfARichChestWaitForEachOtherInsteadOfCoveringTheTea()
    {
        const float TeaAndBackpack = 270;
        using var game = new TestGame();
        var dealer = game.Add(CollectedCards.Dealer()).GetInChildren<InventoryCollectedView>()!;
        var (shown, longest) = (0, 0f);
        dealer.OnShown.Add(() => shown++);

        for (var i = 0; i < 9; i++)
            InventoryCollectedView.Collect(HelmetItems.PuddingBowl, 1);
        game.WaitFor(
            () =>
            {
                // Measured at each look, because the row is short again when the dealing ends.
                longest = MathF.Max(longest, dealer.Rect.Width);
                return !dealer.IsDealing;
            },
            limit: 20
        );

        Assert.Equal(9, shown);
        // The tea and the backpack each keep 270 at their side, so the row may take the width less
        // 540.
        Assert.InRange(longest, 300, Display.Current.Pixels.X - 2 * TeaAndBackpack);
    }

    [Fact]
    public void CardsWaitUntilSomebodyHasSpoken()
    {
        using var game = new TestGame();
        var dealer = game.Add(CollectedCards.Dealer()).GetInChildren<InventoryCollectedView>()!;
        var talks = game.Add(Talks.Place()).GetInChildren<DialogueDisplayer>(inactive: true)!;
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        game.RunFor(.1f);
        // Runs at the moment a card appears, so one shown too early can't slip between two checks.
        dealer.OnShown.Add(() => Assert.False(talks.IsShown));

        talks.Show(new Dialogue([new("wilma", "happy", "sign_gum")]));
        InventoryCollectedView.Collect(HelmetItems.PuddingBowl, 1);
        game.RunFor(1);
        Assert.True(talks.IsShown);
        game.WaitFor(() => !talks.IsShown && !dealer.IsDealing, limit: 20);
    }

    [Fact]
    public void ACardPrizeGivesThreeCardsAtOnceAndShowsThemOneByOne()
    {
        using var game = new TestGame();
        var dealer = game.Add(CollectedCards.Dealer()).GetInChildren<InventoryCollectedView>()!;
        var prize = game.Add(ChunkPrizes.Cards()).GetInChildren<CardSetCollectable>(inactive: true)!;
        prize.GameObject.Active = true;
        game.RunFor(1.1f);
        var before = TotalCards();

        prize.OnCollected(0);
        // No frame has passed: the cards are owned at once, though none is shown yet.
        Assert.Equal(before + 3, TotalCards());
        Assert.Equal(0, Shown());
        game.RunFor(.4f);
        // Only two of the three are there after .4 seconds, so they come in turn.
        Assert.Equal(2, Shown());
        game.RunFor(6);
        Assert.Equal(0, Shown());

        int Shown() => dealer.GetAllInChildren<InventoryCollectedCardView>().Count;
        static int TotalCards() => InventoryItemsCollection.Instance.List.Sum(item => item.Upgrades.TotalCards);
    }
}
