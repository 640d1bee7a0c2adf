/*
 * TryParse unwraps a nullable type, hands texts through, sends enums to TryParseEnum and the rest
 * to Parse. Numbers and dates are read with the invariant culture. The expected parse errors come
 * back as false and not as exceptions.
 */
using System.Globalization;

namespace Orlith;

/// <summary>Turns the text of a document's value into a value of a type.</summary>
internal static class JsonValue
{
    /// <returns>False when the text does not fit the type.</returns>
    public static bool TryParse(string text, Type type, out object? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // This is what the caller gets on failure. For an int? it is 0 and not null, because the
        // type is already unwrapped.
        value = type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type == typeof(string) || type == typeof(object))
        {
            value = text;
            return true;
        }
        if (type.IsEnum)
            return TryParseEnum(text, type, ref value);

        try
        {
            if (Parse(text.Trim(), type) is not { } parsed)
                return false;
            value = parsed;
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return false;
        }
    }

    /// <returns>Null for a type whose values are whole documents.</returns>
    private static object? Parse(string text, Type type)
    {
        var culture = CultureInfo.InvariantCulture;
        if (type == typeof(bool))
            return bool.Parse(text);
        // A single character that is no digit stands for itself, anything else is a code: "A" and
        // "65" both give A, while "7" gives the character with code 7.
        if (type == typeof(char))
            return text.Length == 1 && !char.IsAsciiDigit(text[0]) ? text[0] : (char)ushort.Parse(text, culture);
        if (type == typeof(double))
            return double.Parse(text, NumberStyles.Any, culture);
        if (type == typeof(float))
            return float.Parse(text, NumberStyles.Any, culture);
        if (type == typeof(decimal))
            return decimal.Parse(text, NumberStyles.Any, culture);
        if (type == typeof(DateTime))
            return DateTime.Parse(text, culture, DateTimeStyles.RoundtripKind);
        if (type == typeof(TimeSpan))
            return TimeSpan.Parse(text, culture);
        // The integer types are left here. A number out of range, such as 300 for a byte,
        // overflows and makes TryParse return false.
        return type.IsPrimitive ? Convert.ChangeType(text, type, culture) : null;
    }

    private static bool TryParseEnum(string text, Type type, ref object? value)
    {
        // Names must match in case. Numbers are accepted too, even those that no name stands for.
        if (!Enum.TryParse(type, text, ignoreCase: false, out var parsed))
            return false;

        value = parsed;
        return true;
    }
}
