using System.Text.Json;

namespace Device;

/// <summary>All that was ever paid in the store. It stands in a file of its own, so no lost progress touches it.</summary>
internal sealed class ReceiptBook(string path)
{
    private IReadOnlyList<Receipt>? _receipts;

    public IReadOnlyList<Receipt> Receipts => _receipts ??= Load() ?? [];

    /// <summary>
    /// They are on the disk when the call returns, or nothing has changed. Another device of the player may have bought meanwhile.
    /// </summary>
    /// <returns>False if the disk refused.</returns>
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

    /// <returns>Null if there is no whole file.</returns>
    private List<Receipt>? Load()
    {
        var (bytes, problem) = SafeFile.Read(path);
        if (problem != null)
            GameLog.Current.Warning(problem);
        return bytes == null ? null : JsonSerializer.Deserialize<List<Receipt>>(bytes);
    }
}

/// <param name="PaidAt">In UTC; later than now while the money is on its way.</param>
/// <param name="Expires">The end of what was paid for; null for what does not end.</param>
/// <param name="IsFinished">The buyer has got it.</param>
/// <param name="IsStopped">The buyer does not want to pay again.</param>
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
    /// <summary>What was paid at once stays paid, even if the clock is set back.</summary>
    public bool IsAwaited(DateTime now) => PaidAt > OrderedAt && PaidAt > now;
}
