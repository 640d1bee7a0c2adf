/*
 * Runs the web configurator against a local HTTP listener and checks which configuration results.
 * A test usually takes a free address, queues an answer with AnswerAsync, starts the SDK with that
 * address in its packaged settings and reads the Tea node. The answer has to be queued before the
 * game is awaited, because the waiting ends only when the service reports that it has dealt with
 * the change. Sugar and milk show which source won: the packaged defaults, the server or the
 * remote values.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Device;
using Orlith.Firebase;
using Orlith.Privacy;
using Orlith.WebConfigurator;

namespace Orlith.Tests;

public sealed class WebConfiguratorTests
{
    /// <summary>
    /// Tests insert an experiment by replacing the text d1 and its closing quote, so that text must
    /// occur just once.
    /// </summary>
    private const string Change = """{ "diffInfo": { "diffUuid": "d1" }, "tea": { "sugar": 3 } }""";

    public sealed class Tea
    {
        /// <summary>
        /// The default of 1 shows that no change has arrived, as the server's first change sets 3.
        /// </summary>
        public int Sugar { get; set; } = 1;
        public int Milk { get; set; }
    }

    /// <summary>Has the player's consent for one service, but not for the other.</summary>
    public sealed class Choosy : CoreService, IConsentService
    {
        /// <summary>
        /// The empty accessors fulfil the interface without keeping subscribers, since consent
        /// doesn't change during a test.
        /// </summary>
        public event Action<ConsentType>? ConsentChanged
        {
            add { }
            remove { }
        }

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

        public ConsentStatus GetConsentStatus(string serviceIdentifier) => ConsentStatus.Unknown;

        public bool DidAskForConsent(ConsentType type) => true;

        public IReadOnlyCollection<Consent> GetConsents(ConsentType type) =>
            [new(type, "ads", ConsentStatus.Granted), new(type, "analytics", ConsentStatus.Denied)];

        /// <summary>
        /// Consent counts as asked for already, so a call to this would be a mistake and fails
        /// loudly.
        /// </summary>
        public Task<ConsentViewResult> AskForConsentAsync(ConsentType type) => throw new NotSupportedException();

        public Task<ConsentViewResult> OpenConsentManagementAsync() => throw new NotSupportedException();

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    /// <summary>
    /// Two dollar signs make single braces plain JSON and double braces the place for the address.
    /// Other tests swap the handler by replacing its name in this text.
    /// </summary>
    private static string Settings(string address) =>
        $$"""
            {
              "servicesFacade": {
                "remoteConfigHandlerTypeName": "Orlith.WebConfigurator.WebConfiguratorRemoteConfigHandler"
              },
              "ConfigServiceConfigNode": {
                "fennickHubAppId": "dig",
                "webRequestConfiguration": { "requestUrl": "{{address}}", "timeoutSeconds": 120 }
              }
            }
            """;

    private static int Start(string address, Action? beforeDownload = null)
    {
        using var game = new TestGame();
        // The subscription has to precede Initialize, or the event could be missed. The callback
        // gets its chance after initialization but before the downloaded change counts.
        Core.InitializationSucceeded += beforeDownload;
        ConfigTools.UsePackagedText(Settings(address));
        Core.UseServices(typeof(WebConfiguratorService), typeof(Choosy));
        Core.Initialize();
        game.Await(HasApplied);
        return Core.Config.GetConfigNode<Tea>("tea").Sugar;
    }

    private static WebConfiguratorService? Service => Core.GetService<WebConfiguratorService>();

    /// <summary>
    /// This also becomes true when the answer is useless or no server exists, since Start returns
    /// in those tests too. It means that the attempt is over, not that values have changed. Without
    /// a service the comparison with true turns null into false.
    /// </summary>
    private static bool HasApplied() => Service?.HasAppliedConfigDiff == true;

    private static HttpListener Listen(out string address)
    {
        while (true)
        {
            // The socket is only taken to learn a free port and must be closed again before the
            // listener can use it. In between, another process may grab the port, hence the loop.
            using (var port = TakePort(out address)) { }
            var server = new HttpListener { Prefixes = { address } };
            try
            {
                server.Start();
                return server;
            }
            catch (HttpListenerException)
            {
                // Another process has taken the port first.
            }
        }
    }

    /// <summary>Takes a port, so that nobody answers there.</summary>
    private static Socket TakePort(out string address)
    {
        // Port 0 lets the system choose, so the real number can be read only after binding. The
        // socket never listens, and the port stays occupied until the caller disposes of it.
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        address = $"http://127.0.0.1:{((IPEndPoint)socket.LocalEndPoint!).Port}/";
        return socket;
    }

    [Fact]
    public void TheServersChangeIsAppliedAndNothingAboutThePlayerIsSentWithoutConsent()
    {
        using var server = Listen(out var address);
        var request = AnswerAsync(server, Change);

        Assert.Equal(3, Start(address));

        var sent = JsonNode.Parse(request.Result)!;
        Assert.Equal("dig", (string?)sent["application_id"]);
        // Choosy grants ads but denies analytics, and the parameters must then hold nothing beyond
        // the tester mode.
        Assert.Equal("""{"tester-mode":"false"}""", sent["parameters"]!.ToJsonString());
    }

    [Theory]
    [InlineData("e1", 1)]
    [InlineData("", 3)]
    public void AnExperimentThatComesTooLateIsCalledOff(string experiment, int sugar)
    {
        using var server = Listen(out var address);
        // For e1, the text "d1" becomes "d1", "experimentUuid": "e1". An empty identifier means no
        // experiment, so the scheduled cancellation must leave that change alone and sugar becomes
        // 3.
        AnswerAsync(server, Change.Replace("d1\"", $"d1\", \"experimentUuid\": \"{experiment}\"")).Forget();

        var found = Start(address, () => Service?.ScheduleNextExperimentDiffCancellation());

        Assert.Equal(sugar, found);
        // AnswerAsync took the first request, so this waits for the next one, which must name the
        // experiment and then the change.
        if (experiment.Length > 0)
            Assert.EndsWith("/runtime/cancel-diff-distribution/e1/d1", server.GetContext().Request.RawUrl);
    }

    /// <summary>One handler also knows the change among the remote values, which wins.</summary>
    [Theory]
    [InlineData("WebConfiguratorRemoteConfigHandler", 3)]
    [InlineData("WebConfiguratorAndFirebaseRemoteConfigHandler", 5)]
    public void WhatIsDownloadedLaterCountsAtOnce(string handler, int milk)
    {
        using var server = Listen(out var address);
        AnswerAsync(server, Change).Forget();
        using var game = new TestGame();
        StartWithRemoteMilk(address, handler);
        game.Await(HasApplied);

        // Each queued answer serves one request, so the second download needs its own. It raises
        // sugar from 3 to 4 for both handlers, while milk is 3 from the server or 5 where the
        // remote values win.
        AnswerAsync(server, """{ "tea": { "sugar": 4, "milk": 3 } }""").Forget();
        var download = Service!.DownloadAndApplyConfigDiffAsync();
        game.Await(() => download.IsCompleted);

        var tea = Core.Config.GetConfigNode<Tea>("tea");
        Assert.Equal((4, milk), (tea.Sugar, tea.Milk));
    }

    [Fact]
    public void AWebThatKeepsSilentHoldsUpNoOtherChange()
    {
        using var server = Listen(out var address);
        using var game = new TestGame();
        StartWithRemoteMilk(address, "WebConfiguratorAndFirebaseRemoteConfigHandler");

        // The listener accepts the request but nobody answers it. The web timeout is 120 seconds,
        // so reaching milk 5 within this much shorter limit proves that the remote values don't
        // wait for the web.
        game.WaitFor(static () => Core.Config.GetConfigNode<Tea>("tea").Milk == 5, 5);
    }

    private static void StartWithRemoteMilk(string address, string handler)
    {
        // The remote values must be on disk before Initialize starts the service that reads them.
        // Both callers create their game before this.
        File.WriteAllText(
            Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName),
            """{ "CORE_CONFIG_DIFF": { "tea": { "milk": 5 } } }"""
        );
        ConfigTools.UsePackagedText(Settings(address).Replace("WebConfiguratorRemoteConfigHandler", handler));
        Core.UseServices(typeof(WebConfiguratorService), typeof(FirebaseRemoteConfigService));
        Core.Initialize();
    }

    /// <summary>
    /// Another handler changes the configuration, but the component fetches the web's change all the same.
    /// </summary>
    [Fact]
    public void AnExperimentIsAlsoFoundWithoutItsOwnHandlerAndToldToAnalytics()
    {
        using var server = Listen(out var address);
        AnswerAsync(server, Change.Replace("d1\"", "d1\", \"experimentUuid\": \"e1\"")).Forget();
        using var game = new TestGame();
        ConfigTools.UsePackagedText(Settings(address).Replace("WebConfiguratorRemoteConfigHandler", "Nobody"));
        Core.UseServices(typeof(WebConfiguratorService), typeof(FirebaseService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        // Initialization alone must not have fetched the change, so that what follows can be
        // credited to the component.
        Assert.False(HasApplied());

        game.Add(new GameObject("Experiments") { new TrackEventsBehaviour() });
        game.Await(HasApplied);

        // Reports may still be waiting in memory, so they are written out before the file is read.
        ReportLog.FlushAll();
        var told = File.ReadAllText(Path.Combine(Application.Folders.Persistent, FirebaseService.LogName));
        Assert.Contains("diffUuid = d1", told);
    }

    /// <summary>
    /// One answer isn't JSON at all and the other breaks off in the middle. Both must leave sugar
    /// at its default of 1.
    /// </summary>
    [Theory]
    [InlineData("<html>Please log in</html>")]
    [InlineData("""{ "tea": { "sug""")]
    public void WhatIsNoConfigurationChangesNothing(string answer)
    {
        using var server = Listen(out var address);
        AnswerAsync(server, answer).Forget();

        Assert.Equal(1, Start(address));
    }

    [Fact]
    public void WithoutTheServerTheSdkStartsAsItWasPackaged()
    {
        // Holding the port until the test ends keeps any other process from answering at this
        // address.
        using var port = TakePort(out var address);
        Assert.Equal(1, Start(address));
    }

    /// <summary>
    /// This runs outside of the test's own context. There, the rest of the answer would never run after the game has
    /// ended.
    /// </summary>
    private static Task<string> AnswerAsync(HttpListener server, string answer) =>
        Task.Run(async () =>
        {
            // Takes a single request and reads its whole body before answering. Disposing of the
            // writer sends the text and ends the response, and only then does the task complete
            // with the body as its result.
            var context = await server.GetContextAsync();
            using var reader = new StreamReader(context.Request.InputStream);
            var body = await reader.ReadToEndAsync();
            await using var writer = new StreamWriter(context.Response.OutputStream);
            await writer.WriteAsync(answer);
            return body;
        });
}
