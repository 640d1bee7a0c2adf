using Torvik.Combat;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Multiplayer;

/// <summary>
/// A rock that all players of a match mine together. A player who strikes it gets ore of his own, and it breaks for
/// everybody. Its health is a component beside it. The object above it has the <see cref="NetworkObject"/>, since this
/// one goes when it breaks.
/// </summary>
public sealed partial class MultiplayerRock
    : NetworkBehaviour,
        IDestructableMineable,
        IDetectable,
        IRendererSynchronizer
{
    /// <summary>Seconds before parts can break off: the map is still being put together.</summary>
    private const float SecondsToSettle = 3;

    private LegacyHealth _health = null!;
    private Collider _body = null!;
    private RockMaterialPropertyBlockValues _colors;
    private IResourceFlyingTarget? _resourceTarget;
    private GameObject? _digger;

    /// <summary>The damage that players of this game have done without getting a piece of ore for it yet.</summary>
    private int _localDamageDealt;

    /// <summary>The same for all other players.</summary>
    private int _fellowsDamageDealt;
    private bool _isStriking;

    public required RockSettings RockSettings { get; init; }

    /// <summary>The part that shakes under a blow.</summary>
    public required GameObject ShakeTransform { get; init; }

    /// <summary>Its health at first.</summary>
    public required int Health { get; init; }

    /// <summary>
    /// The number of players for which that health is meant: with more players, more ore is in the rock. 0 suits any
    /// number.
    /// </summary>
    public int PlayersMeant { get; set; }

    /// <summary>The damage for each piece of ore.</summary>
    public int HealthToResource { get; set; } = 10;

    public int MaxResourcesPerHit { get; set; } = 25;

    /// <summary>True if guards want to know who digs here.</summary>
    public bool ShouldUpdateHitSource { get; set; }

    /// <summary>The team of the player who has struck it last.</summary>
    [Networked]
    public partial int LastHitterTeam { get; private set; }

    [Runtime]
    public MultiplayerRockHitRecently? HitRecently { get; private set; }

    public bool IsDetectable => IsActive;

    [Runtime]
    public bool IsDestroyed { get; private set; }

    /// <summary>The part of the rock that can still be dug out, from 0 to 1.</summary>
    public float Left => Math.Max(0, _health.Percent);

    private Vector3 Middle => _body.Bounds.Centre;

    public event Action<IDetectable>? DetectionChanged;

    public event Action<IDestructableMineable>? OnDestroyed;

    /// <summary>Raised when it breaks, like <see cref="OnDestroyed"/>, but with this class.</summary>
    public event Action<MultiplayerRock>? BrokeMpRock;

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public void SetDigger(GameObject digger)
    {
        if (digger.Get<PlayerFacade>() is { } player)
            SetDigger(digger, player.Backpack, TeamManager.Instance.GetPlayerTeam(player));
    }

    /// <summary>
    /// Sets who strikes next. The ore flies to that backpack, and the team gets the merit of breaking the rock.
    /// </summary>
    public void SetDigger(GameObject digger, IResourceFlyingTarget? backpack, int team)
    {
        SetTarget(backpack);
        SetHitSource(digger.Transform);
        // This comes before the blow, which may be the last one.
        if (LastHitterTeam != team)
            RPC_LastHitterTeam(team);
    }

    public void SetTarget(IResourceFlyingTarget? target) => _resourceTarget = target;

    public void SetHitSource(Transform source)
    {
        _digger = source.GameObject;
        if (ShouldUpdateHitSource)
            HitRecently?.UpdateHitSource(source);
    }

    public DestructableMineableHitInfo Hit(int damage)
    {
        if (IsDestroyed)
            return new DestructableMineableHitInfo(isHard: false, isSuperHard: true, isDestroyed: true);

        _isStriking = true;
        ShowBlow();
        _health.OnHit(new HitInfo { Amount = damage, Source = _digger });
        _isStriking = false;
        GiveOre(damage);
        return new DestructableMineableHitInfo(isHard: false, isSuperHard: true, _health.IsDead);
    }

    /// <summary>Breaks the rock, with all the ore that is left.</summary>
    void IDestructableMineable.Destroy() => Hit(_health.CurrentValue);

    public void Synchronize(ISynchronizableRenderer renderer) =>
        renderer.SynchronizeMaterialPropertyBlocks(_colors.Color);

    public void SpawnDustParticle() => RockParticlesSpawner.Instance?.SpawnDustParticle(Middle, _colors.Color);

    public void ShakeRock() => RockUtility.Shake(ShakeTransform.Transform);

    public int ClampResourcesCount(int count) => Math.Clamp(count, 0, MaxResourcesPerHit);

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<LegacyHealth>();
        _health.Died += HealthOnDied;
        _health.HitInfoEvent += Feel;
        _body = Need<Collider>();
        _colors = RockMaterialPropertyBlockValues.For(RockSettings);
        HitRecently = Get<MultiplayerRockHitRecently>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        DetectionChanged?.Invoke(this);
    }

    protected override void OnDisable()
    {
        DetectionChanged?.Invoke(this);
        base.OnDisable();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!IsSpawned)
            Begin().Forget();
    }

    protected override void OnDestroy()
    {
        _health.Died -= HealthOnDied;
        _health.HitInfoEvent -= Feel;
        base.OnDestroy();
    }

    protected override void Spawned()
    {
        base.Spawned();
        // Players who come late find no rock where others have dug it up.
        if (_health.IsDead)
            GameObject.Active = !(IsDestroyed = true);
        else
            Begin().Forget();
    }

    /// <summary>
    /// Fits the health to the number of players, as long as nobody has struck the rock. Players may come and go in the
    /// middle of a match.
    /// </summary>
    protected override void NetworkTick()
    {
        base.NetworkTick();
        if (!_health.IsFull)
            return;

        var health = PlayersMeant > 0 ? Health * Math.Max(PlayersMeant, IAvatar.Playing) / PlayersMeant : Health;
        if (_health.MaxValue != health)
            _health.Setup(health, health);
    }

    private async Job Begin()
    {
        await Seconds(SecondsToSettle);
        Get<MultiplayerRockDestruction>()?.Initialize();
    }

    [Rpc(From.All, To.StateAuthority, Name = "RPC_LastHitterTeam")]
    private void RememberTeam(int team) => LastHitterTeam = team;

    /// <summary>Shows the blows of others. The rock's guards notice them, too.</summary>
    private void Feel(HitInfo hit)
    {
        if (_isStriking || hit.Source?.Get<PlayerFacade>() is { IsLocal: true })
            return;

        ShowBlow();
        if (hit.Source is not { } digger)
            return;
        Offences.Current.StrikeRock(Transform.Position, digger);
        if (digger.Get<PlayerFacade>() is { } fellow)
            ShowOre(hit.Amount, fellow.Backpack);
    }

    private void ShowBlow()
    {
        SpawnDustParticle();
        ShakeRock();
        RockSounds.Instance?.Strike(Transform.Position, RockSettings);
    }

    private void GiveOre(int damage)
    {
        var pieces = CountPieces(damage, ref _localDamageDealt);
        for (var i = pieces; i > 0 && _resourceTarget is { IsOverTheLimit: false } target; i--)
            ThrowPiece(target);
    }

    /// <summary>
    /// Shows the ore that another player gets. A piece that has no room on his back must not fall down here: anybody
    /// could take it.
    /// </summary>
    private void ShowOre(int damage, Backpack fellow)
    {
        for (var i = CountPieces(damage, ref _fellowsDamageDealt); i > 0 && fellow.CanPickupMore; i--)
            ThrowPiece(fellow);
    }

    /// <param name="rest">The damage for which there was no piece of ore yet.</param>
    private int CountPieces(int damage, ref int rest)
    {
        var total = damage + rest;
        var pieces = HealthToResource > 0 ? total / HealthToResource : 0;
        rest = total - pieces * HealthToResource;
        return ClampResourcesCount(pieces);
    }

    private void ThrowPiece(IResourceFlyingTarget target)
    {
        var piece = Pools.Get<ResourceFlying>(RockSettings.PoolData);
        piece.Initialize(RockSettings, RockSettings.GetRandomRockColor());
        piece.Transform.Position = Middle;
        piece.Transform.LocalScale = new(RockSettings.GetRandomRockScale());
        piece.Price = RockSettings.Price;
        piece.SetupTarget(target, showAll: false);
    }

    private void HealthOnDied(IHealth health)
    {
        if (IsDestroyed)
            return;

        IsDestroyed = true;
        RockSounds.Instance?.Break(Transform.Position);
        RockParticlesSpawner.Instance?.SpawnCollapse(Transform.Position, _colors.Color);
        GameObject.Active = false;
        OnDestroyed?.Invoke(this);
        BrokeMpRock?.Invoke(this);
    }
}
