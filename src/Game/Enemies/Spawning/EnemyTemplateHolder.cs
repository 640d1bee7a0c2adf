using Torvik.Enemies.Specials;

namespace Torvik.Enemies.Spawning;

/// <summary>The kinds of enemies that a caller can call.</summary>
public interface IEnemyTemplateHolder
{
    IReadOnlyList<IEnemyTemplate> Templates { get; }
}

/// <inheritdoc/>
public sealed class EnemyTemplateHolder : Component, IEnemyTemplateHolder
{
    public required IReadOnlyList<IEnemyTemplate> Templates { get; init; }

    /// <summary>Chooses any of them, for <see cref="SummonAttack.Minion"/>.</summary>
    public EnemyTemplate Choose(EnemyTemplate caller)
    {
        var chosen = Templates[Dice.Range(0, Templates.Count)];
        return chosen as EnemyTemplate ?? EnemyTemplate.Of(chosen, chosen.Stats);
    }
}
