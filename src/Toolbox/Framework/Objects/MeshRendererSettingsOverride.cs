namespace Velmora;

/// <summary>Decides whether the models on its object and below it cast a shadow.</summary>
public sealed class MeshRendererSettingsOverride : Component
{
    public bool CastsShadow { get; init; }

    /// <summary>
    /// Whether the models never move or change, so that a <see cref="StaticBatchingRoot"/> can draw them.
    /// </summary>
    public bool IsStaticBatchRoot { get; init; }

    protected override void OnCreate()
    {
        foreach (var renderer in GetAllInChildren<MeshRenderer>())
            renderer.CastsShadow = CastsShadow;
        if (IsStaticBatchRoot)
            GameObject.Add(new StaticBatchingRoot());
    }
}
