/*
 * Makes the shown picture from the drawn world in one full-screen pass. Draw first takes soft
 * copies of the world for bloom and blur where they are wanted, then binds the target, picks a
 * shader variant with the help of Defines, and hands over the pictures and the grading. With
 * coverage, both bloom and blur are left out.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Turns the drawn world into the picture that is shown: bloom, smoothing, blur, grading.</summary>
internal sealed class Finisher(ShaderLibrary shaders) : IDisposable
{
    private readonly uint _noCorners = Rlgl.LoadVertexArray();
    private readonly SoftPicture _glow = new(shaders);
    private readonly SoftPicture _blur = new(shaders);

    /// <param name="coverage">True for textures: the alpha is kept as opacity, and light does not spread.</param>
    /// <param name="target">Where the picture goes; null is the window.</param>
    public void Draw(Framebuffer world, Tier tier, SceneLook look, Framebuffer? target, Vector2 pixels, bool coverage)
    {
        DrawState.FullScreen();
        var bloom = tier.Bloom && !coverage;
        var blur = look.Blur > 0 && !coverage;
        // The soft copies are taken before the target and its viewport are set, so that whatever
        // they bind is replaced before the last pass.
        if (bloom)
            _glow.Take(world, brightOnly: true, _noCorners);
        if (blur)
            _blur.Take(world, brightOnly: false, _noCorners);

        if (target is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, (int)pixels.X, (int)pixels.Y);

        // Without PixelLight the objects were graded as they were drawn. Grading them here again
        // would apply the look twice.
        var isGraded = !tier.PixelLight;
        var defines = Defines(world, tier, pixels, bloom, coverage);
        var shader =
            isGraded && !coverage && !blur
                ? shaders.Get("screen.vert", "copy.frag", "")
                : shaders.Get("screen.vert", "finish.frag", blur ? $"BLUR,{defines}" : defines);
        shader.Use();
        shader.SetTexture("uPicture", 0, world.Texture);
        if (bloom)
            shader.SetTexture("uBloom", 4, _glow.Texture);
        if (blur)
        {
            shader.SetTexture("uBlurred", 5, _blur.Texture);
            shader.Set("uBlur", Math.Min(look.Blur, 1));
        }
        shader.Set("uStep", new Vector2(1f / world.Width, 1f / world.Height));
        if (isGraded)
            Grading.SetNone(shader);
        else
            Grading.Set(shader, look, coverage);
        Rlgl.EnableVertexArray(_noCorners);
        // Three corners make one triangle. The array holds no buffers, so the vertex shader has to
        // work without vertex data.
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_noCorners);
        _glow.Dispose();
        _blur.Dispose();
    }

    private static string Defines(Framebuffer world, Tier tier, Vector2 pixels, bool bloom, bool coverage)
    {
        // For a window 1920 wide, a world wider than 2880 shrinks and one narrower than 1920 is
        // enlarged. Between the two, neither holds.
        var shrinks = world.Width > pixels.X * 1.5f;
        var isEnlarged = world.Width < pixels.X;
        // The order decides: coverage comes before bloom, and shrinking comes before smoothing, so
        // Smooth has no effect on a picture that shrinks.
        return (coverage, bloom, shrinks, tier.Smooth) switch
        {
            (true, _, true, _) => "COVERAGE,SHRINK",
            (true, _, false, _) => "COVERAGE",
            (_, true, true, _) => "BLOOM,SHRINK",
            (_, true, false, true) => isEnlarged ? "BLOOM,SMOOTH,ENLARGED" : "BLOOM,SMOOTH",
            (_, true, false, false) => "BLOOM",
            (_, false, true, _) => "SHRINK",
            (_, false, false, true) => isEnlarged ? "SMOOTH,ENLARGED" : "SMOOTH",
            _ => "",
        };
    }
}
