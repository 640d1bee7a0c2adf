namespace Velmora;

/// <summary>How far the layers of the world are seen. Small things soon don't matter any more.</summary>
public sealed class LayerCullingConfig : ConfigAsset
{
    private const int Layers = 32;

    /// <summary>How far each layer is seen, as a share of the camera's view; 0 is all of it.</summary>
    public float[] DistanceModifiers { get; set; } = new float[Layers];

    /// <summary>True for layers whose number above is in world units instead.</summary>
    public bool[] Absolute { get; set; } = new bool[Layers];

    /// <summary>Sets how many world units far a layer is seen.</summary>
    public void See(int layer, float distance) => (DistanceModifiers[layer], Absolute[layer]) = (distance, true);

    public void Apply(Camera camera)
    {
        camera.LayerDistances.Clear();
        for (var i = 0; i < DistanceModifiers.Length; i++)
            if (DistanceModifiers[i] > 0)
                camera.LayerDistances[i] = DistanceModifiers[i] * (Absolute[i] ? 1 : camera.Far);
    }
}
