namespace Orlith.Serialization;

/// <summary>
/// Objects as compact bytes that describe themselves. It writes the same members as <see cref="Json"/>. Reading makes
/// only plain values, the types that the caller asks for, and those that <see cref="ReflectionUtility"/> knows.
/// </summary>
public static class BinarySerializer
{
    public static byte[] Serialize(object? input)
    {
        if (input != null)
            return GraphWriter.Write(input);

        Exceptions.Throw(new ArgumentNullException(nameof(input)));
        return [];
    }

    /// <exception cref="InvalidDataException">The bytes are damaged or hold something else.</exception>
    public static T? Deserialize<T>(byte[]? input)
    {
        if (input is { Length: > 0 })
            return (T?)GraphReader.Read(input, typeof(T));

        Exceptions.Throw(new ArgumentNullException(nameof(input)));
        return default;
    }
}
