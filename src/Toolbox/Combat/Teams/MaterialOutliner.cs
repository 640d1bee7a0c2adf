namespace Torvik.Combat;

/// <summary>A coloured line round an object. It can be switched on and off.</summary>
public sealed class MaterialOutliner : Component
{
    public Color OutlineColor { get; set; } = Color.Hex(0xFF0000);

    public IReadOnlyList<MeshRenderer> Renderers { get; set; } = [];

    public void TurnOn()
    {
        foreach (var renderer in Renderers)
            (renderer.Surface ??= new Surface()).Outline = OutlineColor;
    }

    public void TurnOff()
    {
        foreach (var renderer in Renderers)
            renderer.Surface?.Outline = null;
    }
}
