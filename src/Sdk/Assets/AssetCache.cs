using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Orlith.Assets;

/// <summary>
/// The folder of downloaded files. Beside each file lies a small one with its version. A file without it counts as
/// absent. So if the program is killed between the two, that only costs a download.
/// </summary>
internal sealed class AssetCache(string folder)
{
    private const string MetaExtension = ".meta";

    private sealed record Meta(uint Version, string Extension);

    /// <param name="name">The name comes from a configuration or an address, so it is never used as a path.</param>
    public string PathOf(string name) => Path.Combine(folder, SafeName(name));

    /// <returns>The file's place if it is there in this version or a later one, else null.</returns>
    public string? Find(string path, uint version)
    {
        if (ReadMeta(path) is not { } meta || meta.Version < version)
            return null;
        var file = path + meta.Extension;
        if (!File.Exists(file))
            return null;
        Touch(path + MetaExtension);
        return file;
    }

    /// <summary>Gives a downloaded file its extension and its version.</summary>
    /// <exception cref="IOException">The disk is full or fails.</exception>
    public string Keep(string path, uint version, string contentType)
    {
        var meta = new Meta(version, ExtensionOf(contentType));
        var file = path + meta.Extension;
        if (file != path)
            File.Move(path, file, overwrite: true);
        File.WriteAllText(path + MetaExtension, System.Text.Json.JsonSerializer.Serialize(meta));
        return file;
    }

    public void Delete(string path)
    {
        var file = path + ReadMeta(path)?.Extension;
        File.Delete(path + MetaExtension);
        File.Delete(file);
    }

    /// <summary>Removes files that are not wanted any more, and those that can't be read.</summary>
    public void Clean(Func<string, DateTime, bool> isWanted)
    {
        Directory.CreateDirectory(folder);
        foreach (var meta in Directory.GetFiles(folder, "*" + MetaExtension))
        {
            var path = meta[..^MetaExtension.Length];
            if (ReadMeta(path) != null && isWanted(path, File.GetLastWriteTimeUtc(meta)))
                continue;
            Log.InfoFormat("Removed from the cache: {0}", path);
            Delete(path);
        }
        DeleteUnfinished();
    }

    /// <summary>
    /// If the program is killed during a download, it leaves a part of the file, or all of it without the note.
    /// </summary>
    private void DeleteUnfinished()
    {
        foreach (var file in Directory.GetFiles(folder))
        {
            var path = Path.Combine(folder, Path.GetFileNameWithoutExtension(file));
            if (!File.Exists(path + MetaExtension) || Path.GetExtension(file) == ".part")
                File.Delete(file);
        }
    }

    private static Meta? ReadMeta(string path)
    {
        try
        {
            return File.Exists(path + MetaExtension)
                ? System.Text.Json.JsonSerializer.Deserialize<Meta>(File.ReadAllText(path + MetaExtension))
                : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("Could not read meta file of {0}: {1}", path, error.Message);
            return null;
        }
    }

    /// <summary>Many systems don't keep the time of the last access, so using a file changes its note.</summary>
    private static void Touch(string file)
    {
        try
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("{0} can't be kept for longer: {1}", file, error.Message);
        }
    }

    private static string SafeName(string name)
    {
        var end = name.Split('?', '#')[0].Split('/', '\\')[^1];
        var letters = end.Where(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_').Take(40);
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(name));
        return $"{string.Concat(letters)}_{Convert.ToHexStringLower(hash, 0, 8)}";
    }

    private static string ExtensionOf(string contentType) =>
        contentType.Split(';')[0].Trim() switch
        {
            "video/mp4" => ".mp4",
            "text/html" => ".html",
            "image/png" => ".png",
            "image/gif" => ".gif",
            "image/jpg" or "image/jpeg" => ".jpg",
            _ => "",
        };
}
