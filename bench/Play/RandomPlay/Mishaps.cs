/*
 * Sets faults in the handset's services, the network and the clocks. RandomPlayer calls Happen now
 * and then and Calm before its last checks, and asks AreFelt whether an error in the log may be
 * excused. Faults of different kinds add up until they are drawn anew or Calm clears them.
 */
using Device;

namespace Bench.Play;

/// <summary>Makes things around a running game go wrong: clocks, clouds, stores and networks.</summary>
internal sealed class Mishaps(Game game, Random random)
{
    /// <summary>Seconds in which services may still report an earlier trouble.</summary>
    private const double Aftermath = 240;

    private TimeSpan _ahead;
    /// <summary>
    /// Minus infinity makes AreFelt false until the first trouble.
    /// </summary>
    private double _lastTrouble = double.NegativeInfinity;
    private bool _isCalm = true;

    /// <summary>Whether services have a reason to complain in the log.</summary>
    public bool AreFelt => !_isCalm || game.Clock.RealNow < _lastTrouble + Aftermath;

    /// <summary>How far the machine's clock is ahead of the true time.</summary>
    public TimeSpan Ahead
    {
        get => _ahead;
        set
        {
            _ahead = value;
            // The game's clock gets the moment at which RealNow was 0. At 12:00:00, with RealNow
            // at 100 and a lead of 2 h, that is 13:58:20.
            game.Clock.Utc = DateTimeOffset.UtcNow + value - TimeSpan.FromSeconds(game.Clock.RealNow);
            // This is a function and not a moment, so the server's time runs on with the same
            // lead.
            Handset.Current.TimeServer.Clock = () => DateTime.UtcNow + value;
        }
    }

    /// <summary>
    /// The clocks keep their lead, and AreFelt stays true until the aftermath of the last trouble
    /// is over.
    /// </summary>
    public void Calm()
    {
        _isCalm = true;
        var phone = Handset.Current;
        phone.SavedGames.Trouble = new();
        phone.Store.Settings = new();
        phone.TimeServer.Fault = TimeServerFault.None;
        phone.Account.Trouble = phone.SocialAccount.Trouble = RemoteServiceTrouble.None;
        Web.HasNetwork = true;
    }

    /// <returns>A text about what has gone wrong.</returns>
    public string Happen()
    {
        var phone = Handset.Current;
        (_lastTrouble, _isCalm) = (game.Clock.RealNow, false);
        switch (random.Next(9))
        {
            case 0:
                // The step is 1 to 200 hours either way, half of them below about 14, and is added
                // to the present lead.
                Ahead += (random.Next(2) == 0 ? 1 : -1) * TimeSpan.FromHours(Math.Pow(200, random.NextDouble()));
                return $"clock {Ahead.TotalHours:0} h ahead";
            case 1:
                phone.SavedGames.Trouble = random.Next(4) switch
                {
                    0 => new() { IsSilent = true },
                    1 => new() { Delay = random.Next(20) },
                    2 => new() { Rubbish = [1, 2, 3] },
                    _ => new() { Status = Any<RequestStatus>() },
                };
                return $"cloud {phone.SavedGames.Trouble}";
            case 2 or 3:
                // Each trait is drawn by itself, so several may come together, or none. The new
                // settings replace the earlier ones.
                phone.Store.Settings = new()
                {
                    Silent = random.Next(3) == 0 ? [Any<StoreRequest>()] : [],
                    Failing = random.Next(3) == 0 ? [Any<StoreRequest>()] : [],
                    Delay = random.Next(3) == 0 ? random.Next(20) : 0,
                    Doubled = random.Next(3) == 0,
                    Declined = random.Next(5) == 0,
                    Pending = random.Next(4) == 0 ? random.Next(30) : 0,
                };
                return "store";
            case 4:
                // None can be drawn as well, which ends an earlier fault.
                phone.TimeServer.Fault = Any<TimeServerFault>();
                return $"time server {phone.TimeServer.Fault}";
            case 5:
                phone.Account.Trouble = Any<RemoteServiceTrouble>();
                return $"account {phone.Account.Trouble}";
            case 6:
                Web.HasNetwork = !Web.HasNetwork;
                return $"network {Web.HasNetwork}";
            default:
                Calm();
                return "calm";
        }
    }

    private T Any<T>()
        where T : struct, Enum
    {
        var all = Enum.GetValues<T>();
        return all[random.Next(all.Length)];
    }
}
