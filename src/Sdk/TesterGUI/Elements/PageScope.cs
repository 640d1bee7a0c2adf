namespace Orlith.TesterGUI;

/// <summary>
/// The things that all parts of one page share, from the moment it is filled until the overlay is shut.
/// </summary>
internal sealed class PageScope(string name)
{
    private readonly GroupElement _results = new();

    public event Action? Destroyed;

    public FoldoutElement Foldout { get; } = new(name, isMain: true);

    /// <summary>What the page shows. The results of its actions stand below it.</summary>
    public GroupElement Content { get; } = new();

    public ElementFactory Begin()
    {
        Foldout.Clear();
        Foldout.Add(Content);
        Foldout.Add(_results);
        return new ElementFactory(this, Content);
    }

    public void LogResult(string message)
    {
        _results.Add(new TextElement(message));
        Log.Info($"[{name}] {message}");
    }

    public void Destroy() => Destroyed?.Invoke();
}
