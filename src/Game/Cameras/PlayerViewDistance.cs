using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>Steps back in the open, comes close under ground, and looks ahead where there is something to read.</summary>
public sealed class PlayerViewDistance : Component
{
    /// <summary>Width over height down to which a window shows enough on both sides.</summary>
    private const float WideEnough = 1.3f;
    private const float FurthestStep = 1.6f;

    private Framing? _framing;
    private Vector3 _offset;

    public float InTown { get; set; } = Framing.WideDistance;
    public float InCaves { get; set; } = Framing.CloseDistance;

    /// <summary>Seconds in which most of the way is gone.</summary>
    public float Smoothing { get; set; } = .9f;

    protected override void OnCreate()
    {
        _framing = Need<VirtualCamera>().Body as Framing;
        _offset = _framing?.Offset ?? default;
    }

    protected override void OnFrame()
    {
        if (_framing == null || PlayerFacade.Instance is not { } player)
            return;
        var wanted = (player.IsInTown ? InTown : InCaves) * StepBack();
        var left = MathF.Exp(-3 * Time.Delta / Smoothing);
        _framing.Distance = float.Lerp(wanted, _framing.Distance, left);
        _framing.Offset = Vector3.Lerp(_offset + ViewAhead.At(player.Transform.Position), _framing.Offset, left);
    }

    /// <summary>A high, narrow window would hide what comes from aside.</summary>
    private static float StepBack()
    {
        var window = Display.Current.Pixels;
        return Math.Clamp(WideEnough * window.Y / Math.Max(1, window.X), 1, FurthestStep);
    }
}
