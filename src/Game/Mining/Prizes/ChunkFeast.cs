using Oskel;

namespace Torvik.Mining;

/// <summary>
/// Celebrates a cleared chunk: bells ring, and its last ore flies up in sparks. All chunks share one.
/// </summary>
public sealed class ChunkFeast : MonoSingleton<ChunkFeast>
{
    private const float ShakeStrength = 1.6f;
    private const float ShakeSeconds = .4f;

    /// <summary>Particles in the colour of the ore.</summary>
    public required ParticleSystem Stars { get; init; }

    /// <summary>A wave that runs over the floor.</summary>
    public required ParticleSystem Wave { get; init; }

    public required OskelSoundSourceCompatibilityWrapper Fanfare { get; init; }

    public Signal OnCelebrated { get; } = [];

    public void Celebrate(Vector3 place, Color ore)
    {
        Transform.Position = place;
        Stars.Color = ore;
        Stars.Play();
        Wave.Play();
        Fanfare.PlaySound();
        CameraRig.Main?.Shake(ShakeStrength, ShakeSeconds);
        OnCelebrated.Raise();
    }
}
