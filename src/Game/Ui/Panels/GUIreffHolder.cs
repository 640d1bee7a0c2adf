namespace Torvik.Ui;

/// <summary>The panels of the scene that others listen to.</summary>
public sealed class GUIreffHolder : MonoSingleton<GUIreffHolder>
{
    public UIPanel? Shop { get; set; }
    public UIPanel? Blacksmith { get; set; }
    public UIPanel? Minimap { get; set; }
}
