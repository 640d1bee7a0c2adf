namespace Engine;

/// <summary>
/// Files that can be made again. They appear whole or not at all. None is made when the disk is nearly full: the last
/// room belongs to the player's progress.
/// </summary>
public static class CacheFile
{
    private const long LeastFreeBytes = 32 << 20;

    /// <param name="head">The bytes by which a reader checks the content. The file begins with them.</param>
    /// <returns>False if there is no such file now.</returns>
    public static bool Write(string path, ReadOnlySpan<byte> head, ReadOnlySpan<byte> content)
    {
        // Always the same name, so a kill leaves no more than one.
        var draft = path + ".draft";
        try
        {
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!).FullName;
            if (FreeBytes(folder) < LeastFreeBytes)
                return false;

            // Fails while another copy of the game writes the same.
            using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
                Fill(file, head, content);
            File.Move(draft, path, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Keeps a file that was read when unwanted ones are deleted.</summary>
    public static void MarkUsed(string path)
    {
        try
        {
            var now = DateTime.UtcNow;
            if (now - File.GetLastWriteTimeUtc(path) > TimeSpan.FromDays(1))
                File.SetLastWriteTimeUtc(path, now);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The file only gets deleted sooner.
        }
    }

    /// <summary>Deletes the files that were used longest ago until the others fit into that many bytes.</summary>
    public static void Trim(string folder, long bytes)
    {
        try
        {
            var files = new DirectoryInfo(folder).GetFiles();
            Array.Sort(files, static (one, other) => other.LastWriteTimeUtc.CompareTo(one.LastWriteTimeUtc));
            foreach (var file in files)
            {
                bytes -= file.Length;
                if (bytes < 0)
                    file.Delete();
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another copy of the game tidies or reads here. The next start goes on.
        }
    }

    /// <summary>Windows only tells this for drives, not for folders of other machines.</summary>
    private static long FreeBytes(string folder)
    {
        var place = OperatingSystem.IsWindows() ? Path.GetPathRoot(folder)! : folder;
        return place.StartsWith(@"\\") ? long.MaxValue : new DriveInfo(place).AvailableFreeSpace;
    }

    private static void Fill(FileStream file, ReadOnlySpan<byte> head, ReadOnlySpan<byte> content)
    {
        try
        {
            file.Write(head);
            file.Write(content);
        }
        catch (IOException)
        {
            file.SetLength(0);
            throw;
        }
    }
}
