using Torvik.Combat;

namespace Torvik.Skills;

/// <summary>What a skill can do on one of its levels.</summary>
/// <param name="Price">The price of getting there from the level before.</param>
/// <param name="Power">Multiplies what the weapon does, or the pickaxe for skills of digging.</param>
/// <param name="AbilityRange">Its radius, or its way.</param>
/// <param name="Cooldown">Seconds from one use to the next.</param>
/// <param name="Count">The number of whatever it sends out.</param>
/// <param name="Effect">Stays on the enemies that it hits.</param>
/// <param name="OwnEffect">Stays on the player.</param>
/// <param name="Requirements">Other skills that have to be known before it can be learned.</param>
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
