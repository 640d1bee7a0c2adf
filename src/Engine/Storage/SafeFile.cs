using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Files that must survive a kill, a full disk and damage. Each write goes to a new file first, which then takes the
/// place of the present one; that stays beside it as the last good copy. A checksum at the end of each file tells
/// whether it is whole. Safe to use from any thread, but only one thread at a time may write a file.
/// </summary>
public static class SafeFile
{
    private const string New = ".new";
    private const string Previous = ".previous";
    private const string Damaged = ".damaged";

    private static ReadOnlySpan<byte> Mark => "\n#checksum "u8;

    private static readonly int SealLength = Mark.Length + 2 * SHA256.HashSizeInBytes;

    /// <summary>After the call the file holds the content. If it throws, the file is as it was.</summary>
    /// <exception cref="IOException">The disk is full or fails.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder may not be written to.</exception>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var isWhole = IsWhole(path);
        if (!isWhole && IsWhole(path + New))
        {
            // A kill cut the last write short: what it wrote is the present content and must not be written over.
            TakePlace(path, isWhole);
            isWhole = true;
        }
        WriteNew(path + New, content);
        TakePlace(path, isWhole);
    }

    /// <summary>The newest whole copy.</summary>
    /// <param name="isUsable">
    /// Tells whether this version can read a copy. If another version has written it and this one can't, an older copy
    /// counts, and that one is kept aside.
    /// </param>
    public static SafeFileContent Read(string path, Predicate<byte[]>? isUsable = null)
    {
        string? problem = null;
        // A kill between the two moves of a write leaves the new file whole, but not yet in its place.
        foreach (var copy in (ReadOnlySpan<string>)[path, path + New, path + Previous])
        {
            if (ReadWhole(copy, ref problem) is not { } content)
                continue;
            if (isUsable?.Invoke(content) != false)
                return new SafeFileContent(content, problem);
            if (problem is null)
                KeepAside(copy, path + Damaged);
            problem ??= $"{copy} can't be understood.";
        }
        return new SafeFileContent(null, problem);
    }

    /// <summary>Deletes the file with all its copies.</summary>
    public static void Delete(string path)
    {
        if (!Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(path))))
            return;

        // The present one goes last: a kill in between must not bring an old state back.
        foreach (var copy in (ReadOnlySpan<string>)[path + Damaged, path + Previous, path + New, path])
            File.Delete(copy);
    }

    private static void WriteNew(string path, ReadOnlySpan<byte> content)
    {
        Span<byte> seal = stackalloc byte[SealLength];
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, hash);
        Seal(hash, seal);
        var file = File.OpenHandle(path, FileMode.Create, FileAccess.Write, FileShare.None);
        try
        {
            using (file)
            {
                RandomAccess.Write(file, content, 0);
                RandomAccess.Write(file, seal, content.Length);
                RandomAccess.FlushToDisk(file);
            }
        }
        catch (IOException)
        {
            File.Delete(path);
            throw;
        }
    }

    /// <summary>Puts the new file in place. The present one becomes the last good copy only if it is good.</summary>
    private static void TakePlace(string path, bool isWhole)
    {
        if (File.Exists(path))
            File.Move(path, path + (isWhole ? Previous : Damaged), overwrite: true);
        File.Move(path + New, path, overwrite: true);
    }

    /// <summary>Reads in small pieces: this is asked before each write, and the file may be large.</summary>
    private static bool IsWhole(string path)
    {
        try
        {
            if (!File.Exists(path))
                return false;

            using var file = File.OpenHandle(path);
            var length = RandomAccess.GetLength(file) - SealLength;
            using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
            Span<byte> piece = stackalloc byte[16 << 10];
            for (long at = 0; at < length; )
            {
                var count = ReadAll(file, piece[..(int)Math.Min(piece.Length, length - at)], at);
                if (count == 0)
                    return false;
                hash.AppendData(piece[..count]);
                at += count;
            }
            Span<byte> digest = stackalloc byte[SHA256.HashSizeInBytes];
            hash.GetHashAndReset(digest);
            var end = piece[..SealLength];
            return length >= 0 && ReadAll(file, end, length) == SealLength && IsSealed(digest, end);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static void KeepAside(string copy, string place)
    {
        try
        {
            File.Copy(copy, place, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing takes its place either.
        }
    }

    private static byte[]? ReadWhole(string path, ref string? problem)
    {
        try
        {
            if (!File.Exists(path))
                return null;

            var file = File.ReadAllBytes(path).AsSpan();
            if (file.Length >= SealLength)
            {
                var content = file[..^SealLength];
                if (IsSealed(SHA256.HashData(content), file[^SealLength..]))
                    return content.ToArray();
            }
            problem ??= $"{path} is damaged.";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            problem ??= $"{path} can't be read: {error.Message}";
        }
        return null;
    }

    private static int ReadAll(SafeFileHandle file, Span<byte> into, long from)
    {
        var length = 0;
        while (RandomAccess.Read(file, into[length..], from + length) is > 0 and var count)
            length += count;
        return length;
    }

    private static bool IsSealed(ReadOnlySpan<byte> hash, ReadOnlySpan<byte> end)
    {
        Span<byte> seal = stackalloc byte[SealLength];
        Seal(hash, seal);
        return end.SequenceEqual(seal);
    }

    private static void Seal(ReadOnlySpan<byte> hash, Span<byte> seal)
    {
        Mark.CopyTo(seal);
        Convert.TryToHexStringLower(hash, seal[Mark.Length..], out _);
    }
}

/// <param name="Bytes">Null if there is no whole copy.</param>
/// <param name="Problem">What was wrong with the file or a newer copy than the one that was read; null if nothing was.</param>
public readonly record struct SafeFileContent(byte[]? Bytes, string? Problem);
