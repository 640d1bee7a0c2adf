using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

/// <summary>A network that is slow, loses packets, or is cut. Programs talk to it instead of to the server.</summary>
public sealed class BadNetwork : IDisposable
{
    private const int LongestTape = 500;

    private readonly Socket _entry = Open();
    private readonly EndPoint _server;
    private readonly ConcurrentDictionary<int, Socket> _ways = new();
    private readonly Random _random = new(1);

    /// <summary>The socket that the server knows.</summary>
    private volatile Socket _home;
    private volatile bool _isOver;

    public BadNetwork(int serverPort)
    {
        _server = new IPEndPoint(IPAddress.Loopback, serverPort);
        Settle(_home = _entry);
    }

    public int Port => ((IPEndPoint)_entry.LocalEndPoint!).Port;

    /// <summary>The delay in one direction. It may be up to half as long again.</summary>
    public int DelayMilliseconds { get; init; }

    /// <summary>The part of the packets that are lost in one direction, from 0 to 1.</summary>
    public float Loss { get; set; }

    /// <summary>Gets the first packets of the programs; null to keep none.</summary>
    public ConcurrentQueue<byte[]>? Tape { get; init; }

    /// <summary>Whether nothing comes through, as if somebody had pulled the plug.</summary>
    public bool IsCut { get; set; }

    /// <summary>Gives the programs other addresses, like laptops that change from the cable to Wi-Fi.</summary>
    public void Move()
    {
        foreach (var port in _ways.Keys)
            if (_ways.TryRemove(port, out var way))
                way.Dispose();
    }

    /// <summary>Gives the server another address. At the old one nobody answers. This works once.</summary>
    public void MoveServer() => Settle(_home = Open());

    /// <summary>
    /// Sends a packet like a stranger who pretends to be somebody else: to the server in the name of each program, and
    /// to each program in the name of the server.
    /// </summary>
    public void Forge(byte[] packet)
    {
        foreach (var (port, way) in _ways)
        {
            Send(way, packet, _server);
            Send(_home, packet, new IPEndPoint(IPAddress.Loopback, port));
        }
    }

    public void Dispose()
    {
        _isOver = true;
        _entry.Dispose();
        _home.Dispose();
        foreach (var way in _ways.Values)
            way.Dispose();
    }

    private void Settle(Socket address) => new Thread(() => TakeIn(address)) { IsBackground = true }.Start();

    private static Socket Open()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    /// <summary>Takes in packets. The server sees a port of its own for each program.</summary>
    private void TakeIn(Socket address) =>
        Pass(
            address,
            (sender, packet) =>
            {
                if (address != _home)
                    return;
                if (Tape?.Count < LongestTape)
                    Tape.Enqueue(packet);
                var way = _ways.GetOrAdd(
                    ((IPEndPoint)sender).Port,
                    _ =>
                    {
                        var opened = Open();
                        new Thread(() => Pass(opened, (_, answer) => Deliver(_home, answer, sender)))
                        {
                            IsBackground = true,
                        }.Start();
                        return opened;
                    }
                );
                Deliver(way, packet, _server);
            }
        );

    private void Pass(Socket from, Action<EndPoint, byte[]> deliver)
    {
        var buffer = new byte[2048];
        while (!_isOver)
        {
            EndPoint sender = new IPEndPoint(IPAddress.Any, 0);
            try
            {
                var length = from.ReceiveFrom(buffer, ref sender);
                deliver(sender, buffer[..length]);
            }
            catch (SocketException)
            {
                // One of the programs has gone.
            }
            catch (ObjectDisposedException)
            {
                return;
            }
        }
    }

    private void Deliver(Socket by, byte[] packet, EndPoint to)
    {
        float luck,
            haste;
        lock (_random)
            (luck, haste) = (_random.NextSingle(), _random.NextSingle());
        if (IsCut || luck < Loss)
            return;
        if (DelayMilliseconds == 0)
            Send(by, packet, to);
        else
            Task.Delay((int)(DelayMilliseconds * (1 + haste / 2))).ContinueWith(_ => Send(by, packet, to));
    }

    private void Send(Socket by, byte[] packet, EndPoint to)
    {
        try
        {
            if (!_isOver && !IsCut)
                by.SendTo(packet, to);
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The packet has come too late.
        }
    }
}
