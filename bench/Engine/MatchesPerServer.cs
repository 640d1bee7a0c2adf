/*
 * Fills one server hall with many small matches in memory, without a network, and works out how
 * many a core could carry. Each Player is its own link: what its session sends waits in a queue
 * until Deliver hands it to the hall, and the hall's replies wait in Answers until the session
 * receives them. These queues separate the players' work from the server's, so the stopwatch can
 * run for the server alone.
 */
using System.Diagnostics;
using Sessions;

namespace Bench.Engine;

/// <summary>
/// Measures how many matches one server can carry. Each has two players and thirty enemies that never stand still.
/// </summary>
internal sealed class MatchesPerServer : Section
{
    private const int Matches = 100;
    private const int Players = 2;
    private const int Enemies = 30;
    private const int Ticks = 300;
    /// <summary>
    /// Each record has 12 words, of which Play changes the first four.
    /// </summary>
    private const int WordsOfEnemy = 12;

    /// <summary>
    /// The part of the time between two ticks that may be used. The rest is a reserve for messages that come all at
    /// once.
    /// </summary>
    private const double Share = .5;

    public override void Run(Game game)
    {
        var hall = new SessionHall();
        var players = new List<Player>();
        for (var i = 0; i < Matches * Players; i++)
        {
            var player = new Player(hall);
            players.Add(player);
            player.Session.Enter(new() { Lobby = "bench", MostPlayers = Players });
            // The request must reach the hall and its answer come back before the next player
            // enters. The loop below also relies on it, because it reads the player's number.
            player.Deliver();
            player.Session.Receive();
        }
        foreach (var player in players)
            for (var i = 0; i < (player.Session.Player == 1 ? Enemies : 1); i++)
                player.Session.Announce(player.Session.Create(WordsOfEnemy, texts: 1));

        var work = new Stopwatch();
        for (var tick = 1; tick <= Ticks; tick++)
        {
            // Played before the clock starts, as this is work that the players' own machines would
            // do.
            foreach (var player in players)
                player.Play(tick);
            work.Start();
            // All messages of the tick are handed over before the hall advances, and both count as
            // server work.
            foreach (var player in players)
                player.Deliver();
            hall.Advance();
            work.Stop();
        }
        // The watch adds up over all ticks: 3,000 ms / 300 / 100 is 0.1 ms, printed as 100 µs.
        var perMatch = work.Elapsed.TotalMilliseconds / Ticks / Matches;
        Print("a tick of one match on the server", $"{perMatch * 1000:0} µs");
        // With a cost of 0.1 ms and, say, 50 ticks per second, half of the 20 ms between ticks is
        // 10 ms, enough for 100 matches.
        Print("matches that one core carries", $"{Share * 1000 / SessionHall.TicksPerSecond / perMatch:0}");
        Print(
            "memory of the server for each match",
            $"{GC.GetTotalMemory(true) / 1000 / Matches} kB, with its players"
        );
    }

    /// <summary>A player whose messages wait until the server takes them.</summary>
    private sealed class Player : SilentListener, IGameLink, IConnection
    {
        private readonly Queue<byte[]> _sent = new();
        private readonly Answers _answers = new();
        private readonly SessionHall _hall;

        public Player(SessionHall hall)
        {
            (_hall, Session) = (hall, new SessionClient(this, this));
            hall.Connect(_answers);
        }

        public SessionClient Session { get; }
        public IConnection Connection => this;
        public EndReason? Failure => null;
        public long BytesReceived => 0;
        public long BytesSent => 0;
        public int LongestPacket => 1000;
        public float RoundTrip => 0;

        public void Play(int tick)
        {
            Session.Receive();
            foreach (var record in Session.Records)
                if (record.Authority == Session.Player)
                    for (var word = 0; word < 4; word++)
                        Session.Change(record, word, (uint)(tick * (word + 1) % 9000));
            Session.SendState(tick);
        }

        public void Deliver()
        {
            // The answers object stands for this player towards the hall, so it must be the same
            // one that was connected.
            while (_sent.TryDequeue(out var message))
                _hall.Receive(_answers, message);
        }

        /// <summary>
        /// A span may not be kept after the call, so the queue gets a copy of its bytes.
        /// </summary>
        public void Send(ReadOnlySpan<byte> message, bool isReliable) => _sent.Enqueue(message.ToArray());

        public void Receive(MessageHandler handle)
        {
            while (_answers.Messages.TryDequeue(out var message))
                handle(message);
        }

        public void Flush() { }

        public void Close() { }

        public void Dispose() { }
    }

    private sealed class Answers : IConnection
    {
        public Queue<byte[]> Messages { get; } = new();
        public int LongestPacket => 1000;
        public float RoundTrip => 0;

        public void Send(ReadOnlySpan<byte> message, bool isReliable) => Messages.Enqueue(message.ToArray());

        public void Close() { }
    }
}
