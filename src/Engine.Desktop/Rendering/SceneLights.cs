/*
 * Picks up to eight point lights for a view and keeps them in three parallel arrays, the heaviest
 * first. Choose empties the list, leaves out lights that are dark or out of view, weighs the
 * others and lets Insert place them. Places, Colors and Feature describe the latest call of
 * Choose, so it has to run before they are read.
 */
namespace Engine.Desktop;

/// <summary>Chooses the moving lights that matter for a picture and holds them as the shaders read them.</summary>
internal sealed class SceneLights
{
    private const int Most = 8;

    private readonly Vector4[] _places = new Vector4[Most];
    private readonly Vector4[] _colors = new Vector4[Most];
    private readonly float[] _weights = new float[Most];

    public int Count { get; private set; }
    public ReadOnlySpan<Vector4> Places => _places;
    public ReadOnlySpan<Vector4> Colors => _colors;

    public ObjectFeature Feature =>
        Count > 4 ? ObjectFeature.EightLights
        : Count > 2 ? ObjectFeature.FourLights
        : ObjectFeature.None;

    public void Choose(SceneView view, float exposure)
    {
        Count = 0;
        Array.Clear(_colors);
        // Shaders loop over 2, 4 or 8 lights, so slots past Count can be read: with three lights,
        // the fourth must be black and far below the world. The weights need no clearing, as
        // Insert looks only below Count.
        Array.Fill(_places, new Vector4(0, -1e4f, 0, 1));
        foreach (var light in PointLight.Shown.Value)
        {
            var place = light.Transform.Position;
            if (light.Range <= 0 || light.Intensity <= 0 || !view.Sees(light.GameObject.Layer, place, light.Range))
                continue;

            var strength = light.Strength * exposure;
            // Strength (1, 1, 1) with range 10 weighs 30. Divided by 20 plus the distance, that is
            // 1.5 at the focus and 0.5 at 40 units from it.
            var weight = (strength.X + strength.Y + strength.Z) * light.Range;
            Insert(
                new(Mirror.Point(place), 1 / light.Range),
                new(strength, 0),
                weight / (20 + Vector3.Distance(place, view.Focus))
            );
        }
    }

    private void Insert(Vector4 place, Vector4 color, float weight)
    {
        // Walks up from the end past lighter lights; of two equal weights the earlier stays in
        // front. When all eight slots are taken, either the new light is dropped or the last one
        // falls out.
        var at = Count;
        while (at > 0 && _weights[at - 1] < weight)
            at--;
        if (at == Most)
            return;

        Count = Math.Min(Count + 1, Most);
        for (var i = Count - 1; i > at; i--)
            (_places[i], _colors[i], _weights[i]) = (_places[i - 1], _colors[i - 1], _weights[i - 1]);
        (_places[at], _colors[at], _weights[at]) = (place, color, weight);
    }
}
