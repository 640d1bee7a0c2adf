namespace Torvik.Lighting;

/// <summary>
/// Changes the lamp on its object gradually, and back. The sun is part of a <see cref="RenderSettingsData"/>.
/// </summary>
public sealed class LightManipulator : Component
{
    private const float FadeSeconds = .5f;

    private PointLight _light = null!;
    private LightSettings _current = new();
    private LightSettings? _previous;
    private Tween _change;

    public void Change(LightSettings settings)
    {
        (_previous, _current) = (_current, settings);
        _light.Color = settings.Color;
        Toggle(settings.Enabled);
    }

    /// <summary>Goes back to the last settings. Called again, it changes to the new ones once more.</summary>
    public void Undo()
    {
        if (_previous != null)
            Change(_previous);
    }

    public void Toggle(bool isOn)
    {
        _change.Kill();
        if (isOn)
            _light.Enabled = true;
        _change = Tween
            .To(
                _light,
                static light => light.Intensity,
                static (light, value) => light.Intensity = value,
                isOn ? _current.Intensity : 0,
                FadeSeconds
            )
            .OnComplete(() => _light.Enabled = isOn);
    }

    protected override void OnCreate()
    {
        _light = Need<PointLight>();
        _current = new() { Color = _light.Color, Intensity = _light.Intensity };
    }

    protected override void OnDestroy() => _change.Kill();
}
