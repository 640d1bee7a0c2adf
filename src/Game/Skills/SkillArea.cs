namespace Torvik.Skills;

/// <summary>The ground on which a skill works, or would work if it were used now.</summary>
public readonly record struct SkillArea(Vector3 Middle, float Radius)
{
    /// <summary>The ground round the player, wherever he goes.</summary>
    public static SkillArea Around(SkillCast cast) => new(cast.Player.Transform.Position, cast.Level.AbilityRange);
}
