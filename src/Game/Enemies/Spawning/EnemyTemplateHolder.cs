namespace Torvik.Enemies.Spawning;

/// <summary>Whom somebody can call.</summary>
public interface IEnemyTemplateHolder
{
    IReadOnlyList<IEnemyTemplate> Templates { get; }
}

/// <inheritdoc/>
public sealed class EnemyTemplateHolder : Component, IEnemyTemplateHolder
{
    public required IReadOnlyList<IEnemyTemplate> Templates { get; init; }
}
