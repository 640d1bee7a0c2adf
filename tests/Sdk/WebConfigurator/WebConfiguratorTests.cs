using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Orlith.WebConfigurator;

namespace Orlith.Tests;

public sealed class WebConfiguratorTests
{
    private const string Change = """{ "diffInfo": { "diffUuid": "d1" }, "tea": { "sugar": 3 } }""";

    public sealed class Tea
    {
        public int Sugar { get; set; } = 1;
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

    private static int Start(string address)
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText(Settings(address));
        Core.UseServices(typeof(WebConfiguratorService));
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

    private static bool HasApplied() => Core.GetService<WebConfiguratorService>()?.HasAppliedConfigDiff == true;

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
        var request = AnswerAsync(server);

        Assert.Equal(3, Start(address));

        var sent = JsonNode.Parse(request.Result)!;
        Assert.Equal("dig", (string?)sent["application_id"]);
        Assert.Equal("""{"tester-mode":"false"}""", sent["parameters"]!.ToJsonString());
    }

    [Fact]
    public void WithoutTheServerTheSdkStartsAsItWasPackaged() => Assert.Equal(1, Start(FreeAddress()));

    private static async Task<string> AnswerAsync(HttpListener server)
    {
        var context = await server.GetContextAsync();
        using var reader = new StreamReader(context.Request.InputStream);
        var body = await reader.ReadToEndAsync();
        await using var writer = new StreamWriter(context.Response.OutputStream);
        await writer.WriteAsync(Change);
        return body;
    }
}
