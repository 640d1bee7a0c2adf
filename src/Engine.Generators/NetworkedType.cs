using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>How a value of one type is kept: as a number of words, or as a text if that is 0.</summary>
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

    /// <summary>
    /// The type of an array's values, which may be structs. Null for texts and other types that can't be in one.
    /// </summary>
    public static NetworkedType? OfElement(ITypeSymbol type) =>
        Of(type) is { } plain ? (plain.Words == 0 ? null : plain)
        : CanTravel(type) ? new("Struct", (Measure(type).Size + 3) / 4)
        : null;

    /// <summary>
    /// The size of a struct as it lies in memory: its fields in their order, each where its own kind may begin.
    /// </summary>
    private static (int Size, int Step) Measure(ITypeSymbol type)
    {
        if (type is INamedTypeSymbol { EnumUnderlyingType: { } number })
            return Measure(number);
        switch (type.SpecialType)
        {
            case SpecialType.System_Boolean or SpecialType.System_Byte or SpecialType.System_SByte:
                return (1, 1);
            case SpecialType.System_Int16 or SpecialType.System_UInt16:
                return (2, 2);
            case SpecialType.System_Int64 or SpecialType.System_UInt64:
                return (8, 8);
            case not SpecialType.None:
                return (4, 4);
        }
        var (size, widest) = (0, 1);
        foreach (var field in type.GetMembers().OfType<IFieldSymbol>().Where(field => !field.IsStatic))
        {
            var (bytes, step) = Measure(field.Type);
            size = Align(size, step) + bytes;
            widest = Math.Max(widest, step);
        }
        return (Align(size, widest), widest);
    }

    private static int Align(int place, int step) => (place + step - 1) / step * step;

    /// <summary>
    /// Whether a remote call can have such an argument. It may also be a struct of such values, but without texts.
    /// </summary>
    public static bool CanTravel(ITypeSymbol type) =>
        Of(type) != null
        || type is INamedTypeSymbol { TypeKind: TypeKind.Struct, SpecialType: SpecialType.None, IsUnmanagedType: true }
            && type.GetMembers().OfType<IFieldSymbol>().All(field => field.IsStatic || CanTravel(field.Type));
}
