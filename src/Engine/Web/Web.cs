namespace Engine;

/// <summary>
/// Talks to servers. None of it holds up a frame, and code that awaits an answer goes on in the frame loop. A cancelled
/// call throws <see cref="OperationCanceledException"/>; everything else that can go wrong is in the answer.
/// </summary>
public static class Web
{
    private static readonly PerGame<bool> IsCutOff = new();

    /// <summary>Switch it off to play as on a device without a network: every call then fails at once.</summary>
    public static bool HasNetwork
    {
        get => !IsCutOff.Value;
        set => IsCutOff.Value = !value;
    }

    public static Task<WebAnswer> Get(
        string address,
        float patienceSeconds = 100,
        CancellationToken cancellation = default
    ) => Send(new WebCall(address) { PatienceSeconds = patienceSeconds }, cancellation);

    public static Task<WebAnswer> Send(WebCall call, CancellationToken cancellation = default) =>
        Start(call, (message, patience) => WebTransport.Send(call, message, patience), cancellation);

    /// <summary>Loads into a file, which appears only when it is complete.</summary>
    /// <param name="progress">From 0 to 1, if the server tells the length. A Progress reports in the frame loop.</param>
    public static Task<WebAnswer> Download(
        WebCall call,
        string file,
        IProgress<float>? progress = null,
        CancellationToken cancellation = default
    ) => Start(call, (message, patience) => new WebDownload(file, progress, patience).Run(call, message), cancellation);

    private static Task<WebAnswer> Start(
        WebCall call,
        Func<HttpRequestMessage, Patience, Task<WebAnswer>> send,
        CancellationToken cancellation
    )
    {
        if (!HasNetwork)
            return Task.FromResult(new WebAnswer(WebOutcome.NoConnection, "The network is switched off."));
        if (!Links.TryParse(call.Address, out var address))
            return Task.FromResult(new WebAnswer(WebOutcome.NoConnection, $"'{call.Address}' is no web address."));

        // Looking up a name or a proxy may block, so not even the beginning runs in the frame.
        return Task.Run(() => WebTransport.Guard(call, address, send, cancellation), cancellation);
    }
}
