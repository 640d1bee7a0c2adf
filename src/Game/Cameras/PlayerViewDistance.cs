using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>Steps back in the open, comes close under ground, and takes the view that a place wants.</summary>
public sealed class PlayerViewDistance : Component
{
    /// <summary>Width over height down to which a window shows enough on both sides.</summary>
    private const float WideEnough = 1.3f;
    private const float FurthestStep = 1.6f;

    private VirtualCamera _camera = null!;
    private Framing? _framing;
    private Vector3 _offset;
    private float _pitch;
    private float _fov;

    public float InTown { get; set; } = Framing.WideDistance;
    public float InCaves { get; set; } = Framing.CloseDistance;

    /// <summary>Seconds in which most of the way is gone.</summary>
    public float Smoothing { get; set; } = .9f;

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        _fov = _camera.Fov;
        _framing = _camera.Body as Framing;
        _offset = _framing?.Offset ?? default;
        _pitch = _framing?.Pitch ?? default;
    }

    protected override void OnFrame()
    {
        if (_framing == null || PlayerFacade.Instance is not { } player)
            return;
        var place = player.Transform.Position;
        var view = ViewAhead.Find(place);
        var distance = view?.Distance ?? (player.IsInTown ? InTown : InCaves);
        var left = MathF.Exp(-3 * Time.Delta / Smoothing);
        _framing.Distance = float.Lerp(distance * StepBack(), _framing.Distance, left);
        _framing.Pitch = float.Lerp(view?.Pitch ?? _pitch, _framing.Pitch, left);
        _framing.Offset = Vector3.Lerp(_offset + (view?.WayFrom(place) ?? default), _framing.Offset, left);
        _camera.Fov = float.Lerp(view?.Fov ?? _fov, _camera.Fov, left);
    }

    /// <summary>A high, narrow window would hide what comes from aside.</summary>
    private static float StepBack()
    {
        var window = Display.Current.Pixels;
        return Math.Clamp(WideEnough * window.Y / Math.Max(1, window.X), 1, FurthestStep);
    }
}
