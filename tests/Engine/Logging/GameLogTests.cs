/*
 * Writes lines through GameLog.Current and checks who receives them, on which thread and with what
 * text. Written reports a line when it is logged, while Arrived hands lines of other threads over
 * on the main thread in the next Step. The remaining tests make a listener, the error console or a
 * component fail, and read back the files that LogFile writes.
 */
namespace Engine.Tests;

public sealed class GameLogTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LinesOfOtherThreadsArriveOnTheMainThread()
    {
        var lines = new List<(string Text, int Thread)>();
        _game.Game.Log.Arrived += line => lines.Add((line.Text, Environment.CurrentManagedThreadId));

        GameLog.Current.Message("near");
        var thread = new Thread(() => GameLog.Current.Message("far"));
        thread.Start();
        // Join makes sure that "far" has been logged before the next check, so its absence there
        // means that it waits for the main thread.
        thread.Join();
        Assert.Equal(["near"], lines.Select(line => line.Text));

        _game.Step();
        int main = Environment.CurrentManagedThreadId;
        Assert.Equal([("near", main), ("far", main)], lines);
    }

    [Fact]
    public void AnErrorNamesTheObjectAndHowItCameAbout()
    {
        var line = default(LogLine);
        _game.Game.Log.Written += written => line = written;
        _game.Add(new GameObject("mine") { new GameObject("lamp") { new Faulty() } });

        _game.Step();

        Assert.Equal(LogSeverity.Exception, line.Severity);
        Assert.Contains("mine/lamp(Faulty)", line.Text);
        // The trace must reach down to the method that threw, not just to the component that was
        // called.
        Assert.Contains(nameof(Faulty.Burn), line.Trace);
        Assert.Single(_game.TakeErrors());
    }

    [Fact]
    public void AListenerThatFailsDoesNotStopTheWriter()
    {
        // The test has no assertion: it passes if the exception of this listener does not come out
        // of Warning.
        _game.Game.Log.Written += _ => throw new InvalidOperationException("full");

        GameLog.Current.Warning("low on oil");
    }

    [Fact]
    public void AClosedTerminalStopsNobody()
    {
        var heard = "";
        _game.Game.Log.Written += line => heard = line.Text;
        (_game.Game.LogErrors, var console) = (true, Console.Error);
        // Console.Error belongs to the whole process, so the finally block must put the old writer
        // back even if Warning throws.
        Console.SetError(new ClosedTerminal());
        try
        {
            GameLog.Current.Warning("low on oil");
        }
        finally
        {
            Console.SetError(console);
        }

        Assert.Equal("low on oil", heard);
    }

    [Fact]
    public void TheFileHoldsThisRunAndTheLastOneIsKept()
    {
        string path = Path.Combine(Application.Folders.Temporary, "logs", "game.log");
        // Each run opens the same path and closes it again. The second start moves the file of the
        // first to game.previous.log instead of overwriting it.
        foreach (string run in (string[])["first", "second"])
            using (LogFile.Start(_game.Game.Log, path))
                GameLog.Current.Error(run);
        // Logged when no LogFile is open any more, so it must not reach the file.
        GameLog.Current.Error("after");

        Assert.Contains("Error: second", File.ReadAllText(path));
        // The trace in the file names the calling test method but leaves out the frames of the
        // System namespaces.
        Assert.Contains(nameof(TheFileHoldsThisRunAndTheLastOneIsKept), File.ReadAllText(path));
        Assert.DoesNotContain("at System.", File.ReadAllText(path));
        Assert.DoesNotContain("after", File.ReadAllText(path));
        Assert.Contains("Error: first", File.ReadAllText(Path.ChangeExtension(path, ".previous.log")));
    }

    private sealed class Faulty : Component
    {
        public static void Burn() => throw new InvalidOperationException("no oil");

        protected override void OnFrame() => Burn();
    }

    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
