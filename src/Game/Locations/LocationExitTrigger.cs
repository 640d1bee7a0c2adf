using Torvik.Boot;
using Torvik.Hero;

namespace Torvik.Locations;

/// <summary>The way out of a place. The <see cref="LocationRoot"/> knows where it leads.</summary>
public sealed class LocationExitTrigger : TagTrigger
{
    private const float SecondsAfterArrival = .66f;

    [Runtime]
    public Vector3 DestinationPoint { get; set; }

    /// <summary>Otherwise something else has to <see cref="Exit"/>, such as a button.</summary>
    public bool ExitOnTrigger { get; init; } = true;

    /// <summary>The player is out.</summary>
    public Signal OnExited { get; } = [];

    public void Exit() => Leave().Forget();

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (ExitOnTrigger)
            Exit();
    }

    private async Job Leave()
    {
        await LoadingPage.Cover();
        PlayerFacade.Instance?.Warp(DestinationPoint);
        OnExited.Raise();
        LoadingPage.Instance?.HideAfter(SecondsAfterArrival);
    }
}
