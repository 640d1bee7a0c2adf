using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>Asks the player for a rating at every so many visits.</summary>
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
        if (_visits != 0)
            return;

        WindowsManager.Generic.RateMe?.Show(new WindowConfig.Options(ShowDelay));
        if (DestroyOnShow)
            GameObject.Destroy();
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Array.TrueForAll(ActiveConditions, static condition => condition.IsMet))
            TryShow();
    }
}
