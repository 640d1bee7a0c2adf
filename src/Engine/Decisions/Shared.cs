namespace Engine;

/// <summary>A value with a name that the tasks of a <see cref="TaskTree"/> share.</summary>
public abstract class Shared(string name)
{
    public string Name { get; } = name;
}

/// <summary>
/// Tasks that are given the same one see each other's changes; a plain value is accepted in its place.
/// </summary>
public class Shared<T>(string name = "", T value = default!) : Shared(name)
{
    public T Value { get; set; } = value;

    public static implicit operator Shared<T>(T value) => new(value: value);
}
