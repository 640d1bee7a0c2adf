/*
 * Checks when the town's parties become due, when they count as held and who takes part in them.
 * Completing the CombatZone of a court makes a party due by clearing the conditions that say it
 * was held; a TownTrigger then starts it when the player enters town. Tests that only care about
 * the guests skip all this and call PartyGuests.Come themselves, then read IsFestive or the
 * animation state.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Floors;
using Torvik.Content.Halls;
using Torvik.Content.Hero;
using Torvik.Content.Tavern;
using Torvik.Enemies.Zones;
using Torvik.HardMode;
using Torvik.Monetization;
using Torvik.Places;
using Torvik.Town;
using Torvik.Town.Parties;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class TownPartyTests
{
    [Fact]
    public void TheLastVictoryIsCelebratedAtBothRents()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "penthouse" } });
        game.Add(TownParties.Party());

        // The global level itself is the loop variable, so everything inside the loop runs at
        // level 0 and then at level 1.
        for (HardModeController.Level = 0; HardModeController.Level <= 1; HardModeController.Level++)
        {
            // Both parties are marked as held first, so that the checks after the fight show that
            // the victory cleared them.
            TownParties.PartyWasHeld.SetMetStatus(true);
            TownParties.LastPartyWasHeld.SetMetStatus(true);
            var court = game.Add(MrsAshworth.Court());
            game.Step();
            // Building the court and letting a frame pass mustn't clear the condition; only the
            // completed fight may.
            Assert.True(TownParties.PartyWasHeld.IsMet);

            court.Need<CombatZone>().Complete();

            Assert.True(DoubleRent.LeaseSigned.IsMet);
            Assert.False(TownParties.PartyWasHeld.IsMet);
            Assert.False(TownParties.LastPartyWasHeld.IsMet);
            // The beaten court leaves before the next round adds a new one.
            court.Destroy();
            game.Step();
        }
    }

    /// <summary>A player who was cut off during the fireworks used to come back to a party without any.</summary>
    [Fact]
    public void TheGreatPartyCountsOnceItIsOver()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "penthouse" } });
        game.Add(Players.Player());
        var party = game.Add(TownParties.Party()).Need<BossKilledCelebrations>();
        var court = game.Add(MrsAshworth.Court());
        game.Step();
        court.Need<CombatZone>().Complete();
        court.Destroy();

        // The victory alone doesn't start the party; the player has to enter the town, and the
        // party may take a moment to begin.
        game.Add(new TownTrigger()).OnPlayerEntersTown();
        game.WaitFor(() => party.IsPlaying, limit: 5);
        // One second before the end the party mustn't count yet. Two more seconds carry the game
        // about one second past the end, where it must.
        game.RunFor(party.LongDuration - 1);
        Assert.False(TownParties.LastPartyWasHeld.IsMet);

        game.RunFor(2);
        Assert.True(TownParties.LastPartyWasHeld.IsMet);
    }

    /// <summary>When the town celebrates, no player has been in the tavern yet.</summary>
    [Fact]
    public void TheInnkeeperHasSomethingToSayAboutThePartyToo()
    {
        using var game = new TestGame();
        game.Add(EmptyPurse.TavernInterior());
        var bram = game.Game.Scenes.FindAll<Townsperson>(inactive: true).Single();

        // The guests are called while the innkeeper is still switched off, and he is switched on
        // only afterwards. He has to learn of the party although he was inactive when it was
        // announced.
        game.Add(new PartyGuests()).Come(isLast: true);
        bram.GameObject.Parent!.Active = true;
        game.RunFor(2);

        Assert.True(bram.IsFestive);
    }

    /// <summary>They used to run errands among the confetti, as if nothing had happened.</summary>
    [Fact]
    public void VillagersWhoWalkAboutLeaveEverythingForTheParty()
    {
        using var game = new TestGame();
        // The block is 2 thick with its middle at -1, so people walk at height 0.
        game.Add(new GameObject("Ground", at: new(0, -1, 0)) { new BoxCollider { Size = new(80, 2, 80) } });
        game.Add(new NavSurface { Size = new(80, 10, 80) });
        game.Add(Players.Player());
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        var villager = game.Add(Strollers.Villagers().First()).GetInChildren<Animator>()!;
        game.RunFor(1);

        game.Add(new PartyGuests()).Come(isLast: false);
        // He has to leave his errand and cheer within 9 seconds, and later walk again with a path,
        // which shows that the party doesn't hold him for good.
        game.WaitFor(() => villager.State == "Cheer", 9);
        game.WaitFor(() => villager.State == "Move" && villager.Need<NavAgent>().HasPath, 20);
    }

    /// <summary>
    /// An advertisement may come first. Wilma's usual words used to hang over the cheering crowd then.
    /// </summary>
    [Fact]
    public void NobodyPassesTheTimeOfDayBeforeTheParty()
    {
        using var game = new TestGame();
        game.Add(Players.Player());
        var mayor = game.Add(Townsfolk.Pomfrey()).Need<Townsperson>();
        game.Add(TownParties.Party());
        // The party is due, but the advertisement is marked as showing before the player enters,
        // so the mayor is seen in the time between arrival and party.
        TownParties.PartyWasHeld.SetMetStatus(false);
        AdsConfig.Instance.InterstitialState = InterstitialShowState.Showing;

        game.Add(new TownTrigger()).OnPlayerEntersTown();
        game.RunFor(2);

        Assert.False(mayor.Bubble!.IsShown);
    }

    [Fact]
    public void TheMayorHasNewWordsForTheNextBoss()
    {
        using var game = new TestGame();
        var mayor = game.Add(Townsfolk.Pomfrey()).Need<Townsperson>();
        // Floors 0 to 3 are open for the first line; opening floor 4 has to change it.
        for (var won = 0; won < 4; won++)
            CaveList.All.List[won].IsUnlocked = true;
        // PartyLine is a function that is called anew each time, so the same mayor can answer
        // differently after the unlock.
        var first = mayor.PartyLine!();

        CaveList.All.List[4].IsUnlocked = true;

        Assert.Equal("party_pomfrey", first.Key);
        Assert.NotEqual(first.Key, mayor.PartyLine().Key);
    }

    /// <summary>The mayor used to declare a boss closed to a player who had just lost to her.</summary>
    [Fact]
    public void NobodySpeaksOfThePartyToAPlayerWhoHasBeenInACaveSince()
    {
        using var game = new TestGame();
        game.Add(EmptyPurse.TavernInterior());
        var bram = game.Game.Scenes.FindAll<Townsperson>(inactive: true).Single();
        game.Add(new PartyGuests()).Come(isLast: false);

        // Travelling to a waypoint in the caves is what ends the festive mood, without any call to
        // the guests themselves.
        TeleportToCaveTrigger.TeleportToWaypoint(game.Add(new WayPointTransform()));

        Assert.False(bram.IsFestive);
    }

    /// <summary>In the caves nobody knows of any party, and by then it may be long over.</summary>
    [Fact]
    public void TheNurseBringsNoPartyWordsIntoTheCaves()
    {
        using var game = new TestGame();
        // Taking a tent and giving it back leaves one in the pool before the guests come, so the
        // nurse inside exists already when the party is announced.
        Pools.TryReturn(NurseTent.HouseCalls, Pools.Get(NurseTent.HouseCalls));

        game.Add(new PartyGuests()).Come(isLast: false);

        Assert.False(Pools.Get(NurseTent.HouseCalls).GetInChildren<Townsperson>()!.IsFestive);
    }
}
