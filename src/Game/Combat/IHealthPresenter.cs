namespace Torvik.Combat;

/// <summary>Shows a health as a bar.</summary>
public interface IHealthPresenter
{
    /// <summary>From the object to its bar.</summary>
    Vector3 BarOffset { get; set; }

    /// <summary>A bar has come out of the pool.</summary>
    event Action? BarGot;

    /// <summary>Null while there is none.</summary>
    HealthBar? GetBar();

    /// <summary>0 to 1.</summary>
    void SetBarOpacity(float newOpacity);

    void ToggleBar(bool value);

    /// <summary>Shown whatever <see cref="ToggleBar"/> says, until <see cref="DisableAlwaysShow"/>.</summary>
    void ForceBarToBeShown();

    /// <summary>The bar stays as it is until it is toggled again.</summary>
    void DisableAlwaysShow();

    /// <summary>The number on the bar.</summary>
    void ToggleValueText(bool value);

    void ModifyFillColor(Color color);

    void HighlightTarget(bool value);
}
