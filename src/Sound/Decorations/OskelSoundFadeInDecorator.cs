namespace Oskel;

/// <summary>Every play of the source starts silent and gets louder.</summary>
public sealed class OskelSoundFadeInDecorator : OskelSoundDecorator
{
    /// <summary>The length of the fade in seconds of game time.</summary>
    public float Duration { get; set; }
    public float FadeTo { get; set; } = 1;

    protected override void OnCreate()
    {
        if (Duration > 0)
            Decorate();
    }

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) =>
        source.AsFadeDecoration(Duration, 0, FadeTo);
}
