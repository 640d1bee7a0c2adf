using System.Text.Json;
using System.Text.Json.Serialization;

namespace Device;

/// <summary>
/// The platform that asks players for age and consent. It asks once and keeps the answers in a readable file, which may also
/// be there before the first start.
/// </summary>
/// <param name="file">With the answers.</param>
/// <param name="placeFile">With a <see cref="PrivacyPlace"/>.</param>
public sealed class PrivacyCentre(string file, string placeFile)
{
    /// <summary>Where no law says another age.</summary>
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

    /// <summary>Who can ask. Without it nobody does, and nothing is allowed.</summary>
    public IPrivacyPage? Page { get; set; }

    /// <summary>Whatever the player said, nothing is allowed. It holds until his age is known to be enough.</summary>
    public bool ProtectsMinors { get; set; } = true;

    /// <summary>The name of the rules by which it asks. What they say is written where they are kept.</summary>
    public string RuleSet { get; set; } = "";

    /// <summary>Two capital letters; empty if unknown.</summary>
    public string Country => Machine.Locale.Region;

    /// <inheritdoc cref="PrivacyPlace.Region"/>
    public string Region
    {
        get => _region ??= SettingsFile.Load<PrivacyPlace>(placeFile).Region;
        set => _region = value;
    }

    public PrivacyLayout Layout { get; set; }

    /// <summary>The player stands in front of the questions.</summary>
    public bool IsAsking => _question is { IsCompleted: false };

    /// <summary>Null until they are given.</summary>
    public PrivacyAnswers? Answers
    {
        get => _answers ??= Read();
        set
        {
            _answers = value;
            Write();
        }
    }

    /// <summary>Asks the player unless he has answered, or has left the question in this run.</summary>
    /// <param name="leastAge">The age that the law asks for here; null for the age that was named before.</param>
    /// <param name="isForced">His earlier answer is no reason not to ask.</param>
    public Task<PrivacyAnswers?> AskAsync(int? leastAge = null, bool isForced = false)
    {
        _leastAge = leastAge ?? _leastAge;
        return Answers is { } known && !isForced
            ? Task.FromResult<PrivacyAnswers?>(known)
            : _question ??= ShowAsync(PrivacyLayout.Fullscreen);
    }

    /// <summary>The player wants to answer anew.</summary>
    public Task<PrivacyAnswers?> ChangeAsync() =>
        _question is { IsCompleted: false } ? _question : _question = ShowAsync(PrivacyLayout.CenterPopup);

    /// <summary>As if a grown player had agreed to everything; without it a test sees no reports.</summary>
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
