using Torvik.Hero;
using Torvik.Ui;
using Velmora.Achievements;

namespace Torvik.Honours;

/// <summary>Tells what the player has just achieved, one deed after the other. Nobody reads in the middle of a fight.</summary>
public sealed class DeedBanner : Component
{
    private const float Stay = 3.2f;
    private const float Pause = 0.5f;

    private readonly Queue<AchievementDefinition> _waiting = [];
    private bool _isBusy;

    /// <summary>Its appearance shows the banner.</summary>
    public required UiAnimScalable Banner { get; init; }

    /// <summary>Draws what stands on it.</summary>
    public required Page<Achievement, object> Page { get; init; }

    protected override void OnEnable() => AchievementsManager.Instance.AchievementUnlocked += OnUnlocked;

    protected override void OnDisable()
    {
        AchievementsManager.Instance.AchievementUnlocked -= OnUnlocked;
        _waiting.Clear();
        _isBusy = false;
    }

    private void OnUnlocked(AchievementDefinition achievement)
    {
        _waiting.Enqueue(achievement);
        if (!_isBusy)
            Run(ShowAll());
    }

    private IEnumerator<Wait> ShowAll()
    {
        _isBusy = true;
        while (_waiting.TryDequeue(out var next))
        {
            while (PlayerFacade.Instance is { IsInCombatZone: true })
                yield return Wait.Seconds(Pause);
            Page.Show(new(next.Key, next.Icon, next.Points, Done: 1));
            Banner.Show();
            yield return Wait.Seconds(Stay);
            Banner.Hide();
            yield return Wait.Seconds(Pause);
        }
        _isBusy = false;
    }
}
