using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Turns the drawn world into the picture that is shown: bloom, smoothing, grading.</summary>
internal sealed class Finisher(ShaderLibrary shaders) : IDisposable
{
    private const int BloomShrink = 4;

    private readonly uint _noCorners = Rlgl.LoadVertexArray();
    private Framebuffer? _bloom;
    private Framebuffer? _blurred;

    /// <param name="coverage">For textures: the alpha is kept as opacity, and light does not spread.</param>
    /// <param name="target">Null is the window.</param>
    public void Draw(Framebuffer world, Tier tier, SceneLook look, Framebuffer? target, Vector2 pixels, bool coverage)
    {
        DrawState.FullScreen();
        var bloom = tier.Bloom && !coverage;
        if (bloom)
            SpreadLight(world);

        if (target is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, (int)pixels.X, (int)pixels.Y);

        var isGraded = !tier.PixelLight;
        var shader =
            isGraded && !coverage
                ? shaders.Get("screen.vert", "copy.frag", "")
                : shaders.Get("screen.vert", "finish.frag", Defines(world, tier, pixels, bloom, coverage));
        shader.Use();
        shader.SetTexture("uPicture", 0, world.Texture);
        if (bloom)
            shader.SetTexture("uBloom", 4, _bloom!.Texture);
        shader.Set("uStep", new Vector2(1f / world.Width, 1f / world.Height));
        if (isGraded)
            Grading.SetNone(shader);
        else
            Grading.Set(shader, look, coverage);
        Cover();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_noCorners);
        _bloom?.Dispose();
        _blurred?.Dispose();
    }

    private static string Defines(Framebuffer world, Tier tier, Vector2 pixels, bool bloom, bool coverage)
    {
        var shrinks = world.Width > pixels.X * 1.5f;
        return (coverage, bloom, shrinks, tier.Smooth) switch
        {
            (true, _, true, _) => "COVERAGE,SHRINK",
            (true, _, false, _) => "COVERAGE",
            (_, true, true, _) => "BLOOM,SHRINK",
            (_, true, false, true) => "BLOOM,SMOOTH",
            (_, true, false, false) => "BLOOM",
            (_, false, true, _) => "SHRINK",
            (_, false, false, true) => "SMOOTH",
            _ => "",
        };
    }

    private void SpreadLight(Framebuffer world)
    {
        var width = Math.Max(1, world.Width / BloomShrink);
        var height = Math.Max(1, world.Height / BloomShrink);
        if (_bloom is null || _bloom.Width != width || _bloom.Height != height)
        {
            _bloom?.Dispose();
            _blurred?.Dispose();
            _bloom = new Framebuffer(width, height, depth: false);
            _blurred = new Framebuffer(width, height, depth: false);
        }

        _bloom.Use();
        var bright = shaders.Get("screen.vert", "bloom.frag", "BRIGHT");
        bright.Use();
        bright.SetTexture("uPicture", 0, world.Texture);
        bright.Set("uStep", new Vector2(1f / world.Width, 1f / world.Height));
        Cover();
        Blur(1);
        Blur(2.4f);
    }

    private void Blur(float reach)
    {
        var blur = shaders.Get("screen.vert", "bloom.frag", "");
        Blur(blur, _bloom!, _blurred!, new(reach / _bloom!.Width, 0));
        Blur(blur, _blurred!, _bloom, new(0, reach / _bloom.Height));
    }

    private void Blur(Shader shader, Framebuffer from, Framebuffer to, Vector2 step)
    {
        to.Use();
        shader.Use();
        shader.SetTexture("uPicture", 0, from.Texture);
        shader.Set("uStep", step);
        Cover();
    }

    private void Cover()
    {
        Rlgl.EnableVertexArray(_noCorners);
        Rlgl.DrawVertexArray(0, 3);
    }
}
