namespace Orlith.TesterGUI;

/// <summary>
/// Shows all loaded scenes with their objects. An object is shown as it was when its part was opened. Each component
/// shows the values that content can set on it and the actions that it can do.
/// </summary>
[DefaultVisibility(false)]
public class BasicInspectorFoldout : ITesterGUIFoldout
{
    public virtual string Name => "Basic Inspector";

    public void FillContent(ElementFactory factory)
    {
        var shown = Array.Empty<Scene>();
        Refresh();

        // The page may stay open while the game goes on to its next scene.
        void Refresh()
        {
            if (!shown.SequenceEqual(Game.Current.Scenes.All))
            {
                shown = [.. Game.Current.Scenes.All];
                factory.Clear();
                AddScenes(factory, shown);
                factory.Content.Every(1, Refresh);
            }
        }
    }

    private void AddScenes(ElementFactory factory, Scene[] scenes)
    {
        foreach (var scene in scenes)
        {
            if (scenes.Length == 1)
                AddRoots(factory, scene);
            else
                factory.AddSubFactory(scene.Name, part => AddRoots(part, scene));
        }
    }

    /// <param name="component">A component of the object, or its transform.</param>
    protected virtual void AddComponent(ElementFactory factory, object component) =>
        factory.AddSubFactory(TitleOf(component), part => ComponentFields.Add(part, component));

    protected static string TitleOf(object component) => $"[{component.GetType().Name}]";

    private void AddRoots(ElementFactory factory, Scene scene)
    {
        foreach (var root in scene.Roots)
            AddObject(factory, root);
    }

    private void AddObject(ElementFactory factory, GameObject node)
    {
        var count = node.Transform.Children.Count;
        factory.AddSubFactory(count > 0 ? $"{node.Name} ({count})" : node.Name, part => Fill(part, node));
    }

    private void Fill(ElementFactory factory, GameObject node)
    {
        if (!node.Exists())
        {
            factory.AddLabel("It is gone.");
            return;
        }
        factory.AddToggle("Active", node.Active, isActive => node.Active = isActive);
        object[] components = [node.Transform, .. node.GetAll<Component>()];
        factory.AddSubFactory(
            $"[Components ({components.Length})]",
            part =>
            {
                foreach (var component in components)
                    AddComponent(part, component);
            }
        );
        foreach (var child in node)
            AddObject(factory, child);
    }
}
