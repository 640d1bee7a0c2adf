using Torvik.Cameras;

namespace Torvik.Minimap;

/// <summary>
/// Shows a whole place from above, from as far away as the window needs. It belongs beside the map's virtual camera.
/// </summary>
public sealed class MapShot : Component
{
    private const float MostZoom = 4;

    /// <summary>The free margin round the place, as a factor on its size.</summary>
    private const float Margin = 1.07f;

    private VirtualCamera _camera = null!;
    private Vector3 _shift;
    private float _zoom = 1;

    /// <summary>The size of the place, to the right and forward, in world units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Degrees by which the camera looks down; 90 would be straight down.</summary>
    public float Pitch { get; set; } = 74;

    /// <summary>The middle of the place, seen from the parent.</summary>
    public Vector3 Aim { get; set; }

    /// <summary>The height of the place in the world.</summary>
    public float Ground => Origin.Y;

    private Vector3 Origin => GameObject.Parent?.Transform.ToWorldPoint(Aim) ?? Aim;

    /// <summary>Moves the picture to the side, as far as the place reaches.</summary>
    public void Move(Vector3 way)
    {
        var most = new Vector3(Size.X, 0, Size.Y) / 2;
        _shift = Vector3.Clamp(_shift + way, -most, most);
    }

    /// <param name="place">A place that stays where it is in the picture.</param>
    /// <param name="factor">The factor; more than 1 goes nearer.</param>
    public void ZoomInto(Vector3 place, float factor)
    {
        var zoom = Math.Clamp(_zoom * factor, 1, MostZoom);
        var away = place - Origin - _shift;
        Move(away * (1 - _zoom / zoom));
        _zoom = zoom;
    }

    /// <summary>Shows the whole place again.</summary>
    public void Reset() => (_shift, _zoom) = (default, 1);

    protected override void OnCreate() => _camera = Need<VirtualCamera>();

    protected override void OnFrame()
    {
        if (CameraStateManager.Instance is not { State: CameraState.Minimap } || Camera.Main is not { } eye)
            return;

        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Pitch));
        var half = MathF.Tan(float.DegreesToRadians(_camera.Fov / 2));
        var picture = eye.PictureSize;
        var widest = MathF.Max(Size.Y * sine, Size.X * picture.Y / Math.Max(1, picture.X));
        var distance = widest * Margin / _zoom / 2 / half;
        Transform.LocalPosition = Aim + _shift + new Vector3(0, sine, -cosine) * distance;
        Transform.LocalAngles = new(Pitch, 0, 0);
        (_camera.Near, _camera.Far) = (distance * .4f, distance * 1.8f);
    }
}
