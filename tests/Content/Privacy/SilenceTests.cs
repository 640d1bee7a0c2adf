/*
 * Starts the whole game from its splash screen under different privacy answers and reads what the
 * services wrote to their logs. ReadReports flushes these and returns their text by file name, so
 * a test can say both which services may speak and what they may say. Answers are set before the
 * start; later changes go through the consent service.
 */
using Device;
using Orlith;
using Torvik.Boot;
using Torvik.Monetization;
using Torvik.Privacy;

namespace Torvik.Content.Privacy.Tests;

/// <summary>What all services together send. The stand-in for the phone writes it down.</summary>
public sealed class SilenceTests
{
    [Fact]
    public void NothingIsSentBeforeTheQuestionsAreAnswered()
    {
        using var game = new TestGame();
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Find<FirstQuestionsHost>().Exists(), 30);
        // The questions stay open for 20 seconds, in which a service that did not wait for the
        // answers would write its log.
        game.RunFor(20);

        Assert.Empty(ReadReports());
    }

    [Theory]
    [InlineData(null)]
    [InlineData(AgeGroup.Child)]
    [InlineData(AgeGroup.Adult)]
    public void APlayerWhoAgreesToNothingStaysUnknown(AgeGroup? age)
    {
        using var game = new TestGame();
        // Null leaves the questions unanswered, and Escape is pressed later on; otherwise the age
        // is known and the list of consents is empty.
        Handset.Current.Privacy.Answers = age is { } group ? new(group, []) : null;
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, 30);
        if (age is null)
            InputState.Current.Press(Key.Escape);
        game.WaitFor(() => LoadingPage.Instance?.IsActive != true, 40);

        // An ad and a banner are asked for, so the networks have a reason to speak.
        Advertisements.Chest.Show(null, static () => { }, static () => { });
        AdsConfig.Instance.ShowBanner();
        game.RunFor(40, step: 0.05f);

        var reports = ReadReports();
        // Networks have to be told that the player agrees to nothing.
        Assert.Contains("consent=false", reports["ad-networks.log"]);
        // A player of unknown age is treated as a child; Adult alone gives false.
        Assert.Contains($"is_child_directed={(age == AgeGroup.Adult ? "false" : "true")}", reports["ad-networks.log"]);
        // Any log besides these two fails the test, also one from a service added later.
        Assert.Empty(reports.Keys.Except(["ad-networks.log", "promotion.log"]));
        foreach (var known in (string[])[Machine.Model, Machine.OperatingSystemName, "seen ", "clicked "])
            Assert.DoesNotContain(known, string.Concat(reports.Values));
    }

    [Fact]
    public void NoReportAndNoLogTellsByWhatAPlayerIsKnownAgain()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        // Listening begins before the start, so lines from the splash screen are checked too.
        game.Game.Log.Written += line => lines.Add(line.Text);
        Handset.Current.Privacy.AllowAll();
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, 30);
        game.RunFor(20, step: 0.05f);

        var reports = ReadReports();
        var known = Handset.Current.AdvertisingIdentifier.FetchAsync();
        game.WaitFor(() => known.IsCompleted, 1);
        // These two checks make sure that something was written, since silence would pass the
        // search for identifiers.
        Assert.NotEmpty(lines);
        Assert.Contains("partners.log", reports.Keys);
        foreach (var id in (string[])[known.Result.Id, Handset.Current.Attribution.DeviceId])
            Assert.DoesNotContain(id, string.Concat([.. lines, .. reports.Values]));
    }

    [Fact]
    public void NetworksHearOfAChangedMindAlsoAfterTheServicesBeganAnew()
    {
        using var game = new TestGame();
        Handset.Current.Privacy.AllowAll();
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, 30);
        game.WaitFor(() => LoadingPage.Instance?.IsActive != true, 40);
        game.WaitFor(static () => Handset.Current.Mediation.HasStarted, 60);

        Core.Deinitialize(static () => Core.Initialize());
        // The second gives the shutdown time to take hold before the wait asks whether the
        // services are ready again.
        game.RunFor(1);
        game.WaitFor(static () => Core.IsInitialized, 30);
        AdsConfig.Instance.ShowBanner();
        game.RunFor(40, step: 0.05f);
        // The consent has to be true first, or the false below would not show a change.
        Assert.Equal("true", ReadLastConsent());

        Handset.Current.Privacy.Page = new Refusal();
        Core.GetService<IConsentService>()!.OpenConsentManagementAsync().Forget();
        game.RunFor(5);

        Assert.Equal("false", ReadLastConsent());

        // Takes what follows the last consent in the log, up to the end of its line, because
        // earlier values stay in the file.
        static string ReadLastConsent() =>
            ReadReports()["ad-networks.log"].Split(" consent=")[^1].Split('\n')[0].Trim();
    }

    private static Dictionary<string, string> ReadReports()
    {
        // Flushing comes first, so that lines not yet on disk are read as well. Two logs of the
        // same name in different folders would make ToDictionary throw.
        ReportLog.FlushAll();
        return Directory
            .EnumerateFiles(Application.Folders.Persistent, "*.log", SearchOption.AllDirectories)
            .ToDictionary(static path => Path.GetFileName(path), File.ReadAllText);
    }

    /// <summary>
    /// Answers as an adult who agrees to nothing, whatever was known before.
    /// </summary>
    private sealed class Refusal : IPrivacyPage
    {
        public Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout) =>
            Task.FromResult<PrivacyAnswers?>(new(AgeGroup.Adult, []));
    }
}
