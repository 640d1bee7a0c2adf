/*
 * Renders phones and a pitch curve into samples by sending pulses and noise through a row of
 * resonators. Speak drives it: every 32 samples Move updates mouth, filters and pitch, and for
 * each sample Next advances the pulse and filters the result; Brighten then lifts the treble of
 * the whole sound. Filters, phase, random numbers and the places in both lists carry over from
 * sample to sample, so one Throat serves one sound and time must only go forward.
 */
namespace Kits;

/// <summary>A voice box and a mouth: pulses of breath through five resonances.</summary>
public sealed class Throat
{
    private const int StepsBetweenChanges = 32;
    private static readonly float[] Widths = [80, 100, 140, 250, 300];

    private struct Resonator
    {
        private float _gain;
        private float _last;
        private float _beforeLast;
        private float _first;
        private float _second;

        /// <summary>
        /// The gain lets a constant input pass unchanged, and a wider resonance dies away faster.
        /// The last outputs are kept, so retuning doesn't cut off the ringing.
        /// </summary>
        public void Tune(float frequency, float width)
        {
            _second = -MathF.Exp(-MathF.Tau * width * Sampling.Step);
            _first =
                2 * MathF.Exp(-MathF.PI * width * Sampling.Step) * MathF.Cos(MathF.Tau * frequency * Sampling.Step);
            _gain = 1 - _first - _second;
        }

        public float Run(float input)
        {
            float output = _gain * input + _first * _last + _second * _beforeLast;
            _beforeLast = _last;
            _last = output;
            return output;
        }
    }

    private readonly VoiceCharacter _character;
    private readonly Phone[] _phones;
    private readonly (float At, float Pitch)[] _melody;
    private readonly Resonator[] _resonators = new Resonator[Widths.Length];
    /// <summary>
    /// Move runs once in 32 samples, so the factor for one sample is raised to that power: the
    /// mouth keeps exp(-32 / 672) = .95 of its distance from the aim at each step.
    /// </summary>
    private readonly float _mouthGlide = MathF.Pow(Sampling.GlideFactor(.014f), StepsBetweenChanges);
    private readonly float _voiceGlide = MathF.Pow(Sampling.GlideFactor(.006f), StepsBetweenChanges);

    private SoundRandom _random;
    private StateFilter _breath;
    private Phone _mouth;
    private int _phone;
    private float _phoneEnd;
    private int _tune;
    private float _pitch;

    private float _phase;
    private float _lastOpening;
    private float _unevenness = 1;
    private float _pulse = 1;
    private bool _isWeakPulse;

    private Throat(VoiceCharacter character, Phone[] phones, (float At, float Pitch)[] melody)
    {
        _character = character;
        _phones = phones;
        _melody = melody;
        _random = new SoundRandom(character.Seed + 5);
        _mouth = phones[0] with { Voice = 0, Hiss = 0 };
        _phoneEnd = phones[0].Seconds;
    }

    /// <param name="melody">The pitch in Hertz at certain moments, in seconds.</param>
    /// <param name="growl">How deeply the voice flutters, from 0 to 1.</param>
    public static float[] Speak(
        VoiceCharacter character,
        Phone[] phones,
        (float At, float Pitch)[] melody,
        float growl = 0
    )
    {
        var throat = new Throat(character, phones, melody);
        // The extra .05 seconds let the voice die away after the last phone.
        var sound = new float[Sampling.Count(phones.Sum(phone => phone.Seconds) + .05f)];
        for (int i = 0; i < sound.Length; i++)
        {
            float now = i * Sampling.Step;
            if (i % StepsBetweenChanges == 0)
                throat.Move(now);
            sound[i] = throat.Next(now) * (1 - growl * Flutter(now));
        }
        throat.Brighten(sound);
        return sound;
    }

    private static float Flutter(float now) =>
        .5f + .5f * MathF.Sin(MathF.Tau * 27 * now + 3 * MathF.Sin(MathF.Tau * 3.1f * now));

    /// <summary>Moves the mouth on towards the position of the present phone.</summary>
    private void Move(float now)
    {
        while (now > _phoneEnd && _phone < _phones.Length - 1)
            _phoneEnd += _phones[++_phone].Seconds;
        var aim = now > _phoneEnd ? _phones[_phone] with { Voice = 0, Hiss = 0 } : _phones[_phone];
        // HissFrequency is not blended, so it jumps to the new phone's value while place and
        // strength glide.
        _mouth = aim with
        {
            First = float.Lerp(aim.First, _mouth.First, _mouthGlide),
            Second = float.Lerp(aim.Second, _mouth.Second, _mouthGlide),
            Third = float.Lerp(aim.Third, _mouth.Third, _mouthGlide),
            Voice = float.Lerp(aim.Voice, _mouth.Voice, _voiceGlide),
            Hiss = float.Lerp(aim.Hiss, _mouth.Hiss, _voiceGlide),
        };
        _breath.Tune(_mouth.HissFrequency, 1.5f);
        _pitch = GetPitch(now);

        ReadOnlySpan<float> frequencies = [_mouth.First, _mouth.Second, _mouth.Third, 3500, 4500];
        for (int i = 0; i < frequencies.Length; i++)
            _resonators[i].Tune(Math.Min(frequencies[i] * _character.Smallness, Sampling.Hz * .42f), Widths[i]);
    }

    private float GetPitch(float now)
    {
        // Stops at the last pair of points. The melody needs at least one point; with just one,
        // its pitch holds throughout.
        while (_tune < _melody.Length - 2 && now > _melody[_tune + 1].At)
            _tune++;
        var (start, pitch) = _melody[_tune];
        if (_tune + 1 >= _melody.Length)
            return pitch;

        var (end, next) = _melody[_tune + 1];
        // Eases in and out: a quarter of the way in time gives .16 of the way in pitch. Outside
        // the two points the nearer pitch holds.
        float share = Math.Clamp((now - start) / Math.Max(.01f, end - start), 0, 1);
        return float.Lerp(pitch, next, share * share * (3 - 2 * share));
    }

    private float Next(float now)
    {
        float vibrato = 1 + .012f * MathF.Sin(MathF.Tau * 5.2f * now);
        // Counted in pulses: at 120 Hz each sample adds about .0025, so a pulse takes some 400
        // samples.
        _phase += _pitch * vibrato * _unevenness * Sampling.Step;
        if (_phase >= 1)
            BeginPulse();

        float opening = GetOpening();
        float noise = _random.Noise();
        // The change of the opening drives the mouth, so the quick shutting gives the strongest
        // kick.
        float voice = (opening - _lastOpening) * 24 * _pulse;
        _lastOpening = opening;
        float air = noise * .1f * (.3f + opening) * (_character.Breath * 4 + _character.Roughness * .6f);
        float sound = (voice + air) * _mouth.Voice;
        for (int i = 0; i < _resonators.Length; i++)
            sound = _resonators[i].Run(sound);
        // The hiss has its own filter and skips the resonators, so it sounds even where Voice is
        // 0, as in s.
        return sound + _breath.Run(noise, FilterKind.BandPass) * _mouth.Hiss * _character.Hiss;
    }

    /// <summary>
    /// Begins the next pulse. No two pulses of a living voice are alike. In a rough voice every second pulse is weak.
    /// </summary>
    private void BeginPulse()
    {
        float roughness = _character.Roughness;
        // Keeps the remainder, since setting the phase to 0 would lower the pitch.
        _phase -= 1;
        _unevenness = 1 + (.012f + .12f * roughness) * _random.Noise();
        _isWeakPulse = !_isWeakPulse;
        _pulse = 1 - (.05f + .3f * roughness) * _random.Share() - (_isWeakPulse ? .45f * roughness : 0);
    }

    /// <summary>How far the vocal folds are open. They open slowly and shut at once.</summary>
    private float GetOpening()
    {
        const float closing = .09f;
        // Without roughness the opening grows to 1 over half the pulse, falls to 0 by .59 and
        // stays shut for the rest.
        float opening = .5f - .06f * _character.Roughness;
        if (_phase < opening)
            return .5f * (1 - MathF.Cos(MathF.PI * _phase / opening));
        if (_phase < opening + closing)
            return MathF.Cos(MathF.PI * .5f * (_phase - opening) / closing);
        return 0;
    }

    private void Brighten(float[] sound)
    {
        // At the default brightness of 3, tones far above 1500 Hz end up about four times as
        // strong, while very low ones hardly change.
        var filter = new StateFilter();
        filter.Tune(1500, .6f);
        for (int i = 0; i < sound.Length; i++)
            sound[i] += _character.Brightness * filter.Run(sound[i], FilterKind.HighPass);
    }
}
