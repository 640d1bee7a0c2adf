namespace Torvik.Travel;

/// <summary>
/// Shows another place in a portal, live, as if one looked through it from wherever the game's eye is. It belongs beside the
/// camera that looks there. Simple machines get a new picture now and then.
/// </summary>
public sealed class PortalScript : Component
{
    private const float SecondsBetweenSimplePictures = 1.5f;

    /// <summary>World units in front of and behind the other place that are seen.</summary>
    private const float Depth = 40;

    /// <summary>The ground is seen at a slant, and so reaches further than the picture is wide.</summary>
    private const float ShadowMargin = 1.5f;
    private const int Side = 224;
    private const int SimpleSide = 128;

    private Camera _camera = null!;
    private RenderTexture? _texture;
    private Surface _surface = null!;
    private float _untilPicture;

    /// <summary>The middle of what is seen; null is where travellers arrive in town.</summary>
    public Transform? Portal { get; init; }

    /// <summary>What the player looks at: flat, its middle where its object stands.</summary>
    public required MeshRenderer Portal2 { get; init; }

    /// <summary>What that hangs in: where it thins out before the player, so does the picture.</summary>
    public MeshRenderer? Arch { get; init; }

    /// <summary>Of that, in world units.</summary>
    public required float Radius { get; init; }

    /// <summary>How much smaller the other place looks: 1 shows no more of it than would fit through.</summary>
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
        // Nothing but the portal is wanted of the picture, so it needs to be no larger than that.
        Transform.Rotation = Angles.Look(-away);
        _camera.Fov = 2 * float.RadiansToDegrees(MathF.Asin(Math.Clamp(Radius * Shrinks / distance, 0, .9f)));
        (_camera.Near, _camera.Far) = (MathF.Max(1, distance - Depth), distance + Depth);
        // From so far off, the shadows of the whole town would be drawn for the little of it that is seen.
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
