namespace Orlith.Assets;

/// <summary>
/// Fetches files that are not part of the installation and keeps them. A file that is there in the wanted version isn't fetched
/// again. Callers who ask for a file that is on its way share the download.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Orlith.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService
{
    /// <summary>Variants that are taken when none is named.</summary>
    IReadOnlyCollection<string> DefaultVariants { get; }

    void AddDefaultVariant(string variant);

    bool IsResourceUpToDate(string resource, string? variant = null);

    bool IsDownloadingResource(string resource, string? variant = null);

    /// <summary>Where it lies. Nothing is fetched for that.</summary>
    /// <returns>Null if it isn't there in the wanted version.</returns>
    string? GetCachedResourcePath(string resource, string? variant = null);

    Task<AssetFile> DownloadResourceAsync(
        string resource,
        string? variant = null,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    );

    /// <summary>Ends a download for everybody who waits for it.</summary>
    void CancelDownload(string resource, string? variant = null);

    void DeleteCachedResource(string resource, string? variant = null);

    bool IsTemporaryResourceUpToDate(string url, uint version);

    /// <summary>Where it lies, in whatever version. Nothing is fetched for that.</summary>
    /// <returns>Null if it isn't there.</returns>
    string? GetCachedTemporaryResourcePath(string url);

    /// <summary>For a file that is known by its address alone. It goes when nobody has used it for some days.</summary>
    Task<AssetFile> DownloadTemporaryResourceAsync(
        string url,
        uint version,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    );

    void DeleteTemporaryResource(string url);
}

/// <summary>What came of a download.</summary>
/// <param name="Path">Where the file lies; null after a failure.</param>
/// <param name="Error">Empty after a success.</param>
/// <param name="StatusCode">For what the player is to be told.</param>
public readonly record struct AssetFile(
    string? Path,
    string Error = "",
    AssetsRequestStatusCode StatusCode = AssetsRequestStatusCode.Success
)
{
    public bool IsSuccessful => Path != null;
}

public enum AssetsRequestStatusCode
{
    Success,

    /// <summary>The disk can't be written to.</summary>
    ResourceSaveFailed = 100,

    /// <summary>The player can make room for it.</summary>
    NoSpaceOnDisk = 101,

    /// <summary>There is no such file, or no way to the server.</summary>
    BadWebRequest = 400,
    WebRequestCanceled = 401,

    /// <summary>Later it may be there.</summary>
    ServerError = 500,
}
