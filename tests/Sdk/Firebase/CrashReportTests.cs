/*
 * Checks that an exception the game survives ends up in the crash log together with the custom
 * keys and messages that preceded it.
 */
using Orlith.Firebase;

namespace Orlith.Tests;

public sealed class CrashReportTests
{
    [Fact]
    public void ASurvivedExceptionIsReportedWithWhatLedToIt()
    {
        using var game = new TestGame();
        Core.UseConfig(new Config());
        Core.UseServices(typeof(FirebaseCrashlyticsService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        var service = Core.GetService<IFirebaseCrashlyticsService>()!;

        service.SetCustomKey("cave", "root_cellar");
        // A float goes in and "2.5" is expected in the report, with a point as the decimal sign.
        service.SetCustomKey("depth", 2.5f);
        service.LogMessage("Opened the hen house");
        // The exception is handed to the game's log and not to the service, which has to pick it
        // up from there.
        GameLog.Current.Exception(new InvalidOperationException("No hens"));
        game.Step();
        Core.Deinitialize();
        game.Step();

        var report = File.ReadAllText(Path.Combine(Application.Folders.Persistent, FirebaseCrashlyticsService.LogName));
        Assert.Contains("No hens", report);
        Assert.Contains("cave = root_cellar", report);
        Assert.Contains("depth = 2.5", report);
        Assert.Contains("before: Opened the hen house", report);
    }
}
