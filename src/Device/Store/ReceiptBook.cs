using System.Text.Json;

namespace Device;

/// <summary>
/// The receipts of all purchases ever. They have a file of their own, so that they stay when the progress is lost.
/// </summary>
internal sealed class ReceiptBook(string path)
{
    private IReadOnlyList<Receipt>? _receipts;

    public IReadOnlyList<Receipt> Receipts => _receipts ??= Load() ?? [];

    /// <summary>
    /// Changes the receipts. They are on the disk when the call returns; otherwise nothing has changed. This reads the
    /// file anew, because the player may have bought something on another device.
    /// </summary>
    /// <returns>False if the file couldn't be written.</returns>
    public bool Change(Func<IReadOnlyList<Receipt>, IEnumerable<Receipt>> change)
    {
        _receipts = Load() ?? Receipts;
        List<Receipt> changed = [.. change(Receipts)];
        if (changed.SequenceEqual(Receipts))
            return true;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(changed));
            _receipts = changed;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The store's receipts can't be written: {error.Message}");
            return false;
        }
    }

    /// <returns>Null if there is no complete file.</returns>
    private List<Receipt>? Load()
    {
        var (bytes, problem) = SafeFile.Read(path);
        if (problem != null)
            GameLog.Current.Warning(problem);
        return bytes == null ? null : JsonSerializer.Deserialize<List<Receipt>>(bytes);
    }
}

/// <param name="PaidAt">The time of the payment in UTC. It lies in the future while the money is on its way.</param>
/// <param name="Expires">The end of a subscription that was paid for; null for other products.</param>
/// <param name="IsFinished">Whether the buyer has got the product.</param>
/// <param name="IsStopped">Whether the buyer doesn't want to pay again.</param>
internal sealed record Receipt(
    string ProductId,
    string Token,
    DateTime OrderedAt,
    DateTime PaidAt,
    DateTime? Expires = null,
    bool IsFinished = false,
    bool IsRefunded = false,
    bool IsStopped = false,
    string Payload = ""
)
{
    /// <summary>
    /// Whether the money is still on its way. A purchase that was paid at once stays paid, even if the clock is set
    /// back.
    /// </summary>
    public bool IsAwaited(DateTime now) => PaidAt > OrderedAt && PaidAt > now;
}
