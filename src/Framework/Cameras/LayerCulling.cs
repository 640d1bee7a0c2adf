namespace Velmora;

/// <summary>Leaves out of the picture what its <see cref="Config"/> says. It belongs beside the camera.</summary>
public sealed class LayerCulling : MonoSingleton<LayerCulling>
{
    private Camera _camera = null!;
    private float _distance;

    public required LayerCullingConfig Config { get; init; }

    /// <summary>Applies the config again after it was changed.</summary>
    public void Apply()
    {
        _distance = _camera.Far;
        Config.Apply(_camera);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _camera = Need<Camera>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Apply();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_distance != _camera.Far)
            Apply();
    }
}
