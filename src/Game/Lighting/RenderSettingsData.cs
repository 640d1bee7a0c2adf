namespace Torvik.Lighting;

/// <summary>The light, fog and grading of a place or a screen, as an asset that the player changes to.</summary>
public sealed class RenderSettingsData : ConfigAsset
{
    public SceneLook Look { get; set; } = new();

    /// <summary>Seconds of the change to this look.</summary>
    public float TransitionDuration { get; set; } = .5f;

    /// <summary>
    /// True if the fog lies where the quality of the picture ends the view, as soon as a camera asks for that.
    /// </summary>
    public bool UseQualityTierSettings { get; set; }

    public void Apply(float? duration = null) => RenderSettingsDataChanger.Change(this, duration);

    /// <summary>Goes back to the look before the last change, whichever asset is asked.</summary>
    public void Undo(float? duration = null) => RenderSettingsDataChanger.Undo(duration);
}
