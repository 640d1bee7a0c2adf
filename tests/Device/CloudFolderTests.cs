/*
 * Makes the server's copy of a saved game differ from the device's and checks that opening it
 * waits until one is chosen. The chosen data must then be what a later read finds.
 */
namespace Device.Tests;

public sealed class CloudFolderTests
{
    private static readonly byte[] OfServer = [1, 2];
    private static readonly byte[] OfDevice = [3, 4, 5];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVersionThatNeverReachedTheServerWaitsForAChoice(bool isDeviceChosen)
    {
        using var game = new TestGame();
        var cloud = Handset.Current.SavedGames;
        Write(game, cloud, OfServer);
        // The trouble is set after the first write, which would otherwise meet the conflict
        // itself.
        cloud.Trouble = new CloudTrouble { UnsyncedVersion = OfDevice };

        SavedGameConflict? conflict = null;
        // The callback only keeps the conflict, so the task stays open until Resolve is called.
        var opening = cloud.OpenAsync("save", met => conflict = met);
        game.RunFor(1);
        Assert.False(opening.IsCompleted);
        Assert.Equal(OfServer, conflict!.RemoteData);
        Assert.Equal(OfDevice, conflict.LocalData);
        if (isDeviceChosen)
            conflict.Resolve(conflict.Local, conflict.LocalData);
        else
            conflict.Resolve(conflict.Remote, conflict.RemoteData);

        game.WaitFor(() => opening.IsCompleted);
        // Read ignores conflicts, so it can finish only if the choice has settled this one for
        // good.
        Assert.Equal(isDeviceChosen ? OfDevice : OfServer, Read(game, cloud));
    }

    private static void Write(TestGame game, CloudFolder cloud, byte[] data) =>
        Run(game, async () => await cloud.CommitAsync((await cloud.OpenAsync("save", _ => { })).Game!, data));

    private static byte[] Read(TestGame game, CloudFolder cloud) =>
        Run(game, async () => await cloud.ReadAsync((await cloud.OpenAsync("save", _ => { })).Game!)).Data;

    /// <summary>
    /// The game is run until the task is done. Asking for the result earlier would block the thread
    /// that runs the game.
    /// </summary>
    private static T Run<T>(TestGame game, Func<Task<T>> request)
    {
        var task = request();
        game.WaitFor(() => task.IsCompleted);
        return task.Result;
    }
}
