namespace Engine.Desktop;

/// <summary>Hands an object's own surface settings to a shader.</summary>
internal static class SurfaceInputs
{
    /// <summary>Cells of the pattern to a world unit, and how wide the burning edge is.</summary>
    private const float DissolveGrain = 5;
    private const float DissolveEdge = .09f;

    public static void Set(Shader shader, Surface surface, float time)
    {
        var color = surface.Color;
        shader.Set("uTintAll", new Vector4(color.Rgb * color.Rgb, color.A));
        var emission = surface.Emission.Rgb * surface.Emission.Rgb * surface.EmissionStrength;
        var glow = Math.Clamp(Math.Max(emission.X, Math.Max(emission.Y, emission.Z)), 0, 1);
        shader.Set("uEmission", new Vector4(emission, glow));
        shader.Set("uDissolve", new Vector4(surface.Dissolve, DissolveGrain, DissolveEdge, 0));
        shader.Set("uDissolveEdge", surface.DissolveEdge.Rgb);
        var offset = surface.FlowOffset + surface.FlowSpeed * time;
        shader.Set("uFlow", new Vector4(offset, 1 / Math.Max(.01f, surface.FlowSize), surface.FlowStrength));
        shader.Set("uFlowColor", surface.Flow.Rgb * surface.Flow.Rgb);
    }

    public static void Set(Shader shader, Outlook outlook)
    {
        const int Slot = 4; // after the light's and the shadows'

        var picture = outlook.Camera.Target!;
        var aspect = picture.Width / (float)picture.Height;
        var way = Mirror.Matrix * outlook.Way * Mirror.Matrix;
        shader.Set("uOutlook", way * SceneView.ProjectionOf(outlook.Camera, aspect));
        shader.SetTexture("uOutlookPicture", Slot, picture.Handle);
    }
}
