/*
 * Turns the player's base numbers, upgrades and gear into the values that his movement, combat,
 * mining and health work with. Base values and equipment modifiers go into Statistics; Apply takes
 * a resulting value by its id and hands it to the component concerned. Any change in a slot, or of
 * the tool in the hand, adds up the gear again. During the first seconds, each new full health
 * also sets the current health again, from the share that was read at the start.
 */
using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Statistics;
using Torvik.Ui;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero.Stats;

/// <summary>The player's numbers: those that he begins with, his upgrades, and what he wears.</summary>
public sealed class PlayerStatisticsHandler : StatisticHandler
{
    /// <summary>
    /// Seconds in which items still arrive. Until then, a higher full health keeps the saved part of it.
    /// </summary>
    private const float SecondsToDress = 3;

    /// <summary>
    /// Damage and MiningDamage are not listed, because their base values come from the upgrade
    /// holders and not from the default stats.
    /// </summary>
    private static readonly string[] GivenNumbers =
    [
        StatsNames.Hp,
        StatsNames.Armor,
        StatsNames.Speed,
        StatsNames.AttackSpeed,
        StatsNames.Range,
        StatsNames.CriticalChance,
        StatsNames.BlockChance,
        StatsNames.KnockBack,
        StatsNames.MiningSpeed,
    ];

    private Animator? _animator;
    private PlayerMovement _movement = null!;
    private PlayerCombat _combat = null!;
    private PlayerMining _mining = null!;
    private PlayerAttack _attack = null!;
    private PlayerInventory? _inventory;
    private PlayerHealthSaver? _saver;
    private PlayerHealthPresenterController? _bar;
    /// <summary>
    /// While this is false, ChangeFullHealth sets the current health along with the full one.
    /// InitializeHealth ends that phase for good.
    /// </summary>
    private bool _isHealthInitialized;
    private float _firstShareOfHealth = 1;

    /// <summary>Screen modes in which the health bar may be seen.</summary>
    public IReadOnlyList<UiAnimState> StatesAllowedToShowBar { get; set; } = [];

    /// <summary>Screen modes in which the bar is always seen.</summary>
    public IReadOnlyList<UiAnimState> StatesForcingToShow { get; set; } = [];

    /// <summary>
    /// Read whenever gear is added up. Setting it recalculates nothing by itself, so a new config
    /// shows in the statistics only after the next change of gear or tool.
    /// </summary>
    public PlayerStatsModificationConfig Modification { get; set; } = new();

    protected override bool IsEnemy => false;

    public void HealFully()
    {
        Health.HealFully();
        _bar?.RefreshPresenter();
    }

    /// <param name="percent">The percentage of the full health, from 0 to 100.</param>
    public void HealPercent(float percent)
    {
        Health.HealPercent(percent);
        _bar?.RefreshPresenter();
    }

    /// <summary>The damage of a blow with a tool, also while the other one is in the hand.</summary>
    public int DamageWith(ToolType tool)
    {
        var isMining = tool == ToolType.Pickaxe;
        // Without an inventory there is no gear to exchange, so the total that Apply stored last
        // is the answer.
        if (_inventory is null)
            return isMining ? _mining.TotalDamage : _combat.TotalDamage;
        var gear = PlayerGearStats.Of(_inventory.Controller, tool, Modification.Share);
        var all = Statistics.GetStatistic(isMining ? StatsNames.MiningDamage : StatsNames.Damage)!;
        var ofTool = isMining
            ? gear.MiningDamage * Modification.PickaxeDamageMultiplier
            : gear.Damage * Modification.WeaponDamageMultiplier;
        // The total contains the gear's part for the tool in the hand. That part is taken out and
        // the one for the requested tool put in: of 50 in all with 20 from equipment, a tool that
        // gives 35 makes 50 - 20 + 35 = 65. This holds only as long as equipment is a plain addend
        // of the total.
        return Whole(all.ModifiedValue - all.GetModificator(ModificatorCollection.Equipment)!.Value + ofTool);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _animator = Get<Animator>();
        _movement = Need<PlayerMovement>();
        _combat = Need<PlayerCombat>();
        _mining = Need<PlayerMining>();
        _attack = Need<PlayerAttack>();
        _inventory = Get<PlayerInventory>();
        _saver = Get<PlayerHealthSaver>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // A player who comes back into a match has the health that he had there.
        _firstShareOfHealth = _movement.IsSpawned ? Health.Percent : _saver?.SavedPercent ?? 1;
        // The share of health must be known before this line, since the gear's Hp can already lead
        // to ChangeFullHealth, which uses it.
        FollowInventory();
        SetBaseValues();
        _combat.UpgradeHolder.LevelChanged += OnWeaponLevelChanged;
        _mining.UpgradeHolder.LevelChanged += OnPickaxeLevelChanged;
        _bar = new PlayerHealthPresenterController(this, Need<IHealthPresenter>(), Health);
        // Not awaited, so OnStart ends while the wait goes on. The bar has to exist by now,
        // because the job uses it afterwards without a check for null.
        InitializeHealth().Forget();
    }

    protected override void OnDestroy()
    {
        _bar?.Dispose();
        if (_inventory is null || _bar == null)
            return;
        _combat.UpgradeHolder.LevelChanged -= OnWeaponLevelChanged;
        _mining.UpgradeHolder.LevelChanged -= OnPickaxeLevelChanged;
        _inventory.HandSwitch.Changed -= OnHandSwitched;
        foreach (var slot in _inventory.Controller.Slots)
        {
            slot.ItemChanged -= OnItemChanged;
            slot.StatsChanged -= OnItemChanged;
        }
    }

    protected override void Apply(float value, string id)
    {
        // An id without a case, such as Armor or BlockChance, is passed to no component here; its
        // value stays in Statistics.
        switch (id)
        {
            case StatsNames.Damage:
                _combat.TotalDamage = Whole(value);
                break;
            case StatsNames.MiningDamage:
                _mining.TotalDamage = Whole(value);
                break;
            case StatsNames.Hp:
                ChangeFullHealth(Whole(value));
                break;
            case StatsNames.Speed:
                // Several effects may slow him at once.
                _movement.TotalMoveSpeed = Math.Max(0, value);
                // A player without speed stands frozen in the middle of a step.
                _animator?.Enabled = value > 0;
                break;
            case StatsNames.CriticalChance:
                _combat.CriticalChance = value;
                break;
            case StatsNames.KnockBack:
                _combat.KnockBack = value;
                break;
            case StatsNames.Range:
                _combat.Range = value;
                break;
            // The copy of another player strikes as fast as he does; his own game reports that.
            case StatsNames.AttackSpeed or StatsNames.MiningSpeed when !_movement.HasInputAuthority:
                break;
            // Reached only with input authority: the guarded case above covers both speeds and is
            // tried first, so it must stay above these two.
            case StatsNames.AttackSpeed:
                _combat.TotalAttackSpeed = value;
                _attack.RefreshAnimatorAttackSpeed();
                break;
            case StatsNames.MiningSpeed:
                _mining.TotalMiningSpeed = value;
                _attack.RefreshAnimatorAttackSpeed();
                break;
        }
    }

    private void FollowInventory()
    {
        if (_inventory is null)
            return;
        _inventory.HandSwitch.Changed += OnHandSwitched;
        foreach (var slot in _inventory.Controller.Slots)
        {
            slot.ItemChanged += OnItemChanged;
            slot.StatsChanged += OnItemChanged;
        }
        // The events tell only of later changes. This call counts what is already in the slots.
        OnItemChanged();
    }

    private void SetBaseValues()
    {
        foreach (var id in GivenNumbers)
            Statistics.SetStatValue(id, StatisticsCollection.Instance.GetDefaultStat(id));
        // The handlers are called directly to set the base for the present level, as LevelChanged
        // reports only the levels that follow.
        OnWeaponLevelChanged();
        OnPickaxeLevelChanged();
    }

    private async Job InitializeHealth()
    {
        await RealSeconds(SecondsToDress);
        // From now on, a change of gear no longer resets the current health to the first share.
        _isHealthInitialized = true;
        _bar!.RefreshHealthVisibility();
    }

    private void OnWeaponLevelChanged() => Statistics.SetStatValue(StatsNames.Damage, _combat.UpgradeHolder.Value);

    private void OnPickaxeLevelChanged() =>
        Statistics.SetStatValue(StatsNames.MiningDamage, _mining.UpgradeHolder.Value);

    private void OnHandSwitched(ToolType tool)
    {
        // With empty hands the modifiers of the last tool stay: going from the pickaxe to None
        // keeps the pickaxe's numbers until another tool is taken.
        if (tool != ToolType.None)
            OnItemChanged();
    }

    private void OnItemChanged()
    {
        // This has to come before the gear is added up, so that the sum is made from the backpack
        // slot as Lend leaves it.
        if (Modification.Share < 1)
            _inventory!.Controller.BackpackSlot.Lend(Modification.Share);
        var gear = PlayerGearStats.Of(
            _inventory!.Controller,
            _inventory.HandSwitch.CurrentToolType,
            Modification.Share
        );
        // The whole set is written at each change, whichever slot caused it, so an item that is
        // taken off needs no step of its own to undo its numbers.
        Statistics.SetEquMod(StatsNames.Armor, gear.Armor);
        Statistics.SetEquMod(StatsNames.Hp, gear.Hp);
        Statistics.SetEquMod(StatsNames.Speed, gear.Speed);
        Statistics.SetEquMod(StatsNames.CriticalChance, gear.CriticalChance);
        // DamageWith applies the same multipliers when it exchanges the gear's part, so a change
        // to this formula, or to the one for mining, belongs there too.
        Statistics.SetEquMod(StatsNames.Damage, gear.Damage * Modification.WeaponDamageMultiplier);
        Statistics.SetEquMod(StatsNames.BlockChance, gear.BlockChance);
        Statistics.SetEquMod(StatsNames.KnockBack, gear.KnockBack);
        Statistics.SetEquMod(StatsNames.Range, gear.Range);
        Statistics.SetEquMod(StatsNames.AttackSpeed, gear.AttackSpeed);
        Statistics.SetEquMod(StatsNames.MiningSpeed, gear.MiningSpeed);
        Statistics.SetEquMod(StatsNames.MiningDamage, gear.MiningDamage * Modification.PickaxeDamageMultiplier);
    }

    private void ChangeFullHealth(int value)
    {
        // Items arrive one by one and each may raise the full health. With a first share of .5, a
        // full health of 100 gives 50, and 140 a moment later gives 70 rather than leaving 50.
        if (!_isHealthInitialized)
            Health.SetupWithPercentage(value, _firstShareOfHealth);
        // This comes last, because it updates the bar.
        Health.SetMaxHealth(value);
    }
}
