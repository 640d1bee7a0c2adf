namespace Engine;

public enum Detail
{
    High,
    Low,
}

/// <summary>A shape made by code, in two degrees of detail. Each is built when it is first asked for, on whatever thread asks.</summary>
public sealed class Model : ISharedData
{
    private readonly Lazy<Mesh> _high;
    private readonly Lazy<Mesh> _low;

    public Model(string name, Func<Detail, Mesh> build)
    {
        Name = name;
        _high = new(() => build(Detail.High));
        _low = new(() => build(Detail.Low));
    }

    public string Name { get; }

    /// <exception cref="Exception">Whatever the building code threw; it throws the same again each time.</exception>
    public Mesh Get(Detail detail) => (detail == Detail.Low ? _low : _high).Value;
}
