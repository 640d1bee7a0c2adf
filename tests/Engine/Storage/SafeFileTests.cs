/*
 * Checks that SafeFile still gives back whole content after damage, an interrupted write or a full
 * disk, and nothing after a delete. The tests write through Write, tamper with the files on disk
 * directly, and then call AssertReads, which compares both the decoded content and whether a
 * problem was reported. xUnit makes a new instance for each test, so each one works in its own
 * temporary folder, which Dispose removes.
 */
using System.Text;

namespace Engine.Tests;

public sealed class SafeFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly string _path;

    /// <summary>
    /// Only the root folder exists at this point, so the first write has to create "deep" itself.
    /// </summary>
    public SafeFileTests() => _path = _folder.File("deep/save");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void AnyCutOrChangedByteGivesThePreviousContent()
    {
        Write("first");
        Write("second");
        var whole = File.ReadAllBytes(_path);

        // Both kinds of damage are made from the untouched bytes, so they don't add up. Position 0
        // covers the empty file.
        for (var position = 0; position < whole.Length; position++)
        {
            File.WriteAllBytes(_path, whole[..position]);
            AssertReads("first", isProblem: true);

            var changed = whole.ToArray();
            changed[position] ^= 1;
            File.WriteAllBytes(_path, changed);
            AssertReads("first", isProblem: true);
        }
    }

    [Fact]
    public void DamageNeverTakesThePlaceOfTheLastGoodCopy()
    {
        Write("first");
        Write("second");
        // The third write must not keep this damaged text as its fallback. "first" has to survive
        // as the previous content, which the last read proves.
        File.WriteAllText(_path, "damaged");
        Write("third");
        AssertReads("third", isProblem: false);

        File.WriteAllText(_path, "damaged again");
        AssertReads("first", isProblem: true);
    }

    [Fact]
    public void KillsAtTheWorstMomentsLoseNothingThatWasWhole()
    {
        Write("first");
        Write("second");
        // The program was killed between the two moves.
        File.Move(_path, _path + ".new");
        AssertReads("second", isProblem: false);

        // The next write is killed half way. It must not have written over the only copy of the present content.
        Write("third");
        File.WriteAllText(_path + ".new", "thi");
        AssertReads("third", isProblem: false);
        File.Delete(_path);
        AssertReads("second", isProblem: true);
    }

    [Fact]
    public void AFullDiskLeavesTheFileAsItWas()
    {
        if (!OperatingSystem.IsLinux())
            return;
        Write("first");

        using (new FullDisk(_path))
            Assert.Throws<IOException>(() => Write("second"));

        AssertReads("first", isProblem: false);
        Write("third");
        AssertReads("third", isProblem: false);
    }

    [Fact]
    public void WhatIsDeletedStaysDeleted()
    {
        SafeFile.Delete(_path);
        Write("first");
        Write("second");

        SafeFile.Delete(_path);

        // A missing file is no damage: neither bytes nor a problem come back.
        Assert.Equal(default, SafeFile.Read(_path));
        Assert.Empty(Directory.GetFiles(_folder.Path, "*", SearchOption.AllDirectories));
    }

    private void Write(string content) => SafeFile.Write(_path, Encoding.UTF8.GetBytes(content));

    private void AssertReads(string content, bool isProblem)
    {
        var read = SafeFile.Read(_path);
        Assert.Equal(content, read.Bytes == null ? null : Encoding.UTF8.GetString(read.Bytes));
        Assert.Equal(isProblem, read.Problem != null);
    }
}
