namespace Torvik.Ui;

/// <summary>A window that is reached by its class, once its <see cref="WindowConfig"/> has shown it.</summary>
public class WindowSingleton<T> : Window
    where T : WindowSingleton<T>
{
    private static readonly OneInScene<T> Only = new();

    /// <summary>Null before the first show.</summary>
    public static T? Instance => Only.Value;

    public static bool InstanceExists => Instance is not null;
}
