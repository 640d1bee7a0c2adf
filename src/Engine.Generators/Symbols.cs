/*
 * Helpers for reading Roslyn symbols: they spell types for generated code, find attributes by full
 * name, and walk up base classes or enclosing types.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

internal static class Symbols
{
    /// <summary>
    /// Names begin with global::, so generated code needs no usings, and string? keeps its question
    /// mark.
    /// </summary>
    private static readonly SymbolDisplayFormat FullName =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    public static string NameOf(ITypeSymbol type) => type.ToDisplayString(FullName);

    /// <summary>
    /// Only the exact class counts; an attribute derived from it isn't found.
    /// </summary>
    public static AttributeData? AttributeOf(ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == name);

    public static IEnumerable<INamedTypeSymbol> WithBases(INamedTypeSymbol type)
    {
        for (var level = type; level != null; level = level.BaseType)
            yield return level;
    }

    /// <summary>The type itself first, then the types it is written in.</summary>
    public static List<INamedTypeSymbol> WithContainers(INamedTypeSymbol type)
    {
        var types = new List<INamedTypeSymbol>();
        for (var outer = type; outer != null; outer = outer.ContainingType)
            types.Add(outer);
        return types;
    }

    /// <summary>
    /// The name is compared at each level, beginning with the type itself, so NetworkBehaviour
    /// counts as one.
    /// </summary>
    public static bool IsNetworkBehaviour(INamedTypeSymbol type) =>
        WithBases(type).Any(level => level.ToDisplayString() == "Engine.NetworkBehaviour");
}
