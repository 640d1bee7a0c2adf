namespace Engine.Desktop;

/// <summary>What one picture shows: the copies of each mesh, and the objects that are drawn one by one.</summary>
internal sealed class SceneContent(MeshStore meshes)
{
    /// <summary>
    /// How much larger the box of a figure is than its model's, because arms and weapons reach out of it.
    /// </summary>
    private const float PoseMargin = 1.5f;

    /// <summary>Things that are thinner than this throw no shadow.</summary>
    private const float LeastShadowing = .2f;

    private static readonly Comparison<SingleObject> FarFirst = (a, b) => b.Distance.CompareTo(a.Distance);

    /// <inheritdoc cref="MeshRenderer.IsSeenThrough"/>
    public List<SingleObject> SeenThrough { get; } = [];
    public List<SingleObject> Singles { get; } = [];
    public List<SingleObject> Transparent { get; } = [];
    public List<SingleObject> Outlined { get; } = [];

    /// <summary>Figures that are seen through whatever stands in front of them.</summary>
    public List<SingleObject> Silhouettes { get; } = [];
    public List<SingleObject> SingleShadows { get; } = [];

    /// <param name="sun">The view from which shadows are drawn; null draws none.</param>
    public void Collect(SceneView view, SceneView? sun)
    {
        Clear();
        foreach (var renderer in MeshRenderer.Shown.Value.Items)
            if (meshes.Find(renderer) is { } mesh)
                Add(renderer, mesh, view, sun);
        Transparent.Sort(FarFirst);
    }

    /// <summary>Adds the models that effects show. They are too small to be worth a shadow.</summary>
    public void Add(List<ShardPlace> shards)
    {
        foreach (var shard in shards)
        {
            if (meshes.Find(shard.Model) is not { } mesh)
                continue;

            mesh.UsedFrame = Time.Frame;
            mesh.Seen.Add(Instance(shard.Place, shard.Tint, 0, shard.Glow, 1));
        }
    }

    private void Clear()
    {
        foreach (var mesh in meshes.All)
        {
            mesh.Seen.Clear();
            mesh.Faded.Clear();
            mesh.Shadows.Clear();
        }
        SeenThrough.Clear();
        Singles.Clear();
        Transparent.Clear();
        Outlined.Clear();
        Silhouettes.Clear();
        SingleShadows.Clear();
    }

    private void Add(MeshRenderer renderer, GpuMesh mesh, SceneView view, SceneView? sun)
    {
        var world = renderer.Transform.ToWorld;
        var centre = Vector3.Transform(mesh.Centre, world);
        var radius = mesh.Radius * LargestScale(world);
        if (renderer is SkinnedRenderer { HalfSize: { } reach })
            (centre, radius) = (world.Translation, reach.Length() * LargestScale(world));
        else if (renderer is SkinnedRenderer)
            radius *= PoseMargin;

        var layer = renderer.GameObject.Layer;
        var seen = renderer.Visibility > 0 && view.Sees(layer, centre, radius);
        var shades = sun is not null && renderer.CastsShadow && !mesh.IsGround && renderer.Visibility > LeastShadowing;
        shades = shades && (view.Layers >> layer & 1) != 0 && sun!.Sees(layer, centre, radius);
        if (!seen && !shades)
            return;

        mesh.UsedFrame = Time.Frame;
        var place = Instance(world, renderer.Tint, renderer.Flash, renderer.Glow, renderer.Visibility);
        if (seen)
            AddSeen(new(renderer, mesh, place, Vector3.Distance(view.Eye, centre)));
        if (shades)
            AddShadow(new(renderer, mesh, place, 0));
    }

    private void AddSeen(in SingleObject item)
    {
        var renderer = item.Renderer;
        renderer.SeenFrame = Time.Frame;
        var surface = renderer.Surface;
        if (surface?.Outline is not null)
            Outlined.Add(item);
        if (surface?.Silhouette is not null)
            Silhouettes.Add(item);

        if (item.IsTransparent)
            Transparent.Add(item);
        else if (renderer.IsSeenThrough)
            SeenThrough.Add(item);
        else if (item.IsSkinned || surface is { IsPlain: false })
            Singles.Add(item);
        else if (renderer.Visibility < 1)
            item.Mesh.Faded.Add(item.Place);
        else
            item.Mesh.Seen.Add(item.Place);
    }

    private void AddShadow(in SingleObject item)
    {
        if (item.IsTransparent)
            return;

        if (item.IsSkinned || item.Renderer.Surface is { Dissolve: > 0 })
            SingleShadows.Add(item);
        else
            item.Mesh.Shadows.Add(item.Place);
    }

    private static Matrix4x4 Instance(in Matrix4x4 world, Color tint, float flash, float glow, float visibility)
    {
        var place = Mirror.Object(world);
        place.M14 = Tint(tint);
        place.M24 = flash;
        place.M34 = glow;
        place.M44 = visibility;
        return place;
    }

    private static float LargestScale(in Matrix4x4 m)
    {
        var x = new Vector3(m.M11, m.M12, m.M13).LengthSquared();
        var y = new Vector3(m.M21, m.M22, m.M23).LengthSquared();
        var z = new Vector3(m.M31, m.M32, m.M33).LengthSquared();
        return MathF.Sqrt(Math.Max(x, Math.Max(y, z)));
    }

    /// <summary>The colour as one number. Three bytes fit into a float without loss.</summary>
    private static float Tint(Color color) =>
        color == Color.White
            ? 0xffffff
            : (int)(color.R * 255 + .5f) << 16 | (int)(color.G * 255 + .5f) << 8 | (int)(color.B * 255 + .5f);
}
