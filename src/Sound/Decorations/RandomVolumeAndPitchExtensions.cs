namespace Oskel;

public static class RandomVolumeAndPitchExtensions
{
    /// <summary>Only makes the decoration. The source's decorator installs it.</summary>
    public static RandomVolumeAndPitchSourceDecoration AsRandomVolumeAndPitchDecoration(
        this ISoundSource source,
        float volumeDeviation,
        float pitchDeviation
    ) => new(source, volumeDeviation, pitchDeviation);
}
