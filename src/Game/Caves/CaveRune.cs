using Torvik.Enemies.Zones;
using Torvik.World;

namespace Torvik.Caves;

/// <summary>Opens a cave to whoever walks into it: the prize at the end of the floor below.</summary>
public sealed class CaveRune : TagTrigger, IZonePrize
{
    private const float SecondsUp = .55f;
    private const float LargerAloft = 1.6f;
    private const float SecondsAloft = .75f;
    private const float SecondsIntoPack = .3f;

    /// <summary>Over the head of whoever holds it up.</summary>
    private static readonly Vector3 Aloft = new(0, 3.4f, 0);

    public required CaveLoadSettings Cave { get; set; }

    /// <summary>What is seen of it, at the player's feet.</summary>
    public required Transform Stone { get; init; }

    /// <summary>Bursts out as it is taken.</summary>
    public required ParticleSystem Glory { get; init; }

    public Signal OnTaken { get; } = [];

    public bool IsWaiting => !Cave.IsUnlocked;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Cave.IsUnlocked)
            GameObject.Active = false;
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Cave.IsUnlocked)
            return;

        Cave.Unlock();
        OnTaken.Raise();
        HoldUp();
        BackToTownArrowHintInBonusCave.Instance?.Show();
    }

    private void HoldUp()
    {
        Glory.Play();
        new Sequence()
            .Append(Stone.LocalMoveTo(Aloft, SecondsUp).SetEase(Ease.OutBack))
            .Join(Stone.ScaleTo(LargerAloft, SecondsUp))
            .AppendInterval(SecondsAloft)
            .Append(Stone.LocalMoveTo(Vector3.UnitY, SecondsIntoPack).SetEase(Ease.InQuad))
            .Join(Stone.ScaleTo(0, SecondsIntoPack).SetEase(Ease.InQuad))
            .AppendCallback(() => Stone.GameObject.Active = false);
    }
}
