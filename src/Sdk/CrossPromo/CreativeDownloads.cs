/*
 * Downloads the files of creatives in the background. Fetch starts one loop for a creative, which
 * waits for a free slot, stores the path in the creative and repeats after a pause until the
 * creative is ready or the token ends.
 */
using Orlith.Assets;

namespace Orlith.CrossPromo;

/// <summary>Fetches the files of creatives, a few at a time. What fails is tried again later.</summary>
internal sealed class CreativeDownloads(int mostAtOnce, CancellationToken end)
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(30);

    /// <summary>
    /// A setting of 0 or less still gives one slot; with none, each download would wait for ever.
    /// </summary>
    private readonly SemaphoreSlim _room = new(Math.Max(1, mostAtOnce));
    private readonly HashSet<Creative> _wanted = [];

    public void Fetch(Creative creative)
    {
        if (_wanted.Add(creative))
            FetchAsync(creative).Forget();
    }

    private async Task FetchAsync(Creative creative)
    {
        while (!creative.IsReady && !end.IsCancellationRequested)
        {
            await _room.WaitAsync(end);
            try
            {
                creative.File = await DownloadAsync(creative);
            }
            finally
            {
                // Given back before the pause, so a creative between two tries blocks no other.
                _room.Release();
            }
            if (!creative.IsReady)
                await Task.Delay(Pause, Game.Current.Clock, end);
        }
        _wanted.Remove(creative);
    }

    private async Task<string?> DownloadAsync(Creative creative)
    {
        if (Core.GetService<IAssetsService>() is not { } assets)
            return null;
        var file = await assets.DownloadTemporaryResourceAsync(creative.Asset.Url, version: 0, cancellation: end);
        return file.Path;
    }
}
