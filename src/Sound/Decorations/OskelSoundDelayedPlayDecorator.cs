namespace Oskel;

/// <summary>Delays every play of the source.</summary>
public sealed class OskelSoundDelayedPlayDecorator : OskelSoundDecorator
{
    /// <summary>The delay in seconds of game time.</summary>
    public float Delay { get; set; }

    protected override void OnCreate()
    {
        if (Delay > 0)
            Decorate();
    }

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) =>
        source.AsDelayedPlayDecoration(Delay);
}
