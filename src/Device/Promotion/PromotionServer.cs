using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Device;

/// <summary>
/// The studio's server for advertisements of its own games. It listens on this machine only, has the creatives of the
/// <see cref="AdDisplay"/>, counts who has seen and clicked them, and has a page for each game.
/// </summary>
public sealed class PromotionServer : IDisposable
{
    private readonly string _settingsFile;
    private readonly AdDisplay _display;
    private readonly ReportLog _log;
    private readonly LocalWebServer _server;
    private readonly ConcurrentDictionary<string, byte[]> _icons = [];
    private PromotionSettings? _settings;

    internal PromotionServer(string settingsFile, AdDisplay display, ReportLog log)
    {
        (_settingsFile, _display, _log) = (settingsFile, display, log);
        _server = new LocalWebServer("promotion server", AnswerAsync);
    }

    /// <summary>Draws the icon of a creative, which moves, as a file of the kind GIF. Called on another thread.</summary>
    public Func<string, byte[]>? DrawIcon { get; set; }

    /// <summary>With a slash at its end; empty if this machine allows no server. It is opened when it is first asked for.</summary>
    public string Address => _server.Address;

    /// <summary>Those of the file, read anew for every request, unless a test has its own.</summary>
    public PromotionSettings Settings
    {
        get => _settings ?? SettingsFile.Load<PromotionSettings>(_settingsFile);
        set => _settings = value;
    }

    public void Dispose() => _server.Dispose();

    private async Task AnswerAsync(HttpListenerContext context)
    {
        var settings = Settings;
        await Task.Delay(TimeSpan.FromSeconds(settings.Delay)).ConfigureAwait(false);
        if (settings.IsAway)
        {
            context.Response.Abort();
            return;
        }
        var bytes =
            FindIcon(context.Request.Url!.AbsolutePath)
            ?? Encoding.UTF8.GetBytes(await RespondAsync(context, settings).ConfigureAwait(false));
        await context.Response.OutputStream.WriteAsync(bytes).ConfigureAwait(false);
    }

    private byte[]? FindIcon(string path) =>
        DrawIcon is { } draw
        && path.EndsWith(PromotionAnswer.IconEnding, StringComparison.Ordinal)
        && Path.GetFileNameWithoutExtension(path) is var creative
        && _display.Creatives.Contains(creative)
            ? _icons.GetOrAdd(creative, draw)
            : null;

    private async Task<string> RespondAsync(HttpListenerContext context, PromotionSettings settings)
    {
        var path = context.Request.Url!.AbsolutePath.Trim('/').Split('/');
        switch (path[0])
        {
            case "api":
                return await ListAsync(context.Request, settings).ConfigureAwait(false);
            case "files" when _display.Creatives.Contains(path[^1]):
                context.Response.ContentType = "text/plain";
                return path[^1];
            case "seen":
                _log.Write($"seen {context.Request.Url.Query}");
                return "";
            case "clicked":
                _log.Write($"clicked {context.Request.Url.Query}");
                context.Response.Redirect($"{Address}store/{context.Request.QueryString["game"]}");
                return "";
            case "store" when _display.Creatives.Contains(path[^1]):
                context.Response.ContentType = "text/html; charset=utf-8";
                return StorePage(path[^1]);
            default:
                context.Response.StatusCode = 404;
                return "";
        }
    }

    private async Task<string> ListAsync(HttpListenerRequest request, PromotionSettings settings)
    {
        using var reader = new StreamReader(request.InputStream);
        var text = await reader.ReadToEndAsync().ConfigureAwait(false);
        _log.Write($"asked {text}");
        if (settings.IsWrong)
            return "<html>Please log in.</html>";
        try
        {
            var creatives = settings.IsEmpty ? [] : _display.Creatives;
            return PromotionAnswer.To(JsonNode.Parse(text)!, Address, creatives, settings);
        }
        catch (JsonException)
        {
            return "";
        }
    }

    private static string StorePage(string creative)
    {
        var name = string.Join(
            ' ',
            creative.Split('_').Select(static word => char.ToUpperInvariant(word[0]) + word[1..])
        );
        return $"""
            <!doctype html><title>{name}</title>
            <body style="font:20px sans-serif;text-align:center;padding:15vh 2em;background:#15123c;color:#fff4d8">
            <h1>{name}</h1><p>There is no such game. We are as sorry as you are.</p>
            """;
    }
}
