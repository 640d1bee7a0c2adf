/*
 * Switches another object on or off by comparing the picture's quality with a range, on enabling
 * and at each change until disabled.
 */
namespace Torvik.Performance;

/// <summary>Shows an object only in certain qualities.</summary>
public sealed class QualityObjectActivator : Component
{
    public required GameObject ObjectToShow { get; set; }

    public Quality MinQualityLevel { get; set; } = Quality.Medium;
    public Quality MaxQualityLevel { get; set; } = Quality.Ultra;

    protected override void OnEnable()
    {
        Display.Current.QualityChanged += Show;
        // Changes made while this was disabled went unheard, so the present quality is applied at
        // once.
        Show(Display.Current.Quality);
    }

    protected override void OnDisable() => Display.Current.QualityChanged -= Show;

    /// <summary>
    /// Both bounds count: by default Medium and Ultra show the object; a minimum above the maximum
    /// hides it in every quality.
    /// </summary>
    private void Show(Quality quality) =>
        ObjectToShow.Active = quality >= MinQualityLevel && quality <= MaxQualityLevel;
}
