namespace Oskel;

public static class OskelSoundsManagerInitializer
{
    private const string ManagerName = "Oskel Sounds Manager";

    public static OskelSoundsManager CreateManagerInstance()
    {
        var root = new GameObject(ManagerName)
        {
            new OskelSoundsManager { AudioPrefab = Controller }.As(out var manager),
        };
        Game.Current.Scenes.Permanent.Add(root);
        return manager;
    }

    private static GameObject Controller() =>
        new("Controller")
        {
            new AudioSource().As(out var source),
            new OskelAudioSourceController { AudioSource = source },
        };
}
