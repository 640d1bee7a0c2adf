namespace Torvik.Skills;

/// <summary>A skill that has to be learned before another one, and its level.</summary>
public sealed record SkillRequirement(PlayerUpgradableSkill Skill, int Level = 1)
{
    public bool IsMet => Skill.Level >= Level;
}
