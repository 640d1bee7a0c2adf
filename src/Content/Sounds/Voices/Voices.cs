/*
 * Gives each speaker a fixed set of voice settings and joins such a voice with text into a line of
 * speech. The voices are static instances shared by all callers, so a change to one reaches
 * everything spoken with it. A caller picks a voice and calls Say on it, which hands the text and
 * the voice to a new SpokenLine. Settings that an entry leaves out keep the defaults of
 * VoiceCharacter, so a change to those defaults alters several voices at once.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The voices of the people of Lower Tuppence and of the Deep Office: <c>Voices.Wilma.Say("You're late!")</c>.
/// </summary>
public static class Voices
{
    /// <summary>
    /// Sets only pitch and seed; the rest is whatever VoiceCharacter starts with. The seeds in this
    /// class all differ, so give a new voice one that is not taken yet.
    /// </summary>
    public static readonly VoiceCharacter Digger = new() { Pitch = 135, Seed = 3 };

    public static readonly VoiceCharacter Villager = new() { Pitch = 205, Seed = 31 };

    /// <summary>Warm and round; counts under his breath.</summary>
    public static readonly VoiceCharacter Barnaby = new()
    {
        Pitch = 98,
        Smallness = .9f,
        Speed = .9f,
        Liveliness = .2f,
        Consonants = "bdmmnwlr",
        Seed = 4,
    };
    /// <summary>
    /// Has the same pitch as Villager, 205, so the other settings must tell the two apart.
    /// </summary>
    public static readonly VoiceCharacter Wilma = new()
    {
        Pitch = 205,
        Smallness = 1.14f,
        Speed = 1.2f,
        Liveliness = .35f,
        Seed = 5,
    };

    /// <summary>Short words and a low hum.</summary>
    public static readonly VoiceCharacter Hetta = new()
    {
        Pitch = 165,
        Smallness = 1.05f,
        Speed = 1.1f,
        Liveliness = .12f,
        Roughness = .15f,
        Consonants = "bdgkmh",
        Vowels = "aou",
        Seed = 6,
    };
    public static readonly VoiceCharacter Ambrose = new()
    {
        Pitch = 178,
        Smallness = 1.04f,
        Speed = 1.3f,
        Liveliness = .55f,
        Seed = 7,
    };

    /// <summary>A strict whisper: more breath than voice.</summary>
    public static readonly VoiceCharacter Nettle = new()
    {
        Pitch = 240,
        Smallness = 1.2f,
        Breath = .5f,
        Liveliness = .15f,
        Consonants = "stkphs",
        Vowels = "ie@",
        Seed = 8,
    };
    /// <summary>
    /// Gives no letters of his own, so Consonants and Vowels stay at their defaults. Roughness .45
    /// is the highest set in this class and Speed .75 the lowest.
    /// </summary>
    public static readonly VoiceCharacter Bram = new()
    {
        Pitch = 88,
        Smallness = .88f,
        Speed = .75f,
        Roughness = .45f,
        Seed = 9,
    };
    public static readonly VoiceCharacter Edda = new()
    {
        Pitch = 262,
        Smallness = 1.17f,
        Liveliness = .5f,
        Breath = .15f,
        Consonants = "lmnwjh",
        Seed = 10,
    };

    /// <summary>A mole: squeaks through his nose.</summary>
    public static readonly VoiceCharacter Trundle = new()
    {
        Pitch = 310,
        Smallness = 1.4f,
        Roughness = .25f,
        Liveliness = .4f,
        Consonants = "snjmh",
        Vowels = "iue",
        Seed = 11,
    };
    public static readonly VoiceCharacter Pomfrey = new()
    {
        Pitch = 112,
        Smallness = .94f,
        Speed = .85f,
        Liveliness = .45f,
        Consonants = "bpmwrl",
        Vowels = "aoo@",
        Seed = 12,
    };
    public static readonly VoiceCharacter Ida = new()
    {
        Pitch = 172,
        Smallness = 1.08f,
        Speed = .85f,
        Liveliness = .14f,
        Breath = .12f,
        Seed = 13,
    };

    /// <summary>The clerks of the Deep Office.</summary>
    public static readonly VoiceCharacter Nib = new()
    {
        Pitch = 290,
        Smallness = 1.35f,
        Speed = 1.3f,
        Roughness = .3f,
        Liveliness = .5f,
        Consonants = "gkjrnt",
        Seed = 14,
    };

    /// <summary>The managers of the upper floors: they need not raise their voice.</summary>
    public static readonly VoiceCharacter Manager = new()
    {
        Pitch = 74,
        Smallness = .8f,
        Speed = .8f,
        Roughness = .35f,
        Liveliness = .18f,
        Seed = 15,
    };

    /// <summary>
    /// Only builds the line: the text is passed on unchecked and nothing is played here. The voice
    /// comes first in the call, but the constructor takes the text first.
    /// </summary>
    public static SpokenLine Say(this VoiceCharacter voice, string text) => new(text, voice);
}
