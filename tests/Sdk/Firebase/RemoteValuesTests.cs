/*
 * Covers remote configuration that is read from a file in the persistent folder, from the first
 * fetch at startup to changes while the game runs. Start sets the packaged configuration,
 * registers the services and runs the game until initialization calls back, so a test has to
 * prepare its file or source before calling it. The tests then look at the values, the events and
 * the configuration the other services see.
 */
using Device;
using Orlith.Firebase;

namespace Orlith.Tests;

public sealed class RemoteValuesTests
{
    /// <summary>
    /// Makes startup wait for the remote values. Its sugar of 1 is what a remote patch has to
    /// override.
    /// </summary>
    private const string WaitsForValues = """
        {
          "servicesFacade": {
            "remoteConfigHandlerTypeName": "Orlith.Firebase.FirebaseRemoteConfigHandler",
            "waitForRemoteConfig": true
          },
          "tea": { "sugar": 1 }
        }
        """;

    public sealed class Tea
    {
        public int Sugar { get; set; }
    }

    private static string FilePath => Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName);

    private static IFirebaseRemoteConfigService Start(TestGame game, params Type[] services) =>
        Start(game, WaitsForValues, services);

    /// <summary>
    /// Waits for the initialization callback and ignores its argument, so it also returns when
    /// values could not be loaded. With no services given, it registers the remote configuration
    /// service alone.
    /// </summary>
    private static IFirebaseRemoteConfigService Start(TestGame game, string configuration, params Type[] services)
    {
        ConfigTools.UsePackagedText(configuration);
        Core.UseServices(services.Length > 0 ? services : [typeof(FirebaseRemoteConfigService)]);
        var isDone = false;
        Core.Initialize(_ => isDone = true);
        game.WaitFor(() => isDone, 15);
        return Core.GetService<IFirebaseRemoteConfigService>()!;
    }

    [Fact]
    public void ValuesOfTheFileArriveBeforeTheServicesAndMayChangeTheirConfiguration()
    {
        using var game = new TestGame();
        // CORE_CONFIG_DIFF carries a JSON document inside a JSON string. Applied as a patch, it
        // turns the packaged sugar of 1 into 3 by the time Start returns.
        File.WriteAllText(
            FilePath,
            """{ "price": 12, "motto": "Dig", "CORE_CONFIG_DIFF": "{\"tea\":{\"sugar\":3}}" }"""
        );

        var service = Start(game);

        // The number 12 in the file is handed out as the text "12".
        Assert.Equal(("12", "Dig"), (service.RemoteConfig["price"], service.RemoteConfig["motto"]));
        Assert.Equal(3, Core.Config.GetConfigNode<Tea>("tea").Sugar);
    }

    [Fact]
    public void AllServicesTogetherCanBeStartedAnew()
    {
        using var game = new TestGame();
        File.WriteAllText(FilePath, """{ "price": 12 }""");
        // Takes the types of the whole assembly, so picking out the services is left to
        // UseServices.
        var services = typeof(Core).Assembly.GetTypes();
        Start(game, services);

        Core.Deinitialize();
        // The shutdown has to be over before the next Initialize, which gets no services or
        // configuration again and must reuse the earlier ones.
        game.WaitFor(() => !Core.IsInitialized, 5);
        File.WriteAllText(FilePath, """{ "price": 15 }""");
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 15);

        Assert.Equal("15", Core.GetService<IFirebaseRemoteConfigService>()!.RemoteConfig["price"]);
    }

    [Fact]
    public void ValuesThatWaitForConsentAreFetchedAfterTheAnswer()
    {
        using var game = new TestGame();
        File.WriteAllText(FilePath, """{ "price": 12 }""");
        // Inserts a node in front of "tea" that delays the fetch until consent. Start still has to
        // return, although no question has been answered yet.
        var service = Start(
            game,
            WaitsForValues.Replace(
                "\"tea\"",
                "\"core_firebaseRemoteConfig\": { \"delayFetchUntilConsent\": true }, \"tea\""
            ),
            typeof(AnalyticsTests.Answers),
            typeof(FirebaseService),
            typeof(FirebaseRemoteConfigService)
        );
        game.RunFor(2);
        Assert.False(service.IsRemoteConfigLoaded);

        var questions = (AnalyticsTests.Answers)Core.GetService<IConsentService>()!;
        // The legal answer is a refusal, yet the values must arrive: the fetch waits for an
        // answer, not for a grant.
        questions.Answer(ConsentStatus.Denied, ConsentStatus.Granted);

        game.WaitFor(() => service.IsRemoteConfigLoaded, 5);
    }

    /// <summary>
    /// One source reports failure and the other never answers. Neither may keep the core from
    /// finishing its start.
    /// </summary>
    [Theory]
    [InlineData(RemoteServiceTrouble.Fails)]
    [InlineData(RemoteServiceTrouble.Silent)]
    public void TheSdkStartsWithoutValues(RemoteServiceTrouble trouble)
    {
        using var game = new TestGame();
        var source = new RemoteValueFile { Trouble = trouble };
        // Has to be in place before Start, because the first fetch happens during initialization.
        RemoteValueFile.Current = source;
        var service = Start(game);
        Assert.False(service.IsRemoteConfigLoaded);

        // Even if one request was never answered, later ones must be sent.
        source.Trouble = RemoteServiceTrouble.None;
        File.WriteAllText(FilePath, """{ "price": 12 }""");
        game.RunFor(31);
        service.FetchRemoteConfig();
        game.WaitFor(() => service.IsRemoteConfigLoaded, 5);
    }

    [Fact]
    public void AListenerThatFailsKeepsNobodyFromTheValues()
    {
        using var game = new TestGame();
        File.WriteAllText(FilePath, """{ "price": 12 }""");
        var service = Start(game);
        var told = 0;
        // The failing listener subscribes first, so the second is reached only if its exception is
        // caught. The fetch must still complete with its values, and the exception must show up as
        // the one error.
        service.RemoteConfigLoadingSucceeded += static _ => throw new InvalidOperationException("Not now.");
        service.RemoteConfigLoadingSucceeded += _ => told++;

        var fetch = service.FetchRemoteConfigAsync();
        game.WaitFor(() => fetch.IsCompleted, 1);

        Assert.Equal(("12", 1), (fetch.Result?["price"], told));
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void ACallerDuringAFetchJoinsItAndARunningGameFollowsTheFile()
    {
        using var game = new TestGame();
        File.WriteAllText(FilePath, """{ "price": 12, "old": 1 }""");
        var service = Start(game);
        var successes = 0;
        string[] changed = [];
        // Subscribed after Start, so the load at startup is not counted.
        service.RemoteConfigLoadingSucceeded += _ => successes++;
        service.RemoteConfigUpdated += (_, keys) => changed = [.. keys];

        var first = service.FetchRemoteConfigAsync();
        // No step of the game lies between the two calls, so the second meets a running fetch.
        // Both tasks complete, but success is announced once.
        var second = service.FetchRemoteConfigAsync();
        game.WaitFor(() => first.IsCompleted && second.IsCompleted, 1);
        File.WriteAllText(FilePath, """{ "price": 15 }""");
        // Gives the second write a clearly different time, even if both writes fall within the
        // same tick of the file clock.
        File.SetLastWriteTimeUtc(FilePath, DateTime.UtcNow.AddMinutes(1));

        game.WaitFor(() => changed.Length > 0, 5);
        Assert.Equal(1, successes);
        // A removed key counts as changed: "price" went from 12 to 15 and "old" is gone. This
        // update must not raise the success event again, so the count stays at 1.
        Assert.Equal(["price", "old"], changed);
        Assert.Equal("15", service.RemoteConfig["price"]);
    }
}
