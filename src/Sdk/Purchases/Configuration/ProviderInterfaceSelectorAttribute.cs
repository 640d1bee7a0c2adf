using Orlith.Serialization.JsonSchema;

namespace Orlith.InAppPurchases.Configuration;

/// <summary>
/// Marks a member that lists stores by the full names of their interfaces. Editors offer all of them.
/// </summary>
public sealed class ProviderInterfaceSelectorAttribute()
    : JsonSchemaAttribute("items", new Dictionary<string, string[]> { ["enum"] = [.. Names] })
{
    private static IEnumerable<string> Names =>
        from type in ReflectionUtility.AllTypes
        where type.IsInterface && type != typeof(IInAppPurchasesProvider)
        where type.IsAssignableTo(typeof(IInAppPurchasesProvider))
        select type.FullName;

    public override bool Validate(Type fieldType) => fieldType == typeof(List<string>);
}
