namespace Velmora;

/// <summary>How far the layers of the world are seen: small things soon count for nothing.</summary>
public sealed class LayerCullingConfig : ConfigAsset
{
    private const int Layers = 32;

    /// <summary>By layer, as shares of the camera's view; 0 is all of it.</summary>
    public float[] DistanceModifiers { get; set; } = new float[Layers];

    /// <summary>Those that are world units instead.</summary>
    public bool[] Absolute { get; set; } = new bool[Layers];

    /// <summary>The way to write one: how many world units far a layer is seen.</summary>
    public void See(int layer, float distance) => (DistanceModifiers[layer], Absolute[layer]) = (distance, true);

    public void Apply(Camera camera)
    {
        camera.LayerDistances.Clear();
        for (var i = 0; i < DistanceModifiers.Length; i++)
            if (DistanceModifiers[i] > 0)
                camera.LayerDistances[i] = DistanceModifiers[i] * (Absolute[i] ? 1 : camera.Far);
    }
}
