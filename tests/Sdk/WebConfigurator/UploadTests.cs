using System.Diagnostics;
using System.Text.Json.Nodes;
using Device;
using Orlith.WebConfigurator;

namespace Orlith.Tests;

public sealed class UploadTests
{
    private const string Patch =
        """{ "tea": { "sugar": 3, "sources": [{ "accessToken": "hush" }] }, "till": { "devKey": "hush" } }""";

    private static string Upload => Path.Combine(Handset.Current.Configuration.Uploads, "tea-room.json");

    private static Desk Start(string remoteValues)
    {
        var configuration = JsonNode.Parse(ConsentViews.All)!;
        configuration["ConfigServiceConfigNode"] = JsonNode.Parse(
            $$"""
            {
              "useCustomVersionName": true,
              "customVersionName": "1",
              "secretMenuSequence": "UL;BR;UL",
              "platformVersionConfigs": [
                { "platformName": "{{DiffRequest.Platform}}", "versionName": "1", "platformVersionConfigUuid": "tea-room" }
              ]
            }
            """
        );
        var desk = Desk.OfWholeSdk(configuration.ToJsonString(), remoteValues);
        ConfigTools.ApplyPatch(Patch, permanent: true);
        return desk;
    }

    /// <summary>The service answers in real time.</summary>
    private static bool WaitFor(Desk desk, Func<bool> done, float seconds = 10)
    {
        var patience = Stopwatch.StartNew();
        while (!done())
        {
            if (patience.Elapsed.TotalSeconds > seconds)
                return false;
            desk.Game.Step();
            Thread.Sleep(1);
        }
        return true;
    }

    [Fact]
    public void AStrokeThroughTheCornersOpensTheMenuThatUploadsTheLastChangeWithoutItsSecrets()
    {
        using var desk = Start("""{ "ENABLE_SEND_CONFIG_MENU": "True" }""");
        var (corner, other) = (new Vector2(.1f, .1f), new Vector2(.9f, .9f));
        Assert.True(
            WaitFor(
                desk,
                () =>
                {
                    // A stray corner at the beginning doesn't matter.
                    desk.Stroke(other, corner, new(.5f, .5f), other, corner);
                    return desk.Paper.Read().Contains("[Upload Config Diff File]");
                }
            )
        );

        desk.Paper.Press("Upload Config Diff File");

        Assert.True(WaitFor(desk, () => desk.Paper.Read().Contains("It has arrived.")));
        var text = File.ReadAllText(Upload);
        Assert.DoesNotContain("hush", text);
        Assert.Equal(3, (int)JsonNode.Parse(text)!["tea"]!["sugar"]!);

        desk.Stroke(corner, other, corner);
        Assert.Empty(desk.Paper.Read());
    }

    [Fact]
    public void ARemoteValueHasItSentOnceFromEachDevice()
    {
        using var desk = Start("""{ "SEND_CONFIG": "true" }""");
        Assert.True(WaitFor(desk, () => File.Exists(Upload) && Preferences.Has("uploadConfig")));
        File.Delete(Upload);

        Core.Deinitialize(null);
        desk.Game.RunFor(1);
        desk.Start();

        Assert.False(WaitFor(desk, () => File.Exists(Upload), 0.5f));
    }
}
