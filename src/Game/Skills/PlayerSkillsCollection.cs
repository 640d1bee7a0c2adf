namespace Torvik.Skills;

public sealed class PlayerSkillsCollection : ConfigAsset
{
    /// <summary>For the belt.</summary>
    public IReadOnlyList<PlayerAbilitySkill> Skills { get; set; } = [];

    /// <summary>Those that work by themselves.</summary>
    public IReadOnlyList<PlayerModifyUpgradeSkill> Habits { get; set; } = [];

    /// <summary>No longer taught. Whoever knows one is paid for it.</summary>
    public IReadOnlyList<PlayerUpgradableSkill> Retired { get; set; } = [];

    public IEnumerable<PlayerUpgradableSkill> Everything => Skills.Concat<PlayerUpgradableSkill>(Habits);

    public bool IsAnySkillUnlocked => Everything.Any(static skill => skill.IsUnlocked);

    /// <summary>What is known and can still be raised.</summary>
    public IEnumerable<PlayerUpgradableSkill> NotMaxedUnlockedSkills =>
        Everything.Where(static skill => skill.IsUnlocked && skill.Level < skill.MaxLevel);

    /// <returns>As many as there are, in any order.</returns>
    public IReadOnlyList<PlayerUpgradableSkill> GetRandomNotMaxedUnlockedSkills(int amount) =>
        [.. Dice.Pick(NotMaxedUnlockedSkills, amount)];

    public IEnumerable<PlayerAbilitySkill> GetSkills(SkillKind kind) => Skills.Where(skill => skill.Kind == kind);

    /// <returns>Null for a skill that this game doesn't have.</returns>
    public PlayerAbilitySkill? Find(string id) => Skills.FirstOrDefault(skill => skill.Id == id);
}
