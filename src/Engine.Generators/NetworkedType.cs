using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>How a value of one type is kept: as so many words, or as a text if there are none.</summary>
internal readonly struct NetworkedType(string name, int words)
{
    /// <summary>The end of the read method's name.</summary>
    public string Name => name;
    public int Words => words;

    public static NetworkedType? Of(ITypeSymbol type)
    {
        if (type.TypeKind == TypeKind.Enum)
            return new("Int", 1);

        return type.ToDisplayString(NullableFlowState.NotNull) switch
        {
            "int" => new("Int", 1),
            "uint" => new("UInt", 1),
            "bool" => new("Bool", 1),
            "float" => new("Float", 1),
            "string" => new("Text", 0),
            "System.Numerics.Vector2" => new("Vector2", 2),
            "System.Numerics.Vector3" => new("Vector3", 3),
            "System.Numerics.Quaternion" => new("Quaternion", 4),
            "Engine.PlayerRef" => new("Player", 1),
            "Engine.TickTimer" => new("Timer", 1),
            _ => null,
        };
    }

    /// <summary>Remote calls also take structs of such values, but for texts.</summary>
    public static bool CanTravel(ITypeSymbol type) =>
        Of(type) != null
        || type is INamedTypeSymbol { TypeKind: TypeKind.Struct, SpecialType: SpecialType.None, IsUnmanagedType: true }
            && type.GetMembers().OfType<IFieldSymbol>().All(field => field.IsStatic || CanTravel(field.Type));
}
