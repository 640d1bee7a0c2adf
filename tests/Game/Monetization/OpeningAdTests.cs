/*
 * Checks when OpeningAds asks the app-open ad service for an ad and when it forbids the service to
 * show its own. Start registers Door as that service, brings up Core and returns the instance that
 * Core created. The tests then add or destroy OpeningAds components and read what Door recorded.
 */
using Orlith;
using Orlith.Advertisements.AppOpenAds;
using Velmora;

namespace Torvik.Monetization.Tests;

public sealed class OpeningAdTests
{
    /// <summary>The town is loaded anew after each match.</summary>
    [Fact]
    public void OneComesWhenTheGameIsOpenedAndNoneAfterAMatch()
    {
        using var game = new TestGame();
        var door = Start(game);

        // Two components in the same game stand for two loads of the town; only the first may lead
        // to a request.
        for (var towns = 0; towns < 2; towns++)
        {
            game.Add(new OpeningAds());
            game.RunFor(.1f);
        }

        Assert.Equal(1, door.Requests);
    }

    /// <summary>The service itself shows one to a player who comes back from another window.</summary>
    [Fact]
    public void NoneIsAllowedWhileThereIsNoTown()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        var door = Start(game);
        var town = game.Add(new OpeningAds());
        game.RunFor(.1f);
        Assert.False(door.AdsDisabled);

        // Destroying the component is what must switch the service's ads off again.
        town.GameObject.Destroy();
        game.RunFor(.1f);
        Assert.True(door.AdsDisabled);
    }

    private static Door Start(TestGame game)
    {
        // The type has to be registered before Initialize, and the service can be fetched only
        // once Core reports that it is ready, hence the wait of up to 5 s.
        Core.UseServices(typeof(Door));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        return (Door)Core.GetService<IAppOpenAdsService>()!;
    }

    internal sealed class Door : CoreService, IAppOpenAdsService
    {
        public int Requests { get; private set; }
        public bool AdsDisabled { get; private set; }
        public bool AdsRemotelyDisabled => false;
        /// <summary>
        /// Always ready and never disabled remotely, so Door itself gives no reason to withhold a
        /// request.
        /// </summary>
        public bool IsAdReady => true;

        public void DisableAds(bool disable) => AdsDisabled = disable;

        public void ShowAdIfConditionsAreMet() => Requests++;

        public void LoadAdIfConditionsAreMet() { }

        public void SetPlacement(string placement) { }

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }
}
