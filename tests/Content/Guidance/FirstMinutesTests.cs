/*
 * Plays the opening of the main scene and checks where a player stands, what holds him and how
 * soon he gets on. A load begins in the cave or in town depending on what the player already has,
 * so tests prepare coins or ore before they load. Waits with a limit are part of what is checked,
 * since they bound how long a step may take. The last test hands the play to Newcomer, which
 * steers by what it sees.
 */
using Device;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Mining;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Town;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Guidance.Tests;

public sealed class FirstMinutesTests
{
    [Fact]
    public void ANewPlayerBeginsAtTheFirstRocksAndCanGoHome()
    {
        using var game = new TestGame();
        var milestones = new List<string>();
        Handset.Current.Privacy.AllowAll();
        // Must listen before the scene loads, since the list compared at the end begins with the
        // first tutorial line and has to match in order and number.
        DevToDev.Log.Written += line =>
        {
            if (line.StartsWith("tutorial", StringComparison.Ordinal))
                milestones.Add(line);
        };
        game.Game.Scenes.Load(MainScene.Key);

        game.WaitFor(() => CaveTrigger.IsPlayerInCave);
        game.WaitFor(() => !CaveLoader.IsLoading);
        Assert.Equal("root_cellar", CaveLoader.CurrentSettings?.Id);
        game.WaitFor(() => !PlayerFacade.Instance!.IsInTown);

        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.Equal(["tutorial step -1", "tutorial step 20", "tutorial step 50"], milestones);
    }

    [Fact]
    public void APlayerWhoFollowsTheVillagersHomeIsFreeToGoOnceTheyHaveCheered()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        var player = PlayerFacade.Instance!;

        TeleportTrigger.Instance!.StartTeleport();
        // The lock has to be seen first. Control is still free when the teleport starts, so the
        // next wait alone could end before the villagers begin.
        game.WaitFor(() => player is { IsInTown: true, Films.IsLocked: true }, limit: 4);
        game.WaitFor(() => !player.Control.IsLocked, limit: 8);
        Assert.False(FirstWayHome.IsAhead);

        // From now on he leaps from where he stands.
        Assert.True(player.Movement.CharacterController.Enabled);

        // At the next start he is still on his way to the stall.
        var ore = game.Game.Scenes.Find<OreFactory>()!;
        player.Backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        game.Game.Scenes.Load(MainScene.Key);
        game.RunFor(3);
        Assert.False(PlayerFacade.Instance!.Backpack.IsEmpty);
        Assert.True(PlayerFacade.Instance.IsInTown);
    }

    [Fact]
    public void APlayerWhoHasEarnedSomethingBeginsInTown()
    {
        using var game = new TestGame();
        // One coin is enough, but it must be there before the load, which picks the starting
        // place.
        Currencies.Coins.Add(1);
        game.Game.Scenes.Load(MainScene.Key);

        game.RunFor(3);

        Assert.True(PlayerFacade.Instance!.IsInTown);
        Assert.Null(CaveLoader.LoadedCave);
    }

    [Fact]
    public void TheKeysAreShownToAPlayerWhoStandsUntilTheFirstStepsAreDone()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var help = game.Game.Scenes.Find<MoveHint>()!;
        game.WaitFor(() => help.Hint.IsShown, limit: 8);

        // The key stays down, so he keeps walking: the hint hides within 0.2 seconds, and its
        // object is gone two seconds later.
        InputState.Current.Press(Key.D);
        game.RunFor(.2f);
        Assert.False(help.Hint.IsShown);
        game.RunFor(2);
        Assert.False(help.Exists());
    }

    /// <summary>The game explains nothing in words here.</summary>
    [Fact]
    public void APlayerWhoFollowsTheLightEarnsInAMinuteAndHasBetterToolsInTwo()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var player = PlayerFacade.Instance!;
        // Its clock starts here, and each limit below counts from it, not from the step before. If
        // coins come after 50 seconds, 70 are left for the blacksmith.
        var newcomer = new Newcomer(game.Game);

        Assert.True(newcomer.Reaches(() => !player.Backpack.IsEmpty, seconds: 20));
        Assert.True(newcomer.Reaches(() => Currencies.Coins.Value > 0, seconds: 60));
        Assert.True(newcomer.Reaches(() => Blacksmith.IsBuild, seconds: 120));
        // Then he goes back to work, stronger than before.
        Assert.True(newcomer.Reaches(() => player.Backpack.Count > 5, seconds: 150));
        Assert.True(newcomer.Reaches(() => CaveLoader.CurrentSettings?.Id == "post_gallery", seconds: 800));
    }
}
