namespace Orlith.Assets;

/// <summary>
/// Fetches files that are not part of the installation and keeps them. A file that is there in the requested version
/// isn't fetched again. Callers who ask for a file that is on its way share the download.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Orlith.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService
{
    /// <summary>The variants that are used when none is named.</summary>
    IReadOnlyCollection<string> DefaultVariants { get; }

    void AddDefaultVariant(string variant);

    bool IsResourceUpToDate(string resource, string? variant = null);

    bool IsDownloadingResource(string resource, string? variant = null);

    /// <summary>The path of a file that is there. This fetches nothing.</summary>
    /// <returns>Null if the file isn't there in the requested version.</returns>
    string? GetCachedResourcePath(string resource, string? variant = null);

    Task<AssetFile> DownloadResourceAsync(
        string resource,
        string? variant = null,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    );

    /// <summary>Cancels a download for all who wait for it.</summary>
    void CancelDownload(string resource, string? variant = null);

    void DeleteCachedResource(string resource, string? variant = null);

    bool IsTemporaryResourceUpToDate(string url, uint version);

    /// <summary>The path of a file that is there, in any version. This fetches nothing.</summary>
    /// <returns>Null if it isn't there.</returns>
    string? GetCachedTemporaryResourcePath(string url);

    /// <summary>
    /// Fetches a file that is known by its address alone. It is deleted when it was not used for some days.
    /// </summary>
    Task<AssetFile> DownloadTemporaryResourceAsync(
        string url,
        uint version,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    );

    void DeleteTemporaryResource(string url);
}

/// <summary>The result of a download.</summary>
/// <param name="Path">Where the file lies; null after a failure.</param>
/// <param name="Error">Empty after a success.</param>
/// <param name="StatusCode">The reason, for the message to the player.</param>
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

    /// <summary>There is no such file, or the server can't be reached.</summary>
    BadWebRequest = 400,
    WebRequestCanceled = 401,

    /// <summary>The server has an error. Later the file may be there.</summary>
    ServerError = 500,
}
