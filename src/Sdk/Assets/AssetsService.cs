/*
 * Finds or downloads the game's files, looking first in the installation, then in a cache on disk,
 * then on a server. Configured resources pass through Locate, which picks the variant and its
 * cache path; temporary ones are known by their url alone. Both end in FetchAsync, which answers
 * from the cache, joins a running download of the same path or starts DownloadAsync. Running
 * downloads are shared through _downloads, and DownloadAsync removes its own entry when it ends.
 * Initialize must come first, since it reads the settings and tidies both caches.
 */
namespace Orlith.Assets;

[RequiredServices]
public sealed class AssetsService : CoreService, IAssetsService
{
    /// <summary>
    /// Consulted when a caller names no variant of a resource that has several. The first
    /// configured variant found in this set wins, and without a match the lookup throws.
    /// </summary>
    private readonly HashSet<string> _defaultVariants = [];
    /// <summary>
    /// Running downloads by cache path without extension, for both caches.
    /// </summary>
    private readonly Dictionary<string, Download> _downloads = [];

    private AssetsConfigNode _settings = new();
    private readonly AssetCache _configured = new(Path.Combine(Application.Folders.Persistent, "AssetBundles"));
    private readonly AssetCache _temporary = new(Path.Combine(Application.Folders.Persistent, "Temp"));

    public IReadOnlyCollection<string> DefaultVariants => _defaultVariants;

    public void AddDefaultVariant(string variant) => _defaultVariants.Add(variant);

    public bool IsResourceUpToDate(string resource, string? variant = null) =>
        GetCachedResourcePath(resource, variant) != null;

    public bool IsDownloadingResource(string resource, string? variant = null) =>
        _downloads.ContainsKey(Locate(resource, variant).path);

    /// <summary>
    /// An installed file comes before a cached one, even if the cached one is later. An unknown
    /// resource or variant throws an ArgumentException and doesn't give null.
    /// </summary>
    public string? GetCachedResourcePath(string resource, string? variant = null)
    {
        var (path, wanted) = Locate(resource, variant);
        return FindInstalled(wanted) ?? _configured.Find(path, wanted.RequiredVersion);
    }

    /// <summary>
    /// This method isn't async, so a wrong name or a missing server address throws at the call
    /// itself. Failures of the download come back as a status code in the AssetFile.
    /// </summary>
    public Task<AssetFile> DownloadResourceAsync(
        string resource,
        string? variant = null,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    )
    {
        var (path, wanted) = Locate(resource, variant);
        if (FindInstalled(wanted) is { } installed)
        {
            if (wanted.VersionInStreamingAssets > wanted.RequiredVersion)
                Log.WarningFormat("Resource \"{0}\" is installed in a later version than required.", resource);
            progress?.Report(1);
            return Task.FromResult(new AssetFile(installed));
        }
        var server = wanted.CustomServerConfig.Url.Length > 0 ? wanted.CustomServerConfig : _settings.ServerConfig;
        if (server.Url.Length == 0)
            throw new ArgumentException("Server url cannot be empty.");
        // The slashes are trimmed so that exactly one joins the parts: "base/" and "/a.png" give
        // "base/a.png".
        var url = $"{server.Url.TrimEnd('/')}/{wanted.ServerRelativePath.TrimStart('/')}";
        return FetchAsync(_configured, path, url, wanted.RequiredVersion, progress, cancellation);
    }

    public void CancelDownload(string resource, string? variant = null)
    {
        if (_downloads.TryGetValue(Locate(resource, variant).path, out var running))
            running.End.Cancel();
        else
            Log.WarningFormat("There is no asset download request being active for the resource: {0}.", resource);
    }

    public void DeleteCachedResource(string resource, string? variant = null) =>
        _configured.Delete(Locate(resource, variant).path);

    public bool IsTemporaryResourceUpToDate(string url, uint version) =>
        _temporary.Find(_temporary.PathOf(url), version) != null;

    /// <summary>
    /// Find rejects only versions below the one asked for, so zero accepts whatever version is
    /// cached.
    /// </summary>
    public string? GetCachedTemporaryResourcePath(string url) => _temporary.Find(_temporary.PathOf(url), version: 0);

    public Task<AssetFile> DownloadTemporaryResourceAsync(
        string url,
        uint version,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    )
    {
        if (url.Length > 0)
            return FetchAsync(_temporary, _temporary.PathOf(url), url, version, progress, cancellation);
        Log.ErrorFormat("Invalid url `{0}`.", url);
        return Task.FromResult(
            new AssetFile(null, "Request failed during processing.", AssetsRequestStatusCode.BadWebRequest)
        );
    }

    public void DeleteTemporaryResource(string url) => _temporary.Delete(_temporary.PathOf(url));

    protected override void Initialize()
    {
        _settings = Core.Config.GetConfigNode<AssetsConfigNode>();
        try
        {
            CleanCaches();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("Downloaded files can't be tidied up: {0}", error.Message);
        }
    }

    protected override void Deinitialize()
    {
        _defaultVariants.Clear();
        // Cancelling may run the end of a download at once, which removes its entry from
        // _downloads. The loop therefore goes over a copy.
        foreach (var running in _downloads.Values.ToArray())
            running.End.Cancel();
    }

    private void CleanCaches()
    {
        // Gathers the path of each resource and variant in the current configuration. A cached
        // file whose resource has left the configuration is deleted.
        var known = new HashSet<string>();
        foreach (var resource in _settings.Resources)
        {
            known.Add(PathOf(resource, resource.DefaultVariant));
            known.UnionWith(resource.Variants.Select(variant => PathOf(resource, variant)));
        }
        _configured.Clean((path, _) => known.Contains(path));

        // Find renews a file's time with each use, so this counts from the last use. With 7 days,
        // a file last used 8 days ago goes and one used yesterday stays.
        var oldest = DateTime.UtcNow.AddDays(-_settings.TemporaryResourcesRetention);
        _temporary.Clean((_, lastUse) => lastUse >= oldest);
    }

    private (string path, AssetsResourceVariant variant) Locate(string resource, string? variant)
    {
        var found = _settings.FindResource(resource);
        var wanted = found.GetVariant(variant, _defaultVariants);
        return (PathOf(found, wanted), wanted);
    }

    /// <returns>
    /// The path; null if the file isn't there, or too old. A remote configuration can't reach any other files.
    /// </returns>
    private static string? FindInstalled(AssetsResourceVariant variant)
    {
        // If version 2 is installed and 3 is required, the installed file is passed over and the
        // cache or the server must provide it.
        if (variant.StreamingAssetsPath.Length == 0 || variant.VersionInStreamingAssets < variant.RequiredVersion)
            return null;
        // The separator at the end matters for the prefix test below: without it a neighbouring
        // folder such as "StreamingAssetsOld" would pass. GetFullPath resolves any ".." before the
        // test.
        var folder = Path.Combine(AppContext.BaseDirectory, "StreamingAssets") + Path.DirectorySeparatorChar;
        var file = Path.GetFullPath(Path.Combine(folder, variant.StreamingAssetsPath));
        return file.StartsWith(folder, StringComparison.Ordinal) && File.Exists(file) ? file : null;
    }

    /// <summary>
    /// The cache derives the file name from this text. If its form changes, files already
    /// downloaded are no longer found, and the next cleaning deletes them.
    /// </summary>
    private string PathOf(AssetsResource resource, AssetsResourceVariant variant) =>
        _configured.PathOf($"{resource.Identifier} {variant.Identifier}");

    private async Task<AssetFile> FetchAsync(
        AssetCache cache,
        string path,
        string url,
        uint version,
        IProgress<float>? progress,
        CancellationToken cancellation
    )
    {
        if (cache.Find(path, version) is { } known)
        {
            progress?.Report(1);
            return new AssetFile(known);
        }
        // Suppose A began the download, B waits for it and A cancels. B sees a cancelled result
        // that neither End nor its own token explains, so it goes round again and joins a newer
        // download or starts one itself.
        while (_downloads.TryGetValue(path, out var running))
        {
            var file = await running.File;
            var isUnwanted = running.End.IsCancellationRequested || cancellation.IsCancellationRequested;
            // The caller who began the download may not want it any more, but others still do.
            if (file.StatusCode != AssetsRequestStatusCode.WebRequestCanceled || isUnwanted)
                return file;
        }

        Log.InfoFormat("Downloading {0}", url);
        var end = new CancellationTokenSource();
        // The download stops either for everyone through End or through the token of the caller
        // who began it. The linked source must last until the download has ended, which the await
        // below ensures.
        using var either = CancellationTokenSource.CreateLinkedTokenSource(end.Token, cancellation);
        var download = DownloadAsync(cache, path, url, version, progress, either.Token);
        // A download that finished at once has already run its finally block. Storing it now would
        // leave an entry that nothing removes, and later callers would find that old result.
        if (!download.IsCompleted)
            _downloads[path] = new Download(download, end);
        return await download;
    }

    private async Task<AssetFile> DownloadAsync(
        AssetCache cache,
        string path,
        string url,
        uint version,
        IProgress<float>? progress,
        CancellationToken cancellation
    )
    {
        // The setting is in milliseconds: 60000 becomes 60 seconds.
        var call = new WebCall(url) { PatienceSeconds = _settings.Timeout / 1000f };
        try
        {
            var answer = await Web.Download(call, path, progress, cancellation);
            if (!answer.IsSuccess)
                return new AssetFile(null, answer.Error, StatusOf(answer));
            // Keep is called inside the try, so a failure to move the file or write its version
            // becomes ResourceSaveFailed. Without a content type the file gets no extension.
            return new AssetFile(cache.Keep(path, version, answer.Headers.GetValueOrDefault("Content-Type", "")));
        }
        catch (OperationCanceledException)
        {
            // Cancellation is returned and not thrown, because the callers waiting in FetchAsync
            // decide by this status code whether to try again.
            return new AssetFile(null, "Request has been cancelled.", AssetsRequestStatusCode.WebRequestCanceled);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.ErrorFormat("Could not keep {0}: {1}", url, error.Message);
            return new AssetFile(null, error.Message, AssetsRequestStatusCode.ResourceSaveFailed);
        }
        finally
        {
            // This runs before the task completes, so a waiter that goes round again doesn't meet
            // this same entry.
            _downloads.Remove(path);
        }
    }

    /// <summary>
    /// Storage failures are told apart before the HTTP status is looked at. Of the rest, 503 gives
    /// ServerError and 404 gives BadWebRequest.
    /// </summary>
    private static AssetsRequestStatusCode StatusOf(WebAnswer failure) =>
        failure.Outcome switch
        {
            WebOutcome.DiskFull => AssetsRequestStatusCode.NoSpaceOnDisk,
            WebOutcome.NotStored => AssetsRequestStatusCode.ResourceSaveFailed,
            _ when failure.Status >= 500 => AssetsRequestStatusCode.ServerError,
            _ => AssetsRequestStatusCode.BadWebRequest,
        };

    /// <param name="End">Cancels the download for all who wait for it.</param>
    private sealed record Download(Task<AssetFile> File, CancellationTokenSource End);
}
