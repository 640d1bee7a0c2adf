/*
 * Checks when and how AchievementsManager passes progress on to the platform's game service, with
 * Handset's account as the receiving side. The setup has a fixed order: the packaged configuration
 * maps the name deed to the id 1, Core starts the Android service, the manager is connected to it,
 * and the registry gets the definition. After that the tests report progress to the manager and
 * look under the id 1 in the account, where progress is kept in percent.
 */
using Device;
using Orlith;
using Orlith.GameServices;
using Velmora.Achievements;

namespace Velmora.Tests;

public sealed class AchievementsTests
{
    [Fact]
    public void WhatThePlatformCouldNotHearIsToldWhenThePlayerSignsIn()
    {
        using var game = new TestGame();
        // Set before Core starts, so that the platform is out of reach from the beginning.
        Handset.Current.Account.Trouble = RemoteServiceTrouble.Fails;
        ConfigTools.UsePackagedText(
            """{ "GameServices": { "androidAchievements": [ { "name": "deed", "id": "1" } ] } }"""
        );
        Core.UseServices(typeof(AndroidGameServicesService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        var platform = Core.GetService<IGameServicesService>()!;
        var manager = AchievementsManager.Instance;
        manager.Connect(platform);
        var deed = Assets.Create<AchievementDefinition>("deed", one => (one.Key, one.TargetValue) = ("deed", 4));
        AchievementsRegistry.Instance.Achievements = [deed];
        var unlocked = 0;
        manager.AchievementUnlocked += _ => unlocked++;

        manager.ReportProgress(deed, 1);
        Assert.Equal((1, false), (manager.GetProgress(deed), manager.IsUnlocked(deed)));
        // Progress stops at the target: 9 becomes 4 and unlocks the deed. The second report
        // changes nothing and must not raise the event again.
        manager.ReportProgress(deed, 9);
        manager.ReportProgress(deed, 9);
        Assert.Equal((4, true, 1), (manager.GetProgress(deed), manager.IsUnlocked(deed), unlocked));
        Assert.Empty(Handset.Current.Account.Achievements);

        Handset.Current.Account.Trouble = RemoteServiceTrouble.None;
        // Nothing is reported after this, so the platform can only learn of the deed from what the
        // manager has kept.
        platform.LogIn();
        game.RunFor(1);

        Assert.True(platform.IsAchievementReached("deed"));
    }

    [Fact]
    public void ThePlatformHearsOfASmallStepWhenThePlayerLeaves()
    {
        using var game = new TestGame();
        var deed = Connect(game, target: 100);

        AchievementsManager.Instance.ReportProgress(deed, 2);
        // Two percent is too small a step to be sent at once; it waits until the game is paused.
        Assert.Empty(Handset.Current.Account.Achievements);
        game.Game.Pause(true);
        Assert.Equal(2, Handset.Current.Account.Achievements["1"]);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(22)]
    public void ThePlatformHearsOfADeedThatAsksForNoMoreThanItWasTold(int told)
    {
        using var game = new TestGame();
        var deed = Connect(game, target: 24);
        AchievementsManager.Instance.ReportProgress(deed, told);

        // With a target of 24 the deed is still locked at 20 or 22. Lowering the target to 20 puts
        // the progress at or above it without any report, and unlocking must still send the full
        // 100.
        deed.TargetValue = 20;
        AchievementsManager.Instance.UnlockAchievement(deed);

        Assert.Equal(100, Handset.Current.Account.Achievements["1"]);
    }

    private static AchievementDefinition Connect(TestGame game, float target)
    {
        ConfigTools.UsePackagedText(
            """{ "GameServices": { "androidAchievements": [ { "name": "deed", "id": "1" } ] } }"""
        );
        Core.UseServices(typeof(AndroidGameServicesService));
        Core.Initialize();
        // Core may not be ready when Initialize returns, so frames have to run before the service
        // is asked for.
        game.RunFor(1);
        AchievementsManager.Instance.Connect(Core.GetService<IGameServicesService>());
        var deed = Assets.Create<AchievementDefinition>("deed", one => (one.Key, one.TargetValue) = ("deed", target));
        AchievementsRegistry.Instance.Achievements = [deed];
        return deed;
    }
}
