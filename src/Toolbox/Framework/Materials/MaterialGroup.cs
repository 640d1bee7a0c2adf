namespace Velmora;

/// <summary>Changes the surfaces of several models together, and can give each model its own surface back.</summary>
public sealed class MaterialGroup
{
    private readonly List<MaterialData> _materials;

    public MaterialGroup(params IEnumerable<MeshRenderer> renderers) =>
        _materials = [
            .. renderers
                .GroupBy(static renderer => renderer.Surface)
                .Select(static same => new MaterialData(same.Key, [.. same])),
        ];

    /// <summary>
    /// Changes all surfaces. Earlier changes stay, even if the models had their own surfaces back in between.
    /// </summary>
    public void SetProperty(Action<Surface> change)
    {
        foreach (var material in _materials)
            change(material.UseInstanced());
    }

    public void RestoreRenderers()
    {
        foreach (var material in _materials)
            material.UseOrigin();
    }

    private sealed class MaterialData(Surface? origin, List<MeshRenderer> renderers)
    {
        private Surface? _instanced;

        public Surface UseInstanced()
        {
            _instanced ??= origin?.Copy() ?? new Surface();
            Show(_instanced);
            return _instanced;
        }

        public void UseOrigin() => Show(origin);

        private void Show(Surface? surface)
        {
            foreach (var renderer in renderers)
                if (renderer.Exists())
                    renderer.Surface = surface;
        }
    }
}
