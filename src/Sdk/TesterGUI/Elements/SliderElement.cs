namespace Orlith.TesterGUI;

public sealed class SliderElement(string text, float low, float high, float value, Action<float>? changed) : Element
{
    private float _value = value;

    /// <summary>The value. It may lie outside the slider's range; the slider then stands at its end.</summary>
    public float Value
    {
        get => _value;
        set => _value = value;
    }

    /// <summary>Sets the value and tells the listener, as if a tester had moved the slider.</summary>
    public void Change(float value)
    {
        _value = value;
        Tell(changed, value);
    }

    protected override void Paint(IOverlayPainter painter)
    {
        if (text.Length > 0)
            painter.Text(text, UIStyles.DimColor, LineLook.Small);
        if (painter.Slider(ref _value, low, high))
            Tell(changed, _value);
    }
}
