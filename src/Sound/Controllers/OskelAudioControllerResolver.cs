using Velmora;

namespace Oskel;

/// <summary>Hands out controllers and takes them back. There are as many as there were ever plays at once.</summary>
internal sealed class OskelAudioControllerResolver(Template controllerTemplate, GameObject parent)
{
    private readonly Pool<IAudioSourceController> _pool = new();

    /// <summary>False at the end of the game, when the manager is gone but other code still uses sounds.</summary>
    public bool IsOpen => parent.Exists();

    public IAudioSourceController Resolve()
    {
        while (_pool.TryPop(out var pooled))
            if (pooled.Exists())
                return pooled;
        return controllerTemplate.Spawn<IAudioSourceController>(parent);
    }

    public void Pool(IAudioSourceController controller)
    {
        if (!controller.Exists())
            return;

        // A sound may have been put on an object of the scene, and would be destroyed with it.
        if (controller.Transform.Parent != parent.Transform)
            controller.Transform.SetParent(parent.Transform, keepWorld: false);
        _pool.Push(controller);
    }
}
