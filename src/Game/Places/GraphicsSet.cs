using Torvik.Hero;
using Torvik.Lighting;

namespace Torvik.Places;

/// <summary>
/// The light of a place: the player's lamp, the sun, the fog, dark edges of the picture. Null leaves the lamp or the
/// scene as it is.
/// </summary>
public sealed record GraphicsSet
{
    public PlayerLight.Settings? PlayerLightSettings { get; init; }

    /// <summary>True for dark edges of the picture.</summary>
    public bool Vignette { get; init; }
    public RenderSettingsData? RenderSettingsData { get; init; }

    public void Apply()
    {
        if (PlayerLightSettings != null)
            PlayerFacade.Instance?.ChangeLight(PlayerLightSettings);
        Lighting.Vignette.Instance?.Toggle(Vignette);
        RenderSettingsData?.Apply();
    }
}

/// <summary>The light of a place as an asset, for volumes that share it.</summary>
public sealed class GraphicsSetSo : ConfigAsset
{
    public GraphicsSet Set { get; set; } = new();
}
