namespace Velmora;

/// <summary>
/// The camera for models that stand among the interface, if a scene has one. Canvases don't need it. It belongs on the
/// same object as its <see cref="Engine.Camera"/>.
/// </summary>
public sealed class UICamera : MonoSingleton<UICamera>
{
    private Camera? _camera;

    public Camera Camera => _camera ??= Need<Camera>();
}
