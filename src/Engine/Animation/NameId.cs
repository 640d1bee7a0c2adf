namespace Engine;

/// <summary>
/// The name of a parameter, state or layer as a number. It is the same on every machine, so it can be sent to other
/// players.
/// </summary>
public readonly struct NameId(int value, string? text = null)
{
    public int Value => value;

    /// <summary>The name as text, if it was written that way. An unknown one is then a mistake.</summary>
    internal string? Text => text;

    public override string ToString() => text ?? value.ToString();

    public static int Hash(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public static implicit operator NameId(string name) => new(Hash(name), name);

    public static implicit operator NameId(int value) => new(value);

    public static implicit operator NameId(AnimParameter parameter) => new(parameter.Id);
}
