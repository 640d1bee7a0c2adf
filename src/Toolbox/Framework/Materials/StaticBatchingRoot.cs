namespace Velmora;

/// <summary>
/// Draws the models below its object as a few large ones. This is for many different models that never move or change.
/// Objects with the same model are drawn in one call anyway.
/// </summary>
public sealed class StaticBatchingRoot : Component
{
    /// <summary>The most vertices that indices of 16 bits can address.</summary>
    private const int MostVertices = ushort.MaxValue + 1;

    private readonly List<MeshRenderer> _replaced = [];
    private readonly List<GameObject> _batches = [];
    private Detail _detail;

    public bool CombineOnStart { get; init; } = true;

    /// <summary>Combines all models that are there and active now.</summary>
    public void Combine()
    {
        Separate();
        _detail = Display.Current.Detail;
        var groups = GetAllInChildren<MeshRenderer>()
            .Where(IsStill)
            .GroupBy(static one => (one.GameObject.Layer, one.CastsShadow, one.Tint, one.Glow));
        foreach (var group in groups)
        {
            var (batch, vertices) = (new List<MeshRenderer>(), 0);
            foreach (var one in group)
            {
                var more = one.Model!.Get(_detail).Vertices.Length;
                if (vertices + more > MostVertices)
                {
                    Replace(batch);
                    (batch, vertices) = ([], 0);
                }
                batch.Add(one);
                vertices += more;
            }
            Replace(batch);
        }
    }

    /// <summary>Lets each model show itself again.</summary>
    public void Separate()
    {
        foreach (var batch in _batches)
            batch.Destroy();
        foreach (var one in _replaced)
            if (one.Exists())
                one.Enabled = true;
        _batches.Clear();
        _replaced.Clear();
    }

    protected override void OnStart()
    {
        if (CombineOnStart)
            Combine();
    }

    protected override void OnEnable()
    {
        Display.Current.QualityChanged += FollowDetail;
        FollowDetail(Display.Current.Quality);
    }

    protected override void OnDisable() => Display.Current.QualityChanged -= FollowDetail;

    private static bool IsStill(MeshRenderer one) =>
        one.GetType() == typeof(MeshRenderer)
        && one is { IsActive: true, Model: not null, Surface: null }
        && one.GetInParents<DontBatch>() is null;

    private void FollowDetail(Quality quality)
    {
        if (_batches.Count > 0 && _detail != Display.Current.Detail)
            Combine();
    }

    private void Replace(List<MeshRenderer> batch)
    {
        if (batch.Count < 2)
            return;

        var mesh = MeshUtils.CombineMesh(batch);
        var model = new Model(mesh.Name, _ => mesh);
        // This makes the mesh now, so that it appears in the same frame in which the others vanish.
        model.Get(_detail);
        var like = batch[0];
        var whole = new GameObject("Static Batch", layer: like.GameObject.Layer)
        {
            new MeshRenderer
            {
                Model = model,
                CastsShadow = like.CastsShadow,
                Tint = like.Tint,
                Glow = like.Glow,
            },
        };
        // The mesh is made for the middle of the world, so the object is added there. From then on it moves with this
        // one.
        Game.Current.Scenes.Active.Add(whole);
        whole.Transform.SetParent(Transform);
        _batches.Add(whole);
        _replaced.AddRange(batch);
        foreach (var one in batch)
            one.Enabled = false;
    }
}

/// <summary>
/// Keeps its object, and all objects below it, out of every <see cref="StaticBatchingRoot"/>, since they move or
/// change.
/// </summary>
public sealed class DontBatch : Component;
