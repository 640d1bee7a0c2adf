/*
 * Tests which partners are told of ad revenue and clicks, and how often. Start brings up the
 * consent and partner services with a chosen set of allowed topics and returns the log of what the
 * partners heard. Impressions go through AdImpressionTracking, clicks through AdEvents, and both
 * ask ReportingRules, which combines local settings with remote values. The revenue total outlives
 * a single tracking object, so the expected steps depend on all impressions so far in the same
 * game.
 */
using Device;
using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.BusinessLogic;
using Orlith.Partners;
using Orlith.Privacy;

namespace Orlith.Tests;

public sealed class RevenueTests
{
    /// <summary>
    /// Only the given topics are allowed. With none given, the player has refused everything.
    /// </summary>
    private static List<string> Start(TestGame game, params string[] allowed)
    {
        var lines = new List<string>();
        Device.Partners.Log.Written += lines.Add;
        Handset.Current.Privacy.Answers = new(AgeGroup.Adult, allowed);
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All)));
        Core.UseServices(
            typeof(ConsentService),
            typeof(AdvertisingId.AdvertisingIdService),
            typeof(FacebookService),
            typeof(TikTokAppEventsService),
            typeof(AppsFlyerService)
        );
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        return lines;
    }

    private static AdImpressionInfo Impression(double revenue) =>
        new("LevelPlay", "door", revenue, "honest", "interstitial", "pause-1");

    [Fact]
    public void EachStepOfTheRevenueIsReportedOnceInALife()
    {
        using var game = new TestGame();
        var lines = Start(game, PrivacyTopic.Films.Id);
        var reports = new AdImpressionTracking(new ReportingRules(new BusinessLogicConfigNode()));

        // 0.25 passes the steps 0.10 and 0.20. NaN and -3 must leave the total alone, since NaN
        // would spoil each later sum. 0.01 makes 0.26 and reaches nothing new.
        foreach (var revenue in (double[])[0.25, double.NaN, -3, 0.01])
            reports.Track(Impression(revenue));
        // A new object goes on from the stored 0.26. With 0.05 the total is 0.31, so only 0.30 is
        // added and the earlier steps aren't repeated.
        new AdImpressionTracking(new ReportingRules(new BusinessLogicConfigNode())).Track(Impression(0.05));
        game.RunFor(1);

        Assert.Equal(
            ["films: ad_revenue_0_10_usd", "films: ad_revenue_0_20_usd", "films: ad_revenue_0_30_usd"],
            lines.Where(line => line.StartsWith("films: ad"))
        );
    }

    /// <summary>The order of the steps in the configuration counts, even if it isn't rising.</summary>
    [Fact]
    public void AStepThatIsTooHighKeepsThoseBehindItBack()
    {
        using var game = new TestGame();
        var sum = new LifetimeRevenue("sum");

        // Increase runs first, as an argument, and hands over the total from before. At 7 the step
        // 5 is passed, but 20 stands in front of it and isn't, so nothing is returned.
        Assert.Equal([], sum.Reached([20, 5], before: sum.Increase(7)));
        // From 7 to 25: 20 is now passed, which also releases 5. The next call goes from 25 to 26
        // and finds nothing new.
        Assert.Equal([20, 5], sum.Reached([20, 5], before: sum.Increase(18)));
        Assert.Equal([], sum.Reached([20, 5], before: sum.Increase(1)));
    }

    [Fact]
    public void RemoteValuesDecideWhichCompanyHearsOfWhat()
    {
        using var game = new TestGame();
        var lines = Start(game, PrivacyTopic.Films.Id);
        var settings = new BusinessLogicConfigNode { MmpMediationClickedEvents = true, UseDynamicRevenueTikTok = true };
        var rules = new ReportingRules(settings)
        {
            Remote = new Dictionary<string, string>
            {
                ["FB_REVENUE_BLACKLIST"] = " organic ,",
                ["AF_TRACKING_IMPRESSION"] = "TRUE",
                ["AF_REVENUE_WHITELIST"] = "organic",
                ["AD_REVENUE_DYNAMIC_MMP"] = "true",
                ["AD_REVENUE_DYNAMIC_THRESHOLD"] = "0.2",
                ["MEDIATION_CLICK_MMP"] = "false",
                ["MEDIATION_CLICK_TIKTOK"] = "TRUE",
            },
        };
        ReportingRules.Source = "organic";

        var reports = new AdImpressionTracking(rules);
        // The total goes 0.15, 0.35, 0.45. The second value passes 0.3 and the third 0.4, and the
        // dynamic event reaches attribution once.
        foreach (var revenue in (double[])[0.15, 0.2, 0.1])
            reports.Track(Impression(revenue));
        new AdEvents(rules).TrackClick(provider: null);
        game.RunFor(1);

        Assert.Equal(
            [
                "attribution: ad_revenue_dynamic_mmp",
                "attribution: ad_revenue_over_0_3",
                "attribution: ad_revenue_over_0_4",
            ],
            lines.Where(static line => line.Contains(": ad_revenue_") && line.StartsWith("attribution")).Order()
        );
        Assert.Contains("films: ad_revenue_dynamic_tiktok", lines);
        Assert.DoesNotContain(lines, static line => line.StartsWith("social: ad_revenue"));
        Assert.Equal(["films: mediation_click"], lines.Where(static line => line.Contains("click")));
    }

    [Fact]
    public void PartnersHearWhatHappenedBeforeAYesAndNothingAfterANo()
    {
        // The block disposes the first game before the second is made, so nothing of the first
        // player's consent or log carries over.
        using (var game = new TestGame())
        {
            var lines = Start(game, PrivacyTopic.Films.Id);
            // Sent right after the start. The event must be kept until the provider runs and not
            // be lost, and the provider must start just once.
            Core.GetService<IAttributionService>()!.SendEvent("first_rock");
            game.RunFor(30);
            Assert.Contains("attribution: first_rock", lines);
            Assert.Single(lines, line => line.StartsWith("attribution: start"));
        }

        using var second = new TestGame();
        var refused = Start(second);
        Core.GetService<IAttributionService>()!.SendEvent("first_rock");
        new AdImpressionTracking(new ReportingRules(new BusinessLogicConfigNode())).Track(Impression(2));
        second.RunFor(30);
        // After a refusal the log stays entirely empty, without even a "start" line.
        Assert.Empty(refused);
    }
}
