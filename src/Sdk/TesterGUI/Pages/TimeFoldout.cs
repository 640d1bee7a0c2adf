/*
 * Offers a slider and preset buttons for the time scale, and a slider for the frame limit. The
 * presets act through the time slider instead of setting Time.Scale themselves.
 */
namespace Orlith.TesterGUI;

/// <summary>Sets how fast the game runs, and how many pictures it draws per second.</summary>
public sealed class TimeFoldout : ITesterGUIFoldout
{
    private const float FastestSlider = 2;

    public string Name => "Time";

    public void FillContent(ElementFactory factory)
    {
        factory.AddLabel(static () => $"Time scale: {Time.Scale:0.##}");
        var scale = factory.AddSlider("Time Scale", 0, FastestSlider, Time.Scale, static value => Time.Scale = value);
        var row = factory.AddRow();
        Add("Freeze time", 0);
        Add("Normal time", 1);
        Add("Time Scale=0.25", .25f);
        Add("Time Scale=2", 2);
        Add("Time Scale=4", 4);
        factory.AddLabel(static () => $"Target Frame Rate: {Display.Current.FrameLimit}");
        AddFrameRate(factory);

        // Uses row and scale, so both must be assigned before the first call.
        void Add(string text, float value) => row.AddButton(text, () => scale.Change(value));
    }

    internal static void AddFrameRate(ElementFactory factory)
    {
        // The callback refers to the slider that AddSlider has yet to return, hence the null at
        // first. The callback cuts off fractions and writes the result back: 59.9 gives a limit of
        // 59, and the slider shows 59 too.
        SliderElement slider = null!;
        slider = factory.AddSlider(
            "Target Frame Rate",
            5,
            60,
            Display.Current.FrameLimit,
            value =>
            {
                // The limit is a whole number.
                slider.Value = Display.Current.FrameLimit = (int)value;
                Core.GetService<ITesterGUIService>()?.DisplayStatus($"Set target frame rate = {(int)value}");
            }
        );
    }
}
