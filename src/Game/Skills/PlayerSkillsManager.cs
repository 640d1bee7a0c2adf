using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>The skills that the player has learned, the belt with their places, and their use.</summary>
public sealed class PlayerSkillsManager : Component
{
    private readonly Dictionary<PlayerAbilitySkill, double> _readyAt = [];
    private PlayerFacade _player = null!;

    public required PlayerSkillsCollection Collection { get; init; }

    /// <summary>The price in gems of each place on the belt; 0 for places that the player has from the start.</summary>
    public required IReadOnlyList<int> SlotPrices { get; init; }

    [Runtime]
    public IReadOnlyList<SkillSlot> Slots { get; private set; } = [];

    /// <summary>Raised when something was learned, bought or moved to another place.</summary>
    public event Action? Changed;

    /// <summary>Raised for a new skill, or a higher level of one.</summary>
    public event Action? Learned;

    /// <summary>
    /// Learns a skill or raises it. The first time, it also gets a place on the belt if there is one.
    /// </summary>
    public bool Upgrade(PlayerUpgradableSkill skill)
    {
        var isNew = !skill.IsUnlocked;
        if (!skill.Upgrade())
            return false;

        OnLearned(skill, isNew);
        return true;
    }

    /// <summary>The same as a gift, whatever would have to be learned before.</summary>
    public void UpgradeForFree(PlayerUpgradableSkill skill)
    {
        if (skill.Level >= skill.MaxLevel)
            return;

        var isNew = !skill.IsUnlocked;
        skill.UpgradeForFree();
        OnLearned(skill, isNew);
    }

    /// <summary>
    /// Takes a level away. Without a level the skill counts as never learned, and its place on the belt is free.
    /// </summary>
    public void Downgrade(PlayerUpgradableSkill skill)
    {
        var place = Slots.FirstOrDefault(slot => slot.Skill == skill);
        skill.Downgrade();
        if (!skill.IsUnlocked)
            place?.Skill = null;
        Changed?.Invoke();
    }

    /// <summary>
    /// Puts a skill on a place of the belt. If another one is there, it gets the place that this skill leaves.
    /// </summary>
    public void Put(PlayerAbilitySkill skill, SkillSlot slot)
    {
        if (slot.IsLocked || !skill.IsUnlocked || slot.Skill == skill)
            return;

        if (Slots.FirstOrDefault(other => other.Skill == skill) is { } before)
            before.Skill = slot.Skill;
        Hang(skill, slot);
        Changed?.Invoke();
    }

    public bool Buy(SkillSlot slot)
    {
        if (!slot.IsLocked || !_player.Gems.CanAfford(slot.Price))
            return false;

        DataSaveManager.Instance.Together(() =>
        {
            _player.Gems.RemoveWithReverseAnimation(slot.Price);
            slot.IsLocked = false;
        });
        Analytics.Economy.VirtualCurrencyPayment("skill_slot", "upgrade", 1, slot.Price, _player.Gems.Id);
        Changed?.Invoke();
        return true;
    }

    /// <summary>Seconds until the skill can be used again.</summary>
    public float GetRest(PlayerAbilitySkill skill) => (float)Math.Max(0, _readyAt.GetValueOrDefault(skill) - Time.Now);

    /// <summary>Whether it has rested, and nothing holds the player.</summary>
    public bool IsReady(PlayerAbilitySkill skill) =>
        GetRest(skill) <= 0 && _player is { Health.IsDead: false, Control.IsLocked: false };

    /// <returns>Whether a skill was used.</returns>
    public bool Use(SkillSlot slot)
    {
        if (slot.Skill is not { Current: { } level } skill || !IsReady(skill))
            return false;

        _readyAt[skill] = Time.Now + level.Cooldown;
        skill.LetLoose(_player, level);
        Get<SharedSkills>()?.Tell(skill);
        return true;
    }

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        Slots = [.. SlotPrices.Select((price, index) => new SkillSlot(index + 1, price, Collection))];
        foreach (var habit in Collection.Habits)
            habit.Activate();
    }

    private void OnLearned(PlayerUpgradableSkill skill, bool isNew)
    {
        if (
            isNew
            && skill is PlayerAbilitySkill ability
            && Slots.FirstOrDefault(static slot => slot.IsFree) is { } free
        )
            Hang(ability, free);
        Changed?.Invoke();
        Learned?.Invoke();
    }

    private static void Hang(PlayerAbilitySkill skill, SkillSlot slot)
    {
        slot.Skill = skill;
        skill.ReportEquipped();
    }
}

public static class PlayerSkills
{
    extension(PlayerFacade player)
    {
        public PlayerSkillsManager Skills => player.Get<PlayerSkillsManager>()!;
    }
}
