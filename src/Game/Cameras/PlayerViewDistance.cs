using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>Steps back in the open and comes close under ground.</summary>
public sealed class PlayerViewDistance : Component
{
    private Framing? _framing;

    public float InTown { get; set; } = Framing.WideDistance;
    public float InCaves { get; set; } = Framing.CloseDistance;

    /// <summary>Seconds in which most of the way is gone.</summary>
    public float Smoothing { get; set; } = .9f;

    protected override void OnCreate() => _framing = Need<VirtualCamera>().Body as Framing;

    protected override void OnFrame()
    {
        if (_framing == null || PlayerFacade.Instance is not { } player)
            return;
        var wanted = player.IsInTown ? InTown : InCaves;
        _framing.Distance = float.Lerp(wanted, _framing.Distance, MathF.Exp(-3 * Time.Delta / Smoothing));
    }
}
