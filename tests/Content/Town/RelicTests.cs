/*
 * Follows relics from the rock to the exhibition: how parts are saved, whether enough of them
 * exist, how the office puts them together and when a find is shown. The saving and exhibition
 * tests set parts as found directly. The last two break a real rock through `StandBeforeARock` and
 * `Break`, and then watch `RelicShowUi`, which has to hold a find back while the player is
 * fighting, fainted or travelling.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Mining;
using Torvik.Content.Relics;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Relics;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class RelicTests
{
    [Theory]
    [InlineData("abc", 1099313834)]
    [InlineData("", 371857150)]
    public void PartsAreSavedByTheSameNumberForEver(string name, int number) =>
        Assert.Equal(number, RelicDataSaver.HashOf(name));

    [Fact]
    public void WhatAnOlderGameHasFoundIsKept()
    {
        using var game = new TestGame();
        var saves = DataSaveManager.Instance;
        var (found, shown) = (RelicList.BrassHen.FullTrophy[0], RelicList.BrassHen.FullTrophy[1]);
        // The old keys are written before the relic data is first asked for, so that it finds them
        // and takes them over.
        saves.GetProperty("total_found_relics", 0).Value = 2;
        saves.GetProperty($"IsFound_collectable_{found.Name}", false).Value = true;
        saves.GetProperty($"IsFound_collectable_{shown.Name}", false).Value = true;
        saves.GetProperty($"InMuseum_collectable_{shown.Name}", false).Value = true;

        Assert.Equal(2, RelicDataSaver.Instance.TotalFoundRelics);
        Assert.True(found is { IsFound: true, InMuseum: false });
        Assert.True(shown is { IsFound: true, InMuseum: true });
        // The old keys must be gone after the takeover, so the new data is the only record.
        Assert.False(saves.HasProperty("total_found_relics"));
        Assert.False(saves.HasProperty($"IsFound_collectable_{found.Name}"));
    }

    /// <summary>All floors together hold every part of every relic, even in the normal mode.</summary>
    [Fact]
    public void NoRelicStaysIncomplete()
    {
        using var game = new TestGame();
        int[] floorsWithRock = [0, 1, 2, 3, 4, 5, 6, 7, 8];
        // Rock on floors 0 to 8 and buried finds on floors 0 to 10 are counted together. Each
        // entry stands for one part, so a relic of three parts has to turn up at least three
        // times.
        var found = floorsWithRock
            .Select(RelicList.InRock)
            .Concat(Enumerable.Range(0, 11).SelectMany(RelicList.Buried));

        foreach (var relic in RelicList.All)
            Assert.True(found.Count(part => part == relic) >= relic.FullTrophy.Length, relic.Id);
    }

    [Fact]
    public void EddaPutsTogetherWhatThePlayerBringsAndPaysOnce()
    {
        using var game = new TestGame();
        game.Add(LostProperty.LostPropertyOffice());
        game.Step();
        var (office, relic) = (game.Game.Scenes.Find<RelicsExhibition>()!, RelicList.FoundersLeftBoot);
        var chest = office.Expositions.Single(shelf => shelf.Exhibit.FullRelic == relic).Reward;
        // With no part to hand over, the place at the office is switched off.
        Assert.False(office.Place.GameObject.Active);

        foreach (var part in relic.FullTrophy.Take(2))
            part.SetIsFound(true);
        Assert.True(office.Place.GameObject.Active);
        office.Place.OnSelected.Raise();
        game.RunFor(6);
        // Both parts are now on display, so there is nothing left to bring. The third is still
        // missing, so the reward stays hidden.
        Assert.False(office.Place.GameObject.Active);
        Assert.False(chest.GameObject.Active);

        relic.FullTrophy[2].SetIsFound(true);
        office.Place.OnSelected.Raise();
        game.RunFor(6);
        Assert.True(relic.IsCompleted);
        Assert.True(chest.GameObject.Active);
        // The reward becomes the player's next goal, and once it is taken there is none.
        Assert.Same(chest.GameObject.Get<Goal>(), Goal.Next(default, reach: 100));

        var gems = Currencies.Gems.Value;
        // The chest is collected by hand here, without a player walking up to it.
        chest.Chest.Restore();
        chest.Chest.OnCollected(0);
        game.RunFor(1);
        Assert.True(chest.IsTaken);
        Assert.Null(Goal.Next(default, reach: 100));
        Assert.Equal(gems + 25, Currencies.Gems.Value);

        // Otherwise the grass would stay violet.
        game.RunFor(4);
        Assert.False(chest.GameObject.GetInChildren<PointLight>()!.Enabled);
    }

    [Fact]
    public void NoPartLiesOnTheTableBeforeItsLightHasFlownThere()
    {
        using var game = new TestGame();
        game.Add(LostProperty.LostPropertyOffice());
        game.Step();
        var relic = RelicList.GrandmothersTeapot;
        var exhibit = game.Game.Scenes.FindAll<RelicExhibit>().Single(exhibit => exhibit.FullRelic == relic);
        foreach (var part in relic.FullTrophy)
            part.SetIsFound(true);

        exhibit.Place();
        game.RunFor(1.3f);
        // A part's `Surface` becomes null when its light has arrived. The lights fly one after
        // another: after 1.3 seconds two of the four are there, and after 2.8 all of them.
        Assert.Equal([true, true, false, false], exhibit.Parts.Select(static part => part.Surface is null));
        game.RunFor(1.5f);
        Assert.All(exhibit.Parts, static part => Assert.Null(part.Surface));
    }

    [Fact]
    public void APlayerWhoBreaksItsRockInTheMiddleOfAFightFindsARelicAfterwards()
    {
        using var game = new TestGame();
        var (player, hoard) = StandBeforeARock(game);

        player.IsInCombatZone = true;
        Break(hoard);
        game.RunFor(2.5f);
        hoard.GetInChildren<CurrencyCollectable>()!.OnCollected(0);
        // The hoard is gone before the relic is shown, so the find must not depend on it.
        game.WaitFor(() => !hoard.Exists());
        Assert.False(RelicShowUi.Instance!.IsShown);

        // The screen for a player who has fainted would come back after the relic's show, and stay.
        player.Health.Kill();
        player.IsInCombatZone = false;
        game.RunFor(1);
        Assert.False(RelicShowUi.Instance.IsShown);

        // The player is out of the fight, and the test does nothing more to bring the show about.
        game.WaitFor(() => RelicShowUi.Instance.IsShown);
    }

    /// <summary>
    /// The landing would close the relic's screen, and the player would be left standing with the relic in his hands.
    /// </summary>
    [Fact]
    public void APlayerWhoBreaksItsRockAndLeapsHomeFindsARelicWhenHeIsBack()
    {
        using var game = new TestGame();
        var (_, hoard) = StandBeforeARock(game);
        var journey = game.Add(new TeleportController());

        Break(hoard);
        journey.Teleport();
        // The wait ends with whichever comes first, the show or the end of the journey, and the
        // next line makes sure that it was the journey.
        game.WaitFor(() => RelicShowUi.Instance!.IsShown || !journey.IsTeleporting);
        Assert.False(RelicShowUi.Instance!.IsShown);

        game.WaitFor(() => RelicShowUi.Instance.IsShown);
    }

    private static (PlayerFacade Player, GameObject Hoard) StandBeforeARock(TestGame game)
    {
        game.Add(RelicFinds.RelicShow());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        var cave = new GameObject("Cave") { new SaveContainerContext { DataKey = "cave" } };
        var hoard = RelicRocks.Hoard("relic_rock", gems: 10);
        // The hoard and the find share one cave with a save container. The hoard has to be built
        // first, because the find is given its rock.
        cave.Add(hoard);
        cave.Add(RelicFinds.InRock(hoard.GetInChildren<RelicRock>()!, RelicList.InRock(0)));
        game.Add(cave);
        game.RunFor(.5f);
        return (player, hoard);
    }

    private static void Break(GameObject hoard)
    {
        // Three blows of strength 1 are what these tests take to break the rock.
        for (var blow = 0; blow < 3; blow++)
            hoard.GetInChildren<RelicRock>()!.Hit(1);
    }
}
