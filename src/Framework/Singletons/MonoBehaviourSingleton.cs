namespace Velmora;

/// <summary>A manager of which there is never a second: the object of whoever comes later is destroyed.</summary>
public abstract class MonoBehaviourSingleton<T> : MonoSingleton<T>
    where T : MonoBehaviourSingleton<T>
{
    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this)
            GameObject.Destroy();
    }
}
