using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Device;

/// <summary>Answers requests that come from this machine. It starts when its address is first asked for.</summary>
/// <param name="name">The server's name for the log.</param>
/// <param name="answer">
/// Called for each request on other threads, several at once. The response is closed afterwards if it is still open.
/// </param>
internal sealed class LocalWebServer(string name, Func<HttpListenerContext, Task> answer) : IDisposable
{
    private const int MostTries = 5;

    /// <summary>The usual ports lie below those that systems give away by themselves.</summary>
    private const int FirstUsualPort = 20_000;
    private const int UsualPorts = 10_000;

    private readonly GameLog _trouble = GameLog.Current;
    private readonly string _player = Application.Folders.Persistent;
    private readonly Lock _opening = new();
    private HttpListener? _listener;
    private string? _address;

    /// <summary>The server's address with a slash at its end; empty if this machine allows no server.</summary>
    public string Address
    {
        get
        {
            lock (_opening)
                return _address ??= Open();
        }
    }

    /// <summary>
    /// Leaves a request without an answer, like a server that goes down. Aborting alone would send an empty answer.
    /// </summary>
    public static void HangUp(HttpListenerContext context)
    {
        context.Response.ContentLength64 = 2;
        context.Response.OutputStream.WriteByte(0);
        context.Response.OutputStream.Flush();
        context.Response.Abort();
    }

    /// <summary>
    /// A port that is the same at each start for a player. Files are known by their addresses, so they aren't
    /// downloaded again.
    /// </summary>
    private int UsualPort =>
        FirstUsualPort + BitConverter.ToUInt16(SHA256.HashData(Encoding.UTF8.GetBytes(name + _player))) % UsualPorts;

    public void Dispose() => _listener?.Close();

    private string Open()
    {
        for (var tries = 1; ; tries++)
        {
            // A listener that could not start can't be started again.
            var listener = new HttpListener();
            try
            {
                var address = $"http://127.0.0.1:{(tries == 1 ? UsualPort : FreePort())}/";
                listener.Prefixes.Add(address);
                listener.Start();
                _listener = listener;
                _ = Task.Run(() => ServeAsync(listener));
                return address;
            }
            catch (Exception error) when (error is HttpListenerException or SocketException)
            {
                // Another program may have taken the port meanwhile.
                if (tries < MostTries)
                    continue;
                _trouble.Warning($"There is no {name}: {error.Message}");
                return "";
            }
        }
    }

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    private async Task ServeAsync(HttpListener listener)
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync().ConfigureAwait(false);
                _ = Task.Run(() => AnswerAsync(context));
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task AnswerAsync(HttpListenerContext context)
    {
        try
        {
            await answer(context).ConfigureAwait(false);
            context.Response.Close();
        }
        catch (Exception error)
            when (error is HttpListenerException or IOException or ObjectDisposedException or InvalidOperationException)
        {
            // The caller is gone.
        }
    }
}
