/*
 * Builds a page that ranks the models of the loaded scenes by triangles and can leave out the
 * renderers that belong to one component type. Typing fills a row of buttons with matching types;
 * pressing one puts a ComponentRestriction for that type into _restriction and refreshes the list.
 * Fill makes the list: it collects the renderers, trims them by _restriction and groups the rest
 * by model.
 */
namespace Orlith.TesterGUI;

/// <summary>Lists the models of all loaded scenes, the costliest first.</summary>
public sealed class RenderersFoldout : ITesterGUIFoldout
{
    private const int MostLines = 30;
    private const int MostTypes = 12;

    /// <summary>
    /// Shared by the pages, because the selector collects its types once, on first use, by going
    /// through the loaded assemblies.
    /// </summary>
    private static readonly TypeSelectorAttribute Types = new(typeof(Component));

    private readonly SearchRestriction _restriction = new();

    public string Name => "Renderers";

    public void FillContent(ElementFactory factory)
    {
        factory.AddLabel("Leave out what belongs to a component:");
        // FindTypes and LeaveOut capture these two, so they are declared before the text field
        // that gets the callback. The ! in both functions relies on the assignments below having
        // run.
        FoldoutElement? list = null;
        ElementFactory? types = null;
        factory.AddTextField("Part of its name", changed: FindTypes);
        types = factory.AddRow();
        list = factory.AddSubFactory("Models", Fill);
        list.IsOpen = true;

        void FindTypes(string text)
        {
            types!.Clear();
            // An empty text lifts the restriction at once. Other text changes only the buttons,
            // and the list waits for a press. A button for Engine/Line reads Line but hands on the
            // whole path, which LeaveOut looks up.
            if (text.Length == 0)
                LeaveOut(null);
            else
                foreach (var type in Types.GetFilteredElements(text).Take(MostTypes))
                    types.AddButton(type.Split('/')[^1], () => LeaveOut(type));
        }

        void LeaveOut(string? type)
        {
            // Both lists of the selector have the same order, so an index into one fits the other.
            // Null finds nothing (-1) and NONE stands at 0; both clear the restriction.
            var index = Types.VisibleElements.ToList().IndexOf(type ?? "");
            _restriction.ComponentRestrictions = index > 0 ? [new() { Type = Types.Elements[index] }] : [];
            list!.Refresh();
        }
    }

    private void Fill(ElementFactory part)
    {
        var renderers = Game.Current.Scenes.FindAll<MeshRenderer>();
        _restriction.Trim(renderers);
        // The rank is count times triangles: 5 renderers of a 2,000-triangle model (10,000) come
        // before one of 9,000. A model whose detail isn't ready counts as 0 and sinks to the end.
        var models = renderers
            .Where(static one => one.Model is not null)
            .GroupBy(static one => one.Model!)
            .Select(static same =>
                (
                    same.Key.Name,
                    Count: same.Count(),
                    Triangles: same.Key.GetIfReady(Display.Current.Detail)?.TriangleCount ?? 0
                )
            )
            .OrderByDescending(static one => one.Count * one.Triangles)
            .ToArray();
        // The first number counts renderers, the second distinct models. The sums include the
        // models that the cut to MostLines leaves out below.
        part.AddLabel(
            $"{models.Sum(static one => one.Count)} of {models.Length} models, {models.Sum(static one => one.Count * one.Triangles):N0} triangles"
        );
        foreach (var (name, count, triangles) in models.Take(MostLines))
            part.AddLabel($"{count} × {name}: {triangles:N0} triangles").Color = UIStyles.DimColor;
    }
}
