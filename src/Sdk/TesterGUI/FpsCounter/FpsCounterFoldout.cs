/*
 * Fills the page that steers the frame graph, with the service holding all the state. The controls
 * take their starting values from the service when the page is filled and write each change
 * straight back to it. Only the four sliders for the edges are also set from code, when a button
 * moves the whole graph.
 */
namespace Orlith.TesterGUI;

/// <summary>Shows and places the graph of the frames' lengths.</summary>
public sealed class FpsCounterFoldout : ITesterGUIFoldout
{
    private static readonly Area Top = new(.02f, .01f, .98f, .12f);
    private static readonly Area Bottom = new(.02f, .86f, .98f, .95f);

    public string Name => "FPS Counter";

    public void FillContent(ElementFactory factory)
    {
        var service = Core.GetService<FpsCounterService>()!;
        factory.AddToggle(
            "Show Fps Counter",
            service.IsVisible,
            isOn =>
            {
                if (isOn)
                    service.Show();
                else
                    service.Hide();
            }
        );
        factory.AddSlider("Opacity", .2f, 1, service.Opacity, value => service.Opacity = value);
        AddPlace(factory.AddSubFactory("Positioning"), service);
        TimeFoldout.AddFrameRate(factory);
        factory.AddButton("Place marker", service.PlaceFPSMarker);
    }

    private static void AddPlace(ElementFactory part, FpsCounterService service)
    {
        var place = service.Place;
        var left = Add("X Start", place.Left, static (area, value) => area with { Left = value });
        var right = Add("X End", place.Right, static (area, value) => area with { Right = value });
        var top = Add("Y Start", place.Top, static (area, value) => area with { Top = value });
        var bottom = Add("Y End", place.Bottom, static (area, value) => area with { Bottom = value });
        var row = part.AddRow();
        row.AddButton("Position on top", () => Move(Top));
        row.AddButton("Position on Bottom", () => Move(Bottom));

        // Changes one edge of the place as it is now, not as it was when the page was filled, so
        // moving one slider keeps what the others have set.
        SliderElement Add(string text, float value, Func<Area, float, Area> change) =>
            part.AddSlider(text, value, share => service.Place = change(service.Place, share));

        void Move(Area area)
        {
            // Setting a slider's Value does not tell its listener, so the place is written once
            // here and the sliders merely follow.
            service.Place = area;
            (left.Value, right.Value, top.Value, bottom.Value) = (area.Left, area.Right, area.Top, area.Bottom);
        }
    }
}
