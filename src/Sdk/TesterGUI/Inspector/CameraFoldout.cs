/*
 * Gives a camera's part a slider for Fov that starts at the present value and writes each move
 * straight to the camera.
 */
namespace Orlith.TesterGUI;

[ComponentFoldout(typeof(Camera), overridable: true)]
public sealed class CameraFoldout : IComponentFoldout
{
    private const float Narrowest = 1;
    private const float Widest = 170;

    public void FillComponent(ElementFactory factory, object component)
    {
        var camera = (Camera)component;
        factory.AddSlider("Fov", Narrowest, Widest, camera.Fov, value => camera.Fov = value);
    }
}
