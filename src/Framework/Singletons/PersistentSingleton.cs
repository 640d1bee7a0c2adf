namespace Velmora;

/// <summary>A manager that is made when it is first needed.</summary>
public abstract class PersistentSingleton<T> : MonoSingleton<T>
    where T : PersistentSingleton<T>, new()
{
    public static new T Instance
    {
        get
        {
            if (MonoSingleton<T>.Instance is { } known)
                return known;

            var made = new T();
            Game.Current.Scenes.Active.Add(new GameObject(typeof(T).Name) { made });
            return made;
        }
    }
}
