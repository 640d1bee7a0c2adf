using System.Reflection;

namespace Orlith.TesterGUI;

/// <summary>Marks a member whose value is chosen from a list. The page "Basic Inspector" offers the list.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class SelectorAttribute : Attribute
{
    private const string None = "NONE";

    private List<string>? _elements;
    private List<string>? _visibleElements;

    /// <summary>
    /// The values that the member can have, in the order of <see cref="VisibleElements"/>. The first one stands for no
    /// value.
    /// </summary>
    public IReadOnlyList<string> Elements => Create().Elements;

    /// <summary>The texts that testers read, one for each value.</summary>
    public IReadOnlyList<string> VisibleElements => Create().Visible;

    /// <param name="filter">A part of the text, in upper or lower case; empty for all.</param>
    public IReadOnlyList<string> GetFilteredElements(string? filter) =>
        string.IsNullOrEmpty(filter)
            ? VisibleElements
            : [.. VisibleElements.Where(element => element.Contains(filter, StringComparison.OrdinalIgnoreCase))];

    protected abstract IEnumerable<(string Element, string Visible)> CreateElements();

    private (List<string> Elements, List<string> Visible) Create()
    {
        if (_elements is null || _visibleElements is null)
        {
            (string Element, string Visible)[] all = [(None, None), .. CreateElements()];
            _elements = [.. all.Select(static one => one.Element)];
            _visibleElements = [.. all.Select(static one => one.Visible)];
        }
        return (_elements, _visibleElements);
    }
}

/// <summary>
/// Offers the classes that derive from another one, by their full names. The parts of a name are read as a menu:
/// <c>Engine/Line</c>.
/// </summary>
public sealed class TypeSelectorAttribute(Type baseType) : SelectorAttribute
{
    public Type BaseType => baseType;

    protected override IEnumerable<(string Element, string Visible)> CreateElements() =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where !assembly.IsDynamic && Knows(assembly, BaseType.Assembly)
        from type in assembly.GetExportedTypes()
        where type.IsSubclassOf(BaseType)
        orderby type.FullName
        select (type.AssemblyQualifiedName!, type.FullName!.Replace('.', '/'));

    /// <summary>
    /// Whether an assembly knows the other one. Without that it can't have such classes, and some assemblies can't even
    /// be read.
    /// </summary>
    private static bool Knows(Assembly assembly, Assembly other) =>
        assembly == other || assembly.GetReferencedAssemblies().Any(name => name.FullName == other.FullName);
}

/// <summary>Offers the configuration assets of one type, by their keys.</summary>
public sealed class ScriptableConfigSelector(Type type) : SelectorAttribute
{
    protected override IEnumerable<(string Element, string Visible)> CreateElements() =>
        from entry in Registry.All.AllAssets
        where entry.Type.IsAssignableTo(type)
        orderby entry.Key
        select (entry.FullKey, entry.Key);
}
