/*
 * Checks that the static PimSDK calls and events still serve code written against them. Each test
 * subscribes, calls StartPimSDK, and starts a simulated phone whose advertisements succeed or fail
 * as set by Phone.Set. Time then passes through game.RunFor, since the events arrive while the
 * game runs.
 */
using Device;
using Fennick.Pimvale;

namespace Orlith.Tests;

public sealed class PimSDKTests
{
    [Fact]
    public void OldCodeHearsOfABannerAlsoWhenItCantBeShown()
    {
        using var game = new TestGame();
        var heard = 0;
        PimSDK.BannerDisplayEvent += () => heard++;
        PimSDK.StartPimSDK();
        var banner = Phone.Start(game).GetBannerController()!;
        var failed = 0;
        banner.ShowFailed += () => failed++;

        PimSDK.ShowBanner();
        game.RunFor(3);
        Assert.Equal((1, 0), (heard, failed));

        PimSDK.HideBanner();
        Phone.Set(Phone.Reliable with { Failing = [AdRequest.Show] });
        PimSDK.ShowBanner();
        game.RunFor(3);
        // The second banner fails, yet BannerDisplayEvent is raised for it as well. The
        // controller's own ShowFailed is what tells the two cases apart.
        Assert.Equal((2, 1), (heard, failed));
    }

    [Fact]
    public void OldCodeHearsWhatBecomesOfAdvertisementsUntilItWantsNone()
    {
        using var game = new TestGame();
        var heard = new List<string>();
        PimSDK.VideoSuccessEvent += () => heard.Add("earned");
        PimSDK.VideoCancelEvent += () => heard.Add("left");
        PimSDK.VideoFailEvent += () => heard.Add("failed");
        PimSDK.InterstitialCloseEvent += () => heard.Add("closed");
        PimSDK.InterstitialFailEvent += () => heard.Add("failed");
        PimSDK.StartPimSDK();
        // The player callback reads this variable at each film. Infinity makes Math.Min choose the
        // full length, which earns the reward; 6 closes the film early, which counts as left for a
        // rewarded one and as closed for an interstitial.
        var stay = float.PositiveInfinity;
        Phone.Start(game, player: film => Phone.CloseAfter(film, Math.Min(stay, film.Length)));

        Run(PimSDK.ShowRewarded);
        stay = 6;
        Run(PimSDK.ShowRewarded);
        Run(PimSDK.ShowInterstitial);
        Phone.Set(Phone.Reliable with { Failing = [AdRequest.Show] });
        Run(PimSDK.ShowInterstitial);
        Run(PimSDK.ShowRewarded);
        Assert.Equal(["earned", "left", "closed", "failed", "failed"], heard);

        // The phone works again here, so the silence that follows comes from DisableAds and not
        // from a failure.
        Phone.Set(Phone.Reliable);
        PimSDK.DisableAds(permanent: true);
        Run(PimSDK.ShowRewarded);
        Assert.Equal(5, heard.Count);
        // Readiness is still reported after advertisements are disabled, although showing one
        // raises no event.
        Assert.True(PimSDK.IsRewardedReady("door"));
        Assert.Contains("Core.Config", Assert.Throws<NotSupportedException>(() => PimSDK.GetParameter("tea")).Message);

        void Run(Action<string> show)
        {
            show("door");
            game.RunFor(30);
        }
    }
}
