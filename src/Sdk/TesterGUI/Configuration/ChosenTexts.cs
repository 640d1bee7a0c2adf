/*
 * Keeps a set of texts in memory and writes the whole set, joined by line breaks, into one
 * preference at each change.
 */
namespace Orlith.TesterGUI;

/// <summary>What a tester has chosen of a list, remembered on this device.</summary>
internal sealed class ChosenTexts
{
    /// <summary>
    /// No text may contain this character, or it would come back as two after a restart.
    /// </summary>
    private const char Separator = '\n';

    private readonly PrefsParam<string> _stored;
    private readonly HashSet<string> _texts;

    public ChosenTexts(string key)
    {
        _stored = new PrefsParam<string>(key, "");
        _texts = [.. _stored.Value.Split(Separator, StringSplitOptions.RemoveEmptyEntries)];
    }

    public IReadOnlyCollection<string> Texts => _texts;

    public bool Contains(string text) => _texts.Contains(text);

    public void Choose(string text, bool isChosen)
    {
        if (isChosen)
            _texts.Add(text);
        else
            _texts.Remove(text);
        _stored.Value = string.Join(Separator, _texts);
    }
}
