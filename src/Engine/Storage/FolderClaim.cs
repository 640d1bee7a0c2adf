using System.Diagnostics;

namespace Engine;

/// <summary>
/// Keeps two running copies of the game from writing over each other's progress. The second one gets folders of its
/// own, always the same, so two players on one machine each keep theirs.
/// </summary>
internal sealed class FolderClaim : IDisposable
{
    private const int MostCopies = 20;
    private const int SharingViolation = 32;
    private const int LockViolation = 33;
    private const int WouldBlockOnLinux = 11;
    private const int WouldBlockOnMac = 35;
    private static readonly TimeSpan ClosingTime = TimeSpan.FromSeconds(1.5);

    private readonly FileStream? _mark;

    private FolderClaim(ApplicationFolders folders, FileStream? mark)
    {
        Folders = folders;
        _mark = mark;
    }

    public ApplicationFolders Folders { get; }

    public static FolderClaim FirstFree(ApplicationFolders folders)
    {
        // A copy that is being closed and started again is no second one, so this waits a little.
        var patience = Stopwatch.StartNew();
        for (var number = 1; number <= MostCopies; )
        {
            var numbered = number == 1 ? folders : folders.Numbered(number);
            if (TryMark(numbered, out var mark))
                return new FolderClaim(numbered, mark);
            if (patience.Elapsed < ClosingTime)
                Thread.Sleep(50);
            else
                number++;
        }
        return new FolderClaim(folders, null);
    }

    public static bool IsHeld(ApplicationFolders folders)
    {
        var isFree = TryMark(folders, out var mark);
        mark?.Dispose();
        return !isFree;
    }

    public void Dispose() => _mark?.Dispose();

    /// <returns>False if another copy of the game has the mark open.</returns>
    private static bool TryMark(ApplicationFolders folders, out FileStream? mark)
    {
        mark = null;
        var path = Path.Combine(folders.Persistent, "in-use");
        try
        {
            // The system releases the file when the process ends, in whatever way.
            mark = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Where no mark can be made, nothing can be written at all. Later writes report that.
            return !IsHeld(error);
        }
    }

    /// <summary>A full or read-only disk fails in other ways than a file that another program holds.</summary>
    private static bool IsHeld(Exception error) =>
        OperatingSystem.IsWindows()
            ? (error.HResult & 0xFFFF) is SharingViolation or LockViolation
            : error.HResult is WouldBlockOnLinux or WouldBlockOnMac;
}
