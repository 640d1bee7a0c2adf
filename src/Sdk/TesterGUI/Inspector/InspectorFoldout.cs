namespace Orlith.TesterGUI;

/// <summary>All loaded scenes with their objects and components, as they are when they are opened here.</summary>
[DefaultVisibility(false)]
public sealed class InspectorFoldout : ITesterGUIFoldout
{
    public string Name => "Inspector";

    public void FillContent(ElementFactory factory)
    {
        foreach (var scene in Game.Current.Scenes.All)
            factory.AddSubFactory(
                scene.Name,
                part =>
                {
                    foreach (var root in scene.Roots)
                        Add(part, root);
                }
            );
    }

    private static void Add(ElementFactory factory, GameObject node)
    {
        var count = node.Transform.Children.Count;
        factory.AddSubFactory(count > 0 ? $"{node.Name} ({count})" : node.Name, part => Fill(part, node));
    }

    private static void Fill(ElementFactory factory, GameObject node)
    {
        if (!node.Exists())
        {
            factory.AddLabel("It is gone.");
            return;
        }
        factory.AddToggle("Active", node.Active, isActive => node.Active = isActive);
        factory.AddSubFactory("[Transform]", part => ComponentFields.Add(part, node.Transform));
        foreach (var component in node.GetAll<Component>())
            factory.AddSubFactory($"[{component.GetType().Name}]", part => ComponentFields.Add(part, component));
        foreach (var child in node)
            Add(factory, child);
    }
}
