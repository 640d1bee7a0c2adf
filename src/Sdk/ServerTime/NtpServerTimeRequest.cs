/*
 * Gets the time with one SNTP exchange over UDP. SendAsync picks a server, sends a 48-byte request
 * from a pool thread and turns the reply into a UTC date. A timeout, an unusable reply or a socket
 * error is logged and becomes null, so the caller can try again; other exceptions pass through to
 * it. The position in the server list is static, because a new object may be made for each
 * attempt.
 */
using System.Buffers.Binary;
using System.Net.Sockets;
using Device;

namespace Orlith.ServerTime;

/// <summary>Asks a time server (SNTP). Each attempt asks the next one of the list.</summary>
public sealed class NtpServerTimeRequest : ITimeRequest
{
    private const int MessageLength = 48;
    private const int DefaultPort = 123;

    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly PerGame<int> Next = new();

    public async Task<DateTime?> SendAsync(ServerDateTimeConfigNode settings)
    {
        var server = Choose(settings.NtpServers);
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(settings.Timeout));
            // Connect looks the host name up synchronously, so the exchange runs off the caller's
            // thread.
            var reply = await Task.Run(() => AskAsync(server, patience.Token), patience.Token);
            return Read(reply);
        }
        catch (OperationCanceledException)
        {
            Report(server, "Timeout occurred.");
        }
        catch (InvalidDataException error)
        {
            Report(server, error.Message);
        }
        catch (SocketException error)
        {
            Report(
                server,
                error.SocketErrorCode == SocketError.ConnectionRefused
                    ? "Connection refused."
                    : $"Exception type: {error.GetType().Name}, '{error.Message}'."
            );
        }
        return null;
    }

    /// <exception cref="InvalidDataException">The reply tells no time.</exception>
    internal static DateTime Read(ReadOnlySpan<byte> reply)
    {
        if (reply.Length != MessageLength)
            throw new InvalidDataException($"Wrong received content length: {reply.Length}.");

        const int ServerMode = 4;
        // The mode is in the lowest three bits: 0x24 & 7 gives 4.
        var isServer = (reply[0] & 7) == ServerMode;
        var stratum = reply[1];
        var seconds = BinaryPrimitives.ReadUInt32BigEndian(reply[40..]);
        var fraction = BinaryPrimitives.ReadUInt32BigEndian(reply[44..]);
        if (!isServer || stratum is 0 or > 15 || seconds == 0 && fraction == 0)
            throw new InvalidDataException("The server does not know the time.");

        // The seconds begin anew in 2036.
        var isNextEra = seconds < 0x8000_0000;
        // The 64-bit factors keep the products from overflowing. Seconds 0 with fraction
        // 0x8000_0000 gives 2^32 * 1000 + 500, half a second into the next era.
        var milliseconds = (seconds + (isNextEra ? 1UL << 32 : 0)) * 1000 + (fraction * 1000UL >> 32);
        return Epoch.AddMilliseconds(milliseconds);
    }

    /// <summary>
    /// With three servers, successive calls ask 0, 1, 2 and then 0 again. An empty list leaves the
    /// counter alone.
    /// </summary>
    private static string Choose(List<string> servers) =>
        servers.Count == 0 ? Handset.Current.TimeServer.Address : servers[Next.Value++ % servers.Count];

    private static async Task<byte[]> AskAsync(string server, CancellationToken cancellation)
    {
        // "host:1123" gives port 1123; without a number after the last colon, the whole text is
        // the host.
        var colon = server.LastIndexOf(':');
        var (host, port) =
            colon > 0 && int.TryParse(server[(colon + 1)..], out var number)
                ? (server[..colon], number)
                : (server, DefaultPort);
        using var socket = new UdpClient();
        // For UDP this sends nothing; it fixes the peer, so that datagrams from other addresses
        // are ignored.
        socket.Connect(host, port);

        var request = new byte[MessageLength];
        // This means version 4, mode "client".
        request[0] = 0x23;
        await socket.SendAsync(request, cancellation);
        return (await socket.ReceiveAsync(cancellation)).Buffer;
    }

    private static void Report(string server, string problem) =>
        Log.ErrorFormat(
            "{0} Can't get time from NTP server: '{1}'. {2}",
            ServerDateTimeService.Prefix,
            server,
            problem
        );
}
