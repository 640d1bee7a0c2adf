namespace Velmora;

/// <summary>Lists by places that may be counted from the end: <c>^1</c> is the last one.</summary>
public static class ListExtensions
{
    public static void RemoveAt<T>(this List<T> list, Index index) => list.RemoveAt(index.GetOffset(list.Count));

    /// <returns>The item that was there.</returns>
    public static T RemoveAtFluent<T>(this List<T> list, Index index)
    {
        var removed = list[index];
        list.RemoveAt(index);
        return removed;
    }
}
