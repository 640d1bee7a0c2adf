namespace Velmora;

/// <summary>Decides for all models of a tree whether they cast a shadow.</summary>
public sealed class MeshRendererSettingsOverride : Component
{
    public bool CastsShadow { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var renderer in GetAllInChildren<MeshRenderer>())
            renderer.CastsShadow = CastsShadow;
    }
}
