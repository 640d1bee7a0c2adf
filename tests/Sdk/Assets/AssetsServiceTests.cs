/*
 * Tests the asset service over real sockets, against a small HTTP server on the loopback address
 * that answers with the three bytes "hen". A test creates its TestGame, brings up the core through
 * Start, and then pumps the game with Await or Fetch until the service's tasks have ended. The
 * server's request count shows whether a file came from the cache or the network. Its Pause task
 * holds answers back, so that a test can act while a download is under way. Files are looked up on
 * disk only after the task that writes them is complete.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Orlith.Assets;

namespace Orlith.Tests;

public sealed class AssetsServiceTests
{
    /// <summary>A server that answers each request with a small picture, and counts them.</summary>
    private sealed class PictureServer : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system pick a free port, so the real number has to be read from
        /// LocalEndpoint after Start.
        /// </summary>
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

        public PictureServer()
        {
            _listener.Start();
            // Nobody awaits the loop. It ends when Dispose stops the listener, because the pending
            // accept then throws, and that exception stays in the discarded task.
            _ = ServeAsync();
        }

        /// <summary>
        /// The "/../" and the query must not find their way into the stored name: the first test
        /// expects the extension ".png" and a file directly inside the Temp folder.
        /// </summary>
        public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/../hen.png?v=2";

        public int Requests { get; private set; }

        /// <summary>Answers wait until this task is complete.</summary>
        public Task Pause { get; set; } = Task.CompletedTask;

        public void Dispose() => _listener.Stop();

        private async Task ServeAsync()
        {
            while (true)
            {
                using var client = await _listener.AcceptTcpClientAsync().ConfigureAwait(false);
                // Counts on accept, before the pause, so a request whose caller gives up is
                // counted too. Connections are served one after another, which means a paused
                // answer also holds up those behind it.
                Requests++;
                try
                {
                    // Pause is read anew for each connection, so a test has to set it before it
                    // starts the download that should wait.
                    await Pause.ConfigureAwait(false);
                    await AnswerAsync(client.GetStream()).ConfigureAwait(false);
                }
                catch (IOException)
                {
                    // The caller doesn't want the answer any more. The next one may.
                }
            }
        }
    }

    private static async Task AnswerAsync(NetworkStream stream)
    {
        // Content-Length has to match the body, here 3 for "hen". "Connection: close" makes the
        // client open a new connection per request, and only so does counting connections count
        // requests.
        const string answer =
            "HTTP/1.1 200 OK\r\nContent-Type: image/png\r\nContent-Length: 3\r\nConnection: close\r\n\r\nhen";
        // Waits until the request has begun to arrive. Its content doesn't matter, as each request
        // gets the same answer.
        await stream.ReadAtLeastAsync(new byte[4096], 1).ConfigureAwait(false);
        await stream.WriteAsync(Encoding.ASCII.GetBytes(answer)).ConfigureAwait(false);
    }

    private static AssetFile Fetch(TestGame game, string url, uint version)
    {
        // The game is stepped until the task is complete, and Result is read only then, so it
        // can't block the thread that runs the game. A faulted task would throw here, which is why
        // failures have to come back as an AssetFile.
        var download = Core.GetService<IAssetsService>()!.DownloadTemporaryResourceAsync(url, version);
        game.Await(() => download.IsCompleted);
        return download.Result;
    }

    /// <summary>
    /// Configuration and services must be set before Initialize. A second call in the same game is
    /// possible after Core.Deinitialize and a step.
    /// </summary>
    private static void Start(TestGame game, string settings = "{}")
    {
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(settings)));
        Core.UseServices(typeof(IAssetsService), typeof(AssetsService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
    }

    [Fact]
    public void AFileIsFetchedOncePerVersionAndDamageCostsOnlyAnotherDownload()
    {
        using var game = new TestGame();
        using var server = new PictureServer();
        Start(game);

        // The same address and version twice: the second call gets an equal result while the
        // server has seen one request.
        var file = Fetch(game, server.Address, 1);
        var again = Fetch(game, server.Address, 1);
        Assert.Equal(("hen", ".png", 1), (File.ReadAllText(file.Path!), Path.GetExtension(file.Path), server.Requests));
        Assert.Equal(file, again);
        Assert.Equal(file.Path, Core.GetService<IAssetsService>()!.GetCachedTemporaryResourcePath(server.Address));
        Assert.Equal(Path.Combine(Application.Folders.Persistent, "Temp"), Path.GetDirectoryName(file.Path));

        // Version 2 costs the second request. Single also shows that one note is left, so the new
        // version took the place of the old. The note is then cut down to "{", which can't be
        // parsed, and the next fetch has to make request 3 instead of failing.
        Fetch(game, server.Address, 2);
        File.WriteAllText(Directory.GetFiles(Path.GetDirectoryName(file.Path)!, "*.meta").Single(), "{");
        Assert.True(Fetch(game, server.Address, 2).IsSuccessful);
        Assert.Equal(3, server.Requests);

        // "hen" is no picture, so the texture is null. The fetch after it reaches the server again
        // as request 4, which shows that the unreadable file was not kept as a valid copy.
        var picture = Core.GetService<IAssetsService>()!.LoadTemporaryTexture(server.Address, 2);
        game.Await(() => picture.IsCompleted);
        Assert.Null(picture.Result);
        Assert.True(Fetch(game, server.Address, 2).IsSuccessful);
        Assert.Equal(4, server.Requests);
    }

    [Fact]
    public void ACallerWhoGivesUpADownloadLeavesTheFileToTheOthers()
    {
        using var game = new TestGame();
        using var server = new PictureServer();
        using var interest = new CancellationTokenSource();
        Start(game);
        var assets = Core.GetService<IAssetsService>()!;
        var pause = new TaskCompletionSource();
        // Set before the downloads begin, so that both callers are still waiting when the first
        // one cancels.
        server.Pause = pause.Task;

        var first = assets.DownloadTemporaryResourceAsync(server.Address, 1, cancellation: interest.Token);
        var second = assets.DownloadTemporaryResourceAsync(server.Address, 1);
        // Cancelled before the answer is released. In the other order the first download could
        // succeed and the test would depend on timing.
        interest.Cancel();
        pause.SetResult();
        game.Await(() => first.IsCompleted && second.IsCompleted);

        Assert.Equal((false, true), (first.Result.IsSuccessful, second.Result.IsSuccessful));
    }

    [Fact]
    public void ADownloadThatIsCalledOffEndsForAllCallersWhoWaitForIt()
    {
        using var game = new TestGame();
        using var server = new PictureServer();
        Start(game);
        // This task is left incomplete, so the downloads can end only through CancelDownload.
        var never = new TaskCompletionSource();
        server.Pause = never.Task;
        var hen = new AssetsResource { Identifier = "hen" };
        hen.DefaultVariant.CustomServerConfig.Url = server.Address;
        // The resource is added to the live configuration node after the start, and the service
        // finds it there by its identifier.
        Core.Config.GetConfigNode<AssetsConfigNode>().Resources.Add(hen);
        var assets = Core.GetService<IAssetsService>()!;

        Task<AssetFile>[] waiting = [assets.DownloadResourceAsync("hen"), assets.DownloadResourceAsync("hen")];
        // Calls off by identifier and not through a token, so it concerns both callers. Each gets
        // a result with WebRequestCanceled and not an exception.
        assets.CancelDownload("hen");
        game.Await(() => waiting.All(static one => one.IsCompleted));

        Assert.All(
            waiting,
            static one => Assert.Equal(AssetsRequestStatusCode.WebRequestCanceled, one.Result.StatusCode)
        );
        Assert.False(assets.IsDownloadingResource("hen"));
    }

    [Fact]
    public void FilesMayBeKeptForEver()
    {
        using var game = new TestGame();
        // With 2147483647, the largest int, arithmetic on the age of files is at its limit, and
        // the service must still start.
        Start(game, $$"""{ "CoreAssets": { "temporaryResourcesRetention": {{int.MaxValue}} } }""");
        Assert.NotNull(Core.GetService<IAssetsService>());
    }

    [Fact]
    public void AMissingServerIsAFailureAndNothingElse()
    {
        using var game = new TestGame();
        Start(game);

        // The test counts on nothing listening on port 9, so the connection is refused. Like the
        // empty address below, this must end in an unsuccessful result and not in a thrown
        // exception.
        var missing = Fetch(game, "http://127.0.0.1:9/hen.png", 1);
        Assert.Equal((false, AssetsRequestStatusCode.BadWebRequest), (missing.IsSuccessful, missing.StatusCode));
        Assert.False(Fetch(game, "", 1).IsSuccessful);
    }

    [Fact]
    public void WhatWasInstalledIsReadAsPictureAndArchiveWithoutANetwork()
    {
        using var game = new TestGame();
        Start(game);
        var installed = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "StreamingAssets")).FullName;
        // Disposing the archive writes its directory and closes the file, so this has to be over
        // before the service opens it.
        using (var archive = new ZipArchive(File.Create(Path.Combine(installed, "hens.zip")), ZipArchiveMode.Create))
            archive.CreateEntry("hen.txt");
        // "old" fails because installed version 0 is below the required 1. "elsewhere" has the
        // right version, but its path leads out of StreamingAssets.
        Core.Config.GetConfigNode<AssetsConfigNode>()
            .Resources.AddRange(
                Resource("hens", "hens.zip", version: 1),
                Resource("old", "hens.zip", version: 0),
                Resource("elsewhere", "../Sdk.Tests.dll", version: 1)
            );
        var assets = Core.GetService<IAssetsService>()!;

        Assert.Equal(
            [true, false, false],
            new[] { "hens", "old", "elsewhere" }.Select(one => assets.IsResourceUpToDate(one))
        );
        // One file is read in both ways: as an archive it has one entry, as a picture it gives
        // null.
        var (hens, picture) = (assets.LoadBundle("hens"), assets.LoadTexture("hens"));
        game.Await(() => hens.IsCompleted && picture.IsCompleted);
        using (hens.Result)
            Assert.Equal("hen.txt", hens.Result!.Entries.Single().Name);
        Assert.Null(picture.Result);

        static AssetsResource Resource(string name, string path, uint version) =>
            new()
            {
                Identifier = name,
                DefaultVariant = new()
                {
                    RequiredVersion = 1,
                    StreamingAssetsPath = path,
                    VersionInStreamingAssets = version,
                },
            };
    }

    [Fact]
    public void WhatAKilledDownloadLeftIsRemoved()
    {
        using var game = new TestGame();
        using var server = new PictureServer();
        Start(game);
        var kept = Fetch(game, server.Address, 1).Path!;
        var folder = Path.GetDirectoryName(kept)!;
        // Three kinds of remains: a partial file on its own, a picture without a note, and a
        // partial file that shares its name with a complete download.
        string[] left = ["half.part", "no-note.png", Path.GetFileNameWithoutExtension(kept) + ".part"];
        foreach (var name in left)
            File.WriteAllText(Path.Combine(folder, name), "he");
        // The core has to be down before the second Start, since the clean-up is expected during
        // that start.
        Core.Deinitialize();
        game.Step();

        Start(game);

        // The complete pair survives. Sorted, ".meta" comes before ".png".
        Assert.Equal([Path.ChangeExtension(kept, ".meta"), kept], Directory.GetFiles(folder).Order());
    }
}
