/*
 * Follows a configuration change from the patch to the file that arrives in the handset's upload
 * folder. Start prepares a desk with the whole SDK and applies a patch that contains secrets. The
 * upload is then set off either by hand, through a menu opened with a stroke across the corners,
 * or by a remote value when the services start.
 */
using System.Text.Json.Nodes;
using Device;
using Orlith.WebConfigurator;

namespace Orlith.Tests;

public sealed class UploadTests
{
    private const string Patch =
        """{ "tea": { "sugar": 3, "sources": [{ "accessToken": "hush" }] }, "till": { "devKey": "hush" } }""";

    /// <summary>
    /// The menu sequence UL;BR;UL in Start is drawn as this corner, the other one and this one
    /// again.
    /// </summary>
    private static readonly Vector2 Corner = new(.1f, .1f);
    private static readonly Vector2 OtherCorner = new(.9f, .9f);

    /// <summary>
    /// The file is named after the platformVersionConfigUuid in Start, so the two must change
    /// together.
    /// </summary>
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
              "webRequestConfiguration": { "timeoutSeconds": 120 },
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

    /// <summary>Opens the menu, which is there once the remote values are.</summary>
    private static void OpenMenu(Desk desk) =>
        desk.Game.Await(() =>
        {
            // A stray corner at the beginning doesn't matter.
            desk.Stroke(OtherCorner, Corner, new(.5f, .5f), OtherCorner, Corner);
            return desk.Paper.Read().Contains("[Upload Config Diff File]");
        });

    [Fact]
    public void AStrokeThroughTheCornersOpensTheMenuThatUploadsTheLastChangeWithoutItsSecrets()
    {
        using var desk = Start("""{ "ENABLE_SEND_CONFIG_MENU": "True" }""");
        OpenMenu(desk);

        desk.Paper.Press("Upload Config Diff File");

        desk.Game.Await(() => !desk.Paper.Read().Contains("On its way..."));
        Assert.Contains("It has arrived.", desk.Paper.Read());
        var text = File.ReadAllText(Upload);
        // The patch hides the same word under two keys, one of them inside an array, so this
        // covers both places.
        Assert.DoesNotContain("hush", text);
        Assert.Equal(3, (int)JsonNode.Parse(text)!["tea"]!["sugar"]!);

        // The same stroke closes the open menu, which leaves nothing on the paper.
        desk.Stroke(Corner, OtherCorner, Corner);
        Assert.Empty(desk.Paper.Read());
    }

    [Fact]
    public void ARemoteValueHasItSentOnceFromEachDevice()
    {
        using var desk = Start("""{ "SEND_CONFIG": "true", "ENABLE_SEND_CONFIG_MENU": "true" }""");
        desk.Game.Await(static () => Preferences.Has("uploadConfig"));
        // With the first upload removed, a file found at the end can only stem from the second
        // start. The preference awaited above is what remains of the first one.
        File.Delete(Upload);

        Core.Deinitialize(null);
        desk.Game.RunFor(1);
        desk.Start();

        // Once the menu is there, the service has decided whether to send anything. An upload would arrive before the
        // answer to this later question.
        OpenMenu(desk);
        var question = Web.Get($"{Handset.Current.Configuration.Address}runtime/get-diff");
        desk.Game.Await(() => question.IsCompleted);
        Assert.False(File.Exists(Upload));
    }
}
