namespace Velmora;

/// <summary>
/// The camera of models that stand among the interface, if a scene has one; canvases need none. It belongs beside its
/// <see cref="Engine.Camera"/>.
/// </summary>
public sealed class UICamera : MonoSingleton<UICamera>
{
    private Camera? _camera;

    public Camera Camera => _camera ??= Need<Camera>();
}
