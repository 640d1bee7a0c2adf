using Kits;
using Orlith;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Velmora;

namespace Torvik.App;

/// <summary>Opens the game's first scene, for the program and for measurements.</summary>
public static class GameStart
{
    /// <summary>Makes the game's scenes, settings and types known. Called once in a program.</summary>
    public static void Register()
    {
        Registry.Use(typeof(IHittable).Assembly, typeof(SoundLibrary).Assembly);
        ReflectionUtility.Register(typeof(DataSaveManager).Assembly);
        ReflectionUtility.Register(typeof(IHittable).Assembly);
    }

    /// <param name="quality">The quality of the picture; null for the one that suits the machine.</param>
    public static void Open(Game game, string scene, Quality? quality = null)
    {
        var log = LogFile.Start(game.Log, LogFile.UsualPath);
        game.Ended += log.Dispose;
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
            game.Log.Exception((Exception)crash.ExceptionObject, "The program crashed");
        TaskScheduler.UnobservedTaskException += (_, failure) =>
        {
            game.Log.Warning($"A task that nobody awaited has failed: {failure.Exception.GetBaseException()}");
            failure.SetObserved();
        };
        Canvases.Current.Icons = Icons.Set;
        SoundLibrary.Open();
        game.Start(scene);
        Display.Current.Quality = quality ?? Display.Current.Quality;
    }
}
