namespace Engine;

/// <summary>Helps to write trees as initializers.</summary>
public static class ObjectNames
{
    /// <summary>Names a part inside an initializer, for the references of later parts.</summary>
    public static T As<T>(this T part, out T name)
        where T : class => name = part;
}
