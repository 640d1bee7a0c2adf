namespace Velmora;

/// <summary>A manager that a scene holds once. The first one created is the instance; others are left alone.</summary>
[Order(-40)]
public abstract class MonoSingleton<T> : Component
    where T : MonoSingleton<T>
{
    private static readonly OneInScene<T> Only = new();

    /// <summary>
    /// The instance. It looks for an active one in the loaded scenes if none has registered, but never makes one.
    /// </summary>
    /// <returns>Null when there is none.</returns>
    public static T? Instance => Only.Value;

    public static bool InstanceExists => Only.IsKnown;

    protected override void OnCreate() => Only.Register((T)this);
}
