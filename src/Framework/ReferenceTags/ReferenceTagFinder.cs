namespace Velmora;

/// <summary>Finds objects by their <see cref="ReferenceTag"/>. What was found once is remembered.</summary>
public static class ReferenceTagFinder
{
    private static readonly PerGame<Dictionary<string, List<ReferenceTagHolder>>> Cache = new(static () => []);

    public static ReferenceTagHolder? FindHolder(ReferenceTag tag) => FindAllHolders(tag).FirstOrDefault();

    public static GameObject? FindGameObject(ReferenceTag tag) => FindHolder(tag)?.GameObject;

    public static T? FindComponent<T>(ReferenceTag tag)
        where T : class => FindHolder(tag)?.Get<T>();

    /// <summary>Inactive ones too.</summary>
    public static IReadOnlyList<ReferenceTagHolder> FindAllHolders(ReferenceTag tag)
    {
        if (!Cache.Value.TryGetValue(tag.Id, out var holders))
            Cache.Value[tag.Id] = holders = [
                .. Game
                    .Current.Scenes.FindAll<ReferenceTagHolder>(inactive: true)
                    .Where(holder => holder.Tags.Any(own => own.Id == tag.Id)),
            ];
        holders.RemoveAll(static holder => !holder.Exists());
        return holders;
    }

    /// <summary>To be called when others may have come.</summary>
    public static void InvalidateCache() => Cache.Value.Clear();
}
