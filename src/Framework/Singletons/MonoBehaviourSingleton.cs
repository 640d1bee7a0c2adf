namespace Velmora;

/// <summary>A manager that exists only once: if another one comes later, its object is destroyed.</summary>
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
