namespace Velmora;

/// <summary>A manager without a second one: if another comes later, its object is destroyed.</summary>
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
