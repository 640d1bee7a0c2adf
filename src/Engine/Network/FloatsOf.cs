using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Where the fractions of a struct lie. So those of another game can be checked before anything is calculated with
/// them.
/// </summary>
internal static class FloatsOf<T>
    where T : unmanaged
{
    private static readonly int[] Places = Find();

    /// <summary>True if none of them is infinite or no number at all.</summary>
    public static bool AreNumbers(ReadOnlySpan<byte> bytes)
    {
        foreach (var place in Places)
            if (!float.IsFinite(MemoryMarshal.Read<float>(bytes[place..])))
                return false;
        return true;
    }

    /// <summary>Tries each place: fields may be private, and the runtime decides where they lie.</summary>
    private static int[] Find()
    {
        var places = new List<int>();
        Span<byte> bytes = new byte[Unsafe.SizeOf<T>()];
        for (var place = 0; place + sizeof(float) <= bytes.Length; place += sizeof(float))
        {
            bytes.Clear();
            MemoryMarshal.Write(bytes[place..], float.NaN);
            if (HoldsNoNumber(MemoryMarshal.Read<T>(bytes)))
                places.Add(place);
        }
        return [.. places];
    }

    private static bool HoldsNoNumber(object value)
    {
        const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        if (value is float fraction)
            return float.IsNaN(fraction);
        var type = value.GetType();
        return !type.IsPrimitive
            && !type.IsEnum
            && type.GetFields(All).Any(field => HoldsNoNumber(field.GetValue(value)!));
    }
}
