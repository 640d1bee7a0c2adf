using Torvik.Caves;
using Torvik.Hero;
using Torvik.Ui;
using Velmora.Achievements;

namespace Torvik.Honours;

/// <summary>
/// Tells what the player has just achieved, one deed after the other. Nobody reads in the middle of a fight, and an open floor
/// is greater news.
/// </summary>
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

    /// <summary>The mode of the screen in which there is room for it; in all others it waits.</summary>
    public required UiAnimState State { get; init; }

    private static bool IsFloorOpening => FloorNotice.Instance is { Panel.IsShown: true };

    private bool HasRoom => State.IsActive && !IsFloorOpening && PlayerFacade.Instance is not { IsInCombatZone: true };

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
            while (!HasRoom)
                yield return Wait.Seconds(Pause);
            Page.Show(new(next.Key, next.Icon, next.Points, Done: 1));
            Banner.Show();
            var end = Time.Now + Stay;
            yield return Wait.Until(() => Time.Now >= end || IsFloorOpening);
            if (Time.Now < end)
                _waiting.Enqueue(next);
            Banner.Hide();
            yield return Wait.Seconds(Pause);
        }
        _isBusy = false;
    }
}
