namespace Torvik.Skills;

/// <summary>Where on the ground a skill works, or would work if it were let loose now.</summary>
public readonly record struct SkillArea(Vector3 Middle, float Radius)
{
    /// <summary>All that is near enough, wherever the player goes.</summary>
    public static SkillArea Around(SkillCast cast) => new(cast.Player.Transform.Position, cast.Level.AbilityRange);
}
