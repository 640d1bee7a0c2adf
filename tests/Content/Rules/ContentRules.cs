using System.Reflection;
using Torvik.Ui;

namespace Torvik.Content.Rules.Tests;

/// <summary>The rules for all templates, scenes and assets.</summary>
internal static class ContentRules
{
    private static readonly NullabilityInfoContext Nullability = new();

    /// <summary>Finds members of a tree's components that content must set, but has not.</summary>
    public static IEnumerable<string> FindUnset(GameObject root) =>
        root.GetAllInChildren<Component>(inactive: true)
            .SelectMany(component => FindUnset(component, $"{component.GameObject.Path}: "));

    public static IEnumerable<string> FindUnset(object owner, string place = "") =>
        from member in AuthoredMember.Of(owner.GetType())
        where !member.Type.IsValueType && MustBeSet(member.Member) && member.Get(owner) == null
        select $"{place}{owner.GetType().Name}.{member.Name} is not set";

    /// <summary>Finds ids that several assets of one class share.</summary>
    public static IEnumerable<string> FindSharedIds(IEnumerable<ConfigAsset> assets) =>
        from asset in assets
        let id = IdOf(asset)
        where id is not (null or "")
        group asset by (asset.GetType(), id) into same
        where same.Count() > 1
        select $"{same.Key.Item1.Name} '{same.Key.id}': {string.Join(", ", same.Select(asset => asset.Name))}";

    /// <summary>
    /// Finds names that several windows share. The first of these windows would be shown in place of the others.
    /// </summary>
    public static IEnumerable<string> FindSharedWindows(IEnumerable<ConfigAsset> assets) =>
        from window in assets.OfType<WindowConfig>()
        group window by window.Name into same
        where same.Count() > 1
        select same.Key;

    /// <summary>Assets name their icons. An unknown name would only show as an empty place.</summary>
    public static IEnumerable<string> FindMissingIcons(IEnumerable<ConfigAsset> assets) =>
        from asset in assets
        from member in AuthoredMember.Of(asset.GetType())
        where member.Name == "Icon" && member.Get(asset) is string name && name != "" && Kits.Icons.Find(name) is null
        select $"{asset.Name} shows the icon '{member.Get(asset)}', which does not exist";

    private static object? IdOf(ConfigAsset asset) =>
        AuthoredMember
            .Of(asset.GetType())
            .FirstOrDefault(member => member.Name.Equals("id", StringComparison.OrdinalIgnoreCase))
            ?.Get(asset);

    private static bool MustBeSet(MemberInfo member)
    {
        lock (Nullability)
            return member switch
            {
                FieldInfo field => Nullability.Create(field).ReadState == NullabilityState.NotNull,
                PropertyInfo property => Nullability.Create(property).ReadState == NullabilityState.NotNull,
                _ => false,
            };
    }
}
