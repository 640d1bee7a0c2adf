namespace Engine.Desktop;

/// <summary>
/// Brings models onto the graphics card when they are first seen and takes them off when they have long been unused.
/// </summary>
internal sealed class MeshStore(bool waits) : IDisposable
{
    private const int UnusedFrames = 900;

    private readonly Dictionary<Mesh, GpuMesh> _meshes = [];
    private readonly List<GpuMesh> _all = [];
    private readonly HashSet<Model> _reported = [];
    private Detail _detail;

    public List<GpuMesh> All => _all;

    /// <summary>False if a model was needed that is still being built.</summary>
    public bool HasAll { get; set; } = true;

    public void Use(Detail detail)
    {
        if (detail == _detail)
            return;

        Dispose();
        _detail = detail;
    }

    /// <returns>Null while the model is first being built, or when there is none.</returns>
    public GpuMesh? Find(MeshRenderer renderer)
    {
        if (renderer.Model is not { } model)
            return null;
        if (ReferenceEquals(renderer.PreparedModel, model) && renderer.Prepared is GpuMesh { IsDisposed: false } known)
            return known;

        if (Build(model) is not { } mesh)
            return FindOther(model);

        var found = Upload(mesh);
        renderer.Prepared = found;
        renderer.PreparedModel = model;
        return found;
    }

    public GpuMesh? Find(Model model) => Build(model) is { } mesh ? Upload(mesh) : FindOther(model);

    public void FreeUnused(int frame)
    {
        foreach (var (mesh, uploaded) in _meshes)
        {
            if (frame - uploaded.UsedFrame < UnusedFrames && !mesh.IsForgotten)
                continue;

            uploaded.Dispose();
            _all.Remove(uploaded);
            _meshes.Remove(mesh);
        }
    }

    public void Dispose()
    {
        foreach (var mesh in _all)
            mesh.Dispose();
        _all.Clear();
        _meshes.Clear();
    }

    /// <summary>
    /// After a change of the quality a model is shown in its old detail until the new one is built, so nothing
    /// vanishes.
    /// </summary>
    private GpuMesh? FindOther(Model model)
    {
        HasAll = false;
        return model.GetIfBuilt(_detail == Detail.Low ? Detail.High : Detail.Low) is { } mesh ? Upload(mesh) : null;
    }

    private GpuMesh Upload(Mesh mesh)
    {
        if (_meshes.TryGetValue(mesh, out var uploaded))
            return uploaded;

        uploaded = new GpuMesh(mesh) { UsedFrame = Time.Frame };
        _all.Add(uploaded);
        return _meshes[mesh] = uploaded;
    }

    private Mesh? Build(Model model)
    {
        try
        {
            return waits ? model.Get(_detail) : model.GetIfReady(_detail);
        }
        catch (Exception error)
        {
            if (_reported.Add(model))
                Game.Current.Report(new InvalidOperationException("It cannot be built.", error), $"Model {model.Name}");
            return StandIn.Mesh;
        }
    }
}
