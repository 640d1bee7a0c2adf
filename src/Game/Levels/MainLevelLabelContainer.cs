using Oskel;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Manipulators;
using Torvik.Ui;

namespace Torvik.Levels;

/// <summary>The label of the player's main level on the screen. The experience that he earns flies here.</summary>
public sealed class MainLevelLabelContainer : MonoSingleton<MainLevelLabelContainer>
{
    /// <summary>Seconds after which the words have nearly faded, and need not be removed.</summary>
    private const float WordsSeconds = FloatingText.Duration * .9f;

    private static readonly Vector3 OverHead = new(0, 4, 0);

    private FloatingText? _words;
    private double _wordsUntil;

    public required LevelLabel Label { get; init; }

    /// <summary>The badge to which experience flies: it swells with each portion.</summary>
    public required Scaler Badge { get; init; }
    public required OskelSoundSourceCompatibilityWrapper ExpSound { get; init; }
    public required OskelSoundSourceCompatibilityWrapper LevelUpSound { get; init; }

    /// <summary>Particles round the player at a new level.</summary>
    public ParticleSystem? LevelUpParticle { get; set; }

    /// <param name="stars">The number of stars that fly there with it.</param>
    public void AddExp(int expAmount, int stars = 1)
    {
        Label.Node.AddExp(expAmount);
        if (TopBarView.Instance is not { } bar || PlayerFacade.Instance is not { } player)
        {
            Swell();
            return;
        }

        Label.OnTheirWay += stars;
        var star = CurrencyAnimator.FindIcon(Label.Node.Icon);
        bar.Flight.Fly(star, stars, CurrencyAnimator.ScreenPoint(player.Transform.Position), Badge.Rect, Arrive);
    }

    private void Arrive(int left)
    {
        Label.OnTheirWay--;
        Swell();
    }

    private void Swell()
    {
        ExpSound.PlaySound();
        Badge.Play();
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
        Announce($"{LocalizationController.GetString("level", "Level")} {level}", player.Transform);
    }

    /// <summary>
    /// Shows the words for a new level. If several levels come at once, each replaces the words of the last one.
    /// </summary>
    private void Announce(string words, Transform player)
    {
        if (Time.Now < _wordsUntil)
            _words?.ReturnObjectToPool();
        _words = FloatingTextsRoot.Instance?.Pool.GetItem();
        _wordsUntil = Time.Now + WordsSeconds;
        _words?.Show(words, player, Color.Hex(0xFFE04A), scale: 1.5f, above: OverHead);
    }
}
