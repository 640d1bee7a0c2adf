using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Combat.Forces;
using Torvik.Economy;
using Torvik.Enemies.Zones;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Hero.Reactions;
using Torvik.Hero.Stats;
using Torvik.Items;
using Torvik.Statistics;

namespace Torvik.Hero;

/// <summary>
/// The one access to the player: all other code reaches the player's parts through it. <c>PlayerFacade.Instance</c> is
/// the player of this game; wait for it with <c>PlayerFacade.OnInitialized</c>.
/// </summary>
public sealed partial class PlayerFacade : NetworkBehaviourSingleton<PlayerFacade>
{
    public const string LocalTag = "Player";
    public const string OthersTag = "OtherPlayer";

    /// <summary>The physics layer of the player's body.</summary>
    public const int BodyLayer = 22;

    /// <summary>The least squared length with which a direction counts as one.</summary>
    private const float LeastMotion = 1e-10f;

    /// <summary>
    /// World units from the place where he has arrived. Once he has walked them, he has looked round.
    /// </summary>
    private const float FirstSteps = 4;

    private static readonly PerGame<List<PlayerFacade>> Present = new(static () => []);

    private PlayerAttackBehaviour _attackBehaviour = null!;
    private bool _isInTown;
    private bool _isInCombatZone;
    private Tween _moving;
    private Vector3? _arrival;

    /// <summary>All diggers who are there: in a match also those of others.</summary>
    public static IReadOnlyList<PlayerFacade> All => Present.Value;

    /// <summary>The visible body of the player.</summary>
    public GameObject? CharacterModel { get; set; }

    /// <summary>The collider that traps, zones and skills look for.</summary>
    public Collider? BodyCollider { get; set; }

    /// <summary>The player's money. Ask for the node each time: a match puts another one in its place.</summary>
    public PlayerCurrency Currency { get; set; } = null!;

    /// <summary>
    /// Locks the player's control. Code that has to hold the player still adds a reason here: a stun, a cutscene,
    /// death. The player walks and strikes only while there is none.
    /// </summary>
    [Runtime]
    public LockSet Control { get; private set; } = null!;

    /// <summary>
    /// Holds the player while he is shown something: add a reason here. He then stands still, and nobody can hurt him:
    /// he could neither see that nor step aside.
    /// </summary>
    [Runtime]
    public LockSet Films { get; private set; } = null!;

    // A template has all of these; its own test makes sure of that. Tests of other features need only a few.
    [Runtime]
    public IHealth Health { get; private set; } = null!;

    [Runtime]
    public IHittable Hittable { get; private set; } = null!;

    [Runtime]
    public IPlayerMovement Movement { get; set; } = null!;

    /// <summary>Receives forces that push and pull the player.</summary>
    [Runtime]
    public IExternalForceManager ForceManager { get; private set; } = null!;

    [Runtime]
    public CharacterController CharacterController { get; private set; } = null!;

    [Runtime]
    public IPlayerAnimator Animator { get; private set; } = null!;

    /// <summary>Lets scenes of a story move the player by his clips.</summary>
    [Runtime]
    public RootMotionController RootMotionController { get; private set; } = null!;

    [Runtime]
    public IPlayerRespawnBehaviour RespawnBehaviour { get; private set; } = null!;

    /// <summary>Controls the blows of pickaxe and weapon; its events report every blow.</summary>
    [Runtime]
    public PlayerAttack Attack { get; private set; } = null!;

    [Runtime]
    public PlayerAttackRangeDetector AttackRangeDetector { get; private set; } = null!;

    public PlayerUpgradeNodeHolder PickaxeUpgrade => Attack.MiningUpgrade;

    public PlayerUpgradeNodeHolder WeaponUpgrade => Attack.CombatUpgrade;

    public bool IsInCombat => _attackBehaviour.IsInCombat;

    /// <summary>
    /// True while other things should wait, because the player only pays attention to one. That is so in a camp that
    /// isn't won, also between two blows, at its prize, and in a film.
    /// </summary>
    public bool IsAbsorbed => IsInCombatZone || CombatZoneRegister.IsPrizeAwaited || Films.IsLocked;

    public bool IsRocksNear => _attackBehaviour.IsRocksNear;

    public bool IsAbleToHitRock => _attackBehaviour.IsAbleToHitRock;

    public PlayerUpgradeNodeHolder BackpackUpgrade => Backpack.UpgradeHolder;

    [Runtime]
    public Backpack Backpack { get; private set; } = null!;

    /// <summary>What the player wears and holds.</summary>
    [Runtime]
    public PlayerInventory Inventory { get; private set; } = null!;

    /// <summary>The player's numbers, such as his speed.</summary>
    [Runtime]
    public PlayerStatisticsHandler StatHandler { get; private set; } = null!;

    public StatisticsManager Statistics => StatHandler.Statistics;

    [Runtime]
    public IHealthPresenter HealthPresenter { get; private set; } = null!;

    [Runtime]
    public PlayerLight Light { get; private set; } = null!;

    /// <summary>The effects that burn, poison, slow or strengthen the player.</summary>
    [Runtime]
    public EffectsHandler EffectsHandler { get; private set; } = null!;

    [Runtime]
    public PlayerPowerUp PowerUp { get; private set; } = null!;

    /// <summary>Lets loose ore leap into the backpack.</summary>
    [Runtime]
    public PickupDrops PickupDrops { get; private set; } = null!;

    /// <summary>Notices when the player is thrown against something.</summary>
    [Runtime]
    public DetectPlayerPushbackCollision PushbackCollisions { get; private set; } = null!;

    /// <summary>The last walkable ground on which the player has stood.</summary>
    [Runtime]
    public PositionOnNavMesh? NavMeshPosition { get; private set; }

    [Runtime]
    public StatusEffectParticlePlayer StatusEffectParticlePlayer { get; private set; } = null!;

    public CurrencyNode Coins => Currency.Coins.Node;
    public CurrencyNode Gems => Currency.Gems.Node;
    public CurrencyNode DragonEggs => Currency.DragonEggs.Node;
    public CurrencyNode HealthPotions => Currency.HealthPotions.Node;
    public CurrencyNode TicketCurrency => Currency.Tickets.Node;

    public bool IsAttacking => Animator.IsAttacking;

    public bool IsMoving => Movement.MoveDirection.LengthSquared() >= LeastMotion;

    /// <summary>True in a match. It stays so for the rest of the player's life.</summary>
    [Runtime]
    public bool IsMultiplayer { get; private set; }

    /// <summary>True while he can neither walk nor strike. The code that sets it also has to end it.</summary>
    [Runtime]
    public bool IsStunned
    {
        get;
        set
        {
            field = value;
            if (value)
                Control.Lock(nameof(IsStunned));
            else
                Control.Unlock(nameof(IsStunned));
        }
    }

    [Runtime]
    public bool IsInTown
    {
        get => _isInTown;
        set
        {
            if (_isInTown == value)
                return;

            _isInTown = value;
            IsInTownChanged?.Invoke();
        }
    }

    [Runtime]
    public bool IsInCombatZone
    {
        get => _isInCombatZone;
        set
        {
            if (_isInCombatZone == value)
                return;

            _isInCombatZone = value;
            IsInCombatZoneChanged?.Invoke();
        }
    }

    /// <summary>Seconds of one step of the player: of a tick in a match, otherwise of a frame.</summary>
    public float DeltaTime => IsMultiplayer ? NetworkClock.TickSeconds : Time.Delta;

    public event Action? IsInTownChanged;

    public event Action? IsInCombatZoneChanged;

    public event Action? IsInCombatChanged
    {
        add => _attackBehaviour.IsInCombatChanged += value;
        remove => _attackBehaviour.IsInCombatChanged -= value;
    }

    public event Action? IsRockNearChanged
    {
        add => _attackBehaviour.IsRockNearChanged += value;
        remove => _attackBehaviour.IsRockNearChanged -= value;
    }

    /// <summary>
    /// Finds the nearest player who is on his feet. Code that decides something for a whole match uses this;
    /// <c>Instance</c> is right for what each game does with its own player.
    /// </summary>
    /// <returns>Null if there is nobody.</returns>
    public static PlayerFacade? Nearest(Vector3 place)
    {
        PlayerFacade? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var player in Present.Value)
        {
            var distance = Vectors.FlatDistance(player.Transform.Position, place);
            if (distance < least && player.Health is not { IsDead: true })
                (nearest, least) = (player, distance);
        }
        return nearest;
    }

    public void EnablePlayerMovement()
    {
        Movement.EnablePlayerMovement();
        Movement.EnableJoystick();
        Movement.Enabled = true;
    }

    public void DisablePlayerMovement()
    {
        Movement.DisablePlayerMovement();
        Movement.DisableJoystick();
        Movement.Enabled = false;
    }

    public void TogglePlayerMovement() => Movement.TogglePlayerMovement();

    public void EnableJoystick() => Movement.EnableJoystick();

    public void DisableJoystick() => Movement.DisableJoystick();

    public void SetTargetRotation(Quaternion rotation) => Movement.SetTargetRotation(rotation);

    /// <summary>
    /// True if he has come through a portal, or with a machine that carries people, and has not walked on yet.
    /// </summary>
    public bool HasJustArrived =>
        _arrival is { } arrival && Vectors.FlatDistance(Transform.Position, arrival) < FirstSteps;

    /// <summary>Puts the player somewhere else at once.</summary>
    public void Warp(Vector3 position)
    {
        // A player who still slides to another place would be drawn back there.
        _moving.Kill(complete: true);
        Movement.Warp(position);
        _arrival = null;
    }

    /// <summary>Slides the player to a place, through whatever is in the way.</summary>
    public void TweenToPosition(Vector3 position, float duration, bool snapValueToInt = false)
    {
        var volumes = new VolumesAround(this);
        Movement.DisableCharacterController();
        Movement.Enabled = false;
        _moving.Kill();
        _moving = Transform.MoveTo(position, duration).SetSnap(snapValueToInt).OnComplete(() => EndTween(volumes));
    }

    private void Watch(bool isWatching)
    {
        if (isWatching)
            Control.Lock(Films);
        else
            Control.Unlock(Films);
        Get<LegacyHealth>()?.IsSpared = isWatching;
    }

    /// <summary>Takes the player out of the game, for a scene in which he has no control.</summary>
    public void DisablePlayer(bool lights = false)
    {
        Control.Lock(nameof(DisablePlayer));
        Movement.ResetMotion();
        Animator.ToggleMovementAnimation(false);
        Inventory?.HideRangedIndicator();
        HealthPresenter?.ToggleBar(false);
        if (lights)
            OffLight();
    }

    public void EnablePlayer(bool lights = false)
    {
        Movement.ResetMotion();
        Control.Unlock(nameof(DisablePlayer));
        Animator.ToggleMovementAnimation(true);
        Inventory?.ShowRangedIndicator();
        HealthPresenter?.ToggleBar(true);
        if (lights)
            UndoLightChange();
    }

    /// <summary>Changes the player's lamps to suit the place in which he stands.</summary>
    public void ChangeLight(PlayerLight.Settings settings) => Light.OrNull()?.Change(settings);

    public void OffLight() => Light.OrNull()?.TurnOff();

    /// <summary>Switches the glare of the lamp on or off; the lamp still burns without it.</summary>
    public void ToggleFlare(bool isOn) => Light.OrNull()?.Flare.OrNull()?.Enabled = isOn;

    public void UndoLightChange() => Light.OrNull()?.Change(Light.PreviousSettings ?? Light.InitSettings);

    public void AddPotionsToPlayer(int amount) => HealthPotions.Add(amount);

    /// <inheritdoc cref="PickupDrops.Limit"/>
    public void SetPickupLimiter(int limit) => PickupDrops.Limit = limit;

    /// <inheritdoc cref="PickupDrops.Cooldown"/>
    public void SetPickupCooldown(int cooldown) => PickupDrops.Cooldown = cooldown;

    public void KillPlayer() => Health.Kill();

    /// <summary>Empties the backpack after a sale. In a match all players see that.</summary>
    public void ClearBackpack() => RPC_EmptyBackpack();

    /// <summary>Notes that the player has just arrived. Nobody attacks him before he has looked round.</summary>
    public void Arrive() => _arrival = Transform.Position;

    /// <summary>Lets enemies who chase the player lose him, because he leaves for another place.</summary>
    public void OnPortalEnter()
    {
        Arrive();
        Get<IMakeUndetectableForWhile>()?.MakeUndetectableForWhile(0);
    }

    /// <summary>Brings a player back who has fallen out of the world.</summary>
    public void OnPlayerOutOfTheMap()
    {
        // A dead player is brought back by his own respawn.
        if (Health is { IsDead: true })
            return;

        Movement.DisableCharacterController();
        Movement.Enabled = false;
        RespawnBehaviour.Respawn(.25f, restoreHealth: false).Forget();
    }

    public void OverrideSpawnPoint(Vector3 position) => RespawnBehaviour.CustomSpawnPoint = position;

    public void RestoreDefaultSpawnPoint() => RespawnBehaviour.CustomSpawnPoint = null;

    /// <summary>Keeps the weapon in hand, whether enemies are near or not.</summary>
    public void ToggleForceCombat(bool isForced) => _attackBehaviour.ToggleForceCombat(isForced);

    /// <summary>Takes the right tool in hand again.</summary>
    public void HandleCombatChanged() => _attackBehaviour.HandleCombatChanged();

    protected override void OnCreate()
    {
        base.OnCreate();
        Control = new LockSet();
        Films = new LockSet();
        Films.Changed += Watch;
        Health = Get<IHealth>()!;
        Hittable = Get<IHittable>()!;
        Movement = Get<IPlayerMovement>()!;
        ForceManager = Get<IExternalForceManager>()!;
        CharacterController = Get<CharacterController>()!;
        Animator = Get<IPlayerAnimator>()!;
        RootMotionController = GetInChildren<RootMotionController>()!;
        RespawnBehaviour = Get<IPlayerRespawnBehaviour>()!;
        Attack = Get<PlayerAttack>()!;
        AttackRangeDetector = GetInChildren<PlayerAttackRangeDetector>()!;
        _attackBehaviour = Get<PlayerAttackBehaviour>()!;
        Backpack = GetInChildren<Backpack>(inactive: true)!;
        Inventory = Get<PlayerInventory>()!;
        StatHandler = Get<PlayerStatisticsHandler>()!;
        HealthPresenter = Get<IHealthPresenter>()!;
        Light = GetInChildren<PlayerLight>(inactive: true)!;
        EffectsHandler = Get<EffectsHandler>()!;
        PushbackCollisions = Get<DetectPlayerPushbackCollision>()!;
        NavMeshPosition = Get<PositionOnNavMesh>();
        StatusEffectParticlePlayer = GetInChildren<StatusEffectParticlePlayer>()!;
        PowerUp = Get<PlayerPowerUp>()!;
        PickupDrops = GetInChildren<PickupDrops>(inactive: true)!;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Present.Value.Add(this);
    }

    protected override void OnDisable()
    {
        Present.Value.Remove(this);
        base.OnDisable();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Attack is null)
            return;

        PickaxeUpgrade.LevelChanged += OnPickaxeUpgraded;
        WeaponUpgrade.LevelChanged += OnWeaponUpgraded;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (Attack is null)
            return;

        PickaxeUpgrade.LevelChanged -= OnPickaxeUpgraded;
        WeaponUpgrade.LevelChanged -= OnWeaponUpgraded;
    }

    protected override void LocalSpawned()
    {
        base.LocalSpawned();
        EventSender.Track("player_start", TorvikAnalytics.GetPlayerData());
    }

    protected override void Spawned()
    {
        IsMultiplayer = true;
        base.Spawned();
        GameObject.Tag = IsLocal ? LocalTag : OthersTag;
        if (BodyCollider.Exists())
            BodyCollider.GameObject.Tag = GameObject.Tag;
        Get<IPlayerStatsSetter>()?.Setup(this);
    }

    [Rpc(From.InputAuthority, To.All)]
    private void EmptyBackpack() => Backpack.Clear();

    private void OnPickaxeUpgraded()
    {
        if (!this.IsOfFellow)
            PlayerParticles.Instance?.UpgradePickaxe();
        if (!IsMultiplayer && !this.IsOfFellow)
            Analytics.Player.SetUserData("level_pickaxe", PickaxeUpgrade.Level);
    }

    private void OnWeaponUpgraded()
    {
        if (!this.IsOfFellow)
            PlayerParticles.Instance?.UpgradeWeapon();
        if (!IsMultiplayer && !this.IsOfFellow)
            Analytics.Player.SetUserData("level_weapon", WeaponUpgrade.Level);
    }

    private void EndTween(VolumesAround volumes)
    {
        Movement.EnableCharacterController();
        Movement.Enabled = true;
        volumes.Leave();
    }
}
