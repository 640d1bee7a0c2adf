using Orlith.Assets;

namespace Orlith.CrossPromo;

/// <summary>
/// Fetches the files of creatives, a few at a time. Those that were requested most come first. Each comes once, however
/// many need it. A file that fails, or arrives incomplete, is tried again later.
/// </summary>
internal sealed class AssetsDownloadManager(int mostAtOnce, CancellationToken end)
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(30);

    /// <summary>The last byte of each GIF.</summary>
    private const int GifEnd = 0x3B;

    private readonly Dictionary<string, AdFile> _files = [];
    private readonly HashSet<AdFile> _wanted = [];
    private readonly ManagedQueue<AdFile> _waiting = new();
    private int _running;

    /// <returns>The file, which all who need it share.</returns>
    public AdFile FileOf(QueueAnswer.Asset asset)
    {
        if (!_files.TryGetValue(asset.Url, out var file))
            _files.Add(asset.Url, file = new AdFile(asset));
        return file;
    }

    public void Fetch(AdFile file)
    {
        if (file.Path != null)
            return;
        file.Wishes++;
        if (_wanted.Add(file))
            Line(file);
    }

    private void Line(AdFile file)
    {
        _waiting.Enqueue(file);
        StartNext();
    }

    private void StartNext()
    {
        while (_running < Math.Max(1, mostAtOnce) && _waiting.MaxBy(static file => file.Wishes) is { } next)
        {
            _waiting.Remove(next);
            FetchAsync(next).Forget();
        }
    }

    private async Task FetchAsync(AdFile file)
    {
        _running++;
        try
        {
            file.Path = await DownloadAsync(file);
        }
        finally
        {
            _running--;
        }
        StartNext();
        if (file.Path != null)
        {
            _wanted.Remove(file);
            return;
        }
        await Task.Delay(Pause, Game.Current.Clock, end);
        Line(file);
    }

    private async Task<string?> DownloadAsync(AdFile file)
    {
        if (Core.GetService<IAssetsService>() is not { } assets)
            return null;
        var path = (await assets.DownloadTemporaryResourceAsync(file.Url, version: 0, cancellation: end)).Path;
        if (path == null || IsWhole(path, file))
            return path;
        Log.WarningFormat("[CP] {0} has not come whole and is fetched again.", file.Url);
        file.Discard();
        return null;
    }

    /// <summary>
    /// Whether a file is complete. Where the server names no size, moving pictures show their own end.
    /// </summary>
    private static bool IsWhole(string path, AdFile asked)
    {
        // A new start clears the folder, and with it a file that has just come.
        if (!File.Exists(path))
            return false;
        using var file = File.OpenRead(path);
        if (asked.Size != null || !asked.Url.EndsWith(".gif", StringComparison.Ordinal))
            return asked.Size == null || file.Length == asked.Size;
        file.Seek(-Math.Min(1, file.Length), SeekOrigin.End);
        return file.ReadByte() == GifEnd;
    }
}
