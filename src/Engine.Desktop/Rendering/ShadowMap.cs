using Raylib_cs;

namespace Engine.Desktop;

/// <summary>How far the sun's light gets, seen from the sun.</summary>
internal sealed class ShadowMap : IDisposable
{
    private readonly uint _buffer;
    private readonly uint _depth;

    public ShadowMap(int size)
    {
        Size = size;
        _buffer = Rlgl.LoadFramebuffer();
        _depth = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.EnableFramebuffer(_buffer);
        NativeGraphics.LeaveOutColors();
        // This call also lets go of the framebuffer.
        Rlgl.FramebufferAttach(_buffer, _depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int Size { get; }
    public SceneView Sun { get; } = new();

    /// <param name="distance">
    /// The radius of the shadows round the middle of the picture, in world units; null suits the view.
    /// </param>
    public void Aim(SceneView view, SceneLook look, float? distance)
    {
        var radius = distance ?? Math.Clamp(view.FocusDistance * .85f, 4, 60);
        Sun.SetSun(Vector3.Normalize(look.SunDirection), view.Focus, MathF.Max(.1f, radius), Size);
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_buffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
        DrawState.WriteColor(false);
    }

    public static void End() => DrawState.WriteColor(true);

    public void Use(Shader shader)
    {
        shader.Set("uShadowProjection", Sun.Projection);
        shader.Set("uShadowSize", (float)Size);
        shader.SetTexture("uShadowMap", 3, _depth);
    }

    public void Dispose()
    {
        // The depth texture is attached, so it goes with the buffer.
        Rlgl.UnloadFramebuffer(_buffer);
    }
}
