/*
 * Sends timestamps from one client to another through a server on the loopback address and sorts
 * how old they are on arrival. One thread drives all three: the server and the listener step in
 * each round, the teller only at the tick rate. The teller writes the clock into a single word of
 * a shared record, and the listener's Changed subtracts it from its own clock. This works because
 * both run in the same process and read the same clock.
 */
using System.Diagnostics;
using System.Net;
using Sessions;

namespace Bench.Engine;

/// <summary>
/// Measures how old the state is that one game sees of another. They play through a real server on this machine.
/// </summary>
internal sealed class MatchesDelay : Section
{
    private const int Seconds = 10;

    public override void Run(Game game)
    {
        // Port 0 lets the system choose a free one, which the players then read from the server.
        using var server = new SessionServer(port: 0);
        using var teller = new Player(server.Port);
        using var listener = new Player(server.Port);
        var time = Stopwatch.StartNew();
        var next = 0.0;
        StateRecord? told = null;
        while (time.Elapsed.TotalSeconds < Seconds)
        {
            server.Step();
            if (time.Elapsed.TotalSeconds >= next)
            {
                // Adding to the planned time, not to the present one, keeps the average rate when
                // a round comes late.
                next += 1.0 / SessionHall.TicksPerSecond;
                // The record is made once, and only when both are in, so no age includes the time
                // of entering.
                if (teller.IsIn && listener.IsIn && told is null)
                    teller.Session.Announce(told = teller.Session.Create(words: 1, texts: 0));
                if (told is not null)
                    teller.Session.Change(told, 0, (uint)Stopwatch.GetTimestamp());
                teller.Step();
            }
            // Frames come more often than ticks.
            listener.Step();
            // The pause spares the processor, but a state may wait about that long before it is
            // noticed.
            Thread.Sleep(1);
        }
        listener.Ages.Sort();
        // Needs at least one age, as an empty list would throw. With 200 ages these lines read
        // items 100 and 190.
        Print("state from game to game, median", $"{listener.Ages[listener.Ages.Count / 2]:0} ms");
        Print("one in twenty takes longer than", $"{listener.Ages[listener.Ages.Count * 19 / 20]:0} ms");
    }

    private sealed class Player : SilentListener, IDisposable
    {
        private readonly UdpLink _link;
        private int _tick;

        public Player(int port)
        {
            _link = new UdpLink(new IPEndPoint(IPAddress.Loopback, port));
            Session = new SessionClient(_link, this);
            Session.Enter(new() { Lobby = "bench" });
        }

        public SessionClient Session { get; }
        public bool IsIn { get; private set; }
        public List<double> Ages { get; } = [];

        public void Step()
        {
            Session.Receive();
            // The state goes out after the incoming messages are read, and Flush comes last so
            // that it covers what was just written.
            Session.SendState(++_tick);
            _link.Flush();
        }

        public override void Entered() => IsIn = true;

        /// <summary>
        /// Only the low 32 bits travel, and the subtraction wraps: sent at 4,294,967,290 and read
        /// at 10, the age is 16 clock ticks. It holds while an age stays below 2^32 ticks.
        /// </summary>
        public override void Changed(StateRecord record, IReadOnlyList<int> words) =>
            Ages.Add(unchecked((uint)Stopwatch.GetTimestamp() - record.Words[0]) * 1000.0 / Stopwatch.Frequency);

        public void Dispose() => _link.Dispose();
    }
}
