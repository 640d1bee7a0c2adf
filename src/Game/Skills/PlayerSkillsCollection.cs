namespace Torvik.Skills;

public sealed class PlayerSkillsCollection : ConfigAsset
{
    public IReadOnlyList<PlayerAbilitySkill> Skills { get; set; } = [];

    /// <returns>Null for a skill that this game doesn't have.</returns>
    public PlayerAbilitySkill? Find(string id) => Skills.FirstOrDefault(skill => skill.Id == id);
}
