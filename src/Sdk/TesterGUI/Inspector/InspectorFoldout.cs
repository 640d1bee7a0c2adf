using System.Reflection;

namespace Orlith.TesterGUI;

/// <summary>
/// The same tree, but with parts that were written by hand: its <see cref="IComponentFoldout"/> says what a component
/// shows.
/// </summary>
[DefaultVisibility(false)]
public sealed class InspectorFoldout : BasicInspectorFoldout
{
    private Dictionary<Type, Type>? _pages;

    public override string Name => "Inspector";

    protected override void AddComponent(ElementFactory factory, object component)
    {
        _pages ??= FindPages();
        if (_pages.TryGetValue(component.GetType(), out var page))
            factory.AddSubFactory(
                TitleOf(component),
                part => ((IComponentFoldout)Activator.CreateInstance(page)!).FillComponent(part, component)
            );
        else
            factory.AddLabel($"{TitleOf(component)} Component foldout not declared").Color = UIStyles.DimColor;
    }

    /// <summary>Finds the part for each kind of component. The game's own part takes the place of the SDK's.</summary>
    private static Dictionary<Type, Type> FindPages()
    {
        var pages = new Dictionary<Type, Type>();
        foreach (var page in ReflectionUtility.GetInheritingTypes(typeof(IComponentFoldout)))
        foreach (var mark in page.GetCustomAttributes<ComponentFoldoutAttribute>())
        {
            if (pages.TryAdd(mark.Type, page))
                continue;
            Log.WarningFormat(
                "{0} duplicate foldout for component {1} (defined in {2})",
                nameof(InspectorFoldout),
                mark.Type.Name,
                page.Name
            );
            if (!mark.Overridable)
                pages[mark.Type] = page;
        }
        return pages;
    }
}
