namespace Torvik.Skills;

/// <summary>A skill that has to be known before another one, and how well.</summary>
public sealed record SkillRequirement(PlayerUpgradableSkill Skill, int Level = 1)
{
    public bool IsMet => Skill.Level >= Level;
}
