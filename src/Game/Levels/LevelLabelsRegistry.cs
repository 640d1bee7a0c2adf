namespace Torvik.Levels;

/// <summary>Knows the labels of levels on the screen, for experience that flies there.</summary>
public static class LevelLabelsRegistry
{
    private static readonly PerGame<List<LevelLabel>> Shown = new(static () => []);

    /// <returns>The labels of that level that are seen now.</returns>
    public static IReadOnlyList<LevelLabel> GetLabelsForNode(LevelNode node) =>
        Shown.Value.FindAll(label => label.Node.Id == node.Id);

    internal static void Register(LevelLabel label) => Shown.Value.Add(label);

    internal static void UnRegister(LevelLabel label) => Shown.Value.Remove(label);
}
