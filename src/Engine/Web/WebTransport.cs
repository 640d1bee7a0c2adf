/*
 * Turns a WebCall into an HTTP exchange and its end into a WebAnswer. Guard builds the message and
 * the patience, lends both to a send function, and makes answers of timeouts and broken
 * connections. Send reads the whole body into memory, while WebDownload uses Open and AnswerOf to
 * stream it into a file.
 */
using System.Net.Http.Headers;

namespace Engine;

/// <summary>The connections of the whole program.</summary>
internal static class WebTransport
{
    /// <summary>
    /// Whether redirects are followed is set on the handler, not on a request, so each way needs a
    /// client of its own.
    /// </summary>
    private static readonly HttpClient Following = Create(followsRedirects: true);
    private static readonly HttpClient Staying = Create(followsRedirects: false);

    public static async Task<WebAnswer> Guard(
        WebCall call,
        Uri address,
        Func<HttpRequestMessage, Patience, Task<WebAnswer>> send,
        CancellationToken cancellation
    )
    {
        using var patience = new Patience(call.PatienceSeconds, cancellation);
        using var message = MessageOf(call, address);
        try
        {
            // The await must stay inside the try: if the bare task were returned, the catches
            // would miss its errors and the message would be disposed too early.
            return await send(message, patience).ConfigureAwait(false);
        }
        catch (OperationCanceledException) when (patience.IsOver)
        {
            return new WebAnswer(WebOutcome.TimedOut, $"No answer from {address.Host} in {call.PatienceSeconds} s.");
        }
        catch (Exception error) when (error is HttpRequestException or IOException)
        {
            // A cancelled request can also surface as a broken connection. The caller then gets
            // the cancellation and not a NoConnection answer.
            cancellation.ThrowIfCancellationRequested();
            return new WebAnswer(WebOutcome.NoConnection, error.Message);
        }
    }

    public static async Task<WebAnswer> Send(WebCall call, HttpRequestMessage message, Patience patience)
    {
        using var response = await Open(call, message, patience).ConfigureAwait(false);
        var body = await response.Content.ReadAsByteArrayAsync(patience.Token).ConfigureAwait(false);
        return AnswerOf(response, body);
    }

    /// <summary>Returns as soon as the answer begins.</summary>
    public static Task<HttpResponseMessage> Open(WebCall call, HttpRequestMessage message, Patience patience)
    {
        var client = call.FollowsRedirects ? Following : Staying;
        // Without ResponseHeadersRead the whole body would be buffered first, even that of a large
        // download. The body is read later, so the caller disposes the response.
        return client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, patience.Token);
    }

    public static WebAnswer AnswerOf(HttpResponseMessage response, byte[] body)
    {
        // .NET keeps headers such as Content-Type with the content, so both sets are merged.
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.Concat(response.Content.Headers))
            headers[name] = string.Join(", ", values);
        return new WebAnswer(WebOutcome.Answered)
        {
            Status = (int)response.StatusCode,
            Headers = headers,
            Body = body,
        };
    }

    private static HttpRequestMessage MessageOf(WebCall call, Uri address)
    {
        var message = new HttpRequestMessage(call.Method, address);
        if (call.Body != null)
            message.Content = new ByteArrayContent(call.Body);
        foreach (var (name, value) in call.Headers)
        {
            // The message refuses headers that belong to content. They go to the body, or are
            // dropped if there is none.
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        // A Content-Type among the call's headers wins over BodyType.
        message.Content?.Headers.ContentType ??= MediaTypeHeaderValue.Parse(call.BodyType);
        return message;
    }

    private static HttpClient Create(bool followsRedirects)
    {
        var handler = new SocketsHttpHandler
        {
            AllowAutoRedirect = followsRedirects,
            AutomaticDecompression = System.Net.DecompressionMethods.All,
            // Servers move, and a connection that is kept for ever would never notice that.
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        };
        // The client's own limit of 100 seconds would cut off calls with more patience.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }
}
