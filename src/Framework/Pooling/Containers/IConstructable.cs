namespace Velmora;

/// <summary>
/// Gets its arguments after it was made, and again whenever it is used anew:
/// <c>container.Resolve().Construct(settings)</c>. <typeparamref name="T"/> is the class itself.
/// </summary>
[Arities]
public interface IConstructable<out T, in TP>
{
    /// <returns>The object itself.</returns>
    T Construct(TP param);
}
