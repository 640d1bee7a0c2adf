namespace Velmora;

/// <summary>Leaves out of the picture what its <see cref="Config"/> says. It belongs beside the camera.</summary>
public sealed class LayerCulling : MonoSingleton<LayerCulling>
{
    public required LayerCullingConfig Config { get; init; }

    /// <summary>Whoever changes how far the camera sees calls this again.</summary>
    public void Apply() => Config.Apply(Need<Camera>());

    protected override void OnStart()
    {
        base.OnStart();
        Apply();
    }
}
