using Orlith;

namespace Torvik.Skills;

/// <summary>The saved state of a skill.</summary>
public sealed class PlayerSkillData
{
    [SerializeToJsonAs("isUnlocked")]
    public bool IsUnlocked { get; set; }

    [SerializeToJsonAs("level")]
    public int Level { get; set; }
}
