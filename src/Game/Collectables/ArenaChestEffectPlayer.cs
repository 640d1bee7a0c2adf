using Torvik.Items;

namespace Torvik.Collectables;

/// <summary>
/// Shows from afar how rare a chest's content is: by the dust as it comes down, by what floats round it while it waits,
/// and by what bursts out when the lid opens.
/// </summary>
public sealed class ArenaChestEffectPlayer : Component
{
    /// <summary>
    /// The height from which the chest falls, in world units. Higher up, most caves are so dark that players would see
    /// a black block.
    /// </summary>
    private const float Height = 7;
    private const float FallSeconds = .34f;
    private const float AppearSeconds = .12f;
    private const float SquashSeconds = .07f;
    private const float SpringSeconds = .5f;
    private static readonly Vector3 Long = new(.86f, 1.25f, .86f);
    private static readonly Vector3 Flat = new(1.24f, .62f, 1.24f);

    public required Rarity ChestRarity { get; init; }
    public required ParticleSystem Landing { get; init; }

    /// <summary>The particles round it while it waits, which common content lacks, and those when it opens.</summary>
    public required ParticleSystem? Waiting { get; init; }
    public required ParticleSystem Opening { get; init; }

    public Signal OnLanded { get; } = [];

    /// <summary>Lets the chest fall to the place where it is now.</summary>
    public void Fall()
    {
        var (ground, size) = (Transform.LocalPosition, Transform.LocalScale);
        Waiting?.Stop(clear: true);
        Transform.LocalPosition = ground + new Vector3(0, Height, 0);
        Transform.LocalScale = size * .1f;
        Transform.ScaleTo(size * Long, AppearSeconds);
        Transform.LocalMoveTo(ground, FallSeconds).SetEase(Ease.InQuad).OnComplete(() => Land(size));
    }

    public void Open()
    {
        StopAll();
        Opening.Play();
    }

    public void StopAll()
    {
        Landing.Stop();
        Waiting?.Stop();
    }

    private void Land(Vector3 size)
    {
        Landing.Play();
        Waiting?.Play();
        OnLanded.Raise();
        Transform
            .ScaleTo(size * Flat, SquashSeconds)
            .OnComplete(() => Transform.ScaleTo(size, SpringSeconds).SetEase(Ease.OutElastic));
    }
}
