namespace Velmora;

/// <summary>
/// The compiler writes the type again with two to sixteen of its argument <c>param</c> (<c>param1</c> and so on). Their
/// types are <c>TP</c>, <c>TP1</c> and so on.
/// </summary>
/// <param name="least">The least number of arguments. 0 writes the type without any argument too.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
internal sealed class AritiesAttribute(int least = 0) : Attribute
{
    public int Least => least;
}
