using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Orlith.Privacy;
using Orlith.WebConfigurator;

namespace Orlith.Tests;

public sealed class WebConfiguratorTests
{
    private const string Change = """{ "diffInfo": { "diffUuid": "d1" }, "tea": { "sugar": 3 } }""";

    public sealed class Tea
    {
        public int Sugar { get; set; } = 1;
    }

    /// <summary>Yes to one service, no to the other.</summary>
    public sealed class Choosy : CoreService, IConsentService
    {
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

        public Task<ConsentViewResult> AskForConsentAsync(ConsentType type) => throw new NotSupportedException();

        public Task<ConsentViewResult> OpenConsentManagementAsync() => throw new NotSupportedException();

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    private static string Settings(string address) =>
        $$"""
            {
              "servicesFacade": {
                "remoteConfigHandlerTypeName": "Orlith.WebConfigurator.WebConfiguratorRemoteConfigHandler"
              },
              "ConfigServiceConfigNode": {
                "fennickHubAppId": "dig",
                "webRequestConfiguration": { "requestUrl": "{{address}}", "timeoutSeconds": 5 }
              }
            }
            """;

    private static int Start(string address, Action? beforeDownload = null)
    {
        using var game = new TestGame();
        Core.InitializationSucceeded += beforeDownload;
        ConfigTools.UsePackagedText(Settings(address));
        Core.UseServices(typeof(WebConfiguratorService), typeof(Choosy));
        Core.Initialize();
        // The server answers in real time.
        for (var wait = 0; wait < 5000 && !HasApplied(); wait++)
        {
            game.Step();
            Thread.Sleep(2);
        }
        Assert.True(HasApplied());
        return Core.Config.GetConfigNode<Tea>("tea").Sugar;
    }

    private static WebConfiguratorService? Service => Core.GetService<WebConfiguratorService>();

    private static bool HasApplied() => Service?.HasAppliedConfigDiff == true;

    private static string FreeAddress()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
    }

    [Fact]
    public void TheServersChangeIsAppliedAndNothingAboutThePlayerIsSentWithoutConsent()
    {
        using var server = new HttpListener();
        var address = FreeAddress();
        server.Prefixes.Add(address);
        server.Start();
        var request = AnswerAsync(server, Change);

        Assert.Equal(3, Start(address));

        var sent = JsonNode.Parse(request.Result)!;
        Assert.Equal("dig", (string?)sent["application_id"]);
        Assert.Equal("""{"tester-mode":"false"}""", sent["parameters"]!.ToJsonString());
    }

    [Theory]
    [InlineData("e1", 1)]
    [InlineData("", 3)]
    public void AnExperimentThatComesTooLateIsCalledOff(string experiment, int sugar)
    {
        using var server = new HttpListener();
        var address = FreeAddress();
        server.Prefixes.Add(address);
        server.Start();
        AnswerAsync(server, Change.Replace("d1\"", $"d1\", \"experimentUuid\": \"{experiment}\"")).Forget();

        var found = Start(address, () => Service?.ScheduleNextExperimentDiffCancellation());

        Assert.Equal(sugar, found);
        if (experiment.Length > 0)
            Assert.EndsWith("/runtime/cancel-diff-distribution/e1/d1", server.GetContext().Request.RawUrl);
    }

    [Theory]
    [InlineData("<html>Please log in</html>")]
    [InlineData("""{ "tea": { "sug""")]
    public void WhatIsNoConfigurationChangesNothing(string answer)
    {
        using var server = new HttpListener();
        var address = FreeAddress();
        server.Prefixes.Add(address);
        server.Start();
        AnswerAsync(server, answer).Forget();

        Assert.Equal(1, Start(address));
    }

    [Fact]
    public void WithoutTheServerTheSdkStartsAsItWasPackaged() => Assert.Equal(1, Start(FreeAddress()));

    /// <summary>Apart from the test's own context: what is left of the answer when the game has ended would never run there.</summary>
    private static Task<string> AnswerAsync(HttpListener server, string answer) =>
        Task.Run(async () =>
        {
            var context = await server.GetContextAsync();
            using var reader = new StreamReader(context.Request.InputStream);
            var body = await reader.ReadToEndAsync();
            await using var writer = new StreamWriter(context.Response.OutputStream);
            await writer.WriteAsync(answer);
            return body;
        });
}
