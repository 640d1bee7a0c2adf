/*
 * Checks that SimpleServerTime learns from a page how far the local clock is off, using a small
 * HTTP server on the loopback address that answers one request per sync. An answer that holds no
 * time makes the sync fail and leaves the earlier offset in force.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmora.Tests;

public sealed class SimpleServerTimeTests
{
    [Fact]
    public void AClockThatIsWrongIsSetRightByAPageAndKeptWhenThatTellsNoTime()
    {
        using var game = new TestGame();
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        game.Game.Clock.Utc = new(2031, 3, 7, 12, 0, 0, TimeSpan.Zero);
        var time = game.Add(new SimpleServerTime { Page = $"http://{server.LocalEndpoint}/date.php" });

        Assert.True(Sync("2031-03-07 09:30:00"));
        // The clock says 12:00 and the page 9:30, so the offset is clock minus page, 150 minutes.
        Assert.InRange(time.TimeOffset.TotalMinutes, 149, 151);
        Assert.False(Sync("no idea"));
        Assert.InRange(time.Now, new(2031, 3, 7, 9, 29, 0), new(2031, 3, 7, 9, 31, 0));

        bool Sync(string answer)
        {
            var served = Task.Run(() => ServeOnce(server, answer));
            var sync = time.SyncTime();
            game.Await(() => sync.IsCompleted && served.IsCompleted);
            return sync.Result;
        }
    }

    private static async Task ServeOnce(TcpListener server, string answer)
    {
        using var client = await server.AcceptTcpClientAsync();
        var stream = client.GetStream();
        await stream.ReadAtLeastAsync(new byte[4096], 1);
        // The length is counted in characters, which equals the bytes as long as the answer is
        // ASCII.
        var reply = $"HTTP/1.1 200 OK\r\nContent-Length: {answer.Length}\r\nConnection: close\r\n\r\n{answer}";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(reply));
    }
}
