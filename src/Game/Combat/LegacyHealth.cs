using Torvik.Combat.Forces;
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>
/// The health of the player, of enemies and of things that can be broken. It has armour, block, a bar and numbers for
/// its hits, and it can be found by detectors. In a match one game decides over it. Hits that land in another game are
/// sent there, and all see what they do.
/// </summary>
public sealed partial class LegacyHealth : NetworkBehaviour, IDetectable, IHealth, IHittable, IMakeUndetectableForWhile
{
    /// <summary>Where numbers begin to rise, as a multiple of the bar's offset: just over the bar.</summary>
    private const float TextHeight = 1.1f;

    /// <summary>World units by which numbers fly off with the blow, so that they don't hide the attacker.</summary>
    private const float TextAside = 1;

    private const int ExposedFactor = 2;

    private HealthBlockSystem? _blockSystem;
    private EffectsHandler? _effects;
    private bool _isDetectable = true;
    private WorldHealthBar? _worldBar;
    private int _known;
    private bool _isDeathTold;
    private double _sparedUntil;
    private double _invincibleReadUntil;

    /// <summary>The health at first, which is also the full health.</summary>
    public int InitHealth { get; set; } = 100;

    [Networked]
    public partial int HitReduction { get; set; }

    /// <summary>True if hits on it don't charge the attacker's turbo mode.</summary>
    public bool NotLoadingTurboMode { get; set; }

    [Networked]
    public partial bool IsImmortal { get; set; }

    /// <summary>True if blows don't hit it at all, as if nobody stood there.</summary>
    [Runtime]
    public bool IsSpared { get; set; }

    /// <summary>True while its guard is down: each hit counts double.</summary>
    [Runtime]
    public bool IsExposed { get; set; }

    public PoolData? HealthBarPool { get; set; }
    public bool ShowBar { get; set; } = true;
    public bool ShowOnStart { get; set; } = true;
    public bool ReturnBarToPoolAfterDeath { get; set; } = true;

    /// <summary>The offset from the object to its bar.</summary>
    [Authored]
    public Vector3 BarOffset
    {
        get;
        set
        {
            field = value;
            _worldBar?.Offset = value;
        }
    }

    /// <summary>True if hits show their numbers.</summary>
    public bool ShowFloatingText { get; set; } = true;

    /// <summary>
    /// The colour and icon of special damage; each <see cref="Add(int, bool, bool, float)"/> says whether they count.
    /// </summary>
    public DamageTextLook DamageLook { get; set; } = new();

    public event Action<IDetectable>? DetectionChanged;

    /// <summary>
    /// Raised by every change that leaves no health, also if it was dead before; in a match once in a life.
    /// </summary>
    public event Action<IHealth>? Died;
    public event Action? ValueChanged;
    public event Action? MaxValueChanged;

    /// <summary>Raised with the whole change, even if the full health cut it off.</summary>
    public event Action<int>? HealthChangedWithAmount;
    public event Action? BeforeFullyHealed;
    public event Action? FullyHealed;
    public event Action? Revived;
    public event Action<HitResult>? HitEvent;
    public event Action<HitInfo>? HitInfoEvent;

    /// <summary>
    /// Raised once in a life, with the character that has dealt the last blow, as the deciding game names it. Null if
    /// there is none.
    /// </summary>
    public event Action<GameObject?>? Beaten;

    /// <summary>Raised when it has got a bar from the pool.</summary>
    public event Action<HealthBar>? OnGetBarFromPool;

    public WorldHealthBar WorldBar => _worldBar ?? Begin();

    [Networked(OnChanged = nameof(FollowMaximum))]
    public partial int MaxValue { get; private set; }

    [Networked(OnChanged = nameof(FollowValue))]
    public partial int CurrentValue { get; private set; }

    public bool IsDead => CurrentValue < 1;
    public bool IsFull => CurrentValue == MaxValue;
    public int MissingValue => MaxValue - CurrentValue;
    public float Percent => (float)CurrentValue / MaxValue;
    public bool IsInvincible => IsImmortal;
    public string DisplayValue => $"{CurrentValue}/{MaxValue}";
    public bool IsDetectable => _isDetectable && CurrentValue > 0;

    public HitResult OnHit(HitInfo info)
    {
        if (IsForShow(info) || IsSpared || info.Mercy > 0 && Time.Now < _sparedUntil || IsOfBeatenBoss(info))
            return new() { WasInvincible = true, HitObject = GameObject };
        if (!HasStateAuthority)
            return Send(info);

        _sparedUntil = Math.Max(_sparedUntil, Time.Now + info.Mercy);
        info = info with { Amount = _blockSystem!.Block(info.Amount, out var isBlocked) };
        var wasExposed = IsExposed;
        if (wasExposed)
            info = info with { Amount = info.Amount * ExposedFactor };
        var (withoutReduction, dealt) = Weigh(info);
        var (wasInvincible, wasDead) = (IsInvincible, IsDead);
        Add(-dealt);
        var result = new HitResult
        {
            DamageWithoutReduction = withoutReduction,
            DamageDealt = dealt,
            WasBlocked = isBlocked,
            WasCritical = info.IsCritical || wasExposed,
            WasInvincible = wasInvincible,
            WasKilled = IsDead,
            HitObject = GameObject,
        };
        var isLast = IsDead && !wasDead;
        Tell(result, info, isLast);
        if (IsSpawned)
            RPC_Show(SharedHit.Of(info), SharedResult.Of(result), isLast);
        if (!isBlocked && !wasInvincible)
            Stagger(info);
        return result;
    }

    /// <summary>Whether another game of the match decides what the blow does here.</summary>
    private bool IsForShow(HitInfo blow) =>
        blow.IsOfStaff && Object is { InputAuthority.IsNone: false } ? !HasStateAuthority : blow.IsForShow;

    /// <summary>
    /// Whether a hit comes from a beaten boss. A player should not faint after a victory because of things that still
    /// fly or lie about.
    /// </summary>
    private static bool IsOfBeatenBoss(HitInfo info) =>
        info.Offender is { IsDestroyed: false } offender
        && offender.Get<IBossIntro>() is not null
        && offender.Get<IHealth>() is { IsDead: true };

    public void SetBlockChance(float blockChance) => _blockSystem!.BlockChance = blockChance;

    public void SetInvincibility(bool value) => IsImmortal = value;

    public void Add(int amount) => Add(amount, useCustomColor: false, useCustomIcon: false);

    /// <param name="amount">The change; a negative one is damage.</param>
    /// <param name="useCustomColor">
    /// True if the numbers of this and of the next timed damage have the special colour.
    /// </param>
    /// <param name="useCustomIcon">The same for the special icon.</param>
    /// <param name="percentageAmount">A further part of the full health.</param>
    public void Add(int amount, bool useCustomColor, bool useCustomIcon, float percentageAmount = 0)
    {
        if (!HasStateAuthority)
            return;
        DamageLook.UsesColor = useCustomColor;
        DamageLook.UsesIcon = useCustomIcon;
        var delta = amount + PercentToValue(percentageAmount);
        var previous = CurrentValue;
        CurrentValue = Math.Min(previous + delta, MaxValue);
        if (previous <= 0 && CurrentValue >= 1)
            Revived?.Invoke();
        Settle(delta);
    }

    public void AddImmediately(int value, GameObject? author = null)
    {
        if (!HasStateAuthority)
            return;
        var wasDead = IsDead;
        CurrentValue = Math.Min(CurrentValue + value, MaxValue);
        if (value < 0)
            ShowText(new HitResult { DamageWithoutReduction = -value, DamageDealt = -value });
        Settle(value);
        if (!IsSpawned || !IsDead || wasDead)
            return;
        Beaten?.Invoke(author);
        RPC_Succumb(SharedHit.IdOf(author));
    }

    public void AddEffect(EffectInfo effect) => AddEffect(effect, author: null);

    /// <param name="blow">The blow that brings it.</param>
    public void AddEffect(EffectInfo effect, HitInfo blow)
    {
        if (!IsForShow(blow))
            AddEffect(effect, blow.Offender);
    }

    /// <param name="author">The character to blame for what the effect does.</param>
    public void AddEffect(EffectInfo effect, GameObject? author)
    {
        if (HasStateAuthority)
            Get<EffectsHandler>()?.TryAddEffect(effect, author: author);
        else
            RPC_TakeEffect(effect.Guid.ToString(), EffectsHandler.Strength, SharedHit.IdOf(author));
    }

    public void AddPercent(float percent) => Add(PercentToValue(percent));

    public void SetPercent(float percent) => Add(PercentToValue(percent) - CurrentValue);

    /// <summary>Heals it fully. In a match any player may heal another one, and the deciding game does it.</summary>
    public void HealFully()
    {
        if (!HasStateAuthority)
        {
            RPC_GetWell();
            return;
        }
        BeforeFullyHealed?.Invoke();
        Add(MissingValue);
        FullyHealed?.Invoke();
    }

    public void Kill() => Add(-(CurrentValue + HitReduction));

    public int PercentToValue(float percent) => (int)(MaxValue * percent);

    public void Setup(int maxValue, int currentValue)
    {
        var bar = WorldBar;
        (MaxValue, CurrentValue, _isDeathTold) = (maxValue, currentValue, false);
        MaxValueChanged?.Invoke();
        // A character that was never active gets a bar when it is activated.
        if (_blockSystem is not null)
            bar.Setup();
    }

    /// <param name="level">The level beside the bar.</param>
    public void Setup(int maxValue, int currentValue, int level)
    {
        WorldBar.Level = level;
        Setup(maxValue, currentValue);
    }

    /// <summary>Sets the health without raising events, for a character that is still being put together.</summary>
    public void SetupWithPercentage(int maxValue, float currentPercent)
    {
        MaxValue = maxValue;
        CurrentValue = PercentToValue(currentPercent);
        WorldBar.Setup();
    }

    public void SetMaxHealth(int value)
    {
        MaxValue = value;
        CurrentValue = Math.Min(CurrentValue, value);
        MaxValueChanged?.Invoke();
        WorldBar.ShowMaximum();
    }

    public void SetLevel(int level) => WorldBar.Level = level;

    /// <summary>Sets the colour for the numbers of special damage.</summary>
    public void SetCustomColor(Color color) => DamageLook.Color = color;

    /// <inheritdoc cref="SetCustomColor"/>
    public void SetCustomIcon(Sprite icon) => DamageLook.Icon = icon;

    /// <summary>Hides the bar for good.</summary>
    public void HideBar()
    {
        WorldBar.IsOffered = ShowBar = false;
        WorldBar.Toggle(false);
    }

    public void ToggleDetectable(bool value) => _isDetectable = value;

    public void MakeUndetectableForWhile(float seconds) => Hide(seconds).Forget();

    protected override void OnCreate()
    {
        _blockSystem = Get<HealthBlockSystem>() ?? GameObject.Add<HealthBlockSystem>();
        var bar = WorldBar;
        if (ShowBar)
            bar.Setup();
    }

    // The component for effects may have been created later.
    protected override void OnStart()
    {
        _effects = Get<EffectsHandler>();
        if (_effects is null)
            return;

        _effects.EffectAdded += ShareEffect;
        _effects.EffectRemoved += ShareEffectEnd;
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        // The game that has decided until now keeps its effects, and doesn't report their end.
        _effects?.EndShown();
        // The first player to come back to a match that all had left decides over it at once. Nobody tells his game
        // what happened to this health before.
        if (before.IsNone)
            ValueChanged?.Invoke();
    }

    // Detectors that know it look again.
    protected override void OnDisable() => MakeUndetectableForWhile(0);

    protected override void OnDestroy()
    {
        if (_effects is not null)
        {
            _effects.EffectAdded -= ShareEffect;
            _effects.EffectRemoved -= ShareEffectEnd;
        }
        WorldBar.Return();
    }

    /// <summary>Begins when it is created, or earlier if a spawner sets it up before that.</summary>
    private WorldHealthBar Begin()
    {
        // In a match it may have come with the health that it had.
        if (MaxValue == 0)
            MaxValue = CurrentValue = InitHealth;
        _worldBar = new WorldHealthBar(this, Transform)
        {
            Pool = HealthBarPool,
            Offset = BarOffset,
            IsOffered = ShowBar,
            ShowOnStart = ShowOnStart,
        };
        _worldBar.Got += bar => OnGetBarFromPool?.Invoke(bar);
        return _worldBar;
    }

    private async Job Hide(float seconds)
    {
        ChangeDetectable(false);
        await Seconds(seconds);
        ChangeDetectable(true);
    }

    private void ChangeDetectable(bool value)
    {
        _isDetectable = value;
        DetectionChanged?.Invoke(this);
    }

    /// <summary>Sends a hit to the game that decides: only that one can apply it.</summary>
    private HitResult Send(HitInfo info)
    {
        RPC_TakeHit(SharedHit.Of(info));
        var (withoutReduction, dealt) = Weigh(info);
        return new HitResult
        {
            DamageWithoutReduction = withoutReduction,
            DamageDealt = dealt,
            WasCritical = info.IsCritical,
            WasInvincible = IsInvincible,
            HitObject = GameObject,
        };
    }

    /// <summary>
    /// Calculates the damage. In a match a blow may take a part of the full health, whatever the protection is.
    /// </summary>
    private (int WithoutReduction, int Dealt) Weigh(HitInfo info)
    {
        var (withoutReduction, dealt) = DamageRule.Calculate(info, HitReduction, IsInvincible);
        var part = IsSpawned ? PercentToValue(info.PercentAmount) : 0;
        return (withoutReduction + part, dealt + part);
    }

    [Rpc(From.All, To.StateAuthority)]
    private void TakeHit(SharedHit hit) => OnHit(hit.In(Runner!));

    [Rpc(From.All, To.StateAuthority)]
    private void GetWell() => HealFully();

    [Rpc(From.All, To.StateAuthority)]
    private void TakeEffect(string guid, float strength, uint author)
    {
        if (FindEffect(guid) is { } effect)
            _effects?.TryAddEffect(effect, strength, Runner!.Find(author)?.GameObject);
    }

    private void ShareEffect(EffectInfo effect) => ShareEffect(effect, isOn: true);

    private void ShareEffectEnd(EffectInfo effect) => ShareEffect(effect, isOn: false);

    private void ShareEffect(EffectInfo effect, bool isOn)
    {
        if (IsSpawned && HasStateAuthority)
            RPC_ShowEffect(effect.Guid.ToString(), isOn);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void ShowEffect(string guid, bool isOn)
    {
        if (!HasStateAuthority && FindEffect(guid) is { } effect)
            _effects?.Show(effect, isOn);
    }

    private static EffectInfo? FindEffect(string guid) =>
        Guid.TryParse(guid, out var known) ? Assets.Find(known) as EffectInfo : null;

    /// <summary>Reports that it has died of an effect that was already on it.</summary>
    [Rpc(From.StateAuthority, To.All)]
    private void Succumb(uint author)
    {
        if (!HasStateAuthority)
            Beaten?.Invoke(Runner!.Find(author)?.GameObject);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void Show(SharedHit hit, SharedResult result, bool isLast)
    {
        if (!HasStateAuthority)
            Tell(result.On(GameObject), hit.In(Runner!), isLast);
    }

    private void Tell(HitResult result, HitInfo info, bool isLast)
    {
        HitEvent?.Invoke(result);
        ShowText(result, info);
        HitInfoEvent?.Invoke(info);
        if (isLast)
            Beaten?.Invoke(info.Offender);
    }

    // The game that decides has already reported the change.
    private void FollowValue()
    {
        var delta = CurrentValue - _known;
        _known = CurrentValue;
        if (HasStateAuthority)
            return;
        if (_isDeathTold && !IsDead)
            Revived?.Invoke();
        Settle(delta);
    }

    private void FollowMaximum()
    {
        if (HasStateAuthority)
            return;
        MaxValueChanged?.Invoke();
        WorldBar.ShowMaximum();
    }

    private void Settle(int delta)
    {
        HealthChangedWithAmount?.Invoke(delta);
        ValueChanged?.Invoke();
        if (ShowBar)
            WorldBar.ShowValue();
        var isTold = _isDeathTold && IsSpawned;
        _isDeathTold = IsDead;
        if (IsDead && !isTold)
            Die();
    }

    private void Die()
    {
        Died?.Invoke(this);
        DetectionChanged?.Invoke(this);
        if (ReturnBarToPoolAfterDeath)
            WorldBar.ReturnOfFallen();
    }

    private void Stagger(HitInfo info)
    {
        if (info.KnockBack > 0 && info.Source.Exists())
            PushBackUtility.Push(GameObject, info.Source.Transform.Position, info.KnockBack);
        if (info.Stun > 0)
            StunUtility.Stun(GameObject, info.Stun);
    }

    private void ShowText(HitResult result, HitInfo info = default)
    {
        if (!ShowFloatingText)
            return;
        // With a quick weapon, each blow would show the same word over the last one.
        if (result is { WasInvincible: true, WasBlocked: false })
        {
            if (Time.Now < _invincibleReadUntil)
                return;
            _invincibleReadUntil = Time.Now + FloatingText.Duration;
        }

        var aside = info.Source.Exists()
            ? (Transform.Position - info.Source.Transform.Position).Flat().Normalized() * TextAside
            : default;
        var text = DamageText.Of(result, DamageLook);
        if (result is { WasBlocked: false, DamageDealt: > 0 })
            text = text with { Icon = text.Icon ?? info.Icon, Color = info.NumberColor ?? text.Color };
        text.Show(Transform, BarOffset * TextHeight + aside);
    }
}
