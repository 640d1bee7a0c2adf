namespace Velmora;

/// <summary>A plain object that a game has once, made when it is first asked for.</summary>
public abstract class Singleton<T>
    where T : Singleton<T>, new()
{
    private static readonly PerGame<T> Only = new(() => new T());

    public static T Instance => Only.Value;
}
