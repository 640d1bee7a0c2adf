/*
 * Filters one list of knacks by their present state, anew on each read.
 */
namespace Torvik.Skills.Knacks;

/// <summary>Knacks that are offered together.</summary>
public sealed class SkillsCollection : ConfigAsset
{
    public IReadOnlyList<PlayerDependentSkill> Skills { get; set; } = [];

    /// <summary>
    /// Also counts active knacks already at their UseCount, which NotMaxedAvailableSkills leaves
    /// out.
    /// </summary>
    public bool IsAnySkillAvailable => Skills.Any(static skill => skill.IsAvailable);

    public IEnumerable<PlayerDependentSkill> ActiveSkills => Skills.Where(static skill => skill.IsActive);

    public IEnumerable<PlayerDependentSkill> NotMaxedAvailableSkills => Skills.Where(static skill => skill.IsOnOffer);

    /// <returns>Knacks in random order; fewer if there aren't enough.</returns>
    public IReadOnlyList<PlayerDependentSkill> GetRandomNotMaxedAvailableSkills(int amount) =>
        [.. Dice.Pick(NotMaxedAvailableSkills, amount)];

    public void DeactivateAllSkills()
    {
        // Deactivate changes what the lazy filter tests, but not the list itself, so the loop can
        // go on.
        foreach (var skill in ActiveSkills)
            skill.Deactivate();
    }
}
