namespace Orlith.TesterGUI;

/// <summary>Removes the renderers that nobody looks for from a list.</summary>
public sealed class SearchRestriction : ConfigAsset
{
    public IReadOnlyList<MaterialRestriction> MaterialRestrictions { get; set; } = [];

    public IReadOnlyList<ComponentRestriction> ComponentRestrictions { get; set; } = [];

    public void Trim(List<MeshRenderer> renderers)
    {
        foreach (
            SearchRestrictionBase restriction in (IEnumerable<SearchRestrictionBase>)
                [.. MaterialRestrictions, .. ComponentRestrictions]
        )
            renderers.RemoveAll(restriction.LeavesOut);
    }
}

public abstract class SearchRestrictionBase
{
    /// <summary>Switches the restriction off, so that its renderers stay in the list.</summary>
    public bool Include { get; set; }

    internal abstract bool LeavesOut(MeshRenderer renderer);
}

/// <summary>Leaves out the renderers of one model.</summary>
public sealed class MaterialRestriction : SearchRestrictionBase
{
    public required Model Material { get; init; }

    internal override bool LeavesOut(MeshRenderer renderer) => !Include && renderer.Model == Material;
}

/// <summary>Leaves out the renderers that have a certain component on their object or above it.</summary>
public sealed class ComponentRestriction : SearchRestrictionBase
{
    /// <summary>The component's full name with its assembly.</summary>
    [TypeSelector(typeof(Component))]
    public required string Type { get; init; }

    /// <summary>Keeps the renderers that have the component only above them.</summary>
    public bool IncludeInChildren { get; set; }

    internal override bool LeavesOut(MeshRenderer renderer)
    {
        var type = System.Type.GetType(Type);
        return !IncludeInChildren && renderer.GetAllInParents<Component>(inactive: true).Exists(Is)
            || !Include && renderer.GetAll<Component>().Exists(Is);

        bool Is(Component component) => type?.IsInstanceOfType(component) == true;
    }
}
