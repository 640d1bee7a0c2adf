using Torvik.Lighting;

namespace Torvik.Hero;

/// <summary>The lamps that the player carries: the one on the helmet and the glow above.</summary>
public sealed class PlayerLight : Component
{
    /// <summary>The settings for both lamps; null switches a lamp off.</summary>
    public sealed record Settings
    {
        public LightSettings? HeadLight { get; init; }
        public LightSettings? TopLight { get; init; }
    }

    /// <summary>The brightness of the glare for each unit of the lamp's intensity.</summary>
    private const float FlareBrightness = .18f;

    private static readonly LightSettings Off = new() { Enabled = false, Intensity = 0 };

    public required LightManipulator HeadLight { get; set; }
    public LightManipulator? TopLight { get; set; }

    /// <summary>The glare round the lamp, seen while it burns.</summary>
    public Halo? Flare { get; set; }
    public Settings InitSettings { get; set; } = new();

    [Runtime]
    public Settings? CurrentSettings { get; private set; }

    [Runtime]
    public Settings? PreviousSettings { get; private set; }

    public void Change(Settings settings)
    {
        (PreviousSettings, CurrentSettings) = (CurrentSettings, settings);
        HeadLight.Change(settings.HeadLight ?? Off);
        TopLight.OrNull()?.Change(settings.TopLight ?? Off);
        Flare
            .OrNull()
            ?.Brightness = settings.HeadLight is { Enabled: true } lamp ? lamp.Intensity * FlareBrightness : 0;
    }

    /// <summary>Applies the present settings again, after other code has changed the lamps.</summary>
    public void Refresh() => Change(CurrentSettings ?? InitSettings);

    public void TurnOff() => Change(new Settings());

    protected override void OnStart() => Refresh();
}
