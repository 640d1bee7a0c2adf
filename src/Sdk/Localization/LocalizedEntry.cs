namespace Orlith.Localization;

/// <summary>One piece of text: the key of a translated one, or a text that is the same in every language.</summary>
public readonly record struct LocalizedEntry(string Text, bool IsKey = true)
{
    public static implicit operator LocalizedEntry(string key) => new(key);

    public static LocalizedEntry Raw(string text) => new(text, IsKey: false);

    public string GetTranslatedString() => IsKey ? GameTexts.Current.GetString(Text) : Text;
}
