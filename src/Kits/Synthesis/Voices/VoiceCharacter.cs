namespace Kits;

/// <summary>What a person's voice sounds like.</summary>
public sealed record VoiceCharacter
{
    /// <summary>The pitch of the speaking voice in Hertz.</summary>
    public float Pitch { get; init; } = 120;

    /// <summary>
    /// How small the head is. Above 1 it is smaller, as for children and goblins. Below 1 it is larger.
    /// </summary>
    public float Smallness { get; init; } = 1;

    /// <summary>How far the melody of speech moves.</summary>
    public float Liveliness { get; init; } = .25f;
    public float Speed { get; init; } = 1;
    public float Breath { get; init; } = .05f;
    public float Roughness { get; init; }
    public float Brightness { get; init; } = 3;
    public float Hiss { get; init; } = 2.2f;

    /// <summary>
    /// The consonants and vowels that this voice likes. A letter that is written more often is spoken more often.
    /// </summary>
    public string Consonants { get; init; } = "bdgptkptksmnslwjrh";
    public string Vowels { get; init; } = "aeiou@";
    public int Seed { get; init; } = 1;
}
