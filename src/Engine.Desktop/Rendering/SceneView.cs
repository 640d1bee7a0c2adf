namespace Engine.Desktop;

/// <summary>One look at the world: from where, and how it becomes a picture.</summary>
internal sealed class SceneView
{
    /// <summary>
    /// The farthest middle of fog and light. A camera that looks along the ground has it this far ahead.
    /// </summary>
    private const float FarthestFocus = 32;

    private readonly float[] _layerDistances = new float[32];

    public Vector3 Eye { get; private set; }
    public Quaternion Turn { get; private set; }

    /// <summary>The point on the floor that the picture is about.</summary>
    public Vector3 Focus { get; private set; }
    public float FocusDistance => Vector3.Distance(Eye, Focus);
    public uint Layers { get; private set; }

    /// <summary>From the mirrored world to the picture.</summary>
    public Matrix4x4 Projection { get; private set; }

    /// <summary>From the engine's world to the picture.</summary>
    public Matrix4x4 EngineProjection { get; private set; }
    public ViewVolume Volume { get; private set; }

    public void Set(Camera camera, float aspect)
    {
        camera.Aspect = aspect;
        Eye = camera.Transform.Position;
        Turn = camera.Transform.Rotation;
        Layers = camera.Layers;
        Array.Fill(_layerDistances, float.MaxValue);
        foreach (var (layer, distance) in camera.LayerDistances)
            _layerDistances[layer & 31] = distance;

        var forward = Vector3.Transform(Vector3.UnitZ, Turn);
        Focus = FindFocus(forward);
        Projection = ProjectionOf(camera, aspect);
        EngineProjection = Mirror.Matrix * Projection;
        Volume = new(EngineProjection);
    }

    /// <summary>From the mirrored world to the camera's picture.</summary>
    public static Matrix4x4 ProjectionOf(Camera camera, float aspect)
    {
        var eye = Mirror.Point(camera.Transform.Position);
        var forward = Mirror.Point(Vector3.Transform(Vector3.UnitZ, camera.Transform.Rotation));
        var up = Mirror.Point(Vector3.Transform(Vector3.UnitY, camera.Transform.Rotation));
        return Matrix4x4.CreateLookAt(eye, eye + forward, up) * Lens(camera, aspect);
    }

    /// <summary>Looks along the sun's rays at everything within a radius of a point.</summary>
    /// <param name="texels">Side of the shadow map: the view moves in whole texels, or shadows would crawl.</param>
    public void SetSun(Vector3 direction, Vector3 centre, float radius, int texels)
    {
        Eye = centre;
        Layers = uint.MaxValue;
        Array.Fill(_layerDistances, float.MaxValue);
        var view = Matrix4x4.CreateLookAt(Mirror.Point(direction), Vector3.Zero, Vector3.UnitY);
        var middle = Vector3.Transform(Mirror.Point(centre), view);
        var texel = 2 * radius / texels;
        middle.X = MathF.Round(middle.X / texel) * texel;
        middle.Y = MathF.Round(middle.Y / texel) * texel;
        var depth = radius * 2.5f;
        var box = Matrix4x4.CreateOrthographic(radius * 2, radius * 2, 0, depth * 2);
        Projection = view * Matrix4x4.CreateTranslation(-middle - new Vector3(0, 0, depth)) * box * FullDepth;
        EngineProjection = Mirror.Matrix * Projection;
        Volume = new(EngineProjection);
    }

    public bool Sees(int layer, Vector3 centre, float radius)
    {
        if ((Layers >> layer & 1) == 0 || !Volume.Sees(centre, radius))
            return false;

        var distance = _layerDistances[layer & 31];
        return distance == float.MaxValue || Vector3.Distance(Eye, centre) - radius < distance;
    }

    private static readonly Matrix4x4 FullDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private static Matrix4x4 Lens(Camera camera, float aspect)
    {
        var far = Math.Max(camera.Far, camera.Near + .01f);
        if (camera.FlatSize > 0)
        {
            var height = camera.FlatSize * 2;
            return Matrix4x4.CreateOrthographic(height * aspect, height, camera.Near, far) * FullDepth;
        }

        var angle = Math.Clamp(camera.Fov, 1, 170) * MathF.PI / 180;
        return Matrix4x4.CreatePerspectiveFieldOfView(angle, aspect, Math.Max(camera.Near, .01f), far) * FullDepth;
    }

    private Vector3 FindFocus(Vector3 forward)
    {
        var floor = LightGrid.Under(Eye)?.Origin.Y ?? 0;
        var height = Eye.Y - floor;
        // A camera that looks down from high above has the middle on the floor below, however far that is.
        var farthest = Math.Max(FarthestFocus, height);
        var distance = forward.Y < -.05f && height > 0 ? height / -forward.Y : farthest;
        var level = forward.AsXZ().Length() * distance;
        if (level > farthest)
            distance *= farthest / level;
        return Eye + forward * distance;
    }
}
