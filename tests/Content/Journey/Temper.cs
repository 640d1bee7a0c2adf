using Torvik.Content.Enemies.Tests;

namespace Torvik.Content.Journey.Tests;

/// <summary>What kind of player this is.</summary>
/// <param name="Manner">How the player fights in a camp.</param>
/// <param name="Skill">How well the player fights a boss: 0 hardly looks at the floor, 1 misses nothing.</param>
/// <param name="Thirst">The share of health at which the tea comes out.</param>
/// <param name="Rest">The share of health below which the player attacks nobody.</param>
/// <param name="Compares">
/// True if the player buys a larger backpack only when no tool is cheaper. Others take whatever is in front of them.
/// </param>
/// <param name="Improves">True if the player spends on gear and skills. Others learn that from defeats.</param>
/// <param name="Dawdling">
/// Seconds, on average, for which the player looks about before he goes for something else.
/// </param>
internal sealed record Temper(
    Manner Manner,
    float Skill,
    float Thirst,
    float Rest,
    bool Compares,
    bool Improves,
    float Dawdling
)
{
    public static readonly Temper Careful = new(
        Manner.Careful,
        .8f,
        Thirst: .45f,
        Rest: .8f,
        true,
        true,
        Dawdling: 1.5f
    );
    public static readonly Temper Average = new(
        Manner.Careful,
        .5f,
        Thirst: .3f,
        Rest: .5f,
        true,
        true,
        Dawdling: 1.2f
    );
    public static readonly Temper Careless = new(
        Manner.Heedless,
        .25f,
        Thirst: .15f,
        Rest: .25f,
        false,
        false,
        Dawdling: 1.2f
    );
}
