using System.Buffers.Binary;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Device;

/// <summary>
/// Tells the time on this machine as time servers do (SNTP). It never goes back: when the machine's clock is set back, it
/// goes on from the latest time that it knows.
/// </summary>
public sealed class TimeServer : IDisposable
{
    private const string LatestKey = "phone_latest_time";
    private const int MessageLength = 48;

    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly PreferenceStore _store;
    private readonly GameLog _log;
    private readonly UdpClient _socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    private TimeSpan _ahead;

    internal TimeServer(PreferenceStore store, GameLog log)
    {
        _store = store;
        _log = log;
        Task.Run(ServeAsync);
    }

    public TimeServerFault Fault { get; set; }

    /// <summary>The machine's clock, unless a test has another.</summary>
    public Func<DateTime> Clock { get; set; } = static () => DateTime.UtcNow;

    /// <summary>Host and port.</summary>
    public string Address => _socket.Client.LocalEndPoint!.ToString()!;

    /// <summary>Keeps the present time for the next start.</summary>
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
        // Version 4, mode "server"; stratum 1 has a clock of its own.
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
            var now = Clock() + _ahead;
            var latest = ReadLatest();
            if (now < latest)
            {
                _log.Warning($"The clock was set back to {now:u}: time goes on from {latest:u}.");
                _ahead += latest - now;
                now = latest;
            }
            _store.Set(LatestKey, now.Ticks.ToString(CultureInfo.InvariantCulture));
            return now;
        }
    }

    private DateTime ReadLatest() =>
        long.TryParse(_store.Get(LatestKey, ""), CultureInfo.InvariantCulture, out var ticks)
            ? new DateTime(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc)
            : default;

    private static void WriteTime(Span<byte> target, DateTime time)
    {
        var since = time - Epoch;
        var seconds = (long)since.TotalSeconds;
        var fraction = (since.Ticks - seconds * TimeSpan.TicksPerSecond) * (1L << 32) / TimeSpan.TicksPerSecond;
        BinaryPrimitives.WriteUInt32BigEndian(target, (uint)seconds);
        BinaryPrimitives.WriteUInt32BigEndian(target[4..], (uint)fraction);
    }
}
