using Torvik.Cameras;

namespace Torvik.Minimap;

/// <summary>Looks down on a whole place from as far as the window needs. It belongs beside the map's virtual camera.</summary>
public sealed class MapShot : Component
{
    private VirtualCamera _camera = null!;

    /// <summary>Of the place, to the right and forward, in world units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Degrees; 90 would look straight down.</summary>
    public float Pitch { get; set; } = 74;

    /// <summary>The middle of the place, seen from the parent.</summary>
    public Vector3 Aim { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _camera = Need<VirtualCamera>();
    }

    protected override void OnFrame()
    {
        if (CameraStateManager.Instance is not { State: CameraState.Minimap } || Camera.Main is not { } eye)
            return;

        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Pitch));
        var half = MathF.Tan(float.DegreesToRadians(_camera.Fov / 2));
        var picture = eye.PictureSize;
        var distance = MathF.Max(Size.Y * sine, Size.X * picture.Y / Math.Max(1, picture.X)) / 2 / half;
        Transform.LocalPosition = Aim + new Vector3(0, sine, -cosine) * distance;
        Transform.LocalAngles = new(Pitch, 0, 0);
        (_camera.Near, _camera.Far) = (distance * .4f, distance * 1.8f);
    }
}
