namespace Velmora;

/// <summary>Decides for all models of a tree whether they cast a shadow.</summary>
public sealed class MeshRendererSettingsOverride : Component
{
    public bool CastsShadow { get; init; }

    /// <summary>They never move or change, so a <see cref="StaticBatchingRoot"/> draws them.</summary>
    public bool IsStaticBatchRoot { get; init; }

    protected override void OnCreate()
    {
        foreach (var renderer in GetAllInChildren<MeshRenderer>())
            renderer.CastsShadow = CastsShadow;
        if (IsStaticBatchRoot)
            GameObject.Add(new StaticBatchingRoot());
    }
}
