/*
 * Lets a private SawEnsemble render the note, then passes the result in place through three
 * parallel band-pass filters. Length comes from the ensemble too, while Pan and Width are the
 * choir's own, because only the ensemble's Render is called and not its Play.
 */
namespace Kits;

/// <summary>Many throats singing "ah".</summary>
public sealed class Choir : Instrument
{
    private static readonly (float Frequency, float Gain)[] Vowel = [(640, 1), (1100, .55f), (2500, .22f)];

    private readonly SawEnsemble _singers = new()
    {
        Detune = .006f,
        Breath = new Breath(.35f, 2, .9f, .8f),
        Brightness = (3000, 5000),
        Vibrato = .004f,
    };

    protected override float GetSeconds(in Note note) => Measure(_singers, note);

    protected override void Render(in Note note, Span<float> sound)
    {
        Render(_singers, note, sound);
        Span<StateFilter> mouth = stackalloc StateFilter[Vowel.Length];
        for (int i = 0; i < mouth.Length; i++)
            mouth[i].Tune(Vowel[i].Frequency, 6);
        for (int i = 0; i < sound.Length; i++)
        {
            float voice = sound[i];
            // A small unfiltered share stays beside the three bands. All filters take the same
            // input, so it is read before sound[i] is overwritten.
            float sum = .08f * voice;
            for (int k = 0; k < mouth.Length; k++)
                sum += Vowel[k].Gain * mouth[k].Run(voice, FilterKind.BandPass);
            sound[i] = sum;
        }
    }
}
