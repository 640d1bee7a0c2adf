using Torvik.Boot;
using Torvik.Conditions;
using Torvik.Hud;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>Asks the player for a rating after a number of visits, again and again.</summary>
public sealed class RateMePopupTrigger : TagTrigger
{
    private int _visits;

    /// <summary>Conditions that must all be met for a visit to count.</summary>
    public Condition[] ActiveConditions { get; set; } = [];

    public int EntersCountToShow { get; set; } = 3;

    /// <summary>True if it asks only once until the scene is loaded again.</summary>
    public bool DestroyOnShow { get; set; }

    /// <summary>Seconds from the visit to the question.</summary>
    public float ShowDelay { get; set; }

    /// <summary>Counts a visit, whatever the conditions.</summary>
    public void TryShow()
    {
        _visits = (_visits + 1) % EntersCountToShow;
        if (_visits == 0)
            Later(ShowDelay, Ask, real: true);
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Array.TrueForAll(ActiveConditions, static condition => condition.IsMet))
            TryShow();
    }

    /// <summary>
    /// Opens the window with the question. This comes last, because a window that isn't seen yet would already hold the
    /// player and take his clicks.
    /// </summary>
    private void Ask()
    {
        // If the player is looking at something else by now, he is asked at a later visit.
        if (Attention.IsOn(Sight.Screen | Sight.Talk | Sight.Film) || LoadingPage.Instance is { IsActive: true })
            return;

        WindowsManager.Generic.RateMe?.Show();
        if (DestroyOnShow)
            GameObject.Destroy();
    }
}
