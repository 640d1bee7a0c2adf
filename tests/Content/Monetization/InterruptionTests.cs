/*
 * Shows that with the blacksmith bought a rewarded film is available while CanInterrupt is still
 * false, and that unlocking PostGallery alone turns CanInterrupt true, without a frame in between.
 */
using Torvik.Content.Floors;
using Torvik.Monetization;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class InterruptionTests
{
    [Fact]
    public void BeforeTheSecondFloorIsOpenOnlyThoseFilmsComeThatAreAskedFor()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var ads = AdsConfig.Instance;
        ads.AdsSDK = new EditorAdsWrapper();
        Assert.Equal((false, true), (ads.CanInterrupt, ads.IsRewardedAvailable("chest")));

        CaveList.PostGallery.Unlock();
        Assert.True(ads.CanInterrupt);
    }
}
