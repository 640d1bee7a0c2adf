using Torvik.Combat;

namespace Torvik.Skills;

/// <summary>The numbers of a skill on one of its levels.</summary>
/// <param name="Price">The price of the step from the level before.</param>
/// <param name="Power">A factor on the damage of the weapon, or on that of the pickaxe for skills of digging.</param>
/// <param name="AbilityRange">Its radius, or the length of its way.</param>
/// <param name="Cooldown">Seconds from one use to the next.</param>
/// <param name="Count">The number of things that it sends out.</param>
/// <param name="Effect">An effect on the enemies that it hits.</param>
/// <param name="OwnEffect">An effect on the player.</param>
/// <param name="Requirements">Other skills that have to be learned before this level.</param>
public sealed record PlayerAbilityLevel(
    int Price,
    float Power,
    float AbilityRange,
    float Cooldown,
    int Count = 1,
    EffectInfo? Effect = null,
    EffectInfo? OwnEffect = null,
    IReadOnlyList<SkillRequirement>? Requirements = null
);
