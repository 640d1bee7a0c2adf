using System.Text.Json;

namespace Orlith.Localization;

/// <summary>The content's texts. A text that a language lacks is read in English.</summary>
/// <param name="readFiles">
/// Returns the files. Each is an object of keys, each of them an object of languages and texts.
/// </param>
public sealed class TextTable(Func<IEnumerable<string>> readFiles)
{
    private const string Fallback = "en";

    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly Dictionary<string, Dictionary<string, string>> _read = new()
    {
        [Fallback] = Read(readFiles(), Fallback),
    };

    /// <param name="language">The language, such as "en" or "ar".</param>
    /// <returns>False if there is no such text. The key is then shown instead.</returns>
    public bool TryGetString(string key, string language, out string text)
    {
        var found = GetAll(language).GetValueOrDefault(key) ?? _read[Fallback].GetValueOrDefault(key);
        text = found ?? key;
        return found != null;
    }

    /// <summary>All texts that are translated into a language, by key.</summary>
    public IReadOnlyDictionary<string, string> GetAll(string language)
    {
        if (!_read.TryGetValue(language, out var texts))
            _read.Add(language, texts = Read(readFiles(), language));
        return texts;
    }

    /// <exception cref="JsonException">A file is damaged or has a key twice.</exception>
    /// <exception cref="ArgumentException">Two files have the same key.</exception>
    public static Dictionary<string, string> Read(IEnumerable<string> files, string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (var file in files)
        {
            using var document = JsonDocument.Parse(file, Strict);
            foreach (var text in document.RootElement.EnumerateObject())
                if (text.Value.TryGetProperty(language, out var said))
                    texts.Add(text.Name, said.GetString()!);
        }

        return texts;
    }
}
