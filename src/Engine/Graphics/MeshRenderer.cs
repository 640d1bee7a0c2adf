namespace Engine;

/// <summary>Shows a model where its object stands.</summary>
public class MeshRenderer : Component
{
    internal static readonly PerGame<ShownList> Shown = new(() => new());

    internal int ShownIndex;
    internal int SeenFrame = -2;

    /// <summary>What the renderer keeps for the model, so that it needs no search each frame.</summary>
    internal object? Prepared;
    internal Model? PreparedModel;

    public Model? Model { get; set; }

    /// <summary>The colour of those parts of the model that are made to be tinted.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>How white the object flashes after a hit, 0 to 1.</summary>
    public float Flash { get; set; }

    /// <summary>Multiplies the glow of those parts that glow by themselves.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>1 to 0 takes the object out of the picture in a fine pattern of holes; costs next to nothing.</summary>
    public float Visibility { get; set; } = 1;

    public bool CastsShadow { get; set; } = true;

    /// <summary>True if a <see cref="Surface.Silhouette"/> shows through it even right behind it.</summary>
    public bool IsSeenThrough { get; set; }

    /// <summary>
    /// What only a few objects need: real transparency, emission, dissolving, an outline. Such an object is drawn by
    /// itself.
    /// </summary>
    public Surface? Surface { get; set; }

    /// <summary>
    /// Whether a camera saw it in the last frame. Without a window everything counts as seen, so that rules that depend
    /// on this still run.
    /// </summary>
    public bool IsSeen => IsActive && (!Display.Current.HasRenderer || SeenFrame >= Time.Frame - 1);

    /// <summary>
    /// The corners of the upright box round what it shows, in the world; nothing while its model is not built.
    /// </summary>
    public (Vector3 Least, Vector3 Most)? WorldBox
    {
        get
        {
            if (Model?.GetIfReady(Display.Current.Detail) is not { } mesh)
                return null;

            var least = new Vector3(float.MaxValue);
            var most = new Vector3(float.MinValue);
            for (var corner = 0; corner < 8; corner++)
            {
                // Models are built with x the other way round.
                var x = -((corner & 1) == 0 ? mesh.Min.X : mesh.Max.X);
                var y = (corner & 2) == 0 ? mesh.Min.Y : mesh.Max.Y;
                var z = (corner & 4) == 0 ? mesh.Min.Z : mesh.Max.Z;
                var point = Transform.ToWorldPoint(new(x, y, z));
                least = Vector3.Min(least, point);
                most = Vector3.Max(most, point);
            }
            return (least, most);
        }
    }

    /// <summary>Whether the way between two points leads through the box round what it shows.</summary>
    public bool IsBetween(Vector3 from, Vector3 to)
    {
        if (Model?.GetIfReady(Display.Current.Detail) is not { } mesh)
            return false;

        // Models are built with x the other way round.
        var mirror = new Vector3(-1, 1, 1);
        var start = Transform.ToLocalPoint(from) * mirror;
        var way = Transform.ToLocalPoint(to) * mirror - start;
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            var near = (mesh.Min[axis] - start[axis]) / way[axis];
            var far = (mesh.Max[axis] - start[axis]) / way[axis];
            enter = MathF.Max(enter, MathF.Min(near, far));
            leave = MathF.Min(leave, MathF.Max(near, far));
        }
        return enter <= leave;
    }

    protected override void OnEnable() => Shown.Value.Add(this);

    protected override void OnDisable() => Shown.Value.Remove(this);
}
