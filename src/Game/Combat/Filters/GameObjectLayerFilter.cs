namespace Torvik.Combat;

/// <summary>Passes objects on some layers.</summary>
public sealed class GameObjectLayerFilter : Component, IGameObjectFilter
{
    /// <summary>One bit for each layer.</summary>
    public uint Mask { get; set; }

    public bool IsPassing(GameObject candidate) => candidate.IsInLayer(Mask);
}
