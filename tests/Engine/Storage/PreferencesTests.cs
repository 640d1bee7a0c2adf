/*
 * Checks that preferences survive on disk with their types, through damaged files, refused writes
 * and killed processes. Most tests write with one PreferenceStore and open another on the same
 * path, because a second store shows what has reached the file and not what the first holds in
 * memory. Disposing a store writes its pending changes, so a using block that ends is also a save.
 * The kill test runs ChildProcess as a separate writer.
 */
using System.Text;

namespace Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test and each row of a theory, so stored values do not
    /// leak from one to the next.
    /// </summary>
    private readonly TemporaryFolder _folder = new();
    private readonly string _path;

    public PreferencesTests() => _path = _folder.File("preferences");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void ValuesLastWithTheirTypes()
    {
        using (var store = new PreferenceStore(_path))
        {
            store.Set("int", int.MinValue);
            store.Set("float", 1f);
            store.Set("odd float", float.NaN);
            // The lone surrogate at the end has no UTF-8 form and comes back as the replacement
            // character U+FFFD; the rest must return unchanged.
            store.Set("string", "\"Zeile\"\n東京 🪨 \ud800");
            store.Set("", "empty key");
            // Setting a key with another type replaces the earlier value, so afterwards the int is
            // gone and reading it gives the default of 7.
            store.Set("int then float", 3);
            store.Set("int then float", 3f);
        }

        using var read = new PreferenceStore(_path);
        Assert.Equal(int.MinValue, read.Get("int", 0));
        Assert.Equal(1f, read.Get("float", 0f));
        Assert.Equal(float.NaN, read.Get("odd float", 0f));
        Assert.Equal("\"Zeile\"\n東京 🪨 \ufffd", read.Get("string", ""));
        Assert.Equal("empty key", read.Get("", ""));
        Assert.Equal(7, read.Get("float", 7));
        Assert.Equal(7, read.Get("int then float", 7));
        Assert.Equal(3f, read.Get("int then float", 0f));
    }

    /// <summary>Otherwise players would lose what they have, and nobody would hear of it.</summary>
    [Fact]
    public void WhatIsReadAsAnotherTypeIsTold()
    {
        using var game = new TestGame();
        var lines = new List<LogLine>();
        GameLog.Current.Written += lines.Add;
        using var store = new PreferenceStore(_path, GameLog.Current);
        store.Set("tea", 5);

        // A matching type and a missing key are both quiet. Asking for a float where an int is
        // stored also gives the default, but with one log line that names the key.
        Assert.Equal(5, store.Get("tea", 1));
        Assert.Equal(1, store.Get("coffee", 1));
        Assert.Empty(lines);
        Assert.Equal(1.5f, store.Get("tea", 1.5f));
        Assert.Contains("'tea'", Assert.Single(lines).Text, StringComparison.Ordinal);
    }

    [Fact]
    public void EachGameHasItsOwnAndSavesThemWhenPausedAndAtItsEnd()
    {
        using var game = new TestGame();
        // The path is read while this game is the current one, before the second game starts.
        var file = Path.Combine(Application.Folders.Persistent, "preferences");
        Preferences.SetInt("level", 3);
        Preferences.SetBool("music", true);
        Preferences.SetInt("below zero", -1);

        using (new TestGame())
            Assert.False(Preferences.Has("level"));

        // Pausing must write the file, since the second store reads from disk while the first game
        // still runs.
        game.Game.Pause(true);
        using (var onDisk = new PreferenceStore(file))
            Assert.Equal(3, onDisk.Get("level", 0));
        Assert.True(Preferences.GetBool("music"));
        // A stored -1 reads as false even with a default of true, so not every number other than 0
        // counts as true.
        Assert.False(Preferences.GetBool("below zero", true));
        Assert.True(Preferences.GetBool("unknown", true));

        Preferences.Delete("level");
        Assert.False(Preferences.Has("level"));
        Preferences.DeleteAll();
        Assert.False(Preferences.Has("music"));
    }

    /// <summary>
    /// Otherwise the game would never start again, or it would write over a file that another version understands.
    /// </summary>
    [Theory]
    [InlineData("soup")]
    [InlineData("""{"int":{"tea":99999999999},"float":{},"string":{}}""")]
    [InlineData("""{"int":{},"float":{},"string":{"name":null}}""")]
    [InlineData("""{"whole":{}}""")]
    public void WhatAnotherVersionHasWrittenIsKeptAsideAndTheLastGoodCopyCounts(string content)
    {
        using (var store = new PreferenceStore(_path))
            store.Set("tea", 5);
        // Overwrites the file through SafeFile, which keeps the previous good content; that copy
        // is where the 5 below comes from.
        SafeFile.Write(_path, Encoding.UTF8.GetBytes(content));

        // The store writes twice, 6 by Save and 7 on disposal. The unreadable content must outlast
        // both in its own file, while the new values load normally.
        using (var store = new PreferenceStore(_path))
        {
            Assert.Equal(5, store.Get("tea", 0));
            store.Set("tea", 6);
            Assert.True(store.Save());
            store.Set("tea", 7);
        }
        Assert.StartsWith(content, File.ReadAllText($"{_path}.damaged"), StringComparison.Ordinal);
        using var next = new PreferenceStore(_path);
        Assert.Equal(7, next.Get("tea", 0));
    }

    [Fact]
    public void ChangesReachTheDiskByThemselves()
    {
        using var store = new PreferenceStore(_path);
        store.Set("ore", 5);

        // Neither Save nor Dispose has been called, so the store has to write by itself. The two
        // minutes are an upper limit; the wait ends as soon as the file can be read.
        Assert.True(SpinWait.SpinUntil(() => SafeFile.Read(_path).Bytes != null, TimeSpan.FromMinutes(2)));
    }

    [Fact]
    public void WhatChangesTogetherIsNeverHalfOnTheDisk()
    {
        using var store = new PreferenceStore(_path);
        var save = Task.CompletedTask;

        // A Save from another thread has to wait until the block ends, which the 50 ms wait shows.
        // A nested Together and a Save on the block's own thread must return without deadlock and
        // without writing, so the file is still missing afterwards.
        var isSaved = store.Together(() =>
        {
            store.Set("coins", 60);
            save = Task.Run(store.Save);
            Assert.False(save.Wait(50));
            store.Together(() => store.Set("keys", 1));
            store.Save();
            Assert.Null(SafeFile.Read(_path).Bytes);
            store.Set("ore", 0);
        });

        Assert.True(isSaved);
        using var onDisk = new PreferenceStore(_path);
        // The defaults of -1 tell a stored 0 from a key that is missing.
        Assert.Equal((60, 0), (onDisk.Get("coins", -1), onDisk.Get("ore", -1)));
        Assert.True(save.Wait(TimeSpan.FromMinutes(2)));
    }

    [Fact]
    public void ADiskThatRefusesIsReportedOnceAndNothingIsForgotten()
    {
        using var game = new TestGame();
        var lines = new List<LogLine>();
        GameLog.Current.Written += lines.Add;
        using var store = new PreferenceStore(_path, GameLog.Current);
        store.Set("ore", 4);
        Assert.True(store.Save());

        // Unlike a FullDisk, this obstacle stays after a write has failed, even if the store's own thread tries one.
        var obstacle = Directory.CreateDirectory(_path + ".new");
        store.Set("ore", 5);
        // Two failed saves in a row must give a single error line. The 5 stays in memory and
        // reaches the file once the obstacle is gone.
        Assert.False(store.Save());
        Assert.False(store.Save());
        Assert.Equal(LogSeverity.Error, Assert.Single(lines).Severity);
        Assert.True(store.IsRefused);

        obstacle.Delete();
        Assert.True(store.Save());
        Assert.False(store.IsRefused);
        using var read = new PreferenceStore(_path);
        Assert.Equal(5, read.Get("ore", 0));
    }

    [Fact]
    public void AKillInMidWriteLosesNothingThatWasSaved()
    {
        var random = new Random(1);
        // Each child continues from the round it finds on disk, so the numbers grow across kills.
        // The seed repeats the delays of 0 to 59 ms, not the exact moment of the kill.
        for (var kill = 0; kill < 8; kill++)
        {
            var saved = SaveUntilKilled(random.Next(60));

            using var store = new PreferenceStore(_path);
            var round = store.Get("round", 0);
            // The kill can fall between a finished save and its printed line, so after a reported
            // 41 the disk may hold 41 or 42. The text must belong to the same round, or a write
            // was mixed.
            Assert.InRange(round, saved, saved + 1);
            Assert.Equal(ChildProcess.TextFor(round), store.Get("text", ""));
        }
    }

    /// <returns>The last round that the process has reported as saved.</returns>
    private int SaveUntilKilled(int milliseconds)
    {
        using var child = ChildProcess.StartSaving(_path);
        // Waits for the first reported round, so something has been saved before the kill.
        var saved = int.Parse(child.StandardOutput.ReadLine()!);
        Thread.Sleep(milliseconds);
        child.Kill();
        // Reads what the child printed before its death. "41\n42\n4" splits into three pieces and
        // the last but one, 42, is the last complete number; with no further line end the round
        // read first counts.
        var rest = child.StandardOutput.ReadToEnd().Split('\n');
        child.WaitForExit();
        // The text after the last line end may be half a number.
        return rest.Length > 1 ? int.Parse(rest[^2]) : saved;
    }
}
