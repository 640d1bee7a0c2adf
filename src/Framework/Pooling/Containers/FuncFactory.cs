/*
 * Adapts a delegate to a factory, calling it anew for every Create.
 */
namespace Velmora;

[Arities]
public sealed class FuncFactory<T, TP>(Func<TP, T> func) : IFactory<T, TP>
{
    public T Create(TP param) => func(param);
}
