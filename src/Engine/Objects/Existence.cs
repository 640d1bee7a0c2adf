using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The tests for presence. A destroyed object is not null, but it counts as absent.</summary>
public static class Existence
{
    /// <summary>False for null and for anything destroyed, also through an interface.</summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? thing)
        where T : class =>
        thing switch
        {
            null => false,
            Component component => (component.Life & Life.Doomed) == 0,
            GameObject gameObject => !gameObject.IsDestroyed,
            Transform transform => !transform.GameObject.IsDestroyed,
            _ => true,
        };

    /// <summary>Null when destroyed, so that <c>?.</c> and <c>??</c> work.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class => thing.Exists() ? thing : null;
}
