/*
 * Answers HTTP requests on a local port, so that tests can meet redirects, silence and broken
 * downloads without a real network. The constructor starts the listener and leaves Serve running,
 * which hands each request to Answer without waiting for it, so a request that hangs doesn't hold
 * up the next one. Answer lets AnswerPath fill the response and then closes it. Dispose cancels
 * End, the token that the waits and writes of the answers share, and then aborts the listener.
 */
using System.Net;

namespace Engine.Tests;

/// <summary>A web server in this process. <see cref="Answer"/> says what each path answers.</summary>
internal sealed class LoopbackServer : IDisposable
{
    private readonly HttpListener _listener;
    private readonly CancellationTokenSource _end = new();

    public LoopbackServer()
    {
        // Start also sets Address, so it is known before Serve takes the first request.
        _listener = Start();
        _ = Serve();
    }

    public string Address { get; private set; } = "";

    public CancellationToken End => _end.Token;

    public void Dispose()
    {
        // The token must be cancelled before the listener is aborted: the abort makes the pending
        // GetContextAsync throw, and Serve takes that as its normal end only when End is already
        // cancelled.
        _end.Cancel();
        _listener.Abort();
    }

    /// <summary>
    /// Another process may take a free port first, and a listener that has failed once can't be used again.
    /// </summary>
    private HttpListener Start()
    {
        // Each round takes a new port and a new listener and overwrites Address, which so matches
        // the listener that is returned. Attempts 0 to 20 make 21 tries; the exception of the last
        // one reaches the caller.
        for (var attempt = 0; ; attempt++)
        {
            Address = $"http://127.0.0.1:{Random.Shared.Next(20000, 60000)}";
            var listener = new HttpListener { Prefixes = { $"{Address}/" } };
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException) when (attempt < 20) { }
        }
    }

    private async Task Serve()
    {
        while (!End.IsCancellationRequested)
        {
            try
            {
                _ = Answer(await _listener.GetContextAsync().ConfigureAwait(false));
            }
            catch (Exception) when (End.IsCancellationRequested)
            {
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        try
        {
            await AnswerPath(context.Request, context.Response).ConfigureAwait(false);
            // For paths that set only a status or headers, this is what sends the answer.
            context.Response.Close();
        }
        catch (Exception)
        {
            // The client has left, as some tests want it.
            context.Response.Abort();
        }
    }

    private async Task AnswerPath(HttpListenerRequest request, HttpListenerResponse response)
    {
        // A path without a case gets an empty answer with status 200.
        switch (request.Url!.AbsolutePath)
        {
            case "/echo":
                // What the server received goes back in headers, because the body is taken up by
                // the request's own body.
                response.Headers["X-Method"] = request.HttpMethod;
                response.Headers["X-Type"] = request.ContentType;
                response.Headers["X-Sent"] = request.Headers["X-Sent"];
                await request.InputStream.CopyToAsync(response.OutputStream, End).ConfigureAwait(false);
                break;
            case "/moved":
                response.StatusCode = 302;
                response.RedirectLocation = $"{Address}/echo";
                break;
            case "/nowhere":
                // There is no Location here, so a client that follows redirects has nowhere to go.
                response.StatusCode = 302;
                break;
            case "/missing":
                response.StatusCode = 404;
                break;
            case "/silent":
                await Task.Delay(Timeout.Infinite, End).ConfigureAwait(false);
                break;
            case "/file":
                // Ten pieces with 600 ms after each take about six seconds.
                await SendFile(response, pieces: 10, pause: 600).ConfigureAwait(false);
                break;
            case "/broken":
                await SendFile(response, pieces: 3, pause: 0).ConfigureAwait(false);
                // The client has 3000 of the 10,000 announced bytes when the connection breaks; in
                // the next case it has as many, but the connection stays open.
                response.Abort();
                break;
            case "/stuck":
                await SendFile(response, pieces: 3, pause: 0).ConfigureAwait(false);
                await Task.Delay(Timeout.Infinite, End).ConfigureAwait(false);
                break;
        }
    }

    /// <summary>Sends a file that is announced as ten pieces of 1000 bytes.</summary>
    /// <param name="pause">Milliseconds after each piece.</param>
    private async Task SendFile(HttpListenerResponse response, int pieces, int pause)
    {
        response.ContentLength64 = 10_000;
        for (var piece = 0; piece < pieces; piece++)
        {
            await response.OutputStream.WriteAsync(new byte[1000], End).ConfigureAwait(false);
            // Without the flush, pieces could wait in a buffer and the client would not see them
            // arrive one by one.
            await response.OutputStream.FlushAsync(End).ConfigureAwait(false);
            await Task.Delay(pause, End).ConfigureAwait(false);
        }
    }
}
