using Oskel;
using Torvik.Cameras;
using Torvik.StandingStill;

namespace Torvik.Town;

/// <summary>Stall and smithy: crates at first; they rise when the player has paid for them.</summary>
public sealed class BuildingSite : Component
{
    private const float RiseTime = 0.9f;

    /// <summary>The picture has turned there by then.</summary>
    private const float SecondsOfRumbling = 0.8f;
    private const float Rumbling = 0.14f;

    private const float FallHeight = 9;
    private const float FallTime = .4f;

    private const float SecondsToLookAgain = .3f;

    /// <summary>Stands here until then.</summary>
    public required GameObject Unbuilt { get; set; }
    public required GameObject Finished { get; set; }

    /// <summary>Seconds after the payment, so that one building comes after the other.</summary>
    public float Delay { get; set; }

    /// <summary>It is the first to rise: the player was still at the counter.</summary>
    public bool EndsTalk { get; set; }

    /// <summary>What reports call the building; null when others tell of it.</summary>
    public string? ReportedAs { get; set; }
    public ParticleSystem? Dust { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    public Signal OnRisen { get; } = [];

    /// <summary>Looks at it as it rises.</summary>
    public GreatMoment? Moment { get; set; }

    protected override void OnEnable()
    {
        Blacksmith.Built += Build;
        Show(Blacksmith.IsBuild);
    }

    protected override void OnDisable() => Blacksmith.Built -= Build;

    /// <summary>Nothing stands here until <see cref="PutUp"/>.</summary>
    public void Clear() => Unbuilt.Active = false;

    /// <summary>What stands here before the building comes down before the eyes of the player.</summary>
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
        // The talk that paid for it is over. Whoever has begun another one since is not disturbed.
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
