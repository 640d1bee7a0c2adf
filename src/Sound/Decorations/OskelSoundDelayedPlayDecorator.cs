namespace Oskel;

/// <summary>Every play of the source waits first.</summary>
public sealed class OskelSoundDelayedPlayDecorator : OskelSoundDecorator
{
    /// <summary>Seconds of game time.</summary>
    public float Delay { get; set; }

    protected override void OnCreate()
    {
        if (Delay > 0)
            Decorate();
    }

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) =>
        source.AsDelayedPlayDecoration(Delay);
}
