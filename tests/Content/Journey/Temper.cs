using Torvik.Content.Enemies.Tests;

namespace Torvik.Content.Journey.Tests;

/// <summary>What kind of player somebody is.</summary>
/// <param name="Manner">In a camp.</param>
/// <param name="Skill">Before a boss: 0 hardly looks at the floor, 1 misses nothing.</param>
/// <param name="Thirst">The share of health at which the tea comes out.</param>
/// <param name="Rest">The share of health below which nobody is attacked.</param>
/// <param name="Improves">Spends on gear and skills.</param>
internal sealed record Temper(Manner Manner, float Skill, float Thirst, float Rest, bool Improves)
{
    public static readonly Temper Careful = new(Manner.Careful, Skill: .8f, Thirst: .45f, Rest: .8f, Improves: true);
    public static readonly Temper Average = new(Manner.Careful, Skill: .5f, Thirst: .3f, Rest: .5f, Improves: true);
    public static readonly Temper Careless = new(Manner.Bold, Skill: .25f, Thirst: .15f, Rest: .25f, Improves: false);
}
