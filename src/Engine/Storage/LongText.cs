namespace Engine;

/// <summary>A text that is written over in place, so that frequent changes leave no garbage.</summary>
internal sealed class LongText
{
    private char[] _characters = [];
    private int _length;

    public ReadOnlySpan<char> Characters => _characters.AsSpan(0, _length);

    public void Set(ReadOnlySpan<char> text)
    {
        if (_characters.Length < text.Length)
            _characters = new char[text.Length + text.Length / 4];
        text.CopyTo(_characters);
        _length = text.Length;
    }

    public override string ToString() => Characters.ToString();
}
