namespace Velmora;

/// <summary>Makes a new object from the arguments of a request.</summary>
[Arities]
public interface IFactory<out T, in TP>
{
    T Create(TP param);
}
