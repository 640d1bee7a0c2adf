namespace Torvik.Ui;

/// <summary>Remembers the value of a slider in <see cref="UiElement.FloatValue"/>.</summary>
public sealed class UiSlider : UiElement
{
    public UiSlider() => MyType = UiType.Slider;

    /// <summary>The slider; null for the one on this object or below it.</summary>
    public Slider? Slider { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Slider ??= GetInChildren<Slider>(inactive: true)!;
        HandleValueChanged(Slider.Value);
        Slider.Changed.Add(HandleValueChanged);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Slider!.Changed.Remove(HandleValueChanged);
    }

    private void HandleValueChanged(float value) => FloatValue = value;
}
