namespace Orlith.TesterGUI;

/// <summary>Leaves out of a list of renderers what isn't looked for.</summary>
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
    /// <summary>Keeps them after all.</summary>
    public bool Include { get; set; }

    internal abstract bool LeavesOut(MeshRenderer renderer);
}

/// <summary>All that shows a model.</summary>
public sealed class MaterialRestriction : SearchRestrictionBase
{
    public required Model Material { get; init; }

    internal override bool LeavesOut(MeshRenderer renderer) => !Include && renderer.Model == Material;
}

/// <summary>All that has a component beside or above it.</summary>
public sealed class ComponentRestriction : SearchRestrictionBase
{
    /// <summary>Its full name with its assembly.</summary>
    [TypeSelector(typeof(Component))]
    public required string Type { get; init; }

    /// <summary>Keeps what only has it above.</summary>
    public bool IncludeInChildren { get; set; }

    internal override bool LeavesOut(MeshRenderer renderer)
    {
        var type = System.Type.GetType(Type);
        return !IncludeInChildren && renderer.GetAllInParents<Component>(inactive: true).Exists(Is)
            || !Include && renderer.GetAll<Component>().Exists(Is);

        bool Is(Component component) => type?.IsInstanceOfType(component) == true;
    }
}
