using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Device;

/// <summary>
/// The studio's server for advertisements of its own games. It listens on this machine only. It has the creatives of
/// the <see cref="AdDisplay"/>, counts how often they are seen and clicked, and has a page for each game.
/// </summary>
public sealed partial class PromotionServer : IDisposable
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

    /// <summary>Draws the moving icon of a creative as a GIF file. This is called on another thread.</summary>
    public Func<string, byte[]>? DrawIcon { get; set; }

    /// <summary>
    /// The server's address with a slash at its end; empty if this machine allows no server. The server starts when
    /// this is first read.
    /// </summary>
    public string Address => _server.Address;

    /// <summary>
    /// The settings. They are read anew from their file for each request, unless a test has set its own.
    /// </summary>
    public PromotionSettings Settings
    {
        get => _settings ?? SettingsFile.Load<PromotionSettings>(_settingsFile);
        set => _settings = value;
    }

    /// <summary>The packages of all games that the server knows.</summary>
    public IEnumerable<string> Packages => _display.Creatives.Select(PromotionFiles.PackageOf);

    public void Dispose() => _server.Dispose();

    private async Task AnswerAsync(HttpListenerContext context)
    {
        var settings = Settings;
        await Task.Delay(TimeSpan.FromSeconds(settings.Delay)).ConfigureAwait(false);
        if (settings.IsAway)
        {
            LocalWebServer.HangUp(context);
            return;
        }
        if (settings.IsFailing)
        {
            context.Response.StatusCode = 503;
            return;
        }
        var store = context.Request.QueryString["store"] ?? PromotionFiles.UsualStore;
        var files = new PromotionFiles(Address, _display.Creatives, store);
        var address = context.Request.Url!.GetLeftPart(UriPartial.Path);
        var bytes = FindIcon(address) ?? files.Read(address);
        if (bytes != null && settings.CutsFilesOff)
            bytes = bytes[..(bytes.Length / 2)];
        bytes ??= Encoding.UTF8.GetBytes(await RespondAsync(context, files, settings).ConfigureAwait(false));
        // Without a length, an empty answer would end twice. The second end would stand before the next answer.
        context.Response.ContentLength64 = bytes.Length;
        await context.Response.OutputStream.WriteAsync(bytes).ConfigureAwait(false);
    }

    private byte[]? FindIcon(string address) =>
        DrawIcon is { } draw
        && address.EndsWith(PromotionFiles.IconEnding, StringComparison.Ordinal)
        && Path.GetFileNameWithoutExtension(address) is var creative
        && _display.Creatives.Contains(creative)
            ? _icons.GetOrAdd(creative, draw)
            : null;

    private async Task<string> RespondAsync(
        HttpListenerContext context,
        PromotionFiles files,
        PromotionSettings settings
    )
    {
        var path = context.Request.Url!.AbsolutePath.Trim('/').Split('/');
        switch (path[0])
        {
            case "api" when path is [_, "Whitelists", var asking] && !settings.IsWrong:
                _log.Write($"asked which games {asking} may look for");
                return JsonSerializer.Serialize(settings.IsEmpty ? [] : Packages);
            case "api" when path[^1] == "get-skad-signature" && !settings.IsWrong:
                var (source, promoted) = (
                    context.Request.QueryString["source_app_id"],
                    context.Request.QueryString["promoted_app_id"]
                );
                _log.Write($"asked to sign that {source} advertises {promoted}");
                if (source != null && promoted != null && Packages.Contains(promoted))
                    return PromotionAnswer.Signature(source, promoted);
                context.Response.StatusCode = 404;
                return "";
            case "api":
                return await AdviseAsync(context.Request, path[^1], settings).ConfigureAwait(false);
            case "seen":
                _log.Write(WithoutPlayers($"seen {context.Request.Url.Query}"));
                return "";
            case "clicked":
                _log.Write(WithoutPlayers($"clicked {context.Request.Url.Query}"));
                context.Response.Redirect(files.Store(context.Request.QueryString["game"] ?? ""));
                return "";
            case "store" when _display.Creatives.Contains(path[^1]):
                context.Response.ContentType = "text/html; charset=utf-8";
                return StorePage(path[^1]);
            default:
                context.Response.StatusCode = 404;
                return "";
        }
    }

    /// <summary>Removes players' advertising identifiers from a line for the log.</summary>
    private static string WithoutPlayers(string line) => Player().Replace(line, "(a player)");

    [GeneratedRegex("(?!0{8}-)[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}", RegexOptions.IgnoreCase)]
    private static partial Regex Player();

    private async Task<string> AdviseAsync(HttpListenerRequest request, string question, PromotionSettings settings)
    {
        using var reader = new StreamReader(request.InputStream);
        var text = await reader.ReadToEndAsync().ConfigureAwait(false);
        _log.Write(WithoutPlayers($"asked {text}"));
        if (settings.IsWrong)
            return "<html>Please log in.</html>";
        try
        {
            var creatives = settings.IsEmpty ? [] : _display.Creatives;
            var query = JsonNode.Parse(text)!;
            var files = new PromotionFiles(
                Address,
                _display.Creatives,
                (string?)query["osType"] ?? PromotionFiles.UsualStore
            );
            return question == "MoreGamesQueue"
                ? PromotionAnswer.MoreGames(creatives, files)
                : PromotionAnswer.Queues(query, creatives, files, settings);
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
