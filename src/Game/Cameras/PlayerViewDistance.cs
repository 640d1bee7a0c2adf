using Orlith.TesterGUI;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Places;

namespace Torvik.Cameras;

/// <summary>
/// Moves the camera back in open country and closer under ground, and uses the view that a place wants.
/// </summary>
public sealed class PlayerViewDistance : Component, ICustomParameter
{
    /// <summary>Width over height down to which a window shows enough on both sides.</summary>
    private const float WideEnough = 1.3f;
    private const float FurthestStep = 1.6f;

    /// <summary>How far in front of the player the lower edge of the picture lies.</summary>
    private const float LowerEdge = 9;
    private const float LookStep = 3;

    /// <summary>
    /// How far the picture moves away from a part where only rock would be seen, as a factor on the size of that part.
    /// </summary>
    private const float SouthShift = .42f;
    private const float SecondsBetweenLooks = .25f;

    private VirtualCamera _camera = null!;
    private Framing? _framing;
    private Vector3 _offset;
    private float _pitch;
    private float _fov;
    private float _wide;

    /// <summary>Distance, pitch and angle of view, on their way to the values that the place wants.</summary>
    private Vector3 _aim;
    private float _north;
    private float _untilLook;
    private float _zoom = 1;

    public float InTown { get; set; } = Framing.WideDistance;
    public float InCaves { get; set; } = Framing.CloseDistance;

    /// <summary>Seconds in which most of the way is done.</summary>
    public float Smoothing { get; set; } = .9f;

    string ICustomParameter.ParameterName => "Distance of the picture";

    /// <summary>The zoom for testers; 1 is the view of players.</summary>
    float ICustomParameter.Value
    {
        get => _zoom;
        set => _zoom = value;
    }

    Vector2 ICustomParameter.Range => new(.4f, 3);

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        _fov = _wide = _camera.Fov;
        _framing = _camera.Body as Framing;
        _offset = _framing?.Offset ?? default;
        _pitch = _framing?.Pitch ?? default;
        _aim = new(_framing?.Distance ?? default, _pitch, _fov);
    }

    protected override void OnFrame()
    {
        if (_framing == null || PlayerFacade.Instance is not { } player)
            return;
        var place = player.Transform.Position;
        var view = ViewAhead.Find(place);
        var distance = view?.Distance ?? (player.IsInTown ? InTown : InCaves);
        var wanted = new Vector3(distance * StepBack() * _zoom, view?.Pitch ?? _pitch, view?.Fov ?? _fov);
        // Two steps, each twice as quick, so that the picture starts as gently as it arrives.
        var half = MathF.Exp(-6 * Time.Delta / Smoothing);
        _aim = Vector3.Lerp(wanted, _aim, half);
        _framing.Distance = float.Lerp(_aim.X, _framing.Distance, half);
        _framing.Pitch = float.Lerp(_aim.Y, _framing.Pitch, half);
        _wide = float.Lerp(_aim.Z, _wide, half);
        _camera.Fov = _wide - (PlayerCameraHolder.Instance?.Narrowed ?? 0);
        _untilLook -= Time.Delta;
        if (_untilLook <= 0)
        {
            _untilLook = SecondsBetweenLooks;
            _north = CaveTrigger.IsPlayerInCave ? SouthShift * (LowerEdge - OpenGround(place)) : 0;
        }
        var middle = view?.WayFrom(place) ?? new Vector3(0, 0, _north);
        // The camera itself follows this with a delay.
        _framing.Offset = Vector3.Lerp(_offset + middle, _framing.Offset, MathF.Exp(-3 * Time.Delta / Smoothing));
    }

    /// <returns>How far the open ground reaches towards the camera.</returns>
    private static float OpenGround(Vector3 place)
    {
        const float Above = 3;
        const float Depth = 14;

        for (var way = LookStep; way <= LowerEdge; way += LookStep)
        {
            var from = place + new Vector3(0, Above, -way);
            if (Game.Current.Physics.Ray(from, -Vector3.UnitY, Depth, Layers.Mask(WorldLayers.Ground)) is null)
                return way - LookStep;
        }
        return LowerEdge;
    }

    /// <summary>A factor on the distance: a high, narrow window would hide things at the sides.</summary>
    private static float StepBack()
    {
        var window = Display.Current.Pixels;
        return Math.Clamp(WideEnough * window.Y / Math.Max(1, window.X), 1, FurthestStep);
    }
}
