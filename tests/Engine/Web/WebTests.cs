/*
 * Checks web calls, downloads and links against a LoopbackServer, with a TestGame supplying the
 * frames. xUnit creates a new instance for each test case, so each has its own game, server and
 * folder. Most tests start a call and give its task to Run, which lets the game go on until the
 * task is complete and then returns the answer or throws. Failures are expected as a WebOutcome in
 * the answer, while cancellation is expected to cancel the task itself.
 */
namespace Engine.Tests;

public sealed class WebTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly LoopbackServer _server = new();
    private readonly TemporaryFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _server.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void AnswersArriveInTheFrameLoop()
    {
        var call = WebCall.PostJson($"{_server.Address}/echo", new Ore("Copper", 3)) with
        {
            Headers = new Dictionary<string, string> { ["X-Sent"] = "yes" },
        };
        var thread = 0;
        var frame = Time.Frame;

        async Task<WebAnswer> Ask()
        {
            var answer = await Web.Send(call);
            // Read right after the await, this is the thread on which the caller goes on. It must
            // be the test's own thread, which runs the frames, and not one from the pool.
            thread = Environment.CurrentManagedThreadId;
            return answer;
        }
        var answer = Run(Ask());

        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        Assert.True(Time.Frame > frame);
        Assert.True(answer.IsSuccess);
        // The server writes these names as X-Method and so on, and another test reads Location
        // with a capital, so the lookup must not depend on case.
        Assert.Equal(
            ("POST", "application/json", "yes"),
            (answer.Headers["x-method"], answer.Headers["x-type"], answer.Headers["x-sent"])
        );
        // Records compare by value, so this holds only if the JSON came back with both properties
        // intact.
        Assert.Equal(new Ore("Copper", 3), answer.ReadJson<Ore>());

        // A content type given in Headers must replace the JSON type that PostJson sets, even when
        // its name is written in lower case.
        answer = Run(
            Web.Send(call with { Headers = new Dictionary<string, string> { ["content-type"] = "text/ore" } })
        );
        Assert.Equal("text/ore", answer.Headers["x-type"]);
    }

    [Theory]
    [InlineData("utf-8")]
    [InlineData("utf-16")]
    public void AnAnswerMayBeginWithItsEncoding(string name)
    {
        var encoding = System.Text.Encoding.GetEncoding(name);
        // GetBytes adds no byte order mark, so it is put in front by hand. For utf-16 the body is
        // FF FE 37 00, and ReadJson must skip the mark and choose the encoding by it.
        byte[] body = [.. encoding.GetPreamble(), .. encoding.GetBytes("7")];

        Assert.Equal(7, new WebAnswer(WebOutcome.Answered) { Body = body }.ReadJson<int>());
    }

    [Fact]
    public void AnAddressTakesFurtherParameters()
    {
        var tea = new Dictionary<string, string> { ["q"] = "a b&c", ["ü"] = "1" };
        Assert.Equal("http://x/?q=a%20b%26c&%C3%BC=1", Links.AddParameters("http://x/", tea));
        // An address that already has a query is continued with & and keeps what it had. Without
        // parameters, as below, no question mark is added.
        Assert.Equal("http://x/?z&q=a%20b%26c&%C3%BC=1", Links.AddParameters("http://x/?z", tea));
        Assert.Equal("http://x/", Links.AddParameters("http://x/", new Dictionary<string, string>()));
    }

    [Theory]
    [InlineData("/missing", WebOutcome.Answered, 404, false)]
    [InlineData("/silent", WebOutcome.TimedOut, 0, false)]
    [InlineData("/moved", WebOutcome.Answered, 200, true)]
    [InlineData("http://127.0.0.1:1/", WebOutcome.NoConnection, 0, false)]
    [InlineData("file:///etc/hostname", WebOutcome.NoConnection, 0, false)]
    [InlineData("", WebOutcome.NoConnection, 0, false)]
    public void EveryKindOfFailureIsToldApart(string address, WebOutcome outcome, int status, bool isSuccess)
    {
        // Paths are completed with the server's address; the other rows are used as they stand.
        var full = address.StartsWith('/') ? _server.Address + address : address;
        // Only the row that should time out gets a short patience, so that a slow machine can't
        // turn the others into timeouts. A 404 counts as answered but not as success, and status 0
        // means that no answer came.
        var answer = Run(Web.Get(full, patienceSeconds: outcome == WebOutcome.TimedOut ? 0.2f : 100));

        Assert.Equal((outcome, status, isSuccess), (answer.Outcome, answer.Status, answer.IsSuccess));
        Assert.Equal(isSuccess, answer.Error == "");
    }

    [Fact]
    public void ARedirectCanBeLookedAt()
    {
        var answer = Run(Web.Send(new WebCall($"{_server.Address}/moved") { FollowsRedirects = false }));
        Assert.Equal((302, $"{_server.Address}/echo"), (answer.Status, answer.Headers["Location"]));
    }

    [Fact]
    public void WithoutANetworkNothingLeaves()
    {
        Web.HasNetwork = false;
        Assert.Equal(WebOutcome.NoConnection, Run(Web.Get($"{_server.Address}/echo")).Outcome);
        // The same address now answers, which shows that the switch alone stopped the first call.
        // It is static and would otherwise stay off for later tests.
        Web.HasNetwork = true;
        Assert.True(Run(Web.Get($"{_server.Address}/echo")).IsSuccess);
    }

    [Fact]
    public void ACancelledCallEndsAtOnce()
    {
        using var cancellation = new CancellationTokenSource();
        var call = Web.Get($"{_server.Address}/silent", cancellation: cancellation.Token);
        // One frame lets the call get under way, so that a running call is cancelled and not one
        // that has yet to begin.
        _game.Step();
        cancellation.Cancel();
        _game.Await(() => call.IsCompleted);
        // Run would throw here, as a cancelled task has no answer to return.
        Assert.True(call.IsCanceled);
    }

    [Fact]
    public void ADownloadReportsItsProgressAndOutlastsItsPatienceWhileItGoesOn()
    {
        var file = _folder.File("new/picture");
        var progress = new List<float>();
        // The whole file takes six seconds.
        var call = new WebCall($"{_server.Address}/file") { PatienceSeconds = 5 };

        var answer = Run(Web.Download(call, file, new Progress<float>(progress.Add)));
        // Progress<T> posts its reports instead of calling at once, so the last one may still be
        // waiting when the download is complete.
        _game.Step();

        // Six seconds with a patience of five succeed only if patience is counted anew while data
        // arrives; the pieces are just 0.6 seconds apart.
        Assert.True(answer.IsSuccess, answer.Error);
        Assert.Equal(10_000, new FileInfo(file).Length);
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(1, progress[^1]);
        // Ten pieces may give a few reports more or less, but not just a single one at the end.
        Assert.InRange(progress.Count, 2, 12);
    }

    [Theory]
    [InlineData("/broken", WebOutcome.NoConnection)]
    [InlineData("/stuck", WebOutcome.TimedOut)]
    [InlineData("/missing", WebOutcome.Answered)]
    [InlineData("/nowhere", WebOutcome.Answered)]
    public void AFailedDownloadLeavesTheOldFileAndNothingElse(string path, WebOutcome outcome)
    {
        var file = _folder.File("picture");
        File.WriteAllText(file, "old");

        // Only the stuck download has to wait for its patience to run out, so only that one gets a
        // short one.
        var patience = outcome == WebOutcome.TimedOut ? 0.5f : 100;
        var answer = Run(Web.Download(new WebCall(_server.Address + path) { PatienceSeconds = patience }, file));

        Assert.Equal((outcome, false), (answer.Outcome, answer.IsSuccess));
        // Single also proves that no partly written file is left beside the old one.
        Assert.Equal("old", File.ReadAllText(Assert.Single(Directory.GetFiles(_folder.Path))));
    }

    [Fact]
    public void ADownloadThatCannotBeStoredSaysSo()
    {
        // A file stands where the download needs a folder, so the target can't be created.
        File.WriteAllText(_folder.File("taken"), "");
        var answer = Run(Web.Download(new WebCall($"{_server.Address}/file"), _folder.File("taken/picture")));
        Assert.Equal(WebOutcome.NotStored, answer.Outcome);
        if (!OperatingSystem.IsLinux())
            return;

        // The download writes to the target's name with .part added. The link leads that to
        // /dev/full, a Linux device on which each write fails as if the disk had no space left.
        File.CreateSymbolicLink(_folder.File("picture.part"), "/dev/full");
        answer = Run(Web.Download(new WebCall($"{_server.Address}/file"), _folder.File("picture")));
        Assert.Equal(WebOutcome.DiskFull, answer.Outcome);
    }

    [Theory]
    [InlineData("https://example.org/a b?q=ü", "https://example.org/a%20b?q=%C3%BC")]
    [InlineData("http://example.org", "http://example.org/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("mailto:a@example.org", null)]
    [InlineData("//example.org", null)]
    [InlineData("/usr/bin/xterm", null)]
    [InlineData("example.org", null)]
    [InlineData(null, null)]
    public void OnlyWebAddressesOpen(string? address, string? opened)
    {
        var shell = new RecordingShell();
        Application.Shell = shell;
        // A null in the second column means refused: Open returns false and the shell receives
        // nothing. Accepted addresses arrive in escaped form, and SingleOrDefault would throw if
        // one were opened twice.
        Assert.Equal(opened != null, Links.Open(address));
        Assert.Equal(opened, shell.Opened.SingleOrDefault());
    }

    private T Run<T>(Task<T> task)
    {
        _game.Await(() => task.IsCompleted);
        // GetResult throws the task's own exception, where Result would wrap it in an
        // AggregateException.
        return task.GetAwaiter().GetResult();
    }

    private sealed record Ore(string Name, int Count);
}
