/*
 * Turns values into the ints, floats and texts that the preference store holds, and back. Write
 * picks the form by the value's runtime type, and Read must pick the matching one, so a new type
 * needs a case in both. Records go through JSON and times through TextOf and TimeOf. Unreadable
 * records and times fall back to the initial value, records as a copy.
 */
using System.Globalization;
using System.Reflection;
using Orlith;

namespace Velmora;

/// <summary>How each type of value is stored among the device's preferences.</summary>
internal static class DeviceFormat
{
    /// <summary>
    /// GetMethods returns public methods only, and Single throws unless exactly one of them is a
    /// generic Read, so a second generic overload would break the class on first use.
    /// </summary>
    private static readonly MethodInfo ReadTyped = typeof(DeviceFormat)
        .GetMethods()
        .Single(method => method is { Name: nameof(Read), IsGenericMethod: true });

    /// <returns>False if the same value was stored already.</returns>
    public static bool Write<T>(string key, T value)
    {
        var store = Preferences.Store;
        return value switch
        {
            bool truth => store.Set(key, truth ? 1 : 0),
            int number => store.Set(key, number),
            float number => store.Set(key, number),
            string text => store.Set(key, text),
            DateTime time => store.Set(key, TextOf(time)),
            null => store.Set(key, ""),
            _ => store.Set(key, Json.SerializeToString(value)),
        };
    }

    /// <returns>The initial value when nothing is stored or what is stored can't be read.</returns>
    public static T Read<T>(string key, T initialValue)
    {
        if (!Preferences.Has(key))
            return Copy(initialValue);
        // A null matches no type pattern, so strings are recognised by T. For a value type, the
        // untyped Read's null arrives as the default, such as 0 for int, and picks the right case.
        object? stored = initialValue switch
        {
            bool => Preferences.GetInt(key) > 0,
            int number => Preferences.GetInt(key, number),
            float number => Preferences.GetFloat(key, number),
            DateTime time => TimeOf(Preferences.GetString(key)) ?? time,
            _ when typeof(T) == typeof(string) => Preferences.GetString(key, initialValue as string ?? ""),
            _ => ReadRecord(key, initialValue),
        };
        return (T)stored!;
    }

    /// <returns>Null when nothing is stored or it can't be read.</returns>
    public static object? Read(string key, Type type) =>
        Preferences.Has(key) ? ReadTyped.MakeGenericMethod(type).Invoke(null, [key, null]) : null;

    private static T? ReadRecord<T>(string key, T initialValue)
    {
        var text = Preferences.GetString(key);
        // Write stores null as empty text, so a record saved as null comes back as the initial
        // value.
        if (text.Length == 0)
            return Copy(initialValue);

        try
        {
            return Json.DeserializeFromString<T>(text) ?? Copy(initialValue);
        }
        catch (Exception error)
        {
            GameLog.Current.Error($"What is saved as '{key}' can't be read and starts anew: {error.Message}");
            return Copy(initialValue);
        }
    }

    /// <summary>Code that changes a record from within must not change the initial value of another progress.</summary>
    public static T Copy<T>(T initialValue) =>
        initialValue is null or ValueType or string
            ? initialValue
            : Json.DeserializeFromString<T>(Json.SerializeToString(initialValue)) ?? initialValue;

    /// <summary>
    /// DateTime.MinValue becomes "1,1,1,0,0,0". Fractions of a second and the Kind are dropped;
    /// TimeOf marks the result as UTC.
    /// </summary>
    private static string TextOf(DateTime time) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{time.Year},{time.Month},{time.Day},{time.Hour},{time.Minute},{time.Second}"
        );

    private static DateTime? TimeOf(string text)
    {
        var parts = text.Split(',');
        var numbers = new int[6];
        for (var index = 0; index < numbers.Length; index++)
        {
            // The length is tested first, so parts[index] stays in range: an empty text splits
            // into one part and gives null.
            if (
                parts.Length != numbers.Length
                || !int.TryParse(parts[index], CultureInfo.InvariantCulture, out numbers[index])
            )
                return null;
        }
        // Six numbers can parse and still be no time, such as month 13.
        try
        {
            return new DateTime(
                numbers[0],
                numbers[1],
                numbers[2],
                numbers[3],
                numbers[4],
                numbers[5],
                DateTimeKind.Utc
            );
        }
        catch (ArgumentOutOfRangeException)
        {
            return null;
        }
    }
}
