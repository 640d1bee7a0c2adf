namespace Engine;

/// <summary>One answer on its way into a file.</summary>
internal sealed class WebDownload(string file, IProgress<float>? progress, Patience patience)
{
    private readonly string _partial = file + ".part";
    private float _reported;

    public async Task<WebAnswer> Run(WebCall call, HttpRequestMessage message)
    {
        using var response = await WebTransport.Open(call, message, patience).ConfigureAwait(false);
        if (!response.IsSuccessStatusCode)
            return WebTransport.AnswerOf(response, []);

        try
        {
            await Store(response).ConfigureAwait(false);
            progress?.Report(1);
            return WebTransport.AnswerOf(response, []);
        }
        catch (StorageException error)
        {
            return new WebAnswer(error.IsDiskFull ? WebOutcome.DiskFull : WebOutcome.NotStored, error.Message);
        }
        finally
        {
            // Nothing is left of the partial file once the download is complete.
            DeletePartial();
        }
    }

    private async Task Store(HttpResponseMessage response)
    {
        var input = await response.Content.ReadAsStreamAsync(patience.Token).ConfigureAwait(false);
        using (var output = Create())
            await Copy(input, output, response.Content.Headers.ContentLength).ConfigureAwait(false);
        OnDisk(() => File.Move(_partial, file, overwrite: true));
    }

    private async Task Copy(Stream input, FileStream output, long? length)
    {
        var buffer = new byte[64 * 1024];
        for (long stored = 0; ; )
        {
            var count = await input.ReadAsync(buffer, patience.Token).ConfigureAwait(false);
            if (count == 0)
                return;

            patience.Renew();
            OnDisk(() => output.Write(buffer, 0, count));
            stored += count;
            if (length > 0)
                Report((float)((double)stored / length.Value));
        }
    }

    /// <summary>A hundred steps are enough for any bar, however many pieces arrive.</summary>
    private void Report(float share)
    {
        if (share < _reported + 0.01f)
            return;
        _reported = share;
        progress?.Report(share);
    }

    private FileStream Create()
    {
        FileStream? stream = null;
        OnDisk(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            stream = new FileStream(_partial, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        });
        return stream!;
    }

    private void DeletePartial()
    {
        try
        {
            File.Delete(_partial);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // If it can't be deleted, the next download of this file writes over it.
        }
    }

    /// <summary>Errors of the disk look like those of the connection and must not be taken for them.</summary>
    private static void OnDisk(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StorageException(error);
        }
    }

    private sealed class StorageException(Exception error) : Exception(error.Message)
    {
        /// <summary>Each system has its own number for a full disk.</summary>
        public bool IsDiskFull => error.HResult is 28 or unchecked((int)0x80070070);
    }
}
