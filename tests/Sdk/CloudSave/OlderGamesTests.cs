/*
 * Tests saved games in the format that the useQXSDKAndroidProfile setting selects. The first test
 * turns values into bytes and back with CloudSaveUtility alone. The second saves through the
 * running cloud service, restarts the core and reads the value again.
 */
using Device;
using Orlith.CloudSave;
using Orlith.GameServices;

namespace Orlith.Tests;

public sealed class OlderGamesTests
{
    [Fact]
    public void ASavedGameInTheFormOfOlderGamesIsReadAndWritten()
    {
        using var game = new TestGame();
        Core.UseConfig(
            new Config(Json.GetPropertyTreeFromJson("""{ "cloudsave": { "useQXSDKAndroidProfile": true } }"""))
        );
        Assert.Equal("cloudsave", CloudSaveUtility.SaveProfile);
        // An empty save is the text {} in UTF-16, two bytes per character with the low byte first.
        Assert.Equal("{\0}\0"u8, CloudSaveUtility.CompressCloudCache([]));

        // One value of each kind, with letters outside ASCII and the byte limits 0 and 255,
        // because each must come back with its own type.
        var data = CloudSaveUtility.CompressCloudCache(
            new()
            {
                ["level"] = new byte[] { 0, 7, 255 },
                ["name"] = "Ödön",
                ["coins"] = 5,
                ["share"] = 0.5f,
            }
        );
        var read = CloudSaveUtility.ParseCompressedCloudData(data);

        Assert.Equal([0, 7, 255], (byte[])read["level"]);
        Assert.Equal(("Ödön", 5, 0.5f), ((string)read["name"], (int)read["coins"], (float)read["share"]));
        // One byte less leaves half a character, two bytes less cut off the last character, and
        // the third is no document at all. The caller gets the same exception for all three.
        foreach (var damaged in (byte[][])[data[..^1], data[..^2], [1, 2, 3, 4]])
            Assert.Throws<InvalidDataException>(() => CloudSaveUtility.ParseCompressedCloudData(damaged));
    }

    [Fact]
    public void AWholeNumberComesBackAlsoWhereDecimalsAreWanted()
    {
        using var game = new TestGame();
        Handset.Current.SavedGames.Folder = Path.Combine(Application.Folders.Persistent, "cloud");
        Core.UseConfig(
            new Config(Json.GetPropertyTreeFromJson("""{ "cloudsave": { "useQXSDKAndroidProfile": true } }"""))
        );
        Core.UseServices(
            typeof(IMonoBehaviourHostService),
            typeof(AndroidGameServicesService),
            typeof(AndroidCloudSaveService)
        );
        var cloud = Start();
        // 1 has no decimals, so in stored form it can look like an integer. GetFloat must still
        // return it, and the default of 0 would show if it didn't.
        cloud.SetFloat("volume", 1);
        var saving = cloud.Synchronize();
        game.WaitFor(() => saving.IsCompleted, 5);

        Core.Deinitialize();
        game.WaitFor(() => !Core.IsInitialized, 5);

        // Members of a tuple are evaluated from left to right, so the result of saving is read
        // before Start brings the core up again. The restart makes the value come from the saved
        // game and not from memory.
        Assert.Equal((true, 1), (saving.Result, Start().GetFloat("volume", 0)));

        // Used for both starts. The service may be present before it can be used, so this waits
        // for IsReady too.
        ICloudSaveService Start()
        {
            Core.Initialize();
            game.WaitFor(() => Core.GetService<ICloudSaveService>() is { IsReady: true }, 15);
            return Core.GetService<ICloudSaveService>()!;
        }
    }
}
