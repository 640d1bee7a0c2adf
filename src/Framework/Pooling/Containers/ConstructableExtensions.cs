namespace Velmora;

[Arities]
public static partial class ConstructableExtensions
{
    /// <summary>Adds a component and gives it its arguments; on an active object it is enabled by then.</summary>
    public static T AddConstructableComponent<T, TP>(this GameObject gameObject, TP param)
        where T : Component, IConstructable<T, TP>, new() => gameObject.Add<T>().Construct(param);
}
