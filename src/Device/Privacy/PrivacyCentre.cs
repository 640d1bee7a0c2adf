using System.Text.Json;
using System.Text.Json.Serialization;

namespace Device;

/// <summary>
/// Asks players for their age and consent. It asks once and keeps the answers in a readable file. The file may also be
/// there before the first start.
/// </summary>
/// <param name="file">The file with the answers.</param>
/// <param name="placeFile">The file with a <see cref="PrivacyPlace"/>.</param>
public sealed class PrivacyCentre(string file, string placeFile)
{
    /// <summary>The least age where no law says another one.</summary>
    private const int UsualLeastAge = 13;

    private static readonly JsonSerializerOptions Readable = new()
    {
        WriteIndented = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private Task<PrivacyAnswers?>? _question;
    private PrivacyAnswers? _answers;
    private string? _region;
    private int _leastAge = UsualLeastAge;

    /// <summary>True from a question about the age until the one about consent. One page asks both.</summary>
    private bool _isHalfDone;

    /// <summary>The page that asks the questions. Without it nothing is asked, and nothing is allowed.</summary>
    public IPrivacyPage? Page { get; set; }

    /// <summary>
    /// While this is true, nothing is allowed, whatever the player has answered. It stays true until he is known to be
    /// old enough.
    /// </summary>
    public bool ProtectsMinors { get; set; } = true;

    /// <summary>
    /// The name of the rules by which the questions are asked. The rules themselves are kept elsewhere.
    /// </summary>
    public string RuleSet { get; set; } = "";

    /// <summary>The country in two capital letters; empty if unknown.</summary>
    public string Country => Machine.Locale.Region;

    /// <inheritdoc cref="PrivacyPlace.Region"/>
    public string Region
    {
        get => _region ??= SettingsFile.Load<PrivacyPlace>(placeFile).Region;
        set => _region = value;
    }

    public PrivacyLayout Layout { get; set; }

    /// <summary>True while the player sees the questions.</summary>
    public bool IsAsking => _question is { IsCompleted: false };

    /// <summary>The player's answers; null until he has given them.</summary>
    public PrivacyAnswers? Answers
    {
        get => _answers ??= Read();
        set
        {
            _answers = value;
            Write();
        }
    }

    /// <summary>
    /// Asks the player, unless he has answered before, or has left the questions since the program began.
    /// </summary>
    /// <param name="leastAge">The least age that the law demands here; null for the one of the last call.</param>
    /// <param name="isForced">Whether to ask even if he has answered before.</param>
    public Task<PrivacyAnswers?> AskAsync(int? leastAge = null, bool isForced = false)
    {
        _leastAge = leastAge ?? _leastAge;
        if (isForced && !_isHalfDone && !IsAsking)
            _question = null;
        _isHalfDone = leastAge != null && Answers == null;
        return Answers is { } known && !isForced
            ? Task.FromResult<PrivacyAnswers?>(known)
            : _question ??= ShowAsync(PrivacyLayout.Fullscreen);
    }

    /// <summary>Asks again, because the player wants to change his answers.</summary>
    public Task<PrivacyAnswers?> ChangeAsync() =>
        _question is { IsCompleted: false } ? _question : _question = ShowAsync(PrivacyLayout.CenterPopup);

    /// <summary>Answers like an adult player who agrees to everything. Without this a test sees no reports.</summary>
    public void AllowAll()
    {
        Answers = new(AgeGroup.Adult, [.. PrivacyTopic.All.Select(static topic => topic.Id)]);
        ProtectsMinors = false;
    }

    public bool Allows(PrivacyTopic topic) => !ProtectsMinors && Answers?.Allowed.Contains(topic.Id) == true;

    private async Task<PrivacyAnswers?> ShowAsync(PrivacyLayout usual)
    {
        var layout = Layout == PrivacyLayout.Default ? usual : Layout;
        if (Page is { } page && await page.AskAsync(Answers, _leastAge, layout) is { } given)
            Answers = given;
        return Answers;
    }

    private PrivacyAnswers? Read()
    {
        try
        {
            return File.Exists(file)
                ? JsonSerializer.Deserialize<PrivacyAnswers>(File.ReadAllText(file), Readable)
                    is { Allowed: not null } read
                    ? read
                    : null
                : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"{file} is no list of answers, so the player is asked again: {error.Message}");
            return null;
        }
    }

    private void Write()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, JsonSerializer.Serialize(_answers, Readable));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The answers can't be kept, so the player will be asked again: {error.Message}");
        }
    }
}
