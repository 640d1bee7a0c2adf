using Torvik.Hero;
using Torvik.Lighting;

namespace Torvik.Places;

/// <summary>The light of one place: the player's lamp, sun, fog, edges of the picture. What is not given stays.</summary>
public sealed record GraphicsSet
{
    public PlayerLight.Settings? PlayerLightSettings { get; init; }

    /// <summary>Dark edges of the picture.</summary>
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

/// <summary>The same as an asset, for volumes that share it.</summary>
public sealed class GraphicsSetSo : ConfigAsset
{
    public GraphicsSet Set { get; set; } = new();
}
