using Orlith.Assets;

namespace Orlith.CrossPromo;

/// <summary>One file of advertisements. All that need the same file share it.</summary>
internal sealed class AdFile(QueueAnswer.Asset asset)
{
    public string Url => asset.Url;

    /// <summary>The size in bytes; null where the server doesn't tell.</summary>
    public long? Size => long.TryParse(asset.Size, out var size) ? size : null;

    /// <summary>Where the file lies; null until it has come.</summary>
    public string? Path { get; set; }

    /// <summary>How often it was requested while it was missing.</summary>
    public int Wishes { get; set; }

    /// <returns>Null if the file has gone meanwhile; then it is fetched again.</returns>
    public byte[]? Read()
    {
        if (Path == null)
            return null;
        try
        {
            return File.ReadAllBytes(Path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("[CP] A file is gone: {0}", error.Message);
            Path = null;
            return null;
        }
    }

    /// <summary>Deletes a file that holds nothing that can be shown, so it is fetched again.</summary>
    public void Discard()
    {
        Core.GetService<IAssetsService>()?.DeleteTemporaryResource(Url);
        Path = null;
    }

    /// <inheritdoc cref="Read"/>
    public string? ReadText() => Read() is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes).Trim() : null;
}
