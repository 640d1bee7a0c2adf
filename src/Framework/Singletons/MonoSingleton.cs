namespace Velmora;

/// <summary>A manager that a scene holds once. The first one created is the instance; others are left alone.</summary>
[Order(-40)]
public abstract class MonoSingleton<T> : Component
    where T : MonoSingleton<T>
{
    private static readonly PerGame<T?> Registered = new();

    /// <summary>Finds an active one in the loaded scenes, if none has registered; never makes one.</summary>
    /// <returns>Null when there is none.</returns>
    public static T? Instance
    {
        get
        {
            if (!InstanceExists)
                Registered.Value = Game.Current.Scenes.Find<T>();
            return Registered.Value.OrNull();
        }
    }

    public static bool InstanceExists => Registered.Value.Exists();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!InstanceExists)
            Registered.Value = (T)this;
    }
}
