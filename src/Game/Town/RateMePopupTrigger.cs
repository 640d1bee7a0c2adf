using Torvik.Boot;
using Torvik.Conditions;
using Torvik.Hud;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>Asks the player for a rating again and again, after a number of visits each time.</summary>
public sealed class RateMePopupTrigger : TagTrigger
{
    private int _visits;

    /// <summary>A visit counts only while all of them are met.</summary>
    public Condition[] ActiveConditions { get; set; } = [];

    public int EntersCountToShow { get; set; } = 3;

    /// <summary>Asks once in a scene's life.</summary>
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

    /// <summary>A window that still waits to be seen would hold the player already, and take his clicks.</summary>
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
