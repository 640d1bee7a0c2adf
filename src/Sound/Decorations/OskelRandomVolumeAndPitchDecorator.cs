namespace Oskel;

/// <summary>
/// Varies the volume and pitch of each play, so that a sound that is often repeated isn't like a machine.
/// </summary>
public sealed class OskelRandomVolumeAndPitchDecorator : OskelSoundDecorator
{
    /// <summary>How far the volume varies in either direction.</summary>
    public float VolumeDeviation { get; set; }

    /// <summary>How far the pitch varies in either direction.</summary>
    public float PitchDeviation { get; set; }

    protected override void OnCreate()
    {
        if (PitchDeviation > 0 || VolumeDeviation > 0)
            Decorate();
    }

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) =>
        source.AsRandomVolumeAndPitchDecoration(VolumeDeviation, PitchDeviation);
}
