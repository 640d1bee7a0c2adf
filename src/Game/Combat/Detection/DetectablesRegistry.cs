namespace Torvik.Combat;

/// <summary>Everything that wants to be found, in the order in which it came.</summary>
public sealed class DetectablesRegistry : Singleton<DetectablesRegistry>
{
    private readonly List<IDetectable> _detectables = [];

    public IReadOnlyList<IDetectable> Detectables => _detectables;

    public void Register(IDetectable detectable)
    {
        if (!_detectables.Contains(detectable))
            _detectables.Add(detectable);
    }

    public void UnRegister(IDetectable detectable) => _detectables.Remove(detectable);

    /// <param name="filters">What is found passes all of them.</param>
    /// <param name="into">Is cleared first.</param>
    public void Detect(IReadOnlyList<IGameObjectFilter> filters, List<IDetectable> into)
    {
        into.Clear();
        foreach (var detectable in _detectables)
        {
            if (filters.ArePassing(detectable.GameObject))
                into.Add(detectable);
        }
    }
}
