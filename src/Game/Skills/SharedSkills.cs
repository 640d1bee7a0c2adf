/*
 * Sends a skill's id and level to all peers, where the copy of a fellow player looks it up in its
 * own collection and lets it loose.
 */
using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>Shows the skills of a digger to the others of a match.</summary>
public sealed partial class SharedSkills : NetworkBehaviour
{
    public required PlayerSkillsCollection Collection { get; init; }

    internal void Tell(PlayerAbilitySkill skill) => RPC_Show(skill.Id, skill.Level);

    /// <summary>
    /// An unknown id or a level without an entry does nothing; level 1 is Levels[0].
    /// </summary>
    [Rpc(From.InputAuthority, To.All)]
    private void Show(string id, int level)
    {
        if (
            this.IsOfFellow
            && Collection.Find(id) is { } skill
            && skill.Levels.ElementAtOrDefault(level - 1) is { } strength
        )
            skill.LetLoose(Need<PlayerFacade>(), strength);
    }
}
