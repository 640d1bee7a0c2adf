using System.Buffers.Binary;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Device;

/// <summary>
/// Tells the time on this machine, as time servers do (SNTP). The time never goes back. If the machine's clock is set
/// back, even while the program is closed, the server goes on from the latest time that it knows until the clock has
/// caught up.
/// </summary>
public sealed class TimeServer : IDisposable
{
    private const string LatestKey = "phone_latest_time";
    private const string ClockKey = "phone_clock_then";
    private const int MessageLength = 48;

    /// <summary>
    /// The most that a pause can add while the machine's clock is behind. When that clock is put right after years, the
    /// time must not leap years ahead.
    /// </summary>
    private static readonly TimeSpan LongestPause = TimeSpan.FromDays(7);

    /// <summary>
    /// The most by which the machine's clock may differ from the counted time without having been set back.
    /// </summary>
    private static readonly TimeSpan Inaccuracy = TimeSpan.FromSeconds(1);

    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly PreferenceStore _store;
    private readonly GameLog _log;
    private readonly UdpClient _socket = new(new IPEndPoint(IPAddress.Loopback, 0));

    /// <summary>The time since the server last told the time. Before the first time it stands still.</summary>
    private readonly Stopwatch _sinceTold = new();

    internal TimeServer(PreferenceStore store, GameLog log)
    {
        _store = store;
        _log = log;
        Task.Run(ServeAsync);
    }

    public TimeServerFault Fault { get; set; }

    /// <summary>The machine's clock, unless a test has set another one.</summary>
    public Func<DateTime> Clock { get; set; } = static () => DateTime.UtcNow;

    /// <summary>The server's host and port.</summary>
    public string Address => _socket.Client.LocalEndPoint!.ToString()!;

    /// <summary>Remembers the present time for the next start.</summary>
    public void Remember() => Tell();

    public void Dispose() => _socket.Dispose();

    private async Task ServeAsync()
    {
        try
        {
            while (true)
            {
                var request = await _socket.ReceiveAsync();
                if (request.Buffer.Length == MessageLength && Fault != TimeServerFault.Silent)
                    await _socket.SendAsync(Answer(), request.RemoteEndPoint);
            }
        }
        catch (Exception error) when (error is ObjectDisposedException or SocketException)
        {
            // The game has ended.
        }
    }

    private ReadOnlyMemory<byte> Answer()
    {
        var answer = new byte[MessageLength];
        // Version 4 and mode "server". Stratum 1 means a server with a clock of its own.
        answer[0] = 0x24;
        answer[1] = Fault == TimeServerFault.Refuses ? (byte)0 : (byte)1;
        if (Fault != TimeServerFault.ZeroTime)
            WriteTime(answer.AsSpan(40), Tell());
        return Fault == TimeServerFault.CutShort ? answer.AsMemory(0, MessageLength - 1) : answer;
    }

    private DateTime Tell()
    {
        lock (_socket)
        {
            var clock = Clock();
            var latest = Read(LatestKey) ?? default;
            var counted = _sinceTold.Elapsed;
            var now = clock;
            if (latest - clock + counted > Inaccuracy)
            {
                var passed = (clock - (Read(ClockKey) ?? clock)).Ticks;
                now = latest + TimeSpan.FromTicks(Math.Max(counted.Ticks, Math.Clamp(passed, 0, LongestPause.Ticks)));
                _log.Message($"The clock was set back to {clock:u}: time goes on from {now:u}.");
            }
            Write(LatestKey, now);
            Write(ClockKey, clock);
            _sinceTold.Restart();
            return now;
        }
    }

    private DateTime? Read(string key) =>
        long.TryParse(_store.Get(key, ""), CultureInfo.InvariantCulture, out var ticks)
            ? new DateTime(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc)
            : null;

    private void Write(string key, DateTime time) => _store.Set(key, time.Ticks.ToString(CultureInfo.InvariantCulture));

    private static void WriteTime(Span<byte> target, DateTime time)
    {
        var since = time - Epoch;
        var seconds = (long)since.TotalSeconds;
        var fraction = (since.Ticks - seconds * TimeSpan.TicksPerSecond) * (1L << 32) / TimeSpan.TicksPerSecond;
        BinaryPrimitives.WriteUInt32BigEndian(target, (uint)seconds);
        BinaryPrimitives.WriteUInt32BigEndian(target[4..], (uint)fraction);
    }
}
