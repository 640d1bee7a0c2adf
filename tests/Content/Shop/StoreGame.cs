using Device;
using Orlith;
using Orlith.CloudSave;
using Orlith.ServerTime;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Velmora;

namespace Torvik.Content.Shop.Tests;

/// <summary>
/// Runs a game with only its store and its progress, and reads what its disk holds when it is killed.
/// </summary>
internal static class StoreGame
{
    public static LocalStore Store => Handset.Current.Store;

    /// <summary>Starts the game without its scenes.</summary>
    /// <param name="cloud">Which progress is chosen if the cloud's differs; null to play without a cloud.</param>
    public static void Start(
        TestGame game,
        Action? prepare = null,
        StoreSettings? settings = null,
        bool pays = true,
        SaveMergeSource? cloud = null
    )
    {
        ReflectionUtility.Register(typeof(ShopPanel).Assembly);
        Store.Settings = settings ?? new StoreSettings();
        new PhoneStore().BeforeFirstScene();
        if (pays)
            Store.Opened += static checkout =>
            {
                checkout.Pay();
                checkout.Close();
            };
        prepare?.Invoke();
        Core.Initialize();
        game.WaitFor(static () => Core.IsInitialized, 20);
        // The server's time is real, while the test's clock begins in 1970. If it came later, it would end all waiting
        // times.
        game.Await(static () => Core.GetService<ServerDateTimeService>() is { WasReceived: true });
        if (cloud is { } side)
            UseCloud(game, side);
        PurchasingController.Instance.Initialize();
        game.RunFor(2);
    }

    /// <summary>Reads everything on the disk at this moment, as a killed program would leave it behind.</summary>
    public static Dictionary<string, byte[]> Disk()
    {
        var folder = Application.Folders.Persistent;
        while (true)
        {
            try
            {
                return Directory
                    .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                    .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllBytes);
            }
            catch (IOException)
            {
                // A file is being written, or is taking the place of another one.
            }
        }
    }

    public static void Restore(Dictionary<string, byte[]> disk)
    {
        foreach (var (name, content) in disk)
        {
            var path = Path.Combine(Application.Folders.Persistent, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
        }
    }

    public static void UseCloud(TestGame game, SaveMergeSource choice)
    {
        DataSaveManager.Instance.MergeResolver = (_, choose) => choose(choice);
        DataSaveManager.Instance.CloudSave.Use(Core.GetService<ICloudSaveService>()!);
        game.WaitFor(static () => DataSaveManager.Instance.IsReady, 10);
        game.RunFor(1);
    }

    public static bool IsSame(Dictionary<string, byte[]> one, Dictionary<string, byte[]> other) =>
        one.Count == other.Count
        && one.All(file => other.TryGetValue(file.Key, out var content) && content.AsSpan().SequenceEqual(file.Value));
}
