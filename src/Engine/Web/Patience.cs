namespace Engine;

/// <summary>Cancels when the caller does, or when nothing has happened for too long.</summary>
internal sealed class Patience : IDisposable
{
    private readonly TimeSpan _length;
    private readonly CancellationToken _caller;
    private readonly CancellationTokenSource _source;

    public Patience(float seconds, CancellationToken caller)
    {
        _length = TimeSpan.FromSeconds(seconds);
        _caller = caller;
        _source = CancellationTokenSource.CreateLinkedTokenSource(caller);
        Renew();
    }

    public CancellationToken Token => _source.Token;

    /// <summary>True if it ended because nothing happened for too long, and not because the caller cancelled.</summary>
    public bool IsOver => _source.IsCancellationRequested && !_caller.IsCancellationRequested;

    public void Renew() => _source.CancelAfter(_length);

    public void Dispose() => _source.Dispose();
}
