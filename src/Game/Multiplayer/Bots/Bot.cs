using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>
/// A digger that the computer plays: in a match it takes the place of a player who hasn't come. It exists only in the
/// game that has called it. It has a player's body, eyes and hands and nothing more; the <see cref="TaskTree"/> beside
/// it decides what it does.
/// </summary>
public sealed class Bot : Component
{
    private const float LowHealth = .2f;
    private const float FlagSeconds = 2;
    private const float SampleSeconds = 1;
    private const float SecondsToLookRound = 1;

    private const float SecondsBetweenRests = 30;
    private const float SecondsBetweenCups = 5;
    private const float SecondsOfCalm = 12;
    private const float LostDistance = 4;
    private const int MostTimesLost = 3;

    private double _nexusAttacked = double.NegativeInfinity;
    private double _calmUntil;
    private double _drank = double.NegativeInfinity;
    private double _rested = double.NegativeInfinity;
    private double _gotDamage = double.NegativeInfinity;
    private float _damageTimer;
    private int _previousHealth;
    private int _fullHealth;
    private Vector3 _lostAt;
    private int _timesLost;

    /// <summary>Detects enemies that it can see.</summary>
    public required TriggerDetector EnemyDetector { get; init; }

    /// <summary>Detects rocks that it can see.</summary>
    public required TriggerDetector RockDetector { get; init; }

    /// <summary>Detects rocks that it is near enough to dig.</summary>
    public required TriggerDetector MiningDetector { get; init; }

    public int MinPotionsCount { get; set; } = 1;
    public int MaxPotionsCount { get; set; } = 3;

    [Runtime]
    public BotSkill Skill { get; set; } = BotSkill.Usual;

    [Runtime]
    public NavMeshMovement NavMeshMovement { get; private set; } = null!;

    [Runtime]
    public Backpack Backpack { get; private set; } = null!;

    [Runtime]
    public IDetectable Detectable { get; private set; } = null!;

    [Runtime]
    public IHealth Health { get; private set; } = null!;

    [Runtime]
    public PlayerAttack PlayerAttack { get; private set; } = null!;

    [Runtime]
    public TaskTree Mind { get; private set; } = null!;

    /// <summary>What it does at the moment, as its tasks say.</summary>
    [Runtime]
    public BotStates BotState { get; private set; }

    /// <summary>The part of its full health that it has lost in the last whole second.</summary>
    [Runtime]
    public float PercentDamage { get; private set; }

    [Runtime]
    public int HealPotionsLeft { get; private set; }

    /// <summary>The building that it defends; null if there is none.</summary>
    [Runtime]
    public IHealth? Nexus { get; private set; }

    public bool IsAnyPotionsLeft => HealPotionsLeft > 0;

    /// <summary>
    /// True if it can drink now. As with every player's tea, the next cup has to draw first, and a bot that has fainted
    /// can't drink.
    /// </summary>
    public bool CanDrink => IsAnyPotionsLeft && !Health.IsDead && Time.Now - _drank >= SecondsBetweenCups;

    /// <summary>True if somebody has struck it in the last two seconds.</summary>
    public bool IsGettingDamage => Time.Now - _gotDamage < FlagSeconds;

    /// <summary>
    /// True if the health of its nexus has changed in the last two seconds, and the bot hasn't found the place safe
    /// since then.
    /// </summary>
    public bool NexusIsAttacked => Time.Now >= _calmUntil && Time.Now - _nexusAttacked < FlagSeconds;

    /// <summary>True for a while after it has sat down to rest, so that it doesn't rest all evening.</summary>
    public bool HasRested => Time.Now - _rested < SecondsBetweenRests;

    public bool HasLowHealth => Health.Percent < LowHealth;

    public PlayerUpgradeNodeHolder CombatUpgrade => PlayerAttack.CombatUpgrade;
    public PlayerUpgradeNodeHolder MiningUpgrade => PlayerAttack.MiningUpgrade;

    public int Team => Get<ITeamMember>()?.Team ?? 0;

    /// <summary>How far it sees, in world units.</summary>
    public float SightRadius => EnemyDetector.Need<SphereCollider>().Radius;

    /// <param name="usePotion">False heals without taking one of its potions.</param>
    public void Heal(bool usePotion)
    {
        if (usePotion && !CanDrink)
            return;

        if (usePotion)
            (HealPotionsLeft, _drank) = (HealPotionsLeft - 1, Time.Now);
        Health.HealFully();
    }

    /// <summary>Lets it stand still and do nothing.</summary>
    public void StopBot()
    {
        Mind.IsPaused = true;
        NavMeshMovement.ToggleMovement(false);
    }

    public void StartBot()
    {
        Mind.IsPaused = false;
        NavMeshMovement.ToggleMovement(true);
    }

    /// <summary>
    /// Notes that it has tried in vain to get somewhere. A bot that can't get anywhere, because something has closed
    /// behind it, is brought back.
    /// </summary>
    public void LoseWay()
    {
        if (Vectors.FlatDistance(_lostAt, Transform.Position) > LostDistance)
            (_lostAt, _timesLost) = (Transform.Position, 0);
        if (++_timesLost < MostTimesLost)
            return;

        _timesLost = 0;
        Need<PlayerFacade>().OnPlayerOutOfTheMap();
    }

    public void SetBotState(BotStates botState) => BotState = botState;

    public void HaveRested() => _rested = Time.Now;

    /// <summary>Notes that no enemy is near the nexus: a stove also burns down by itself.</summary>
    public void GiveAllClear() => _calmUntil = Time.Now + SecondsOfCalm;

    public void NexusAttacked() => _nexusAttacked = Time.Now;

    /// <summary>Sets the building that it has to defend.</summary>
    public void Defend(IHealth? nexus)
    {
        Nexus?.ValueChanged -= NexusAttacked;
        Nexus = nexus;
        Nexus?.ValueChanged += NexusAttacked;
    }

    protected override void OnCreate()
    {
        NavMeshMovement = Need<NavMeshMovement>();
        Backpack = GetInChildren<Backpack>(inactive: true)!;
        Detectable = Need<IDetectable>();
        Health = Need<IHealth>();
        PlayerAttack = Need<PlayerAttack>();
        Mind = Need<TaskTree>();
        HealPotionsLeft = MaxPotionsCount;
    }

    protected override void OnStart()
    {
        Health.MaxValueChanged += HealIfStronger;
        Health.HealthChangedWithAmount += FeelDamage;
        HealPotionsLeft = Dice.Range(MinPotionsCount, MaxPotionsCount + 1);
        _previousHealth = _fullHealth = Health.MaxValue;
        Run(LookRound());
        Run(FindNexus());
    }

    protected override void OnDestroy()
    {
        Defend(null);
        Health.MaxValueChanged -= HealIfStronger;
        Health.HealthChangedWithAmount -= FeelDamage;
    }

    protected override void OnFrame()
    {
        _damageTimer += Time.Delta;
        if (_damageTimer < SampleSeconds)
            return;

        _damageTimer = 0;
        PercentDamage = Math.Max(0f, _previousHealth - Health.CurrentValue) / Health.MaxValue;
        _previousHealth = Health.CurrentValue;
    }

    /// <summary>Heals it if its full health has grown. That is reported again with every change of clothes.</summary>
    private void HealIfStronger()
    {
        if (Health.MaxValue != _fullHealth && !Health.IsDead)
            Health.HealFully();
        _fullHealth = Health.MaxValue;
    }

    private void FeelDamage(int change)
    {
        if (change < 0)
            _gotDamage = Time.Now;
    }

    // The map may still be loading.
    private IEnumerator<Wait> FindNexus()
    {
        while (Nexus is null)
        {
            yield return Wait.Seconds(SecondsToLookRound);
            Defend(Multiplayer.FindNexus.Of(this, isOwn: true)?.Health);
        }
    }

    /// <summary>Switches its eyes off and on, so that it notices enemies that were there before it.</summary>
    private IEnumerator<Wait> LookRound()
    {
        EnemyDetector.GameObject.Active = false;
        yield return Wait.Seconds(SecondsToLookRound);
        EnemyDetector.GameObject.Active = true;
    }
}
