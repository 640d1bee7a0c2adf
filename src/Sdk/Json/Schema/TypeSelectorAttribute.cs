namespace Orlith.Serialization.JsonSchema;

/// <summary>The member is the full name of a class. Editors offer those that there are; empty stands for the usual one.</summary>
/// <param name="baseType">What the class derives from or implements.</param>
public sealed class TypeSelectorAttribute(Type baseType) : JsonSchemaAttribute("enum", GetElements(baseType))
{
    public override bool Validate(Type fieldType) => fieldType == typeof(string);

    private static string[] GetElements(Type baseType) =>
        ["", .. ReflectionUtility.GetInheritingTypes(baseType).Select(static type => type.FullName!)];
}
