using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class BannerTests
{
    [Fact]
    public void TheBannerMakesRoomForAFightAndComesBackWhenTheCampIsWon()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["BANNER_FIRST_SESSION"] = "true" };
        var cinema = new Cinema();
        (AdsConfig.Instance.ShowAdConditions, AdsConfig.Instance.AdsSDK) = ([new PeaceCondition()], cinema);
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(DrainsFloor.DrainsCave());
        game.Add(Players.Player());
        game.Add(AdLayer.Banner());
        game.RunFor(.4f);
        Assert.True(cinema.HasBanner);

        var player = PlayerFacade.Instance!;
        var camp = game.Game.Scenes.FindAll<CombatZone>().First(static one => !one.ManualSpawn);
        player.Hittable.SetInvincibility(true);
        player.Warp(camp.Transform.Position);
        game.WaitFor(() => player.IsInCombat);
        Assert.False(cinema.HasBanner);

        game.WaitFor(() =>
        {
            foreach (var enemy in game.Game.Scenes.FindAll<Enemy>())
                enemy.Health.Kill();
            return camp.IsCompleted && !player.IsInCombat;
        });
        game.WaitFor(() => cinema.HasBanner, limit: 8);
    }
}
