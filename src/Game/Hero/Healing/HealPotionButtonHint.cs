using Torvik.Combat;

namespace Torvik.Hero.Healing;

/// <summary>
/// Points at the tea while the player is badly hurt. It points at the nurse's wares only until he knows them.
/// </summary>
public sealed class HealPotionButtonHint : Component
{
    private const int VisitsToKnow = 2;

    private static readonly PerGame<IDataProperty<int>> Visits = new(static () =>
        DataSaveManager.Instance.GetProperty("number_of_click_with_no_potion", 0)
    );

    private IHealth? _health;
    private float _timeLeft;

    /// <summary>The sign that is shown: an object below this one.</summary>
    public required GameObject Hint { get; init; }

    /// <summary>The part of the health from which on it is shown.</summary>
    public float ShowPercent { get; set; } = .3f;

    /// <summary>Seconds for which it is shown.</summary>
    public float ShowTime { get; set; } = 5;

    /// <summary>Notes that the player has looked at what the nurse sells.</summary>
    public static void ClickWithNoPotions() => Visits.Value.Value++;

    protected override void OnCreate()
    {
        Hint.Active = false;
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnFrame()
    {
        if (Hint.Active && (_timeLeft -= Time.Delta) <= 0)
            Hint.Active = false;
    }

    private void Watch(PlayerFacade player)
    {
        if (player.IsMultiplayer)
            return;

        _health = player.Health;
        _health.ValueChanged += Refresh;
        Refresh();
    }

    private void Unwatch(PlayerFacade player)
    {
        _health?.ValueChanged -= Refresh;
        _health = null;
    }

    private void Refresh()
    {
        var isLow = _health is { IsDead: false } health && health.Percent <= ShowPercent;
        var hasTea = PlayerFacade.Instance is { HealthPotions.Value: > 0 };
        if (isLow && (hasTea || Visits.Value.Value < VisitsToKnow))
        {
            if (!Hint.Active)
                _timeLeft = ShowTime;
            Hint.Active = true;
        }
        else
            Hint.Active = false;
    }
}
