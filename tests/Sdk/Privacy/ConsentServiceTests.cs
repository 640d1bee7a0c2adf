/*
 * Checks how ConsentService collects, remembers and reports consent. Start sets the country and
 * the page that answers, configures Core, starts it and runs a second so that the automatic
 * questions are done. Player stands in for the person at the privacy page. The tests then read
 * statuses by consent type or by service id, and some restart Core within one TestGame to see what
 * was remembered.
 */
using Device;
using Orlith.AdvertisingId;
using Orlith.Privacy;

namespace Orlith.Tests;

public sealed class ConsentServiceTests
{
    private const string Analytics = "wtXta7bUM";
    private const string Ads = "X6RuBxZ7G";

    /// <summary>A player who answers at once. He counts how often he was asked.</summary>
    private sealed class Player(PrivacyAnswers? answers) : IPrivacyPage
    {
        public int Questions { get; private set; }

        public async Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout)
        {
            // Counting comes before the wait, so a question counts as soon as the page is opened.
            Questions++;
            await Frames.Next();
            // Null means that the player left the page without an answer.
            return answers;
        }
    }

    private static IConsentService Start(
        TestGame game,
        string country,
        IPrivacyPage player,
        string settings = ConsentViews.All
    )
    {
        // Country and page must be in place before Core.Initialize, because the configured views
        // ask their questions during the start.
        Machine.Locale = new UserLocale("en", country);
        Handset.Current.Privacy.Page = player;
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(settings)));
        Core.UseServices(typeof(ConsentService), typeof(AdvertisingIdService));
        Core.Initialize();
        game.RunFor(1);
        return Core.GetService<IConsentService>()!;
    }

    /// <summary>
    /// Single throws unless exactly one consent comes back, so pass one kind and not a combination.
    /// </summary>
    private static ConsentStatus StatusOf(IConsentService consent, ConsentType type) =>
        consent.GetConsents(type).Single().Status;

    /// <summary>
    /// The same age can suffice in one country and not in another: Adult is granted in France and
    /// denied in Brazil, where Grown is needed. Where the age is denied, agreeing to films doesn't
    /// help. In France an adult who agrees to nothing passes the age check and still has
    /// advertising denied. The advertising identifier follows the consent for Ads, and Analytics
    /// stays denied because no row allows counting.
    /// </summary>
    [Theory]
    [InlineData("FR", AgeGroup.Adult, true, ConsentStatus.Granted, ConsentStatus.Granted)]
    [InlineData("FR", AgeGroup.Adult, false, ConsentStatus.Granted, ConsentStatus.Denied)]
    [InlineData("BR", AgeGroup.Teenager, true, ConsentStatus.Denied, ConsentStatus.Denied)]
    [InlineData("BR", AgeGroup.Adult, true, ConsentStatus.Denied, ConsentStatus.Denied)]
    [InlineData("BR", AgeGroup.Minor, true, ConsentStatus.Denied, ConsentStatus.Denied)]
    [InlineData("BR", AgeGroup.Grown, true, ConsentStatus.Granted, ConsentStatus.Granted)]
    public void AllIsAllowedThatThePlayerAgreesToAndIsOldEnoughFor(
        string country,
        AgeGroup age,
        bool agrees,
        ConsentStatus expectedAge,
        ConsentStatus expected
    )
    {
        using var game = new TestGame();
        string[] allowed = agrees ? [PrivacyTopic.Films.Id] : [];

        var consent = Start(game, country, new Player(new(age, allowed)));

        Assert.True(consent.DidAskForConsent(ConsentType.All));
        Assert.Equal(expectedAge, StatusOf(consent, ConsentType.AgeCompliance));
        Assert.Equal(
            (expected, expected, ConsentStatus.Denied),
            (
                consent.GetConsentStatus(Ads),
                StatusOf(consent, ConsentType.AdvertisingIdentifier),
                consent.GetConsentStatus(Analytics)
            )
        );
    }

    [Fact]
    public void ThePlayerIsAskedOnceAndCanChangeHisMind()
    {
        using var game = new TestGame();
        Start(game, "", new Player(new(AgeGroup.Adult, [PrivacyTopic.Films.Id])));
        // The handset outlives the SDK within one TestGame, so the answer of the first session is
        // there for the second.
        Core.Deinitialize();
        game.Step();
        var second = new Player(new(AgeGroup.Adult, [PrivacyTopic.Counting.Id]));

        var consent = Start(game, "", second);
        // No question reached the second player, so the status can only come from the first one's
        // answer.
        Assert.Equal((0, ConsentStatus.Granted), (second.Questions, consent.GetConsentStatus(Ads)));

        List<ConsentType> changes = [];
        consent.ConsentChanged += changes.Add;
        consent.OpenConsentManagementAsync();
        game.RunFor(1);

        // One change of mind raises one event, for Legal, though the status of the advertising
        // identifier turns as well.
        Assert.Equal([ConsentType.Legal], changes);
        Assert.Equal(
            (ConsentStatus.Denied, ConsentStatus.Denied, ConsentStatus.Granted),
            (
                consent.GetConsentStatus(Ads),
                StatusOf(consent, ConsentType.AdvertisingIdentifier),
                consent.GetConsentStatus(Analytics)
            )
        );
    }

    /// <summary>
    /// Having asked and having an answer are separate things. The legal question counts as asked,
    /// but its status is Unknown, and no answers are stored on the handset, so a later start finds
    /// none.
    /// </summary>
    [Fact]
    public void APlayerWhoLeavesTheQuestionHasAgreedToNothingAndIsAskedAtTheNextStart()
    {
        using var game = new TestGame();
        var player = new Player(null);

        var consent = Start(game, "BR", player);

        Assert.Equal(1, player.Questions);
        Assert.True(consent.DidAskForConsent(ConsentType.Legal | ConsentType.AgeCompliance));
        Assert.Equal(ConsentStatus.Unknown, consent.GetConsentStatus(Analytics));
        Assert.Equal(ConsentStatus.Denied, StatusOf(consent, ConsentType.AdvertisingIdentifier));
        Assert.Null(Handset.Current.Privacy.Answers);
    }

    /// <summary>One page asks for the age and for consent, so it comes once at the start all the same.</summary>
    [Fact]
    public void TheQuestionsComeAsOftenAsTestersAskForThem()
    {
        using var game = new TestGame();
        var player = new Player(new(AgeGroup.Grown, []));
        // The text replaced includes the closing quote and colon, so it matches the outer
        // "consent" key and none of the longer keys that begin alike.
        var always = ConsentViews.All.Replace(
            "\"consent\":",
            "\"usercentrics\": { \"forcePopupDisplay\": true }, \"consent\":"
        );
        var consent = Start(game, "BR", player, always);
        Assert.Equal(1, player.Questions);

        // Each explicit request adds exactly one question, giving 2 and then 3, even though the
        // player has already answered.
        for (var times = 2; times < 4; times++)
        {
            consent.AskForConsentAsync(ConsentType.Legal);
            game.RunFor(1);
            Assert.Equal(times, player.Questions);
        }
    }

    /// <summary>
    /// The player agrees, but the identifier service fails or never answers. The status must then
    /// be Unknown, neither granted nor denied, and the question still counts as asked.
    /// </summary>
    [Theory]
    [InlineData(RemoteServiceTrouble.Fails)]
    [InlineData(RemoteServiceTrouble.Silent)]
    public void AnIdentifierThatCannotBeHadIsNoConsent(RemoteServiceTrouble trouble)
    {
        using var game = new TestGame();
        Handset.Current.AdvertisingIdentifier.Trouble = trouble;
        var consent = Start(game, "", new Player(new(AgeGroup.Adult, [PrivacyTopic.Films.Id])));

        // Start ran a single second. The silent service needs more time before the wait for it is
        // given up.
        game.RunFor(10);

        Assert.True(consent.DidAskForConsent(ConsentType.All));
        Assert.Equal(ConsentStatus.Unknown, StatusOf(consent, ConsentType.AdvertisingIdentifier));
    }

    private sealed class BrokenView : IConsentView
    {
        public ConsentType SupportedConsentTypes => ConsentType.Legal;

        public void SetUserUnderChildProtection(bool isUnderChildProtection) { }

        /// <summary>
        /// This throws at the call itself instead of returning a failed task, so the service must
        /// guard the call as well as the await.
        /// </summary>
        public Task<ConsentViewResult> Show() => throw new InvalidOperationException("No screen.");

        public Task<ConsentViewResult> ShowLegalConsentManagement() => Show();
    }

    [Fact]
    public void AQuestionThatABrokenViewCouldNotAskDoesNotCountAsAsked()
    {
        using var game = new TestGame();
        // The configuration names views by type, and this makes the short name resolve to the
        // nested class.
        ReflectionUtility.AddFormerTypeName(typeof(BrokenView), nameof(BrokenView));
        var platform = typeof(Orlith.Privacy.Usercentrics.UsercentricsConsentView).FullName!;

        var consent = Start(game, "", new Player(null), ConsentViews.All.Replace(platform, nameof(BrokenView)));

        Assert.False(consent.DidAskForConsent(ConsentType.Legal));
        // One broken view must not keep the other two from being asked.
        Assert.True(consent.DidAskForConsent(ConsentType.AgeCompliance | ConsentType.AdvertisingIdentifier));
    }

    [Fact]
    public void OnlySingleKindsCanBeReadAndOnlyConfiguredOnesAskedFor()
    {
        using var game = new TestGame();
        // An empty configuration sets up no consent views, so asking for a kind must fail and its
        // status is Unavailable.
        Core.UseConfig(new Config());
        Core.UseServices(typeof(ConsentService));
        Core.Initialize();
        game.Step();
        var consent = Core.GetService<IConsentService>()!;
        List<string> failures = [];
        consent.AskForConsentFailed += failures.Add;

        var result = consent.AskForConsentAsync(ConsentType.Legal);

        // The task is read without running the game, so it has to be complete at once. Its error
        // is the same text that the event reports, and the event comes once.
        Assert.Equal([result.Result.Error], failures);
        Assert.Equal(ConsentStatus.Unavailable, StatusOf(consent, ConsentType.AgeCompliance));
        // A combination of kinds gives an empty list and no exception.
        Assert.Empty(consent.GetConsents(ConsentType.All));
    }
}
