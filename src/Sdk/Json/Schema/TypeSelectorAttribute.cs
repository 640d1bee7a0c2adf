namespace Orlith.Serialization.JsonSchema;

/// <summary>
/// Marks a member that is the full name of a class. Editors offer all possible classes; empty stands for the usual one.
/// </summary>
/// <param name="baseType">The type from which the class derives, or which it implements.</param>
public sealed class TypeSelectorAttribute(Type baseType) : JsonSchemaAttribute("enum", GetElements(baseType))
{
    public override bool Validate(Type fieldType) => fieldType == typeof(string);

    private static string[] GetElements(Type baseType) =>
        ["", .. ReflectionUtility.GetInheritingTypes(baseType).Select(static type => type.FullName!)];
}
