namespace Torvik.Skills;

public sealed class PlayerSkillsCollection : ConfigAsset
{
    /// <summary>The skills for the belt.</summary>
    public IReadOnlyList<PlayerAbilitySkill> Skills { get; set; } = [];

    /// <summary>The habits, which work by themselves.</summary>
    public IReadOnlyList<PlayerModifyUpgradeSkill> Habits { get; set; } = [];

    /// <summary>Skills that are no longer taught. Players who know one are paid for it.</summary>
    public IReadOnlyList<PlayerUpgradableSkill> Retired { get; set; } = [];

    public IEnumerable<PlayerUpgradableSkill> Everything => Skills.Concat<PlayerUpgradableSkill>(Habits);

    public bool IsAnySkillUnlocked => Everything.Any(static skill => skill.IsUnlocked);

    /// <summary>Skills that the player has learned and can still raise.</summary>
    public IEnumerable<PlayerUpgradableSkill> NotMaxedUnlockedSkills =>
        Everything.Where(static skill => skill.IsUnlocked && skill.Level < skill.MaxLevel);

    /// <returns>Skills in random order; fewer if there aren't enough.</returns>
    public IReadOnlyList<PlayerUpgradableSkill> GetRandomNotMaxedUnlockedSkills(int amount) =>
        [.. Dice.Pick(NotMaxedUnlockedSkills, amount)];

    public IEnumerable<PlayerAbilitySkill> GetSkills(SkillKind kind) => Skills.Where(skill => skill.Kind == kind);

    /// <returns>Null if this game has no such skill.</returns>
    public PlayerAbilitySkill? Find(string id) => Skills.FirstOrDefault(skill => skill.Id == id);
}
