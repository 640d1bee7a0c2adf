using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The few states of the graphics card that the renderer switches.</summary>
internal static class DrawState
{
    private const int Zero = 0;
    private const int One = 1;
    private const int OneMinusAlpha = 0x0303;
    private const int Add = 0x8006;
    private const int Front = 0;
    private const int Back = 1;
    private const int LessOrEqual = 0x0203;
    private const int Greater = 0x0204;

    /// <summary>For solid things. The picture's alpha is no opacity but marks what glows, so blending is off.</summary>
    public static void Solid()
    {
        // This draws what is left of the window library's own batch, so it comes before any binding.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <param name="coverage">The picture's alpha is its opacity, as textures want it, and not a mark of what glows.</param>
    public static void Blended(bool coverage)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(One, OneMinusAlpha, coverage ? One : Zero, OneMinusAlpha, Add, Add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    public static void FullScreen()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
    }

    public static void ShowInside(bool inside) => Rlgl.SetCullFace(inside ? Front : Back);

    /// <summary>Draws only what is hidden behind something else, and writes no depth.</summary>
    public static void DrawCovered(bool on)
    {
        NativeGraphics.CompareDepth(on ? Greater : LessOrEqual);
        if (on)
            Rlgl.DisableDepthMask();
        else
            Rlgl.EnableDepthMask();
    }

    public static void WriteColor(bool on) => Rlgl.ColorMask(on, on, on, on);

    public static void UseWindow(Vector2 pixels)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)pixels.X, (int)pixels.Y);
    }

    /// <summary>Restores the state that the window library expects.</summary>
    public static void Restore(Vector2 pixels)
    {
        Rlgl.DisableVertexArray();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        UseWindow(pixels);
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
