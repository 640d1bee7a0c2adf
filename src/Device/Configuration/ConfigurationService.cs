using System.Globalization;
using System.Net;
using System.Text.Json;

namespace Device;

/// <summary>
/// The studio's service that changes the configuration of released games. Testers can send their changes back to it. It
/// listens on this machine only.
/// </summary>
public sealed class ConfigurationService : IDisposable
{
    private const string ModifiedHeader = "ModificationTimeStamp";

    /// <summary>No configuration is longer than this.</summary>
    private const int LargestUpload = 1_000_000;

    private readonly string _settingsFile;
    private readonly string _uploads;
    private readonly ReportLog _log;
    private readonly LocalWebServer _server;
    private ConfigurationSettings? _settings;

    /// <param name="folder">The folder for the settings and the uploads.</param>
    internal ConfigurationService(string folder)
    {
        _settingsFile = Path.Combine(folder, "configuration.json");
        _uploads = Path.Combine(folder, "uploaded-configurations");
        _log = new ReportLog("configuration-service.log");
        _server = new LocalWebServer("configuration service", AnswerAsync);
    }

    /// <inheritdoc cref="LocalWebServer.Address"/>
    public string Address => _server.Address;

    /// <summary>The folder with the testers' uploads, one file for each version of the game.</summary>
    public string Uploads => _uploads;

    /// <summary>
    /// The settings. They are read anew from their file for each request, unless a test has set its own.
    /// </summary>
    public ConfigurationSettings Settings
    {
        get => _settings ?? SettingsFile.Load<ConfigurationSettings>(_settingsFile);
        set => _settings = value;
    }

    public void Dispose() => _server.Dispose();

    private async Task AnswerAsync(HttpListenerContext context)
    {
        var settings = Settings;
        await Task.Delay(TimeSpan.FromSeconds(settings.Delay)).ConfigureAwait(false);
        var path = context.Request.Url!.AbsolutePath.Trim('/').Split('/');
        if (settings.IsBroken || path.Length < 2)
        {
            context.Response.StatusCode = settings.IsBroken ? 503 : 404;
            return;
        }
        switch (path[0], path[1])
        {
            case ("runtime", "get-diff" or "get-diff-by-name"):
                var changed = File.Exists(_settingsFile) ? File.GetLastWriteTimeUtc(_settingsFile) : DateTime.UtcNow;
                context.Response.Headers[ModifiedHeader] =
                    $"{changed.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture)} +0000";
                _log.Write("asked for the change");
                await JsonSerializer
                    .SerializeAsync(context.Response.OutputStream, settings.Change)
                    .ConfigureAwait(false);
                break;
            case ("test", "upload-config-diff") when path.Length == 3:
                context.Response.StatusCode = await KeepAsync(path[2], context.Request).ConfigureAwait(false);
                break;
            case ("test", "upload-time-diff") when path.Length == 3:
                using (var reader = new StreamReader(context.Request.InputStream))
                    _log.Write($"{path[2]} has arrived: {await reader.ReadToEndAsync().ConfigureAwait(false)}");
                break;
            case ("runtime", "cancel-diff-distribution"):
                _log.Write($"not taken: {string.Join(' ', path[2..])}");
                break;
            default:
                context.Response.StatusCode = 404;
                break;
        }
    }

    /// <returns>The HTTP status of the answer.</returns>
    private async Task<int> KeepAsync(string version, HttpListenerRequest request)
    {
        if (
            request.ContentLength64 > LargestUpload
            || version.Any(static one => !char.IsAsciiLetterOrDigit(one) && one != '-')
        )
            return 400;
        using var reader = new StreamReader(request.InputStream);
        var text = await reader.ReadToEndAsync().ConfigureAwait(false);
        Directory.CreateDirectory(_uploads);
        await File.WriteAllTextAsync(Path.Combine(_uploads, $"{version}.json"), text).ConfigureAwait(false);
        _log.Write($"received the configuration of {version}, {text.Length} letters");
        return 200;
    }
}
