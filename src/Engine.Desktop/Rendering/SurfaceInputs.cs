namespace Engine.Desktop;

/// <summary>Passes an object's own surface settings on to a shader.</summary>
internal static class SurfaceInputs
{
    /// <summary>The cells of the pattern in a world unit, and below it the width of the burning edge.</summary>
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
        const int Slot = 4; // the textures of the light and the shadows come before it

        var picture = outlook.Camera.Target!;
        var aspect = picture.Width / (float)picture.Height;
        var way = Mirror.Matrix * outlook.Way * Mirror.Matrix;
        shader.Set("uOutlook", way * SceneView.ProjectionOf(outlook.Camera, aspect));
        shader.SetTexture("uOutlookPicture", Slot, picture.Handle);
    }
}
