namespace Orlith.CrossPromo;

/// <summary>What the server should have heard while there was no way to it. It is told as soon as there is one again.</summary>
internal sealed class MissedCalls
{
    private const int Most = 15;
    private const float Patience = 10;
    private const int FirstServerError = 500;

    private static readonly TimeSpan ShortestPause = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(30);
    private static readonly PerGame<MissedCalls> OfGame = new(static () => new MissedCalls());

    private readonly List<string> _addresses = [];
    private bool _isTrying;

    public static MissedCalls Current => OfGame.Value;

    /// <summary>A server that fails may count later; one that refuses never will.</summary>
    public static bool IsMissed(WebAnswer answer) =>
        answer.Outcome != WebOutcome.Answered || answer.Status >= FirstServerError;

    /// <summary>Equal ones count each for itself. Beyond some, nobody needs to know.</summary>
    public void Add(string address)
    {
        if (_addresses.Count < Most)
            _addresses.Add(address);
        if (!_isTrying)
            TryAsync().Forget();
    }

    private async Task TryAsync()
    {
        _isTrying = true;
        for (var pause = ShortestPause; _addresses.Count > 0; )
        {
            await Task.Delay(pause, Game.Current.Clock);
            // The player may have changed his mind meanwhile.
            if (!Core.GetService<IConsentService>().AllowsAdvertisers())
            {
                _addresses.Clear();
                break;
            }
            var address = _addresses[0];
            var isMissed = IsMissed(await Web.Get(address, Patience));
            _addresses.RemoveAt(0);
            // The others may have more luck.
            if (isMissed)
                _addresses.Add(address);
            pause = isMissed
                ? TimeSpan.FromSeconds(Math.Min(2 * pause.TotalSeconds, LongestPause.TotalSeconds))
                : ShortestPause;
        }
        _isTrying = false;
    }
}
