namespace Torvik.Ui;

/// <summary>A window that code finds by its class, once its <see cref="WindowConfig"/> has shown it.</summary>
public class WindowSingleton<T> : Window
    where T : WindowSingleton<T>
{
    private static readonly OneInScene<T> Only = new();

    /// <summary>The window; null before it was first shown.</summary>
    public static T? Instance => Only.Value;

    public static bool InstanceExists => Instance is not null;
}
