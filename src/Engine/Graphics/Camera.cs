namespace Engine;

/// <summary>The eye of one picture: the window's, or a texture's. A rig on the same object moves it.</summary>
public sealed class Camera : Component
{
    internal const float UsualAspect = 16 / 9f;

    /// <summary>
    /// Nothing nearer than this is seen. Right beside the lens, a place in the picture would be no number.
    /// </summary>
    private const float LeastDepth = 0.001f;

    internal static readonly PerGame<List<Camera>> Shown = new(() => []);

    /// <summary>The vertical angle of view in degrees.</summary>
    public float Fov = 32;
    public float Near = 1;
    public float Far = 120;

    /// <summary>Width by height of the picture; follows the window or the texture while one is drawn.</summary>
    public float Aspect = UsualAspect;

    /// <summary>
    /// Half the height of the picture in world units for a camera without perspective, such as a map's; 0 sees in
    /// perspective.
    /// </summary>
    public float FlatSize;

    /// <summary>The object layers that are seen, with one bit for each.</summary>
    public uint Layers = uint.MaxValue;

    /// <summary>Cameras into the window draw in this order, each over the ones before.</summary>
    public int Order;

    /// <summary>Where the picture goes; null is the window.</summary>
    public RenderTexture? Target;

    /// <summary>
    /// What lies behind everything. Unset, the first camera of a window takes the fog's colour and later ones keep the
    /// picture.
    /// </summary>
    public Color? Background;

    /// <summary>Light and fog for this camera alone, such as a character in a menu; null takes the scene's.</summary>
    public SceneLook? Look;

    /// <summary>
    /// How far objects of a layer are seen, by layer number; layers that are missing here are seen as far as the camera
    /// sees.
    /// </summary>
    public Dictionary<int, float> LayerDistances = [];

    /// <summary>
    /// How far round the middle of this camera's picture things throw shadows, in world units; null follows the scene.
    /// </summary>
    public float? ShadowDistance;

    /// <summary>Raised just before and after this camera's picture is drawn.</summary>
    public event Action<Camera>? Drawing;
    public event Action<Camera>? Drawn;

    /// <summary>The active camera that draws the window first.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? best = null;
            foreach (var camera in Shown.Value)
                if (camera.Target is null && (best is null || camera.Order < best.Order))
                    best = camera;
            return best;
        }
    }

    /// <summary>Width and height in pixels of the picture that is drawn next.</summary>
    public Vector2 PictureSize => Target is { } texture ? new(texture.Width, texture.Height) : Display.Current.Pixels;

    internal float PictureAspect => PictureSize is { X: > 0, Y: > 0 } size ? size.X / size.Y : UsualAspect;

    protected override void OnEnable() => Shown.Value.Add(this);

    protected override void OnDisable() => Shown.Value.Remove(this);

    internal void TellDrawing() => Drawing?.Invoke(this);

    internal void TellDrawn() => Drawn?.Invoke(this);

    public bool Sees(int layer) => (Layers >> layer & 1) != 0;

    /// <summary>
    /// x and y 0..1 from the lower left corner, z in world units in front of the camera; behind it z is negative.
    /// </summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        var half = HalfHeight(MathF.Max(MathF.Abs(seen.Z), LeastDepth));
        return new(.5f + .5f * seen.X / (half * Aspect), .5f + .5f * seen.Y / half, seen.Z);
    }

    /// <summary>Whether a place is in the picture, and near enough to be drawn.</summary>
    public bool Shows(Vector3 world) =>
        ToViewport(world) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 and var depth } && depth <= Far;

    public (Vector3 from, Vector3 direction) Ray(Vector2 viewport)
    {
        var half = HalfHeight(1);
        var offset = new Vector3((viewport.X * 2 - 1) * half * Aspect, (viewport.Y * 2 - 1) * half, 0);
        if (FlatSize > 0)
            return (Transform.Position + Vector3.Transform(offset, Transform.Rotation), Transform.Forward);

        var direction = Vector3.Transform(offset + Vector3.UnitZ, Transform.Rotation);
        return (Transform.Position, Vector3.Normalize(direction));
    }

    /// <summary>
    /// A place in pixels from the upper left corner of the picture, y down; z in world units in front of the camera.
    /// </summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var seen = ToViewport(world);
        return new(seen.X * PictureSize.X, (1 - seen.Y) * PictureSize.Y, seen.Z);
    }

    /// <summary>The way into the world under a pixel, such as the pointer's.</summary>
    public (Vector3 from, Vector3 direction) ScreenRay(Vector2 pixel) =>
        Ray(new(pixel.X / PictureSize.X, 1 - pixel.Y / PictureSize.Y));

    /// <summary>
    /// The world's point at a place of the picture (0..1 from the lower left corner) and a depth in world units (z).
    /// </summary>
    public Vector3 ToWorld(Vector3 viewport)
    {
        var half = HalfHeight(viewport.Z);
        var offset = new Vector3((viewport.X * 2 - 1) * half * Aspect, (viewport.Y * 2 - 1) * half, viewport.Z);
        return Transform.Position + Vector3.Transform(offset, Transform.Rotation);
    }

    private float HalfHeight(float distance) => FlatSize > 0 ? FlatSize : distance * MathF.Tan(Fov * MathF.PI / 360);
}
