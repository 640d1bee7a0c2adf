namespace Oskel;

/// <summary>No two plays of the source are quite alike: what is often repeated must not sound like a machine.</summary>
public sealed class OskelRandomVolumeAndPitchDecorator : OskelSoundDecorator
{
    /// <summary>How far the volume strays in either direction.</summary>
    public float VolumeDeviation { get; set; }

    /// <summary>How far the pitch strays in either direction.</summary>
    public float PitchDeviation { get; set; }

    protected override void OnCreate()
    {
        if (PitchDeviation > 0 || VolumeDeviation > 0)
            Decorate();
    }

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) =>
        source.AsRandomVolumeAndPitchDecoration(VolumeDeviation, PitchDeviation);
}
