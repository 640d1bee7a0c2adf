/*
 * Checks that analytics stay silent until consent is given and that what was said earlier still
 * arrives. Each test starts the core with a scripted consent service next to the analytics
 * service, waits for initialization, and lets the test decide when and how the consent question is
 * answered. The only evidence is the log in the persistent folder, which is read after the core
 * was deinitialized and the game stepped once more.
 */
using Orlith.Firebase;
using Orlith.Privacy;

namespace Orlith.Tests;

public sealed class AnalyticsTests
{
    public sealed class Answers : CoreService, IConsentService
    {
        /// <summary>
        /// Both hold the enum's zero value until Answer is called.
        /// </summary>
        private ConsentStatus _legal;
        private ConsentStatus _age;

        public event Action<ConsentType>? ConsentChanged;

        public event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged
        {
            add { }
            remove { }
        }

        public event Action<string>? AskForConsentFailed
        {
            add { }
            remove { }
        }

        /// <summary>
        /// Stores both answers before raising the event, so a listener that asks back from inside
        /// its handler already sees the new pair. The event names Legal alone, even when the age
        /// answer changed too.
        /// </summary>
        public void Answer(ConsentStatus legal, ConsentStatus age)
        {
            (_legal, _age) = (legal, age);
            ConsentChanged?.Invoke(ConsentType.Legal);
        }

        public ConsentStatus GetConsentStatus(string serviceIdentifier) => _legal;

        public bool DidAskForConsent(ConsentType type) => false;

        /// <summary>
        /// The age answer comes back under whichever type is asked for, while GetConsentStatus
        /// gives the legal one for any service.
        /// </summary>
        public IReadOnlyCollection<Consent> GetConsents(ConsentType type) => [new(type, "", _age)];

        public Task<ConsentViewResult> AskForConsentAsync(ConsentType type) => throw new NotSupportedException();

        public Task<ConsentViewResult> OpenConsentManagementAsync() => throw new NotSupportedException();

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    [Fact]
    public void WhatIsSaidBeforeTheAnswerIsNotLost()
    {
        using var game = new TestGame();
        Core.UseConfig(new Config());
        Core.UseServices(typeof(Answers), typeof(FirebaseService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        var service = Core.GetService<IFirebaseService>()!;

        service.SetUserPropertyString("hat", "pudding bowl");
        // Both values are set before consent, and the log may mention the property once, so the
        // later value has to replace the waiting one.
        service.SetUserPropertyString("hat", "canary");
        service.LogEventOnce("first_cave");
        ((Answers)Core.GetService<IConsentService>()!).Answer(ConsentStatus.Granted, ConsentStatus.Granted);
        // One call before the answer and two after it must leave a single line, so the once-only
        // rule spans the wait for consent.
        service.LogEventOnce("first_cave");
        service.LogEventOnce("first_cave");
        Core.Deinitialize();
        game.Step();

        var lines = File.ReadAllLines(Path.Combine(Application.Folders.Persistent, FirebaseService.LogName));
        Assert.Single(lines, line => line.EndsWith("first_cave"));
        Assert.Single(lines, line => line.Contains("hat"));
        Assert.Contains(lines, line => line.EndsWith("user property hat = canary"));
    }

    /// <summary>
    /// Granted with Unavailable is the one reported pair: an age answer that cannot be had does not
    /// block, but Unknown or Denied on either side does.
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.Unknown, ConsentStatus.Granted, false)]
    [InlineData(ConsentStatus.Granted, ConsentStatus.Unknown, false)]
    [InlineData(ConsentStatus.Denied, ConsentStatus.Granted, false)]
    [InlineData(ConsentStatus.Granted, ConsentStatus.Denied, false)]
    [InlineData(ConsentStatus.Granted, ConsentStatus.Unavailable, true)]
    public void NothingIsReportedWithoutConsent(ConsentStatus legal, ConsentStatus age, bool isReported)
    {
        using var game = new TestGame();
        Core.UseConfig(new Config());
        Core.UseServices(typeof(Answers), typeof(FirebaseService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        var service = Core.GetService<IFirebaseService>()!;

        ((Answers)Core.GetService<IConsentService>()!).Answer(legal, age);
        // The expected line ends right after share=0.5, so the game object under "x" has to be
        // left out rather than written as text.
        service.LogEvent(
            "rock",
            new Dictionary<string, object?>
            {
                ["ore"] = "penny",
                ["share"] = 0.5,
                ["x"] = game,
            }
        );
        Core.Deinitialize();
        game.Step();

        var path = Path.Combine(Application.Folders.Persistent, FirebaseService.LogName);
        // A refused event may leave no file at all, which counts as an empty log.
        var lines = File.Exists(path) ? File.ReadAllText(path) : "";
        Assert.Equal(isReported, lines.Contains("rock ore=\"penny\" share=0.5" + Environment.NewLine));
    }
}
