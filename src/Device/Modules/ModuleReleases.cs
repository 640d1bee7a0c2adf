/*
 * Compares the module versions that a game reports with a list of releases and sends back a
 * verdict for each. The web server starts when its address is first read, then calls AnswerAsync
 * on other threads. That method takes the settings, waits, checks the path and parses the
 * question, and Judge turns each module into one entry of the answer, in the order of the
 * question.
 */
using System.Net;
using System.Text.Json;

namespace Device;

/// <summary>
/// The service of the SDK's maker that tells how old a game's modules are. It listens on this machine only.
/// </summary>
public sealed class ModuleReleases : IDisposable
{
    /// <summary>
    /// These numbers go to the caller as the status, so changing one changes the answer's format.
    /// </summary>
    private const int Fine = 0;
    private const int Old = 1;
    private const int Unknown = 2;
    private const int Flawed = 3;

    private readonly string _settingsFile;
    private readonly LocalWebServer _server;
    private ModuleReleaseSettings? _settings;

    internal ModuleReleases(string settingsFile)
    {
        _settingsFile = settingsFile;
        _server = new LocalWebServer("service for modules", AnswerAsync);
    }

    /// <inheritdoc cref="LocalWebServer.Address"/>
    public string Address => _server.Address;

    /// <summary>
    /// The settings. They are read anew from their file for each request, unless a test has set its own.
    /// </summary>
    public ModuleReleaseSettings Settings
    {
        get => _settings ?? SettingsFile.Load<ModuleReleaseSettings>(_settingsFile);
        set => _settings = value;
    }

    public void Dispose() => _server.Dispose();

    private async Task AnswerAsync(HttpListenerContext context)
    {
        // Taken once, so an edit of the file during the delay can't mix two lists in one answer.
        var settings = Settings;
        await Task.Delay(TimeSpan.FromSeconds(settings.Delay)).ConfigureAwait(false);
        if (settings.IsBroken)
        {
            context.Response.StatusCode = 503;
            return;
        }
        if (context.Request.Url!.AbsolutePath != "/api/v2/modules/version-report")
        {
            context.Response.StatusCode = 404;
            return;
        }
        try
        {
            var question = await JsonSerializer
                .DeserializeAsync<Report<Module>>(context.Request.InputStream, JsonSerializerOptions.Web)
                .ConfigureAwait(false);
            // JSON null, or an object without entries, parses without an error. Throwing here
            // gives it the same 400 as malformed JSON.
            if (question?.Entries is not { } modules)
                throw new JsonException("There is no list of modules.");
            var answer = new Report<object>([.. modules.Select(module => Judge(module, settings.Releases))]);
            context.Response.ContentType = "application/json";
            await JsonSerializer
                .SerializeAsync(context.Response.OutputStream, answer, JsonSerializerOptions.Web)
                .ConfigureAwait(false);
        }
        catch (JsonException)
        {
            context.Response.StatusCode = 400;
        }
    }

    private static object Judge(Module module, IReadOnlyList<ModuleRelease> releases)
    {
        var own = releases.FirstOrDefault(one => one.ModuleId == module.ModuleId && one.Version == module.Version);
        // Dates decide, not version numbers, and an equal date isn't newer. For an unreleased
        // version the date is null, the comparison is false and the list stays empty.
        var newer = releases.Where(one => one.ModuleId == module.ModuleId && one.Date > own?.Date).ToList();
        var newest = newer.MaxBy(static one => one.Date) ?? own;
        // The order matters: a flaw outranks age. By the default list, quillan_cross_promotion
        // 1.0.0 gets 3 although 1.0.1 is newer, while ironsource 1.0.0 gets 1, with two newer
        // versions and 1.1.0 as the latest.
        var (status, details) =
            own == null ? (Unknown, "This version has never been released.")
            : own.Flaw.Length > 0 ? (Flawed, own.Flaw)
            : newer.Count > 0 ? (Old, $"{newest!.Version} has come out.")
            : (Fine, "");
        return new
        {
            module.ModuleId,
            CurrentStream = module.Stream,
            CurrentVersion = module.Version,
            CurrentVersionReleaseDate = own?.Date,
            LatestNewerPublicVersion = newest?.Version,
            LatestNewerPublicVersionReleaseDate = newest?.Date,
            NewerPublicVersionsCount = newer.Count,
            Status = status,
            StatusDetails = details,
        };
    }

    private sealed record Report<T>(IReadOnlyList<T>? Entries);

    private sealed record Module(string ModuleId, string Version, string Stream);
}
