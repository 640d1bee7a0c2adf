namespace Kits;

/// <summary>Whose voice it is.</summary>
public sealed record VoiceCharacter
{
    /// <summary>Hertz of the speaking voice.</summary>
    public float Pitch { get; init; } = 120;

    /// <summary>Above 1 the head is smaller: children, goblins. Below 1 larger.</summary>
    public float Smallness { get; init; } = 1;

    /// <summary>How far the melody of speech moves.</summary>
    public float Liveliness { get; init; } = .25f;
    public float Speed { get; init; } = 1;
    public float Breath { get; init; } = .05f;
    public float Roughness { get; init; }
    public float Brightness { get; init; } = 3;
    public float Hiss { get; init; } = 2.2f;

    /// <summary>The consonants and vowels that this voice likes. Those that are written more often come more often.</summary>
    public string Consonants { get; init; } = "bdgptkptksmnslwjrh";
    public string Vowels { get; init; } = "aeiou@";
    public int Seed { get; init; } = 1;
}
