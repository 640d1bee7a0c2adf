namespace Torvik.Ui;

/// <summary>A window that is reached by its class, once its <see cref="WindowConfig"/> has shown it.</summary>
public class WindowSingleton<T> : Window
    where T : WindowSingleton<T>
{
    private static readonly PerGame<T?> Known = new();

    /// <summary>Null before the first show.</summary>
    public static T? Instance
    {
        get
        {
            if (!Known.Value.Exists())
                Known.Value = Game.Current.Scenes.Find<T>();
            return Known.Value.OrNull();
        }
    }

    public static bool InstanceExists => Instance is not null;
}
