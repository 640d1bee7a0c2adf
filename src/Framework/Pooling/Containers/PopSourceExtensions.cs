/*
 * Joins the check and the pop in one call.
 */
using System.Diagnostics.CodeAnalysis;

namespace Velmora;

public static class PopSourceExtensions
{
    public static bool TryPop<T>(this IPopSource<T> pool, [MaybeNullWhen(false)] out T obj)
    {
        // Read before Pop, because taking the last object turns CanPop false.
        var canPop = pool.CanPop;
        obj = canPop ? pool.Pop() : default;
        return canPop;
    }
}
