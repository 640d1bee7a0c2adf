using Torvik.Hero;
using Torvik.Skills;

namespace Torvik.Content.Journey.Tests;

internal static class Belt
{
    /// <summary>Uses every skill that is ready as soon as there is something to hit.</summary>
    public static void UseSkills(this PlayerFacade player, SkillKind kind)
    {
        if (!player.IsAttacking)
            return;

        foreach (var slot in player.Skills.Slots)
            if (slot.Skill?.Kind == kind)
                player.Skills.Use(slot);
    }
}
