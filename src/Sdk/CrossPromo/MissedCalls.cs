namespace Orlith.CrossPromo;

/// <summary>Calls that could not reach the server. They are made again as soon as there is a way to it.</summary>
internal sealed class MissedCalls
{
    private const int Most = 15;
    private const float Patience = 10;
    private const int FirstServerError = 500;

    private static readonly TimeSpan ShortestPause = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(30);
    private static readonly PerGame<MissedCalls> OfGame = new(static () => new MissedCalls());

    private readonly Worker<Call> _worker = new();
    private TimeSpan _pause = ShortestPause;

    public static MissedCalls Current => OfGame.Value;

    /// <summary>
    /// Whether a call should be made again. A failing server may accept it later. A server that refuses it never will.
    /// </summary>
    public static bool IsMissed(WebAnswer answer) =>
        answer.Outcome != WebOutcome.Answered || answer.Status >= FirstServerError;

    /// <summary>
    /// Adds a call. Equal ones each count. Only some are kept, and only web addresses: a store's program can't be
    /// called.
    /// </summary>
    public void Add(string address)
    {
        if (_worker.Tasks.Count < Most && Links.TryParse(address, out _))
            _worker.RegisterTask(new Call(this, address));
    }

    private async Task TryAsync(Call call)
    {
        await Task.Delay(_pause, Game.Current.Clock);
        // The player may have changed his mind meanwhile.
        if (!Core.GetService<IConsentService>().AllowsAdvertisers())
        {
            _worker.ClearTasks();
            call.Abort();
            return;
        }
        var isMissed = IsMissed(await Web.Get(call.Address, Patience));
        _pause = isMissed
            ? TimeSpan.FromSeconds(Math.Min(2 * _pause.TotalSeconds, LongestPause.TotalSeconds))
            : ShortestPause;
        // The call goes to the end of the queue, because the others may have more luck.
        if (isMissed)
            Add(call.Address);
        call.Success();
    }

    private sealed class Call(MissedCalls all, string address) : WorkerTask
    {
        public string Address => address;

        public override void Execute()
        {
            base.Execute();
            all.TryAsync(this).Forget();
        }
    }
}
