using Oskel;
using Torvik.Cameras;
using Torvik.StandingStill;

namespace Torvik.Town;

/// <summary>
/// A place for a building, for stall and smithy. There are crates at first; the building rises when the player has paid
/// for it.
/// </summary>
public sealed class BuildingSite : Component
{
    private const float RiseTime = 0.9f;

    /// <summary>Seconds of rumbling before it rises, so that the camera has turned there.</summary>
    private const float SecondsOfRumbling = 0.8f;
    private const float Rumbling = 0.14f;

    private const float FallHeight = 9;
    private const float FallTime = .4f;

    private const float SecondsToLookAgain = .3f;

    /// <summary>The object that is here until it is built.</summary>
    public required GameObject Unbuilt { get; set; }
    public required GameObject Finished { get; set; }

    /// <summary>Seconds after the payment, so that one building rises after the other.</summary>
    public float Delay { get; set; }

    /// <summary>True for the first to rise: the player is still at the counter then.</summary>
    public bool EndsTalk { get; set; }

    /// <summary>The name of the building in reports; null if other code reports it.</summary>
    public string? ReportedAs { get; set; }
    public ParticleSystem? Dust { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    public Signal OnRisen { get; } = [];

    /// <summary>Shows the building as it rises.</summary>
    public GreatMoment? Moment { get; set; }

    protected override void OnEnable()
    {
        Blacksmith.Built += Build;
        Show(Blacksmith.IsBuild);
    }

    protected override void OnDisable() => Blacksmith.Built -= Build;

    /// <summary>Keeps the place empty until <see cref="PutUp"/>.</summary>
    public void Clear() => Unbuilt.Active = false;

    /// <summary>Lets the first object come down from above while the player watches.</summary>
    public void PutUp()
    {
        Unbuilt.Active = true;
        var place = Unbuilt.Transform.LocalPosition;
        Unbuilt.Transform.LocalPosition = place + new Vector3(0, FallHeight, 0);
        Unbuilt
            .Transform.LocalMoveTo(place, FallTime)
            .SetEase(Ease.InQuad)
            .OnComplete(() =>
            {
                Dust.OrNull()?.Play();
                Sound.OrNull()?.PlaySound();
            });
    }

    private void Build()
    {
        if (ReportedAs is { } name)
            Analytics.GameEvents.BuildingAdded(name);
        Later(Delay, Begin);
    }

    private void Begin()
    {
        // The talk at the counter where it was paid for is over. If the player has begun another one since then, that
        // is not disturbed.
        if (EndsTalk)
            PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        else if (PlayerUiTriggerInteractor.Instance is { CurrentState: PlayerUiTriggerInteractor.State.Selected })
        {
            Later(SecondsToLookAgain, Begin);
            return;
        }
        Moment.OrNull()?.Show();
        Unbuilt.Transform.ShakePosition(SecondsOfRumbling, Rumbling);
        Later(SecondsOfRumbling, Rise);
    }

    private void Rise()
    {
        Show(isBuilt: true);
        Dust.OrNull()?.Play();
        Sound.OrNull()?.PlaySound();
        var size = Finished.Transform.LocalScale;
        Finished.Transform.LocalScale = size * new Vector3(1, 0.05f, 1);
        Finished.Transform.ScaleTo(size, RiseTime).SetEase(Ease.OutBack).OnComplete(OnRisen.Raise);
    }

    private void Show(bool isBuilt)
    {
        Unbuilt.Active = !isBuilt;
        Finished.Active = isBuilt;
    }
}
