using Torvik.HardMode;

namespace Torvik.Caves;

/// <summary>
/// Shows that the rent has doubled: with fire in the lanterns of the doors, and a darker, redder air.
/// </summary>
public sealed class HardmodeEffects : Component
{
    private const float FadeSeconds = 2;

    private LookChange? _air;

    public required CaveHubSwitch Halls { get; set; }

    public void Change(int level)
    {
        var isHard = level > 0;
        if (isHard)
            Halls.CurrentHubModel?.PlayEyesParticles();
        else
            Halls.CurrentHubModel?.StopEyesParticles();
        if (isHard == _air is not null)
            return;

        _air?.Undo(FadeSeconds);
        _air = isHard ? Looks.Change(Darken, FadeSeconds) : null;
    }

    protected override void OnEnable()
    {
        HardModeController.OnLevelChanged += Change;
        HardModeController.OnPlayedTimeline += ShowLevel;
        Halls.CaveHubLoaded += OnHubLoaded;
        // A player who comes out of the tavern finds the hall as he left it.
        ShowLevel();
    }

    protected override void OnDisable()
    {
        HardModeController.OnLevelChanged -= Change;
        HardModeController.OnPlayedTimeline -= ShowLevel;
        Halls.CaveHubLoaded -= OnHubLoaded;
        _air?.Undo();
        _air = null;
    }

    private static SceneLook Darken(SceneLook look) =>
        look with
        {
            SunColor = look.SunColor * new Vector3(.92f, .74f, .74f),
            Sky = look.Sky * new Vector3(.95f, .72f, .78f),
            Lift = look.Lift + new Vector3(.03f, 0, 0),
            Vignette = MathF.Min(1, look.Vignette + .2f),
        };

    private void ShowLevel() => Change(HardModeController.Level);

    private void OnHubLoaded(CaveHubModel halls) => ShowLevel();
}
