/*
 * Builds the permanent game object that carries the sound manager, called from the start hook or
 * from OskelSoundsManager.InternalInstance, whichever needs it first.
 */
namespace Oskel;

/// <summary>Starts the sound manager before the first scene, or earlier when a source asks for it.</summary>
public sealed class OskelSoundsManagerInitializer : StartHook
{
    private const string ManagerName = "Oskel Sounds Manager";

    public override void BeforeFirstScene()
    {
        // A source may already have caused the manager to be made, and a second one would take its
        // place as the current instance.
        if (OskelSoundsManager.Instance is null)
            CreateManagerInstance();
    }

    internal static OskelSoundsManager CreateManagerInstance()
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
