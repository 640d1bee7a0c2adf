/*
 * Turns a text into a short babble by planning mouth positions and a pitch curve, which Throat
 * then renders. Say builds one Murmur for one line, calls AddSyllable for each syllable and End
 * once, and hands over both lists. The lists share the clock _now, which Add moves on by each
 * phone's length. The choices come from one random generator seeded by text and voice, so adding,
 * dropping or reordering a draw changes how existing lines sound.
 */
namespace Kits;

/// <summary>
/// Speech without words. The text decides on the syllables, so a line always sounds the same. A question rises, and an
/// exclamation is higher and faster.
/// </summary>
public sealed class Murmur
{
    private const float LettersInSyllable = 4.5f;

    private readonly VoiceCharacter _character;
    private readonly bool _isQuestion;
    private readonly bool _isExclamation;
    private readonly int _syllables;
    private readonly float _speed;
    private readonly List<Phone> _phones = [Phone.Silence(.02f)];
    private readonly List<(float At, float Pitch)> _melody = [];
    private SoundRandom _random;
    /// <summary>
    /// Starts at the length of the silence already in _phones, so that pitch points and phones keep
    /// the same time.
    /// </summary>
    private float _now = .02f;

    private Murmur(string text, VoiceCharacter character)
    {
        _character = character;
        _isQuestion = text.AsSpan().ContainsAny('?', '？', '؟');
        _isExclamation = text.AsSpan().ContainsAny('!', '！');
        // Twenty letters give 20 / 4.5 = 4.4, so 4 syllables. An empty text still gets one, which
        // End relies on when it reads the last melody point.
        _syllables = Math.Clamp((int)MathF.Round(text.Count(char.IsLetterOrDigit) / LettersInSyllable), 1, 8);
        _speed = character.Speed * (_isExclamation ? 1.15f : 1);
        _random = new SoundRandom(GetHash(text) ^ character.Seed);
    }

    public static float[] Say(string text, VoiceCharacter character, float loudness = -15)
    {
        var murmur = new Murmur(text, character);
        for (int i = 0; i < murmur._syllables; i++)
            murmur.AddSyllable(i);
        murmur.End();
        float[] sound = Throat.Speak(character, [.. murmur._phones], [.. murmur._melody]);
        return new SoundSketch((sound.Length + 1) * Sampling.Step, 0).Add(sound).Finish(loudness, 70);
    }

    private static int GetHash(string text)
    {
        // In .NET, string.GetHashCode differs from one run of the program to the next, so the seed
        // needs a hash of its own.
        int hash = 17;
        foreach (char letter in text)
            hash = hash * 31 + letter;
        return hash;
    }

    private void AddSyllable(int number)
    {
        char vowel = _character.Vowels[_random.Below(_character.Vowels.Length)];
        char consonant = _character.Consonants[_random.Below(_character.Consonants.Length)];
        bool isLast = number == _syllables - 1;
        float stress = number == 0 || _random.Share() < .3f ? 1 : .72f;
        float seconds = .085f + .05f * _random.Share() + (isLast ? .07f : 0);
        // At speed 1 an unstressed vowel lasts at least .085 * 1.052 = .089 seconds, and a
        // stressed last one up to .205 * 1.15 = .236.
        var mouth = GetVowel(vowel) with
        {
            Seconds = seconds / _speed * (.8f + .35f * stress),
            Voice = stress,
            Hiss = _character.Breath,
            HissFrequency = 1800,
        };

        // Set before the consonant moves the clock, so the pitch point falls on the start of the
        // syllable.
        _melody.Add((_now, GetPitch(number, stress)));
        foreach (var phone in GetConsonant(consonant, mouth))
            Add(phone with { Seconds = phone.Seconds / _speed });
        Add(mouth);
        if (_random.Share() < .25f)
            Add(new Phone(.05f / _speed, 270, 1500, 2300, .35f));
    }

    private void End()
    {
        Add(Phone.Silence(.05f));
        _melody.Add((_now, _melody[^1].Pitch * (_isQuestion ? 1.25f : .82f)));
    }

    private void Add(Phone phone)
    {
        _phones.Add(phone);
        _now += phone.Seconds;
    }

    private float GetPitch(int number, float stress)
    {
        float share = _syllables == 1 ? .5f : number / (_syllables - 1f);
        // A question runs from -.1 to .8 and climbs mostly near the end; other lines fall evenly
        // from .45 to -.35.
        float line = _isQuestion ? -.1f + .9f * share * share : .45f - .8f * share;
        float movement = line + (stress - .85f) * 1.5f + .3f * _random.Noise();
        return _character.Pitch * (1 + _character.Liveliness * movement) * (_isExclamation ? 1.15f : 1);
    }

    private static Phone GetVowel(char vowel) =>
        vowel switch
        {
            'a' => new Phone(0, 730, 1150, 2440, 1),
            'e' => new Phone(0, 530, 1840, 2480, 1),
            'i' => new Phone(0, 290, 2250, 2950, 1),
            'o' => new Phone(0, 560, 860, 2410, 1),
            'u' => new Phone(0, 320, 880, 2240, 1),
            _ => new Phone(0, 500, 1450, 2450, 1),
        };

    /// <summary>
    /// The second resonance tells where the tongue or the lips close. The ear uses it to tell b, d and g apart.
    /// </summary>
    private static float GetPlace(char consonant, Phone vowel) =>
        consonant switch
        {
            'b' or 'm' or 'w' or 'p' => 800,
            'd' or 'n' or 't' or 's' => 1750,
            'g' or 'k' or 'j' => 2150,
            'l' => 1300,
            'r' => 1250,
            _ => vowel.Second,
        };

    /// <summary>
    /// Stops take two phones: a nearly or wholly voiceless closure, then a short burst of hiss. For
    /// h the mouth already stands in the next vowel. The last case serves l, w, j and r, and any
    /// other letter.
    /// </summary>
    private static Phone[] GetConsonant(char consonant, Phone vowel)
    {
        float place = GetPlace(consonant, vowel);
        return consonant switch
        {
            'b' or 'd' or 'g' =>
            [
                new Phone(.04f, 250, place, 2300, .05f),
                new Phone(.01f, 350, place, 2400, .3f, .5f, place * 1.6f),
            ],
            'p' or 't' or 'k' =>
            [
                new Phone(.045f, 300, place, 2300, 0),
                new Phone(.022f, 400, place, 2400, 0, .9f, place * 1.8f),
            ],
            'm' or 'n' => [new Phone(.055f, 270, place * 1.1f, 2200, .4f)],
            's' => [new Phone(.075f, 350, 1700, 2600, 0, .7f, 5500)],
            'h' => [new Phone(.05f, vowel.First, vowel.Second, vowel.Third, .05f, .35f, vowel.Second)],
            _ => [new Phone(.045f, 320, place, consonant == 'r' ? 1600 : 2500, .6f)],
        };
    }
}
