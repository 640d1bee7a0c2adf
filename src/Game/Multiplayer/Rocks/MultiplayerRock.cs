using Torvik.Combat;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Multiplayer;

/// <summary>
/// A rock that all players of a match mine together. Whoever strikes it gets ore of his own, and it breaks for everybody. Its
/// health stands beside it. The object above it has the <see cref="NetworkObject"/>, since this one goes when it breaks.
/// </summary>
public sealed partial class MultiplayerRock
    : NetworkBehaviour,
        IDestructableMineable,
        IDetectable,
        IRendererSynchronizer
{
    /// <summary>Before that its parts hold: the place is still being put together.</summary>
    private const float SecondsToSettle = 3;

    private LegacyHealth _health = null!;
    private Collider _body = null!;
    private RockMaterialPropertyBlockValues _colors;
    private IResourceFlyingTarget? _resourceTarget;
    private GameObject? _digger;

    /// <summary>What this game's players have struck off and not yet got a piece for.</summary>
    private int _localDamageDealt;

    /// <summary>The same of all others.</summary>
    private int _fellowsDamageDealt;
    private bool _isStriking;

    public required RockSettings RockSettings { get; init; }

    /// <summary>The part that shakes under a blow.</summary>
    public required GameObject ShakeTransform { get; init; }

    /// <summary>At first.</summary>
    public required int Health { get; init; }

    /// <summary>For how many players that is: the more there are, the more is in it. 0 for however many there are.</summary>
    public int PlayersMeant { get; set; }

    /// <summary>Damage for each piece of ore.</summary>
    public int HealthToResource { get; set; } = 10;

    public int MaxResourcesPerHit { get; set; } = 25;

    /// <summary>Somebody guards it and wants to know who digs.</summary>
    public bool ShouldUpdateHitSource { get; set; }

    /// <summary>Of the player who has struck it last.</summary>
    [Networked]
    public partial int LastHitterTeam { get; private set; }

    [Runtime]
    public MultiplayerRockHitRecently? HitRecently { get; private set; }

    public bool IsDetectable => IsActive;

    [Runtime]
    public bool IsDestroyed { get; private set; }

    /// <summary>0 to 1 of what can still be dug out.</summary>
    public float Left => Math.Max(0, _health.Percent);

    private Vector3 Middle => _body.Bounds.Centre;

    public event Action<IDetectable>? DetectionChanged;

    public event Action<IDestructableMineable>? OnDestroyed;

    /// <summary>The same, for whoever wants to know more about it.</summary>
    public event Action<MultiplayerRock>? BrokeMpRock;

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public void SetDigger(GameObject digger)
    {
        if (digger.Get<PlayerFacade>() is { } player)
            SetDigger(digger, player.Backpack, TeamManager.Instance.GetPlayerTeam(player));
    }

    /// <summary>Names the next striker. The ore flies to that backpack, and breaking the rock is that team's merit.</summary>
    public void SetDigger(GameObject digger, IResourceFlyingTarget? backpack, int team)
    {
        SetTarget(backpack);
        SetHitSource(digger.Transform);
        // Before the blow: it may be the last one.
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

    /// <summary>With all the ore that is left.</summary>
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
        // Whoever comes late finds nothing where others have dug.
        if (_health.IsDead)
            GameObject.Active = !(IsDestroyed = true);
        else
            Begin().Forget();
    }

    /// <summary>Whoever comes or goes in the middle of a match counts for the rocks that nobody has struck yet.</summary>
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

    /// <summary>The blows of others are seen, too, also by whoever guards the rock.</summary>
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

    /// <summary>What has no room on a fellow's back must not fall down here: it would be anybody's.</summary>
    private void ShowOre(int damage, Backpack fellow)
    {
        for (var i = CountPieces(damage, ref _fellowsDamageDealt); i > 0 && fellow.CanPickupMore; i--)
            ThrowPiece(fellow);
    }

    /// <param name="rest">What no piece has come of yet.</param>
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
