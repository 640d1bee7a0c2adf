namespace Kits;

/// <summary>Repeatable chance: the same place gives the same value on every machine.</summary>
public static class Noise
{
    /// <returns>A value from 0 to 1.</returns>
    public static float Hash(int x, int y = 0, int z = 0)
    {
        unchecked
        {
            var hash = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
            hash = (hash ^ (hash >> 13)) * 1274126177u;
            hash ^= hash >> 16;
            return (hash & 0xffffff) / (float)0xffffff;
        }
    }

    /// <summary>The height of soft hills, with about one hill to a unit.</summary>
    /// <returns>A value from -1 to 1.</returns>
    public static float At(Vector3 place)
    {
        var x = (int)MathF.Floor(place.X);
        var y = (int)MathF.Floor(place.Y);
        var z = (int)MathF.Floor(place.Z);
        var alongX = Soften(place.X - x);
        var alongY = Soften(place.Y - y);
        var alongZ = Soften(place.Z - z);

        float Row(int rowY, int rowZ) => float.Lerp(Hash(x, rowY, rowZ), Hash(x + 1, rowY, rowZ), alongX);
        var near = float.Lerp(Row(y, z), Row(y + 1, z), alongY);
        var far = float.Lerp(Row(y, z + 1), Row(y + 1, z + 1), alongY);
        return float.Lerp(near, far, alongZ) * 2 - 1;
    }

    /// <summary>Three independent values, for pushing points about.</summary>
    public static Vector3 Offset(Vector3 place) =>
        new(At(place), At(place + new Vector3(31.7f, 5.1f, 9.3f)), At(place + new Vector3(-7.7f, 15.1f, 39.3f)));

    private static float Soften(float t) => t * t * (3 - 2 * t);
}
