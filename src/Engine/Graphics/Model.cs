namespace Engine;

public enum Detail
{
    High,
    Low,
}

/// <summary>
/// A shape made by code, in two degrees of detail. Each is built when it is first asked for, on whatever thread asks.
/// </summary>
public sealed class Model : ISharedData
{
    private readonly Func<Detail, Mesh> _build;
    private volatile Lazy<Mesh> _high;
    private volatile Lazy<Mesh> _low;
    private int _started;
    private int _failed;

    public Model(string name, Func<Detail, Mesh> build)
    {
        Name = name;
        _build = build;
        _high = WillBuild(Detail.High);
        _low = WillBuild(Detail.Low);
    }

    public string Name { get; }

    /// <exception cref="Exception">Whatever the building code threw; it throws the same again each time.</exception>
    public Mesh Get(Detail detail) => (detail == Detail.Low ? _low : _high).Value;

    /// <summary>Null while it is not built yet; asking for it begins to build it in the background.</summary>
    /// <exception cref="Exception">As for <see cref="Get"/>.</exception>
    public Mesh? GetIfReady(Detail detail)
    {
        if (GetIfBuilt(detail) is { } mesh)
            return mesh;

        var bit = 1 << (int)detail;
        if ((Interlocked.Or(ref _started, bit) & bit) == 0)
            StartBuilding(detail);
        return (Volatile.Read(ref _failed) & bit) != 0 ? Get(detail) : null;
    }

    /// <summary>Null while it is not built; asking does not begin to build it.</summary>
    public Mesh? GetIfBuilt(Detail detail)
    {
        var mesh = detail == Detail.Low ? _low : _high;
        return mesh.IsValueCreated ? mesh.Value : null;
    }

    /// <summary>
    /// Lets go of its meshes. Objects that still show them keep them. The next request builds the model anew.
    /// </summary>
    internal void Forget()
    {
        foreach (var mesh in (ReadOnlySpan<Lazy<Mesh>>)[_high, _low])
        {
            if (mesh.IsValueCreated)
                mesh.Value.IsForgotten = true;
        }
        _high = WillBuild(Detail.High);
        _low = WillBuild(Detail.Low);
        _started = 0;
        _failed = 0;
    }

    private Lazy<Mesh> WillBuild(Detail detail) => new(() => _build(detail));

    /// <summary>
    /// A method of its own, because the caller runs in each frame and must not make room for this call.
    /// </summary>
    private void StartBuilding(Detail detail) => ModelWorkshop.Shared.Add(() => Build(detail), isUrgent: false);

    /// <summary>Builds it if it isn't; never throws.</summary>
    internal void Build(Detail detail)
    {
        try
        {
            Get(detail);
        }
        catch (Exception)
        {
            // The code that shows the model gets the same exception and can say where the model was wanted.
            Interlocked.Or(ref _failed, 1 << (int)detail);
        }
    }
}
