namespace Torvik.Combat;

/// <summary>Shows a health as a bar.</summary>
public interface IHealthPresenter
{
    /// <summary>The offset from the object to its bar.</summary>
    Vector3 BarOffset { get; set; }

    /// <summary>Raised when it has got a bar from the pool.</summary>
    event Action? BarGot;

    /// <summary>The bar; null while there is none.</summary>
    HealthBar? GetBar();

    /// <summary>0 to 1.</summary>
    void SetBarOpacity(float newOpacity);

    void ToggleBar(bool value);

    /// <summary>
    /// Shows the bar in any case, whatever <see cref="ToggleBar"/> says, until <see cref="DisableAlwaysShow"/>.
    /// </summary>
    void ForceBarToBeShown();

    /// <summary>Lets <see cref="ToggleBar"/> count again. Until its next call the bar stays as it is.</summary>
    void DisableAlwaysShow();

    /// <summary>Shows or hides the number on the bar.</summary>
    void ToggleValueText(bool value);

    void ModifyFillColor(Color color);

    void HighlightTarget(bool value);
}
