/*
 * Plays through the equipment screen as a player would and checks what the page shows against what
 * happens to worn items, cards, dust and coins. A test hands out cards, calls Open to place a
 * player and bring up the screen, then sends GearWish values to the page or presses keys. Results
 * are read from page.Shown, from an item's Upgrades and from Currencies. The tests move the game's
 * time themselves with RunFor, Step and WaitFor, so the waits between wishes are part of what is
 * checked. Some tests drive a calculator or WinningsView directly, without the screen.
 */
using Oskel;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Equipment;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Content.Items.Tests;

public sealed class EquipmentScreenTests
{
    /// <summary>
    /// The new hat decides which slot is open at the start. Looking at things with Choose changes
    /// only page.Shown.Chosen, while Wear changes the controller's slot and uses up the news.
    /// </summary>
    [Fact]
    public void ItOpensWhereThereIsSomethingNewAndPutsItOn()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(4);
        var (worn, page) = Open(game);

        Assert.Equal(InventoryView.Mode.Inventory, page.Shown!.Mode);
        Assert.True(page.Shown.Slots[2].IsOpen);
        page.Wish(new GearWish.Choose("canary_hat"));
        // Against names the thing worn in the same slot, with which the chosen card is compared.
        Assert.Equal(("canary_hat", "work_helmet"), (page.Shown.Chosen!.Card.Id, page.Shown.Chosen.Against));
        page.Wish(new GearWish.Choose("work_helmet"));
        Assert.Equal("work_helmet", page.Shown.Chosen!.Card.Id);

        page.Wish(new GearWish.Wear("canary_hat"));
        Assert.Same(HelmetItems.CanaryHat, worn.HelmetSlot.Item);
        Assert.False(InventoryView.HasNews());

        // CurrentMode is static and outlives a look at the page, so leaving the screen has to set
        // it back to None.
        ScreenStates.Gameplay.ResetToState();
        Assert.Equal(InventoryView.Mode.None, InventoryView.CurrentMode);
    }

    /// <summary>
    /// Three finds of two types are new at once. The weapon and the other backpack have to stand
    /// behind wheeled_trunk, so the choice is made across types and not within the first slot that
    /// has news.
    /// </summary>
    [Fact]
    public void TheRarestFindIsShownFirst()
    {
        using var game = new TestGame();
        WeaponItems.PeaCannon.Upgrades.AddCard(1);
        BackpackItems.BreadBag.Upgrades.AddCard(1);
        BackpackItems.WheeledTrunk.Upgrades.AddCard(1);

        var (_, page) = Open(game);

        Assert.Equal("wheeled_trunk", page.Shown!.Chosen!.Card.Id);
    }

    /// <summary>
    /// The player starts with hand_me_down in his hand, so its card belongs to a thing already
    /// worn. Putting on the other pickaxe sends it back among the things not worn, and it must not
    /// count as a find there.
    /// </summary>
    [Fact]
    public void WhatOneTakesOffIsNoNews()
    {
        using var game = new TestGame();
        PickaxeItems.HandMeDown.Upgrades.AddCard(1);
        PickaxeItems.BorrowedForever.Upgrades.AddCard(1);
        var (_, page) = Open(game);

        page.Wish(new GearWish.Wear("borrowed_forever"));

        Assert.False(InventoryView.HasNews());
    }

    /// <summary>
    /// The order is the point here: the opener is built and runs for a moment while there is no
    /// player who could wear the pickaxe. When he arrives later, the mark has to be worked out
    /// again and go out.
    /// </summary>
    [Fact]
    public void WhatIsWornIsNoNewsThoughTheButtonWasThereBeforeThePlayer()
    {
        using var game = new TestGame();
        PickaxeItems.HandMeDown.Upgrades.AddCard(1);
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        game.Add(EquipmentScreen.Opener(out var mark));
        game.RunFor(.1f);

        game.Add(Players.Player());
        game.RunFor(.5f);

        Assert.False(mark.Active);
    }

    /// <summary>
    /// Opening the weapon type puts the weapon into the player's hand, and leaving for Gameplay has
    /// to give him back the pickaxe. The heart line is compared with the real maximum health, so
    /// the page can't show a figure of its own reckoning.
    /// </summary>
    [Fact]
    public void ThePlayerBesideItHoldsWhatOneLooksAtAndTheFiguresFollow()
    {
        using var game = new TestGame();
        ArmourItems.BoilerPlate.Upgrades.AddCard(1);
        var (worn, page) = Open(game);
        page.Wish(new GearWish.OpenType("armour"));
        page.Wish(new GearWish.Wear("boiler_plate"));
        // The new armour needs time to reach the player's health before the two figures are
        // compared.
        game.RunFor(1);
        var health = PlayerFacade.Instance!.Health.MaxValue;
        Assert.Equal(health, page.Shown!.Figures.Single(static line => line.Icon == "heart").Now);

        page.Wish(new GearWish.OpenType("weapon"));
        Assert.True(worn.WeaponSlot.GameObject.Active);
        ScreenStates.Gameplay.ResetToState();
        Assert.True(worn.PickaxeSlot.GameObject.Active);
    }

    /// <summary>
    /// Open enters the screen by ResetToState. This test leaves it and enters again by
    /// ChangeAndRegister, and from there one press of the key has to lead back to Gameplay within a
    /// single step.
    /// </summary>
    [Fact]
    public void TheKeyThatOpensItClosesIt()
    {
        using var game = new TestGame();
        Open(game);
        ScreenStates.Gameplay.ResetToState();
        ScreenStates.Inventory.ChangeAndRegister();
        game.RunFor(1);

        InputState.Current.Press(Key.I);
        game.Step();

        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);
    }

    /// <summary>
    /// Two rounds of the same two presses end differently: the first new helmet is better than the
    /// one worn and goes on, the second is worse and must leave Lighthouse where it is.
    /// </summary>
    [Fact]
    public void APlayerWhoOnlyConfirmsPutsOnWhatIsNewUnlessItIsWorse()
    {
        using var game = new TestGame();
        HelmetItems.Lighthouse.Upgrades.AddCard(1);
        Open(game);
        // The first press only shows what is chosen.
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.True(HelmetItems.Lighthouse.IsWorn);

        // The second hat is found while the screen is closed, so that it is the news at the next
        // opening.
        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        HelmetItems.CanaryHat.Upgrades.AddCard(1);
        ScreenStates.Inventory.ResetToState();
        game.RunFor(1);
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.True(HelmetItems.Lighthouse.IsWorn);
    }

    /// <summary>
    /// Aiming at a level is only a plan. It costs nothing and must not put the thing on, even
    /// though the keys begin at the button that would do so.
    /// </summary>
    [Fact]
    public void KeysStepThroughTheLevelsOfAThingWithoutPuttingItOn()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(1);
        var (_, page) = Open(game);

        // From "Put on" to "Upgrade", and up to the arrow.
        foreach (var key in new[] { Key.Down, Key.Right, Key.Up, Key.Enter, Key.Enter, Key.Enter })
            game.Press(key);

        // The hat stands at level 1, and three presses of Enter on the arrow aim at 1 + 3 = 4.
        Assert.Equal((4, false), (page.Shown!.Chosen!.AimedLevel, HelmetItems.CanaryHat.IsWorn));
    }

    /// <summary>
    /// Follows cards all the way to levels. The first of the ten cards is the hat itself, so nine
    /// are spare, and at 3 dust each they make 27.
    /// </summary>
    [Fact]
    public void SpareCardsBecomeDustAndDustWithCoinsTheLevelsThatOneAimsAt()
    {
        using var game = new TestGame();
        var hat = HelmetItems.CanaryHat.Upgrades;
        hat.AddCard(10);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        Put(game, "canary_hat", 9);
        Assert.Equal(27, page.Shown!.Mill!.Sum);

        // The second wish stands for a double click. It must neither grind again nor touch the
        // card that is the hat itself, so the dust stays at 27 and HasItem stays true.
        page.Wish(new GearWish.Run());
        page.Wish(new GearWish.Run());
        Assert.Equal((27, 0, true), (Currencies.HelmetDust.Value, hat.Cards, hat.HasItem));
        game.RunFor(2);

        // One coin less than the two levels cost, to show that a wish that can't be paid in full
        // takes nothing and doesn't stop at level 2.
        Currencies.Coins.Value = 159;
        page.Wish(new GearWish.Turn(InventoryView.Mode.Inventory));
        page.Wish(new GearWish.Choose("canary_hat"));
        page.Wish(new GearWish.Aim(1));
        page.Wish(new GearWish.Aim(1));
        // Two steps up from level 1 aim at level 3. The price is the sum for both levels, 60 + 100
        // = 160 coins, and with 159 in hand 1 is missing.
        Assert.Equal((3, new Cost("coin", 160, 1)), (page.Shown.Chosen!.AimedLevel, page.Shown.Chosen.Price));
        page.Wish(new GearWish.Improve("canary_hat"));
        Assert.Equal(1, hat.Level);

        Currencies.Coins.Add(1);
        page.Wish(new GearWish.Improve("canary_hat"));
        // Levels 2 and 3 take 3 + 6 = 9 of the 27 dust, and the coins go down to exactly 0.
        Assert.Equal((3, 27 - 9, 0), (hat.Level, Currencies.HelmetDust.Value, Currencies.Coins.Value));
    }

    /// <summary>
    /// Fill takes the spare cards of the open type only, and a finished grinding opens the next
    /// type that has some. Each hat gets six cards, of which five are spare. The first hat also has
    /// two levels more, which have to survive.
    /// </summary>
    [Fact]
    public void OneClickPutsAllSpareCardsIntoTheMillKindByKindAndNoLevelIsLost()
    {
        using var game = new TestGame();
        InventoryItem[] hats = [.. InventoryItemsCollection.Instance.List.Where(IsHat)];
        foreach (var hat in hats)
            hat.Upgrades.AddCard(6);
        hats[0].Upgrades.AddLevel(2);
        PotatoSack.AddCard(3);
        var (_, page) = Open(game);
        page.Wish(new GearWish.OpenType("pickaxe"));
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        // The pickaxe was open before, but turning to the mill opens a type that has spare cards.
        Assert.Equal("helmet", page.Shown!.Slots.Single(static slot => slot.IsOpen).Type);

        page.Wish(new GearWish.Fill());
        Assert.Equal((MergeTray.Places, false), (page.Shown.Mill!.Cards.Count, page.Shown.Mill.CanFill));
        // The second half of a double click falls on the button that grinds.
        game.RunFor(.25f);
        // Comes .25 s after Fill and is ignored, so no dust arrives. The same wish after another
        // .6 s is accepted.
        page.Wish(new GearWish.Run());
        Assert.Equal(0, Currencies.HelmetDust.Value);
        game.RunFor(.6f);
        page.Wish(new GearWish.Run());
        game.RunFor(2);

        Assert.All(hats, static hat => Assert.Equal((true, 0), (hat.Upgrades.HasItem, hat.Upgrades.Cards)));
        Assert.Equal(3, hats[0].Upgrades.Level);
        // The next kind lies ready, and is kept until the player says so.
        Assert.Equal("armour", page.Shown.Slots.Single(static slot => slot.IsOpen).Type);
        // Potato sack had three cards, so two are spare. They already lie in the tray, yet still
        // count as the player's until the next Run.
        Assert.Equal((2, 2), (page.Shown.Mill!.Cards.Single().Count, PotatoSack.Cards));

        static bool IsHat(InventoryItem item) => item.Type == ItemTypes.Helmet;
    }

    /// <summary>
    /// Without dust, Improve leads to the mill instead of raising the level. Clicks that go on from
    /// there must not fill the tray by accident.
    /// </summary>
    [Fact]
    public void APlayerLedToTheMillGivesNothingWhileHeHammersAndComesBackWithTheDust()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(10);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Choose("canary_hat"));
        page.Wish(new GearWish.Improve("canary_hat"));
        // Ten clicks .2 s apart last 2 s in all. That is longer than the pause of 1 s which is
        // enough below, so it is the quiet between clicks that counts and not the time since the
        // mill opened.
        for (var i = 0; i < 10; i++)
        {
            game.RunFor(.2f);
            page.Wish(new GearWish.Fill());
        }
        Assert.Empty(page.Shown!.Mill!.Cards);

        game.RunFor(1);
        page.Wish(new GearWish.Fill());
        Assert.NotEmpty(page.Shown.Mill.Cards);

        game.RunFor(1);
        page.Wish(new GearWish.Run());
        game.RunFor(2);
        // Because the wish to improve the hat led here, the page returns to that hat once the mill
        // is done.
        Assert.Equal("canary_hat", page.Shown.Chosen!.Card.Id);
    }

    /// <summary>
    /// Merging stays locked until the player owns enough different things, so the first Turn leaves
    /// the mode at Inventory. Seven more things open it.
    /// </summary>
    [Fact]
    public void FiveCommonCardsAndItsPriceMakeOneRareCardHoweverOftenOneClicks()
    {
        using var game = new TestGame();
        PotatoSack.AddCard(7);
        Currencies.Coins.Value = 500;
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Merge));
        Assert.Equal((InventoryView.Mode.Inventory, true), (page.Shown!.Mode, page.Shown.IsMergeLocked));
        foreach (
            var boots in InventoryItemsCollection.Instance.List.Where(item => !item.Upgrades.HasItem).Take(7).ToList()
        )
            boots.Upgrades.AddCard(1);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Merge));
        page.Wish(new GearWish.OpenType("armour"));
        // Counted after the seven gifts, since some of them may be rare themselves.
        var before = Cards(Rarity.Rare);

        Put(game, "potato_sack", 5);
        Assert.Equal((45, Rarity.Rare), (page.Shown.Merge!.Sum, page.Shown.Merge.Reached));
        // Cards in the tray are only set aside. Six of the seven were spare, and six they remain
        // until Run.
        Assert.Equal(6, PotatoSack.Cards);
        // Two wishes in a row pay and merge once: 6 - 5 = 1 card is left, 500 - 200 = 300 coins,
        // and one rare card is added. The gain is booked at once, though Result appears only
        // later.
        page.Wish(new GearWish.Run());
        page.Wish(new GearWish.Run());
        Assert.Equal((1, 300, before + 1), (PotatoSack.Cards, Currencies.Coins.Value, Cards(Rarity.Rare)));
        game.RunFor(2);
        Assert.NotNull(page.Shown.Merge!.Result);

        // With a result on show, Run merely clears it away and makes no further card.
        page.Wish(new GearWish.Run());
        Assert.Null(page.Shown.Merge.Result);
        Assert.Equal(before + 1, Cards(Rarity.Rare));
    }

    /// <summary>
    /// The first visit to the mill brings up a lesson. Sounds are muted as long as it is open and
    /// must come back after Hide.
    /// </summary>
    [Fact]
    public void ALessonIsReadInSilence()
    {
        using var game = new TestGame();
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        game.RunFor(1);
        Assert.True(SoundsController.Instance.Muted);

        TutorialPopup.Instance!.Hide();
        game.RunFor(1);
        Assert.False(SoundsController.Instance.Muted);
    }

    /// <summary>
    /// One rare card alone reaches only a common one, so Run asks before it takes anything. No
    /// leaves the 500 coins and the card in the tray, while Yes goes on and takes 50 coins.
    /// </summary>
    [Fact]
    public void APlayerWhoWouldGetLessThanHeGivesIsAskedFirst()
    {
        using var game = new TestGame();
        Currencies.Coins.Value = 500;
        // Two cards each leave one to spare, so choosing a card puts it in without a question
        // about the number.
        foreach (var item in InventoryItemsCollection.Instance.List)
            item.Upgrades.AddCard(2);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Merge));
        TutorialPopup.Instance!.Hide();
        page.Wish(new GearWish.OpenType("helmet"));
        page.Wish(new GearWish.Choose(page.Shown!.Cards.First(static card => card.Rarity == Rarity.Rare).Id));
        Assert.Equal(Rarity.Common, page.Shown.Merge!.Reached);

        page.Wish(new GearWish.Run());
        GenericPopup.Instance!.NoButton.Clicked.Raise();
        game.RunFor(2);
        Assert.Equal((500, 1), (Currencies.Coins.Value, page.Shown.Merge!.Cards.Count));

        page.Wish(new GearWish.Run());
        GenericPopup.Instance.YesButton.Clicked.Raise();
        game.RunFor(2);
        Assert.Equal(450, Currencies.Coins.Value);
        Assert.NotNull(page.Shown.Merge!.Result);
    }

    /// <summary>
    /// The merge is cut off after .2 s, before the page shows its result. WinningsView then takes
    /// over showing the card, and must not hand it out a second time, which is why the rare cards
    /// are counted before and after the show.
    /// </summary>
    [Fact]
    public void APlayerWhoLeavesWhileCardsMergeIsShownWhatHeGot()
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        Currencies.Coins.Value = 1000;
        foreach (var item in InventoryItemsCollection.Instance.List)
            item.Upgrades.AddCard(7);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Merge));
        page.Wish(new GearWish.OpenType("armour"));
        Put(game, "potato_sack", 5);
        var before = Cards(Rarity.Rare);
        page.Wish(new GearWish.Run());
        game.RunFor(.2f);

        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        Assert.Equal(before + 1, Cards(Rarity.Rare));
        Assert.True(WinningsView.Instance!.Shower.IsShown);
        game.WaitFor(static () => !WinningsView.Instance!.Shower.IsShown);
        Assert.Equal(before + 1, Cards(Rarity.Rare));
    }

    /// <summary>
    /// The first press hurries the turning, within .3 s. The next one closes the view, within .5 s,
    /// and in between the cards must stay for as long as the player likes.
    /// </summary>
    [Fact]
    public void AKeyTurnsCardsJustWonAtOnceAndTheNextPutsThemAway()
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        game.RunFor(.1f);
        var isTurned = false;
        WinningsView.Instance!.Shower.Turned.Add(_ => isTurned = true);
        WinningsView.Instance.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);
        game.RunFor(.1f);

        InputState.Current.Press(PadButton.South);
        game.WaitFor(() => isTurned, limit: .3f);
        // Let go here so that the press further down counts as a new one.
        InputState.Current.Release(PadButton.South);
        // The player wants to see what he got.
        game.RunFor(1);
        Assert.True(WinningsView.IsOverAll);

        InputState.Current.Press(PadButton.South);
        game.WaitFor(static () => !WinningsView.IsOverAll, limit: .5f);
    }

    /// <summary>
    /// The second handful waits while the first is shown, and the veil must not flicker between
    /// them.
    /// </summary>
    [Fact]
    public void TheVeilBehindWonCardsStaysFromOneHandfulToTheNextAndThenFades()
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        game.RunFor(.1f);
        var (view, veil) = (WinningsView.Instance!, WinningsView.Instance!.Shower.Layer);
        view.Show([new WonCard("tea", null, 1)], from: null);
        view.Show([new WonCard("tea", null, 2)], from: null);
        game.RunFor(.5f);
        // The condition is asked again and again while the game runs, so the check inside it
        // watches the veil for the whole time and not just at the end.
        game.WaitFor(() =>
        {
            Assert.InRange(veil.Group.Alpha, .8f, 1);
            return !WinningsView.IsOverAll;
        });
        game.RunFor(.5f);
        Assert.False(veil.GameObject.Active);
    }

    /// <summary>
    /// Leaving a type empties the tray and gives the cards back. Grinding the spare cards keeps the
    /// thing and its level 4, and only a further Run with the last card in the tray takes it away.
    /// </summary>
    [Fact]
    public void CardsThatWereOnlyPutAsideAreKeptAndAThingGoesOnlyWithItsLastCard()
    {
        using var game = new TestGame();
        PotatoSack.AddCard(3);
        PotatoSack.AddLevel(3);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        page.Wish(new GearWish.OpenType("armour"));

        Put(game, "potato_sack", 3);
        page.Wish(new GearWish.OpenType("boots"));
        Assert.Empty(page.Shown!.Mill!.Cards);
        page.Wish(new GearWish.OpenType("armour"));
        Put(game, "potato_sack", 3);
        page.Wish(new GearWish.Run());
        Assert.Equal((4, 0), (PotatoSack.Level, PotatoSack.Cards));
        game.RunFor(2);

        // Only the cards of its levels are left.
        Assert.True(page.Shown.Cards.Single(card => card.Id == "potato_sack").IsLast);
        page.Wish(new GearWish.Choose("potato_sack"));
        Assert.Equal(6, page.Shown.Mill!.Sum);
        // With the last card taken back, the tray is empty and Run must do nothing.
        page.Wish(new GearWish.TakeBack("potato_sack"));
        page.Wish(new GearWish.Run());
        Assert.True(PotatoSack.HasItem);

        page.Wish(new GearWish.Choose("potato_sack"));
        page.Wish(new GearWish.Run());
        Assert.Equal((false, 9), (PotatoSack.HasItem, Currencies.ArmourDust.Value));
    }

    /// <summary>
    /// The mill is told a number of cards when the whole thing is put in, and two more arrive
    /// before it grinds. Only the number it was told may go.
    /// </summary>
    [Fact]
    public void WhatArrivesAfterAWholeThingWasPutAsideIsKept()
    {
        using var game = new TestGame();
        PotatoSack.AddCard(3);
        PotatoSack.AddLevel(3);
        var mill = new DismantleCalculator();
        mill.Add(ArmourItems.PotatoSack, PotatoSack.TotalCards);

        PotatoSack.AddCard(2);
        mill.Grind(ItemTypes.Armour);

        // The first of the two late cards becomes the thing anew at level 1, the second is spare,
        // and the old level 4 is gone with the old cards.
        Assert.Equal((1, 1, 2), (PotatoSack.Level, PotatoSack.Cards, PotatoSack.TotalCards));
    }

    /// <summary>
    /// The page remembers the hat chosen before the mill. Once it is ground, that memory must give
    /// way to the helmet that is worn.
    /// </summary>
    [Fact]
    public void AThingThatOneLookedAtBeforeItWasGroundIsNoLongerOffered()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(1);
        var (worn, page) = Open(game);
        page.Wish(new GearWish.Choose("canary_hat"));
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        page.Wish(new GearWish.Choose("canary_hat"));
        page.Wish(new GearWish.Run());
        game.RunFor(2);
        page.Wish(new GearWish.Turn(InventoryView.Mode.Inventory));

        Assert.False(HelmetItems.CanaryHat.Upgrades.HasItem);
        Assert.Equal(worn.HelmetSlot.ItemId, page.Shown!.Chosen!.Card.Id);
    }

    /// <summary>
    /// Cards put into a thing can pay for part of a level, and that part is remembered. Coins are
    /// asked for the same share, so the rest of the level is cheaper later, even when dust pays for
    /// it.
    /// </summary>
    [Fact]
    public void CardsThatGoIntoAThingCountEvenWhereTheyAreNotEnoughForALevel()
    {
        using var game = new TestGame();
        var hat = HelmetItems.CanaryHat.Upgrades;
        hat.AddCard(10);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Choose("canary_hat"));
        page.Wish(new GearWish.Enchant("canary_hat"));
        Put(game, "canary_hat", 2);
        var (tray, item) = (page.Shown!.Enchant!, page.Shown.Enchant!.Item);
        // Two cards are worth 6 dust: 3 pay for level 2, and 3 of the 6 for level 3 are left over.
        // The coins are 60 for the first level and half of 100 for the second.
        Assert.Equal((2, 3, 6, 60 + 50), (tray.Reached, item.Dust, item.Needed, tray.Price!.Amount));

        Currencies.Coins.Value = 109;
        page.Wish(new GearWish.Run());
        // With 109 of 110 coins, neither a card nor a coin may go.
        Assert.Equal((1, 9, 109), (hat.Level, hat.Cards, Currencies.Coins.Value));
        Currencies.Coins.Add(1);
        page.Wish(new GearWish.Run());
        page.Wish(new GearWish.Run());
        Assert.Equal((2, 7, 0), (hat.Level, hat.Cards, Currencies.Coins.Value));
        game.RunFor(2);

        // Whatever the rest is paid with, the beginning is paid already.
        Assert.Equal(InventoryView.Mode.Inventory, page.Shown.Mode);
        Assert.Equal((3, 50), (hat.GetDustCostToLevel(3), hat.GetUpgradeCostToLevel(3)));
        (Currencies.Coins.Value, Currencies.HelmetDust.Value) = (50, 3);
        page.Wish(new GearWish.Improve("canary_hat"));
        Assert.Equal((3, 0f, 0), (hat.Level, hat.ProgressToNextLevel, Currencies.Coins.Value));
    }

    /// <summary>
    /// Asks the calculator directly. Nine very dear cards still come to less than one level, 81,000
    /// of 100,000, and that unfinished part must have its price in coins too.
    /// </summary>
    [Fact]
    public void EvenTheDearestDustIsNotPaidForByTheGame()
    {
        using var game = new TestGame();
        Tiers.Legendary.EnchantValue.Value = 10_000;
        var item = InventoryItemsCollection.Instance.Get(new() { Rarity = Rarity.Legendary })[0];
        item.Upgrades.AddCard(60);
        item.Upgrades.AddLevel(8);
        var cards = new InventoryEnchantCalculator();
        cards.Begin(item);

        cards.Add(item, 9);
        Assert.Equal(new EnchantInfo(0, 81_000, 100_000, 27_540), cards.Plan());
    }

    /// <summary>
    /// No wish is sent between the checks. The page has to notice by itself that coins or cards
    /// have arrived, and show them within .1 s.
    /// </summary>
    [Fact]
    public void WhatWasBoughtIsSeenThoughItArrivesWhileTheScreenIsOpen()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(1);
        Currencies.HelmetDust.Value = 3;
        var (_, page) = Open(game);
        Assert.False(page.Shown!.Chosen!.Price!.CanPay);

        Currencies.Coins.Add(1000);
        game.RunFor(.1f);
        Assert.True(page.Shown.Chosen.Price.CanPay);
        HelmetItems.Lighthouse.Upgrades.AddCard(1);
        game.RunFor(.1f);
        Assert.Contains(page.Shown.Cards, static card => card.Id == "lighthouse");
    }

    /// <summary>
    /// Four cards each leave three to spare, and GiveSpare puts them in without asking for a
    /// number. When the grinding of the helmet's cards ends, it must pay its 9 dust without
    /// emptying the armour tray filled meanwhile.
    /// </summary>
    [Fact]
    public void OneGoesOnToTheNextKindWhileTheMillStillGrinds()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(4);
        PotatoSack.AddCard(4);
        var (_, page) = Open(game);
        page.Wish(new GearWish.OpenType("helmet"));
        page.Wish(new GearWish.Turn(InventoryView.Mode.Dismantle));
        page.Wish(new GearWish.GiveSpare("canary_hat"));
        page.Wish(new GearWish.Run());
        game.RunFor(.2f);

        page.Wish(new GearWish.OpenType("armour"));
        page.Wish(new GearWish.GiveSpare("potato_sack"));
        Assert.Equal((0, 3), (page.Shown!.Dust, page.Shown.Mill!.Cards.Single().Count));
        game.RunFor(2);
        Assert.Equal((9, 3), (Currencies.HelmetDust.Value, page.Shown.Mill!.Cards.Single().Count));
    }

    /// <summary>
    /// Six presses are more than the hat's three spare cards, so the last ones come when nothing is
    /// left to put in. Even then the focus must not slip to a button that leaves the mode.
    /// </summary>
    [Fact]
    public void APlayerWhoHasPutInAllSpareCardsByKeysStaysAtTheThing()
    {
        using var game = new TestGame();
        HelmetItems.CanaryHat.Upgrades.AddCard(4);
        HelmetItems.Lighthouse.Upgrades.AddCard(1);
        var (_, page) = Open(game);
        page.Wish(new GearWish.Choose("lighthouse"));
        // The keys go from "Put on" to the cards, and then to the button that puts cards in.
        game.Press(Key.Down);
        page.Wish(new GearWish.Enchant("lighthouse"));
        game.RunFor(1);

        for (var i = 0; i < 6; i++)
        {
            game.Press(Key.Enter);
            game.RunFor(1);
            Assert.Equal(InventoryView.Mode.Enchant, InventoryView.CurrentMode);
        }
    }

    /// <summary>
    /// Looked up anew at each use, because the items belong to the running game.
    /// </summary>
    private static InventoryItemUpgrades PotatoSack => ArmourItems.PotatoSack.Upgrades;

    /// <summary>
    /// Counts all cards of a rarity, including the one that is the thing itself, so a merge shows
    /// up whether it brings a new thing or one more card.
    /// </summary>
    private static int Cards(Rarity rarity) =>
        InventoryItemsCollection.Instance.Get(new() { Rarity = rarity }).Sum(item => item.Upgrades.TotalCards);

    /// <summary>Answers the question for the number of cards.</summary>
    private static void Put(TestGame game, string item, int count)
    {
        // Choose opens the question only if there is more than one card to give. The checks before
        // and after the answer make a test stop here rather than fail later with an odd sum.
        var screen = game.Game.Scenes.Find<InventoryView>()!;
        screen.Page.Wish(new GearWish.Choose(item));
        Assert.NotNull(screen.Machines.Question.Shown!.Count);
        screen.Machines.Question.Wish(count);
        Assert.Null(screen.Machines.Question.Shown.Count);
    }

    private static (InventoryController Worn, Page<GearPage, GearWish> Page) Open(TestGame game)
    {
        // The player comes first and gets half a second to put on his first things. The screen is
        // looked up with inactive objects included, as it is hidden until its state is entered.
        // Cards handed out before this call count as news when it opens.
        var worn = game.Add(Players.Player()).Need<PlayerFacade>().Inventory.Controller;
        var screen = game.Add(EquipmentScreen.Build()).GetInChildren<InventoryView>(inactive: true)!;
        game.RunFor(.5f);
        ScreenStates.Inventory.ResetToState();
        game.RunFor(1);
        return (worn, screen.Page);
    }
}
