using Orlith;
using Orlith.Advertisements.AppOpenAds;

namespace Torvik.Monetization.Tests;

public sealed class OpeningAdTests
{
    /// <summary>The town is loaded anew after each match.</summary>
    [Fact]
    public void OneComesWhenTheGameIsOpenedAndNoneAfterAMatch()
    {
        using var game = new TestGame();
        Core.UseServices(typeof(Door));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);

        for (var towns = 0; towns < 2; towns++)
        {
            game.Add(new OpeningAds());
            game.RunFor(.1f);
        }

        Assert.Equal(1, ((Door)Core.GetService<IAppOpenAdsService>()!).Requests);
    }

    internal sealed class Door : CoreService, IAppOpenAdsService
    {
        public int Requests { get; private set; }
        public bool AdsDisabled => false;
        public bool AdsRemotelyDisabled => false;
        public bool IsAdReady => true;

        public void DisableAds(bool disable) { }

        public void ShowAdIfConditionsAreMet() => Requests++;

        public void LoadAdIfConditionsAreMet() { }

        public void SetPlacement(string placement) { }

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }
}
