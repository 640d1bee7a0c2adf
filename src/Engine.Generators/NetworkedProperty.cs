/*
 * Checks one networked property and writes the C# for its other half. FindMisuse holds the rules,
 * and Of yields only properties that pass them, so the writing methods can rely on a known type
 * and, for arrays, a length of at least 1. Words tells how much room the property takes, and Write
 * gets the place where that room begins. The generated accessors then read and write the owner's
 * state at that place.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

/// <summary>One property marked [Networked].</summary>
internal sealed class NetworkedProperty(IPropertySymbol property, NetworkedType type)
{
    private const string Attribute = "Engine.NetworkedAttribute";
    /// <summary>
    /// This is how Roslyn displays the generic definition, so T has to match the parameter's name
    /// in the declaration.
    /// </summary>
    private const string Array = "Engine.NetworkArray<T>";

    /// <summary>
    /// A Vector3 takes 3 words and an array of four of them 12. A text takes 0, as texts are
    /// numbered separately.
    /// </summary>
    public int Words => type.Words * (ElementOf(property) is null ? 1 : LengthOf(property));
    public bool IsText => type.Words == 0;

    /// <summary>The method to call after a change.</summary>
    public string? Handler => Argument(property, "OnChanged")?.Value as string;

    /// <summary>
    /// Looks only at members that the class declares itself, not at inherited ones. The check for
    /// mistakes also ensures that TypeOf is not null.
    /// </summary>
    public static IEnumerable<NetworkedProperty> Of(INamedTypeSymbol type)
    {
        foreach (var property in type.GetMembers().OfType<IPropertySymbol>())
        {
            // A partial property has two symbols here once its other half is generated; the first one counts.
            if (Symbols.AttributeOf(property, Attribute) != null && FindMisuse(property) == null)
                yield return new NetworkedProperty(property, TypeOf(property)!.Value);
        }
    }

    /// <summary>
    /// Returns the end of a sentence that starts with the member's name, or null if all is well.
    /// The property must bear the attribute. The first broken rule wins, so the shape is judged
    /// before the type, the handler and the default.
    /// </summary>
    public static string? FindMisuse(IPropertySymbol property)
    {
        if (!Symbols.IsNetworkBehaviour(property.ContainingType))
            return "is networked, but its class is no NetworkBehaviour.";
        var isArray = ElementOf(property) is not null;
        // An array is changed through its elements and never replaced, hence no setter.
        if (isArray && (!property.IsPartialDefinition || property.IsStatic || property.SetMethod is not null))
            return "is a networked array: write it as 'partial' with 'get' alone.";
        if (isArray && LengthOf(property) < 1)
            return "is a networked array: say its Length.";
        // The pattern also fails when there is no setter at all, so one test refuses both a
        // missing setter and init.
        if (
            !isArray
            && (!property.IsPartialDefinition || property.IsStatic || property.SetMethod is not { IsInitOnly: false })
        )
            return "is networked: write it as 'partial' with 'get' and 'set'.";
        if (TypeOf(property) == null)
            return $"is of type {property.Type.ToDisplayString()}, which can't be networked.";
        if (Argument(property, "OnChanged")?.Value is string handler && !HasMethod(property.ContainingType, handler))
            return $"names {handler} as its handler, which must be a method without parameters.";
        // An array can't have a default, because no attribute value is of its type.
        if (Argument(property, "Default") is { } value && !Fits(value, property.Type))
            return $"has a default that is no {property.Type.ToDisplayString()}.";
        return null;
    }

    /// <param name="place">The first word, or the number of the text.</param>
    public string Write(int place)
    {
        // Both halves of a partial property must have the same modifiers, so they are copied from
        // the source.
        var syntax = (PropertyDeclarationSyntax)property.DeclaringSyntaxReferences[0].GetSyntax();
        var accessors = syntax.AccessorList!.Accessors;
        var typeName = Symbols.NameOf(property.Type);
        // The array object is made on the first read and kept in the backing field, so later reads
        // return the same one.
        if (ElementOf(property) is { } element)
            return $$"""
                    {{syntax.Modifiers}} {{typeName}} {{property.Name}} => field ??= {{WriteArray(element, place)}};

                """;
        // Enums are kept as ints and cast both ways: at place 3 the getter casts the result of
        // ReadInt(3), and the setter calls Write(3, (int)value). A text adds its capacity instead,
        // as in Write(2, value, 16).
        var isEnum = property.Type.TypeKind == TypeKind.Enum;
        var read = $"{(isEnum ? $"({typeName})" : "")}Read{type.Name}({place})";
        var write = $"Write({place}, {(isEnum ? "(int)" : "")}value{(IsText ? $", {Capacity}" : "")})";
        return $$"""
                {{syntax.Modifiers}} {{typeName}} {{property.Name}}
                {
                    {{ModifiersOf(accessors, SyntaxKind.GetAccessorDeclaration)}} get => {{read}};
                    {{ModifiersOf(accessors, SyntaxKind.SetAccessorDeclaration)}} set => {{write}};
                }

            """;
    }

    /// <summary>
    /// The assignment goes through the property's own setter. The cast lets an int 5 serve a float
    /// or uint property, and the parentheses keep a minus sign from being read as a subtraction
    /// after a type name.
    /// </summary>
    public string? WriteDefault()
    {
        if (Argument(property, "Default") is not { } value)
            return null;
        var typeName = Symbols.NameOf(property.Type);
        return $"{property.Name} = ({typeName})({value.ToCSharpString()});";
    }

    public string Name => property.Name;

    private int Capacity => Argument(property, "Capacity")?.Value is int capacity ? capacity : 16;

    /// <summary>
    /// Writes the constructor call for the array: owner, first word, length, words for each
    /// element, and how to read and write one.
    /// </summary>
    private string WriteArray(ITypeSymbol element, int place)
    {
        // The lambdas are static and capture nothing, so they get the owner as an argument and
        // cast it to the class that declares the property.
        var owner = $"(({Symbols.NameOf(property.ContainingType)})one)";
        var name = Symbols.NameOf(element);
        var isEnum = element.TypeKind == TypeKind.Enum;
        // A struct is read by a generic method that needs its type; the other kinds have a read
        // method named after them.
        var read = type.Name == "Struct" ? $"{owner}.ReadStruct<{name}>(place)" : $"{owner}.Read{type.Name}(place)";
        var write = type.Name == "Struct" ? "WriteStruct" : "Write";
        return $"""
            new(
                        this,
                        {place},
                        {LengthOf(property)},
                        {type.Words},
                        static (one, place) => {(isEnum ? $"({name})" : "")}{read},
                        static (one, place, value) => {owner}.{write}(place, {(isEnum ? "(int)" : "")}value)
                    )
            """;
    }

    /// <summary>The type of an array's values; null for any other type.</summary>
    private static ITypeSymbol? ElementOf(IPropertySymbol property) =>
        property.Type is INamedTypeSymbol { TypeArguments.Length: 1 } type
        && type.ConstructedFrom.ToDisplayString() == Array
            ? type.TypeArguments[0]
            : null;

    /// <summary>
    /// Structs are accepted only as elements of an array, not as a property's own type.
    /// </summary>
    private static NetworkedType? TypeOf(IPropertySymbol property) =>
        ElementOf(property) is { } element ? NetworkedType.OfElement(element) : NetworkedType.Of(property.Type);

    /// <summary>
    /// A missing Length counts as 0, which FindMisuse refuses.
    /// </summary>
    private static int LengthOf(IPropertySymbol property) => Argument(property, "Length")?.Value as int? ?? 0;

    /// <summary>
    /// Keeps a narrower accessor, such as a private set, equal in both halves.
    /// </summary>
    private static string ModifiersOf(SyntaxList<AccessorDeclarationSyntax> accessors, SyntaxKind kind) =>
        accessors.First(accessor => accessor.IsKind(kind)).Modifiers.ToString();

    /// <summary>
    /// Null means that the attribute doesn't name the argument, so each caller chooses its own
    /// fallback.
    /// </summary>
    private static TypedConstant? Argument(IPropertySymbol property, string name)
    {
        foreach (var argument in Symbols.AttributeOf(property, Attribute)!.NamedArguments)
        {
            if (argument.Key == name)
                return argument.Value;
        }
        return null;
    }

    /// <summary>
    /// Base classes count too, and one overload without parameters is enough.
    /// </summary>
    private static bool HasMethod(INamedTypeSymbol type, string name) =>
        Symbols
            .WithBases(type)
            .SelectMany(level => level.GetMembers(name))
            .OfType<IMethodSymbol>()
            .Any(method => method.Parameters.IsEmpty);

    /// <summary>
    /// Besides an exact match, some constants pass that WriteDefault can cast: 5 or .5 for a float,
    /// and 5 but not -1 for a uint.
    /// </summary>
    private static bool Fits(TypedConstant value, ITypeSymbol type) =>
        SymbolEqualityComparer.Default.Equals(value.Type, type)
        || type.SpecialType == SpecialType.System_Single && value.Value is int or double
        || type.SpecialType == SpecialType.System_UInt32 && value.Value is int and >= 0
        || type.SpecialType == SpecialType.System_String && value.Value is string;
}
