/*
 * Runs a SessionServer on its own thread during a test and gathers its notes, so that the test can
 * wait for what the server notices.
 */
using Sessions;

namespace Torvik.Content.Matches.Tests;

/// <summary>A server for the matches of one test.</summary>
public sealed class MatchHall : IDisposable
{
    private readonly SessionServer _server;
    private readonly CancellationTokenSource _end = new();
    private readonly Thread _thread;

    /// <param name="port">0 for any free port.</param>
    public MatchHall(int port = 0)
    {
        _server = new SessionServer(port);
        _server.Hall.Noted += note => Notes.Enqueue(note);
        _thread = new Thread(() => _server.Run(stop: _end.Token));
        _thread.Start();
    }

    public int Port => _server.Port;

    public System.Collections.Concurrent.ConcurrentQueue<string> Notes { get; } = new();

    public void Dispose()
    {
        // Cancelling lets Run return. The server goes only after its thread has ended.
        _end.Cancel();
        _thread.Join();
        _server.Dispose();
    }
}
