/*
 * Searches the scene each time the page is filled, inactive objects included, and ties each slider
 * to the parameter it found. A parameter must be a Component, since the cast throws otherwise.
 */
namespace Orlith.TesterGUI;

/// <summary>
/// Shows a slider for each <see cref="ICustomParameter"/> in the scene. Without any, the page hides itself when it is
/// opened.
/// </summary>
[DefaultVisibility(false)]
public sealed class CustomParameters : ITesterGUIFoldout
{
    public string Name => "Custom Params";

    public void FillContent(ElementFactory factory)
    {
        var parameters = Game.Current.Scenes.FindAll<ICustomParameter>(inactive: true);
        foreach (var parameter in parameters)
            Add(factory, (Component)parameter, parameter);
        if (parameters.Count > 0)
            return;

        factory.HidePage();
        Core.GetService<ITesterGUIService>()?.DisplayStatus("There is no custom parameter in this scene.");
    }

    private static void Add(ElementFactory factory, Component component, ICustomParameter parameter)
    {
        // A value above the range starts at its upper end: with a range of 0 to 10, 12 is shown as
        // 10.
        factory.AddSlider(
            $"[{component.GameObject.Name}] {parameter.ParameterName}",
            parameter.Range.X,
            parameter.Range.Y,
            MathF.Min(parameter.Value, parameter.Range.Y),
            value =>
            {
                // The slider can outlive the object, for example after a change of scene.
                if (component.Exists())
                    parameter.Value = value;
                else
                    factory.LogResult($"{parameter.ParameterName} is gone with its object.");
            }
        );
    }
}
