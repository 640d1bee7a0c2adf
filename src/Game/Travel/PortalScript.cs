namespace Torvik.Travel;

/// <summary>
/// Shows another place in a portal, live, as if the player looked through it. It belongs beside the camera that looks
/// at the other place. In the lowest quality the picture changes only now and then.
/// </summary>
public sealed class PortalScript : Component
{
    private const float SecondsBetweenSimplePictures = 1.5f;

    /// <summary>How far in front of and behind the other place things are seen, in world units.</summary>
    private const float Depth = 40;

    /// <summary>
    /// How much larger the area with shadows is than the picture: the ground is seen at a slant and so reaches farther.
    /// </summary>
    private const float ShadowMargin = 1.5f;
    private const int Side = 224;
    private const int SimpleSide = 128;

    private Camera _camera = null!;
    private RenderTexture? _texture;
    private Surface _surface = null!;
    private float _untilPicture;

    /// <summary>The middle of the place that is shown; null for the middle of the town.</summary>
    public Transform? Portal { get; init; }

    /// <summary>The flat model that shows the picture. The middle of the picture is at its object's position.</summary>
    public required MeshRenderer Portal2 { get; init; }

    /// <summary>
    /// The arch in which the picture hangs. When the arch becomes transparent in front of the player, so does the
    /// picture.
    /// </summary>
    public MeshRenderer? Arch { get; init; }

    /// <summary>The radius of the picture in world units.</summary>
    public required float Radius { get; init; }

    /// <summary>How many times smaller the other place looks. With 1 it looks as large as it is.</summary>
    public float Shrinks { get; init; } = 1;

    private Transform? Destination => Portal.OrNull() ?? CityPosition.Instance?.Transform;

    protected override void OnCreate()
    {
        _camera = Need<Camera>();
        _camera.Enabled = false;
        _surface = Portal2.Surface ??= new();
    }

    protected override void OnDestroy() => Release();

    protected override void OnLateFrame()
    {
        if (Arch.Exists())
            Portal2.Visibility = Arch.Visibility;
        _untilPicture -= Time.RealDelta;
        var isSimple = Display.Current.Quality == Quality.Low;
        _camera.Enabled =
            Display.Current.HasRenderer && Portal2.IsSeen && Destination.Exists() && !(isSimple && _untilPicture > 0);
        if (!_camera.Enabled || Camera.Main is not { } eye)
            return;

        _untilPicture = SecondsBetweenSimplePictures;
        Prepare(isSimple ? SimpleSide : Side);
        Look(eye.Transform.Position, Destination!);
    }

    private void Prepare(int side)
    {
        if (_texture?.Width == side)
            return;

        Release();
        _texture = new RenderTexture("Portal", side, side);
        _camera.Target = _texture;
        _surface.Outlook = new Outlook(_camera);
    }

    private void Look(Vector3 eye, Transform there)
    {
        var here = Portal2.Transform;
        var turn = there.Rotation * Quaternion.Conjugate(here.Rotation);
        var away = Vector3.Transform(eye - here.Position, turn) * Shrinks;
        var distance = away.Length();
        Transform.Position = there.Position + away;
        // Only the portal shows the picture, so the view needs to be no wider than the portal.
        Transform.Rotation = Angles.Look(-away);
        _camera.Fov = 2 * float.RadiansToDegrees(MathF.Asin(Math.Clamp(Radius * Shrinks / distance, 0, .9f)));
        (_camera.Near, _camera.Far) = (MathF.Max(1, distance - Depth), distance + Depth);
        // The camera is so far away that it would draw the shadows of the whole town for the small part that is seen.
        _camera.ShadowDistance = Radius * Shrinks * ShadowMargin;
        _surface.Outlook!.Way =
            Matrix4x4.CreateTranslation(-here.Position)
            * Matrix4x4.CreateFromQuaternion(turn)
            * Matrix4x4.CreateScale(Shrinks)
            * Matrix4x4.CreateTranslation(there.Position);
    }

    private void Release()
    {
        _texture?.Release();
        _texture = null;
        _camera.Target = null;
        _surface.Outlook = null;
    }
}
