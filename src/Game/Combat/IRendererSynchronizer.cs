namespace Torvik.Combat;

/// <summary>Lends its colours to the effects of those who strike it.</summary>
public interface IRendererSynchronizer
{
    void Synchronize(ISynchronizableRenderer renderer);
}

/// <summary>Shows effects in the colours of the thing that it strikes.</summary>
public interface ISynchronizableRenderer
{
    void SynchronizeMaterialPropertyBlocks(Color color);
}
