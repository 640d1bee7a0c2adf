using System.Text.Json;

namespace Orlith.Localization;

/// <summary>The content's texts in one language. What it lacks is read in English.</summary>
/// <param name="readFiles">Each an object of keys, each of them an object of languages and texts.</param>
public sealed class TextTable(Func<IEnumerable<string>> readFiles)
{
    private const string Fallback = "en";

    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly Dictionary<string, string> _english = Read(readFiles(), Fallback);
    private Dictionary<string, string> _texts = [];
    private string _language = Fallback;

    /// <summary>As in "en" or "ar".</summary>
    public string Language
    {
        get => _language;
        set
        {
            if (_language == value)
                return;
            _language = value;
            _texts = value == Fallback ? [] : Read(readFiles(), value);
        }
    }

    /// <returns>False if there is no such text; then the key stands in for it.</returns>
    public bool TryGetString(string key, out string text)
    {
        var found = _texts.GetValueOrDefault(key) ?? _english.GetValueOrDefault(key);
        text = found ?? key;
        return found != null;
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
