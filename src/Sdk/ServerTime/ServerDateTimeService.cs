namespace Orlith.ServerTime;

/// <summary>
/// Knows the date and time without trusting the device's clock: it asks a server once and counts on from there.
/// </summary>
[RequiredServices(typeof(IMonoBehaviourHostService))]
public sealed class ServerDateTimeService : CoreService
{
    internal const string Prefix = "[ServerDateTime]";

    /// <summary>The least seconds between two attempts. A setting of 0 would try for ever within one frame.</summary>
    private const float ShortestRetryInterval = 0.25f;

    /// <summary>The most by which the device's date may differ from what was counted.</summary>
    private static readonly TimeSpan LongestLag = TimeSpan.FromSeconds(30);

    private DateTimeOffset _deviceDate;
    private ISpanSource? _span;
    private RequestConfiguration? _pending;
    private bool _triesNtp;

    /// <summary>Raised when an answer is no date and time, with what is wrong.</summary>
    public event Action<string>? ParseError;
    public event Action? NtpSucceeded;
    public event Action? NtpFailed;
    public event Action? ReceivedSuccessfully;
    public event Action? FailedToReceive;

    public ServerDateTimeConfigNode ConfigNode { get; private set; } = new();

    public bool WasReceived { get; private set; }

    /// <summary>The time that has arrived, in UTC; the year 1 until then.</summary>
    public DateTime Received { get; private set; }

    public double SecondsSinceTimeReceived => _span?.SecondsSinceReceived ?? 0;

    /// <inheritdoc cref="Received"/>
    public DateTime Current =>
        Received.AddMilliseconds(Math.Round(SecondsSinceTimeReceived * 1000, MidpointRounding.AwayFromZero));

    public bool IsDateTimeRequestPending => _pending != null;

    /// <summary>Whether the present or last attempt asked a time server.</summary>
    public bool CurrentRequestProcessorIsNtp { get; private set; }

    /// <summary>Asks again. One of the two functions is called.</summary>
    public void RefreshDateTimeFromServer(Action? success = null, Action? failure = null) =>
        Start(new(success, failure, ConfigNode.ManualRetryInterval, ConfigNode.ManualRequestRetryAttempts));

    /// <summary>Asks, unless a time has already arrived.</summary>
    public void ResendDateTimeSetRequest(Action? success = null, Action? failure = null)
    {
        if (!WasReceived)
        {
            RefreshDateTimeFromServer(success, failure);
            return;
        }
        Log.WarningFormat(
            "{0} The time was already received. Use `RefreshDateTimeFromServer` to force refresh",
            Prefix
        );
        failure?.Invoke();
    }

    protected override void Initialize()
    {
        WasReceived = false;
        Received = DateTime.MinValue;
        _span = null;
        ConfigNode = Core.Config.GetConfigNode<ServerDateTimeConfigNode>();
        _triesNtp = ConfigNode.UseNtpServerDateTimeRequest;
        if (ConfigNode.UpdateOnBackFromBackground)
        {
            Core.MonoBehaviourHost!.ApplicationPause += OnPause;
            Core.MonoBehaviourHost.Update += AskAfterSleep;
        }
        Start(new(null, null, ConfigNode.StartupRetryInterval, ConfigNode.StartupRetryAttempts));
    }

    protected override void Deinitialize()
    {
        _pending = null;
        if (!ConfigNode.UpdateOnBackFromBackground || Core.MonoBehaviourHost is not { } host)
            return;
        host.ApplicationPause -= OnPause;
        host.Update -= AskAfterSleep;
    }

    private void OnPause(bool paused)
    {
        if (!paused && !IsDateTimeRequestPending)
            RefreshDateTimeFromServer();
    }

    /// <summary>
    /// Asks again after a sleep. A machine that sleeps with the game open counts no time meanwhile. If the date was set
    /// back, the next sleep would go unnoticed. The network may take a while to wake.
    /// </summary>
    private void AskAfterSleep()
    {
        if (!WasReceived || IsDateTimeRequestPending)
            return;
        var passed = Game.Current.Clock.GetUtcNow() - _deviceDate;
        if ((passed - TimeSpan.FromSeconds(SecondsSinceTimeReceived)).Duration() > LongestLag)
            Start(new(null, null, ConfigNode.StartupRetryInterval, ConfigNode.StartupRetryAttempts));
    }

    private void Start(RequestConfiguration request)
    {
        if (_pending != null)
        {
            Log.WarningFormat("{0} Another request is already pending.", Prefix);
            request.Failure?.Invoke();
            return;
        }
        _pending = request;
        RunAsync(request).Forget();
    }

    private async Task RunAsync(RequestConfiguration request)
    {
        var attemptsLeft = request.RetryAttempts;
        while (_pending == request)
        {
            CurrentRequestProcessorIsNtp = _triesNtp;
            if (await TryAsync() is { } time)
            {
                Accept(time, request);
                return;
            }

            // A time server that fails costs no attempt when there is a web address to go on with.
            if (_triesNtp)
                NtpFailed?.Invoke();
            if (_triesNtp && ConfigNode.HttpsRequestUrl.Length > 0)
            {
                Log.InfoFormat("{0} NTP request failed. Will retry using HTTPS.", Prefix);
                _triesNtp = false;
            }
            else if (attemptsLeft != RequestConfiguration.Endless && attemptsLeft-- <= 0)
            {
                Fail(request);
                return;
            }
            await Task.Delay(
                TimeSpan.FromSeconds(Math.Max(request.RetryInterval, ShortestRetryInterval)),
                Game.Current.Clock
            );
        }
    }

    private async Task<DateTime?> TryAsync()
    {
        if (!Device.Handset.Current.Reachability.IsReachable)
        {
            Log.WarningFormat("{0} Internet connection is disabled.", Prefix);
            return null;
        }

        var name = _triesNtp ? ConfigNode.NtpRequestProcessor : ConfigNode.HttpsRequestProcessor;
        if (ReflectionUtility.CreateInstance<ITimeRequest>(name) is not { } attempt)
        {
            Log.ErrorFormat("{0} Could not create request of type '{1}'.", Prefix, name);
            return null;
        }
        try
        {
            return await attempt.SendAsync(ConfigNode);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "{0} {1} caught {2} with a message: '{3}'.",
                Prefix,
                GetType().FullName,
                error.GetType().Name,
                error.Message
            );
            if (error is FormatException)
                ParseError?.Invoke(error.Message);
            return null;
        }
    }

    private void Accept(DateTime time, RequestConfiguration request)
    {
        if (_pending != request)
            return;

        _pending = null;
        Received = time;
        _deviceDate = Game.Current.Clock.GetUtcNow();
        WasReceived = true;
        _span = ReflectionUtility.CreateInstance<ISpanSource>(ConfigNode.SpanSource) ?? new TickCount();
        if (CurrentRequestProcessorIsNtp)
            NtpSucceeded?.Invoke();
        _triesNtp = ConfigNode.UseNtpServerDateTimeRequest;
        request.Success?.Invoke();
        ReceivedSuccessfully?.Invoke();
    }

    private void Fail(RequestConfiguration request)
    {
        _pending = null;
        Log.InfoFormat("{0} Server Date Time request failed.", Prefix);
        _triesNtp = ConfigNode.UseNtpServerDateTimeRequest;
        request.Failure?.Invoke();
        FailedToReceive?.Invoke();
    }

    /// <summary>A first attempt with those that may follow it.</summary>
    private sealed record RequestConfiguration(Action? Success, Action? Failure, float RetryInterval, int RetryAttempts)
    {
        public const int Endless = -1;
    }
}
