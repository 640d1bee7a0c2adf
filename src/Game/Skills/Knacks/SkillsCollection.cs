namespace Torvik.Skills.Knacks;

/// <summary>Knacks that are offered together.</summary>
public sealed class SkillsCollection : ConfigAsset
{
    public IReadOnlyList<PlayerDependentSkill> Skills { get; set; } = [];

    /// <returns>As many as there are, in any order.</returns>
    public IReadOnlyList<PlayerDependentSkill> GetRandomNotMaxedAvailableSkills(int amount)
    {
        var offered = Skills.Where(static skill => skill.IsOnOffer).ToList();
        Dice.Shuffle(offered);
        return [.. offered.Take(amount)];
    }

    public void DeactivateAllSkills()
    {
        foreach (var skill in Skills.Where(static skill => skill.IsActive))
            skill.Deactivate();
    }
}
