using Torvik.Combat;

namespace Torvik.Mining;

/// <summary>
/// A rock that hides a relic. Each blow breaks off a few parts, however strong the pickaxe is. All of them come back
/// when the player stops for two seconds.
/// </summary>
public sealed class RelicRock : Component, IDestructableMineable, IDetectable
{
    private const float PatienceSeconds = 2;
    private const float ReturnSeconds = .5f;
    private const float ShrinkSeconds = .25f;
    private const float HoverSeconds = 6;

    private RelicRockCutModel? _cutModel;
    private Routine? _miningTimer;

    public required RockWholeModel WholeModel { get; init; }

    /// <summary>The parts of this rock, which stay with it.</summary>
    public required RelicRockCutModelValuesContainer CutModelContainer { get; init; }

    /// <summary>An orb that floats round the rock and goes with it.</summary>
    public GameObject? Orb { get; set; }

    /// <summary>The number of parts that each blow breaks off.</summary>
    public int PartsToFallOff { get; set; } = 3;

    /// <summary>The colour of the dust and sparks.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Raised when its last part was broken off and it has shrunk away.</summary>
    public event Action<IDestructableMineable>? OnDestroyed;
    public event Action<IDetectable>? DetectionChanged;

    public bool IsDetectable => _cutModel is not { UnbrokenPartsCount: 0 };

    public bool IsDestroyed => !IsDetectable;

    /// <summary>Does nothing: only the player's patience breaks this rock.</summary>
    void IDestructableMineable.Destroy() { }

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public DestructableMineableHitInfo Hit(int damage)
    {
        if (IsDestroyed)
            return default;

        _cutModel ??= Cut();
        RockParticlesSpawner.Instance?.SpawnDustParticle(WholeModel.Center, Color);
        RockSounds.Instance?.Break(Transform.Position);
        var result = _cutModel.MineParts(PartsToFallOff);
        for (var i = 0; i < result.PartsMined; i++)
            ThrowOff(_cutModel.AllParts[result.PartsRemained + i]);
        _miningTimer?.Stop();
        if (result.IsDestroyed)
            Break();
        else
            _miningTimer = Later(PatienceSeconds, ReturnParts);
        return new DestructableMineableHitInfo(isHard: true, isSuperHard: true, result.IsDestroyed);
    }

    private RelicRockCutModel Cut()
    {
        var cutModel = new RelicRockCutModel(Transform, CutModelContainer);
        foreach (var part in cutModel.AllParts)
            part.Thrown += Hover;
        WholeModel.ToggleVisibility(false);
        cutModel.ToggleVisibility(true);
        return cutModel;
    }

    private void ThrowOff(RockPart part)
    {
        // The part may still be on its way back.
        Tween.KillAll(part.Transform);
        part.ThrowAway(
            RockUtility.ExplosionForce + Dice.Range(0, 10),
            Transform.Position,
            RockUtility.ExplosionRadius,
            allowParticles: true,
            upwards: .5f
        );
    }

    /// <summary>
    /// Lets a part that was broken off tremble in the air and shrink, so that players see that it won't stay there.
    /// </summary>
    private static void Hover(RockPart part)
    {
        part.Transform.ShakeRotation(HoverSeconds, strength: 20, vibrations: 4, fadeOut: false);
        part.Transform.ScaleTo(part.Transform.LocalScale / 3, HoverSeconds).SetDelay(.5f);
    }

    private void ReturnParts()
    {
        for (var i = _cutModel!.AllParts.Count - 1; i >= _cutModel.UnbrokenPartsCount; i--)
            _cutModel.AllParts[i].FlyBack(ReturnSeconds);
        _cutModel.Restore();
    }

    private void Break() => Later(ReturnSeconds, Shrink);

    private void Shrink()
    {
        // The orb doesn't sink with the rock: the floor would cut off its glow.
        if (Orb.Exists())
            Orb.Destroy();
        RockParticlesSpawner.Instance?.SpawnCollapse(Transform.Position, Color);
        Transform.ScaleTo(0, ShrinkSeconds).OnComplete(End);
    }

    private void End()
    {
        OnDestroyed?.Invoke(this);
        DetectionChanged?.Invoke(this);
        WholeModel.TogglePhysics(false);
        _cutModel!.Hide();
    }
}
