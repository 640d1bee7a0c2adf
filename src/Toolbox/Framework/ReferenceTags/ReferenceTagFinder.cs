namespace Velmora;

/// <summary>Finds objects by their <see cref="ReferenceTag"/>, and remembers them.</summary>
public static class ReferenceTagFinder
{
    private static readonly PerGame<Dictionary<ReferenceTag, List<ReferenceTagHolder>>> Cache = new(static () => []);

    public static ReferenceTagHolder? FindHolder(ReferenceTag tag) => FindAllHolders(tag).FirstOrDefault();

    public static GameObject? FindGameObject(ReferenceTag tag) => FindHolder(tag)?.GameObject;

    public static Transform? FindTransform(ReferenceTag tag) => FindHolder(tag)?.Transform;

    public static T? FindComponent<T>(ReferenceTag tag)
        where T : class => FindHolder(tag)?.Get<T>();

    /// <summary>Finds all objects with the tag, even inactive ones.</summary>
    public static IReadOnlyList<ReferenceTagHolder> FindAllHolders(ReferenceTag tag)
    {
        if (!Cache.Value.TryGetValue(tag, out var holders))
            Cache.Value[tag] = holders = [
                .. Game.Current.Scenes.FindAll<ReferenceTagHolder>(inactive: true).Where(holder => holder.HasTag(tag)),
            ];
        holders.RemoveAll(static holder => !holder.Exists());
        return holders;
    }

    public static IReadOnlyList<GameObject> FindAllGameObjects(ReferenceTag tag) =>
        [.. FindAllHolders(tag).Select(static holder => holder.GameObject)];

    /// <summary>Forgets the known objects. Call it when there may be new ones.</summary>
    public static void InvalidateCache() => Cache.Value.Clear();

    /// <inheritdoc cref="InvalidateCache()"/>
    public static void InvalidateCache(ReferenceTag tag) => Cache.Value.Remove(tag);
}
