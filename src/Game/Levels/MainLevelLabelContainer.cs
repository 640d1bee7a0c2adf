using Oskel;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Levels;

/// <summary>The player's main level on the screen. Experience that is earned comes here.</summary>
public sealed class MainLevelLabelContainer : MonoSingleton<MainLevelLabelContainer>
{
    private const float PulseSize = 1.18f;
    private const float PulseSeconds = .16f;

    private static readonly Vector3 OverHead = new(0, 4, 0);

    private Tween _pulse;

    public required LevelLabel Label { get; init; }

    /// <summary>Experience flies here, and it swells with each portion.</summary>
    public required GameObject Badge { get; init; }
    public required OskelSoundSourceCompatibilityWrapper ExpSound { get; init; }
    public required OskelSoundSourceCompatibilityWrapper LevelUpSound { get; init; }

    /// <summary>Shines round the player at a new level.</summary>
    public ParticleSystem? LevelUpParticle { get; set; }

    public void AddExp(int expAmount)
    {
        Label.Node.AddExp(expAmount);
        if (TopBarView.Instance is not { } bar || PlayerFacade.Instance is not { } player)
        {
            Swell();
            return;
        }

        Label.OnTheirWay++;
        var star = CurrencyAnimator.FindIcon(Label.Node.Icon);
        bar.Flight.Fly(star, 1, CurrencyAnimator.ScreenPoint(player.Transform.Position), Badge.Rect, Arrive);
    }

    private void Arrive(int left)
    {
        Label.OnTheirWay--;
        Swell();
    }

    private void Swell()
    {
        ExpSound.PlaySound();
        _pulse.Kill();
        Badge.Transform.LocalScale = new(PulseSize);
        _pulse = Badge.Transform.ScaleTo(1, PulseSeconds);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Label.LevelUpOnAnimation += Celebrate;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Label.LevelUpOnAnimation -= Celebrate;
    }

    private void Celebrate(int level)
    {
        LevelUpSound.PlaySound();
        if (PlayerFacade.Instance is not { } player)
            return;

        if (LevelUpParticle.Exists())
        {
            LevelUpParticle.Transform.Position = player.Transform.Position;
            LevelUpParticle.Play();
        }
        var text = $"{LocalizationController.GetString("level", "Level")} {level}";
        FloatingTextsRoot
            .Instance?.Pool.GetItem()
            .Show(text, player.Transform, Color.Hex(0xFFE04A), scale: 1.5f, above: OverHead);
    }
}
