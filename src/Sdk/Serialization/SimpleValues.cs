namespace Orlith.Serialization;

/// <summary>The values that are written as they are, without members.</summary>
internal static class SimpleValues
{
    private static readonly Dictionary<string, Type> ByName = new Type[]
    {
        typeof(byte[]),
        typeof(string),
        typeof(bool),
        typeof(byte),
        typeof(char),
        typeof(DateTime),
        typeof(Guid),
        typeof(decimal),
        typeof(double),
        typeof(short),
        typeof(int),
        typeof(long),
        typeof(sbyte),
        typeof(float),
        typeof(ushort),
        typeof(uint),
        typeof(ulong),
        typeof(TimeSpan),
        typeof(Type),
    }.ToDictionary(BinaryTypeNames.Of);

    public static bool IsSimple(Type type) => type.IsEnum || ByName.ContainsValue(Plain(type));

    /// <summary>
    /// The type under which values are stored. Objects that stand for types have a class that only the runtime knows.
    /// </summary>
    public static Type Plain(Type type) => type.IsAssignableTo(typeof(Type)) ? typeof(Type) : type;

    /// <summary>The type by its name. Enumerations are stored as whole numbers.</summary>
    public static Type Find(string name) => ByName.GetValueOrDefault(name) ?? typeof(int);

    public static Type? FindByFullName(string name) => ByName.Values.FirstOrDefault(type => type.FullName == name);

    public static void Write(BinaryWriter output, object value)
    {
        switch (value)
        {
            case byte[] bytes:
                output.WritePacked(bytes.Length);
                output.Write(bytes);
                break;
            case string text:
                output.Write(text);
                break;
            case bool truth:
                output.Write(truth);
                break;
            case byte number:
                output.Write(number);
                break;
            case char letter:
                output.Write((ushort)letter);
                break;
            case DateTime time:
                output.Write(time.Ticks);
                break;
            case Guid id:
                output.Write(id.ToByteArray());
                break;
            case decimal number:
                output.Write(number);
                break;
            case double number:
                output.Write(number);
                break;
            case short number:
                output.Write(number);
                break;
            case Enum choice:
                output.Write(Convert.ToInt32(choice, null));
                break;
            case int number:
                output.Write(number);
                break;
            case long number:
                output.Write(number);
                break;
            case sbyte number:
                output.Write(number);
                break;
            case float number:
                output.Write(number);
                break;
            case ushort number:
                output.Write(number);
                break;
            case uint number:
                output.Write(number);
                break;
            case ulong number:
                output.Write(number);
                break;
            case TimeSpan span:
                output.Write(span.Ticks);
                break;
            case Type type:
                output.Write(BinaryTypeNames.Of(type));
                break;
            default:
                throw new ArgumentException($"{value.GetType()} is no simple value.", nameof(value));
        }
    }

    /// <returns>Null for the name of a type that is not known.</returns>
    public static object? Read(BinaryReader input, Type type)
    {
        if (type == typeof(Type))
            return BinaryTypeNames.Find(input.ReadString());
        if (type == typeof(byte[]))
            return input.ReadBytes(input.ReadCount());
        if (type == typeof(DateTime))
            return new DateTime(input.ReadInt64());
        if (type == typeof(Guid))
            return new Guid(input.ReadBytes(16));
        if (type == typeof(TimeSpan))
            return new TimeSpan(input.ReadInt64());
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => input.ReadString(),
            TypeCode.Boolean => input.ReadBoolean(),
            TypeCode.Byte => input.ReadByte(),
            TypeCode.Char => (char)input.ReadUInt16(),
            TypeCode.Decimal => input.ReadDecimal(),
            TypeCode.Double => input.ReadDouble(),
            TypeCode.Int16 => input.ReadInt16(),
            TypeCode.Int64 => input.ReadInt64(),
            TypeCode.SByte => input.ReadSByte(),
            TypeCode.Single => input.ReadSingle(),
            TypeCode.UInt16 => input.ReadUInt16(),
            TypeCode.UInt32 => input.ReadUInt32(),
            TypeCode.UInt64 => input.ReadUInt64(),
            _ => input.ReadInt32(),
        };
    }
}
