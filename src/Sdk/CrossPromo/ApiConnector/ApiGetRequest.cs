namespace Orlith.CrossPromo.ApiConnector;

/// <summary>One question to a server, asked once. If there is no answer, the log tells why.</summary>
internal class ApiGetRequest(string url, Route route)
{
    private const string LOGPrefix = "[ApiConnector]";

    /// <summary>Seconds for requests that may take as long as they need.</summary>
    private const float NoTimeout = 24 * 60 * 60;

    private readonly string _address = $"{url}/{route.Build()}";
    private Task<WebAnswer>? _asyncOperation;

    public bool IsSent => _asyncOperation != null;

    public bool IsDone => _asyncOperation is { IsCompleted: true };

    /// <summary>The progress: 0 before there is an answer, 1 with it.</summary>
    public float Progress => IsDone ? 1 : 0;

    /// <summary>The server's number, such as 404; 0 without an answer.</summary>
    public long ResponseCode => Answer?.Status ?? 0;

    public string Error => Answer?.Error ?? "";

    public bool HasSucceeded { get; private set; }

    /// <summary>The longest wait in seconds; 0 waits for as long as it takes.</summary>
    public int Timeout
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            field = value;
        }
    }

    /// <summary>True if the whole game waits for the answer, for code that must know it before it goes on.</summary>
    public bool BlockThread { get; set; }

    protected virtual IReadOnlyDictionary<string, string> Headers { get; } = new Dictionary<string, string>();

    protected WebAnswer? Answer => IsDone ? _asyncOperation!.Result : null;

    /// <param name="requestCallback">Called in the frame in which the answer arrives, whatever it is.</param>
    public void Send(Action<WebAnswer> requestCallback)
    {
        ArgumentNullException.ThrowIfNull(requestCallback);
        if (Answer is { } known)
        {
            WarnOfSecondSending();
            requestCallback(known);
        }
        else if (IsSent)
        {
            WarnOfSecondSending();
        }
        else
        {
            SendAsync(requestCallback).Forget();
        }
    }

    public async Task SendAsync()
    {
        if (IsSent)
        {
            WarnOfSecondSending();
            return;
        }

        _asyncOperation = Web.Send(
            new WebCall(_address) { Headers = Headers, PatienceSeconds = Timeout > 0 ? Timeout : NoTimeout }
        );
        if (BlockThread)
            _asyncOperation.Wait();
        await _asyncOperation;
        HasSucceeded = RequestSucceeded();
        if (HasSucceeded)
            Log.InfoFormat(
                "{0} Api get request succeeded with code {1}. Full Url: {2}.",
                LOGPrefix,
                ResponseCode,
                _address
            );
    }

    /// <summary>Whether the answer is usable. If not, the log tells why.</summary>
    public bool RequestSucceeded()
    {
        if (Answer is not { } answer)
            Log.ErrorFormat("{0} Request has not finished yet.", LOGPrefix);
        else if (answer.Outcome != WebOutcome.Answered)
            Log.ErrorFormat(
                "{0} A connection error occured during a network call. Error: {1}",
                LOGPrefix,
                answer.Error
            );
        else if (!answer.IsSuccess)
            Log.ErrorFormat(
                "{0} The request succeeded in communicating with the server, but received an error defined by connection protocol. Error: {1}.",
                LOGPrefix,
                answer.Error
            );
        else
            return true;
        return false;
    }

    private async Task SendAsync(Action<WebAnswer> requestCallback)
    {
        await SendAsync();
        requestCallback(Answer!);
    }

    private static void WarnOfSecondSending() =>
        Log.WarningFormat(
            "{0} Request has already been sent. To see if the request has been finished check {1} property.",
            LOGPrefix,
            nameof(IsDone)
        );
}
