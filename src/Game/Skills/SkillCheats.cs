using Torvik.Hero;
using Velmora.DevMode;

namespace Torvik.Skills;

public static class SkillCheats
{
    /// <summary>Raises each skill by a level, and fills the belt with skills from a number on.</summary>
    [DebugWindowProperty("Learn Skills, hang from nr")]
    public static void Learn(int first = 1)
    {
        var skills = PlayerFacade.Instance!.Skills;
        foreach (var skill in skills.Collection.Everything)
            skills.UpgradeForFree(skill);
        foreach (var (slot, skill) in skills.Slots.Zip(skills.Collection.Skills.Skip(first - 1)))
            skills.Put(skill, slot);
    }
}
