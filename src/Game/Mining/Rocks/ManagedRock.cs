using Torvik.Combat;

namespace Torvik.Mining;

/// <summary>
/// A rock of a cave. It is whole until the first blow; every blow breaks off parts, and the ore in them flies to the
/// backpack. Its life begins with <see cref="Initialize"/>, and at its end it waits for the next one.
/// </summary>
public sealed class ManagedRock : Component, IDestructableMineable, IDetectable, IRendererSynchronizer
{
    private static readonly PerGame<IntRemoteValue> DifficultyThreshold = new(() =>
        new IntRemoteValue("number_of_parts_difficulty_threshold", 5)
    );

    private static readonly Color BareStone = Color.Hex(0xB49A8C);

    /// <summary>
    /// The listeners of <see cref="DetectionChanged"/>. The player's detectors come and go with every step, and a usual
    /// event would create garbage each time.
    /// </summary>
    private readonly List<Action<IDetectable>> _watchers = [];
    private IManagedRockParent? _parent;
    private RockSerializedData _serializedData = new();
    private ManagedRockCutModel? _cutModel;
    private RockSettings _settings = null!;
    private RockMaterialPropertyBlockValues _colors;
    private bool _isCountedForOre;

    /// <summary>
    /// The model that covers it until the first blow. It is created for the first life that needs one.
    /// </summary>
    private MeshRenderer? _dress;

    public required RockWholeModel WholeModel { get; init; }

    /// <summary>The light of its ore, which goes out with the last of it.</summary>
    public FixedLight? Glow { get; set; }

    /// <summary>Raised when its last part has gone.</summary>
    public event Action<IDestructableMineable>? OnDestroyed;

    public event Action<IDetectable>? DetectionChanged
    {
        add => _watchers.Add(value!);
        remove => _watchers.Remove(value!);
    }

    public bool IsDetectable => _parent != null && _cutModel is not { UnbrokenPartsCount: 0 };

    public bool IsDestroyed => !IsDetectable;

    /// <summary>The index of its rock template.</summary>
    public int PrefabIndex => _serializedData.PrefabIndex;

    /// <summary>True if its chunk still counts its ore.</summary>
    public bool HasOre => _isCountedForOre;

    /// <summary>The ore of its chunk, or the one into which it was changed.</summary>
    public SellableResource Ore => _settings;

    /// <summary>The number of parts that still hold together.</summary>
    public int PartsCount => _serializedData.UnbrokenPartsCount;

    /// <summary>The colour of parts that fly off: that of its ore, later that of bare stone.</summary>
    public Color Color => _isCountedForOre ? _colors.Color : BareStone;

    private IManagedRockDependency Dependency => _parent!.RockDependency;

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public DestructableMineableHitInfo Hit(int damage)
    {
        if (IsDestroyed)
            return default;

        var cutModel = NeedCutModel();
        RockUtility.Shake(Transform);
        if (_isCountedForOre)
            RockSounds.Instance?.Strike(Transform.Position, _settings);
        RockParticlesSpawner.Instance?.SpawnDustParticle(WholeModel.Center, Color);
        var partsToBreak = CountPartsToBreak(damage, cutModel.AllParts.Count);
        var isHard = partsToBreak < DifficultyThreshold.Value.Value;
        DestroyParts(cutModel, partsToBreak, allowParticles: true);
        cutModel.Recoil();
        return new DestructableMineableHitInfo(isHard, isSuperHard: false, IsDestroyed);
    }

    public void Synchronize(ISynchronizableRenderer renderer) => renderer.SynchronizeMaterialPropertyBlocks(Color);

    void IDestructableMineable.Destroy() => Burst();

    /// <summary>Breaks everything that is left of it.</summary>
    public void Burst()
    {
        if (IsDestroyed)
            return;

        var cutModel = NeedCutModel();
        DestroyParts(cutModel, cutModel.UnbrokenPartsCount, allowParticles: false);
    }

    /// <summary>
    /// Creates it as its record says. Its object must already be in its place, and is switched on afterwards.
    /// </summary>
    public SpawnedRockInfo Initialize(IManagedRockParent parent, RockSerializedData data)
    {
        _parent = parent;
        _serializedData = data;
        Show(parent.ChildrenSettings);
        WholeModel.ToggleVisibility(true);
        PutOnDress(parent.ChildrenDress);

        var state = Dependency.GetState(this);
        _isCountedForOre = state.HasResources;
        Glow?.Enabled = state.HasResources;
        if (state.IsPartiallyMined)
            NeedCutModel();
        TellWatchers();
        return new SpawnedRockInfo(this, state.HasResources);
    }

    /// <summary>Gives it another ore for this life, unless something was already broken off.</summary>
    public void ChangeOre(RockSettings settings)
    {
        if (IsDestroyed || _cutModel != null || !_isCountedForOre)
            return;

        Show(settings);
        RockUtility.Shake(Transform);
        RockParticlesSpawner.Instance?.SpawnDustParticle(WholeModel.Center, Color);
    }

    /// <summary>Shows a simpler model on the map, as long as the rock is whole.</summary>
    public void ShowFromAfar(bool isFar)
    {
        var look = _settings.Rocks[PrefabIndex];
        WholeModel.Renderer.Model = isFar ? look.Far : look.Whole;
        ShowDress(!isFar && _cutModel is null);
    }

    /// <summary>Removes it from a cave that goes. Its state has been saved before.</summary>
    public void HandleAutomaticExtraction()
    {
        _cutModel?.Abandon();
        _cutModel = null;
        Pool();
    }

    private void Show(RockSettings settings)
    {
        _settings = settings;
        _colors = RockMaterialPropertyBlockValues.For(settings);
        var renderer = WholeModel.Renderer;
        renderer.Model = settings.Rocks[PrefabIndex].Whole;
        renderer.Tint = _colors.Color;
        renderer.Glow = _colors.ColorIntensity;
        Glow?.Color = settings.Color;
    }

    private void PutOnDress(IReadOnlyList<Model> dress)
    {
        var isDressed = dress.Count > 0 && IsDressed(_serializedData.ChunkRelativePosition);
        if (isDressed && _dress is null)
        {
            _dress = new MeshRenderer { CastsShadow = false };
            GameObject.Add(new GameObject("Dress") { _dress });
        }
        if (_dress is null)
            return;

        _dress.Model = isDressed ? dress[PrefabIndex] : null;
        _dress.Enabled = isDressed;
    }

    private void ShowDress(bool isShown)
    {
        if (_dress is { Model: not null })
            _dress.Enabled = isShown;
    }

    /// <summary>Whether the rock is covered: three in seven are, the same ones at each visit.</summary>
    private static bool IsDressed(Vector3 place)
    {
        var mixed = unchecked((int)(place.X * 10) * 73856093 ^ (int)(place.Z * 10) * 19349663);
        return (mixed >> 4) % 7 is 0 or 2 or 5;
    }

    private int CountPartsToBreak(int damage, int allParts)
    {
        var healthOfPart = MathF.Max(1, _parent!.ChildrenHealth) / allParts;
        return Math.Max(1, (int)(damage / healthOfPart));
    }

    private void DestroyParts(ManagedRockCutModel cutModel, int count, bool allowParticles)
    {
        var result = cutModel.MineParts(count);
        for (var i = 0; i < result.PartsMined; i++)
            BreakOff(cutModel.AllParts[result.PartsRemained + i], allowParticles);
        _serializedData.UnbrokenPartsCount = (byte)result.PartsRemained;
        _parent!.ReportRockChanged();
        if (_isCountedForOre && cutModel.MinedLastResource(result))
            ReportLastOre();
        if (result.IsDestroyed)
            Break();
    }

    private void BreakOff(ManagedRockPart part, bool allowParticles)
    {
        if (Dependency.GetResourcesTarget() is { } target && part.TakeOre() is { } place)
        {
            var piece = Dependency.SpawnResource(place, _colors, _settings);
            piece.SendOff(target);
        }
        part.ThrowAway(
            RockUtility.ExplosionForce + Dice.Range(-5, 5),
            Transform.Position,
            RockUtility.ExplosionRadius,
            allowParticles
        );
    }

    /// <summary>
    /// Reports that the ore is gone. That may clear the chunk, which also breaks the rest of this rock.
    /// </summary>
    private void ReportLastOre()
    {
        _isCountedForOre = false;
        if (Glow is not null)
            Glow.Enabled = false;
        _parent!.ReportRockDroppedAllResources();
    }

    private void Break()
    {
        RockSounds.Instance?.Break(Transform.Position);
        RockParticlesSpawner.Instance?.SpawnCollapse(Transform.Position, _colors.Color);
        OnDestroyed?.Invoke(this);
        TellWatchers();
        Dependency.DetachCutModel(_cutModel!);
        _cutModel = null;
        Pool();
    }

    private void TellWatchers()
    {
        // The loop starts at the end, because a listener that loses the rock stops listening.
        for (var i = _watchers.Count - 1; i >= 0; i--)
        {
            if (i < _watchers.Count)
                _watchers[i](this);
        }
    }

    private void Pool()
    {
        var parent = _parent!;
        parent.ReportRockDestroyed(this, _serializedData);
        _parent = null;
        OnDestroyed = null;
        TellWatchers();
        _watchers.Clear();
        Tween.KillAll(Transform);
        parent.RockDependency.PoolRock(this);
    }

    private ManagedRockCutModel NeedCutModel()
    {
        if (_cutModel != null)
            return _cutModel;

        _cutModel = Dependency.GetCutModel(this);
        WholeModel.ToggleVisibility(false);
        ShowDress(false);
        var look = _settings.Rocks[PrefabIndex];
        for (var i = 0; i < _cutModel.AllParts.Count; i++)
        {
            var part = _cutModel.AllParts[i];
            part.Initialize(_cutModel, look.Parts[i], _colors);
            part.Visibility = i < _cutModel.UnbrokenPartsCount;
        }
        return _cutModel;
    }
}
