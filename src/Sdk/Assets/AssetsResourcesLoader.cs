using System.IO.Compression;

namespace Orlith.Assets;

/// <summary>Reads downloaded files: pictures, and archives of many files.</summary>
public static class AssetsResourcesLoader
{
    /// <returns>The picture; null if the file isn't available, or is no picture.</returns>
    public static Task<PixelTexture?> LoadTexture(
        this IAssetsService assets,
        string resource,
        string? variant = null,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    ) => ReadAsync(assets.DownloadResourceAsync(resource, variant, progress, cancellation), PixelTexture.Decode);

    /// <inheritdoc cref="LoadTexture"/>
    public static Task<PixelTexture?> LoadTemporaryTexture(
        this IAssetsService assets,
        string url,
        uint version,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    ) => ReadAsync(assets.DownloadTemporaryResourceAsync(url, version, progress, cancellation), PixelTexture.Decode);

    /// <returns>The archive; null if the file isn't available, or is no archive. The caller disposes of it.</returns>
    public static Task<ZipArchive?> LoadBundle(
        this IAssetsService assets,
        string resource,
        string? variant = null,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    ) => ReadAsync(assets.DownloadResourceAsync(resource, variant, progress, cancellation), Open);

    /// <inheritdoc cref="LoadBundle"/>
    public static Task<ZipArchive?> LoadTemporaryBundle(
        this IAssetsService assets,
        string url,
        uint version,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    ) => ReadAsync(assets.DownloadTemporaryResourceAsync(url, version, progress, cancellation), Open);

    private static async Task<T?> ReadAsync<T>(Task<AssetFile> download, Func<byte[], T?> read)
        where T : class
    {
        var file = await download;
        if (!file.IsSuccessful)
            return null;
        try
        {
            if (read(await File.ReadAllBytesAsync(file.Path!)) is { } content)
                return content;
            Log.ErrorFormat("{0} can't be read as {1}.", file.Path, typeof(T).Name);
            // A damaged download is fetched again next time. An installed file stays.
            if (file.Path!.StartsWith(Application.Folders.Persistent, StringComparison.Ordinal))
                File.Delete(file.Path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.ErrorFormat("{0} can't be read as {1}: {2}", file.Path, typeof(T).Name, error.Message);
        }
        return null;
    }

    private static ZipArchive? Open(byte[] file)
    {
        try
        {
            return new ZipArchive(new MemoryStream(file));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}
