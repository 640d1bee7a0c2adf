/*
 * Holds a colour texture, and a depth buffer if asked for, that can be drawn into. Call Use before
 * drawing, as it also fits the viewport to the size; afterwards read the result through Texture.
 * The size is fixed for the object's life.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A picture that is drawn into and read from later.</summary>
internal sealed unsafe class Framebuffer : IDisposable
{
    /// <summary>
    /// Stays 0 without a depth buffer.
    /// </summary>
    private readonly uint _depth;

    public Framebuffer(int width, int height, bool depth)
    {
        Width = width;
        Height = height;
        Id = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Textures.SmoothAndClamped(Texture);
        Rlgl.EnableFramebuffer(Id);
        Attach(Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D);
        if (depth)
        {
            // The last argument asks for a renderbuffer rather than a texture, so the kind given
            // to Attach must say the same.
            _depth = Rlgl.LoadTextureDepth(width, height, true);
            Attach(_depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer);
        }
        Rlgl.DisableFramebuffer();
    }

    public uint Id { get; }
    public uint Texture { get; }
    public int Width { get; }
    public int Height { get; }

    public void Use()
    {
        Rlgl.EnableFramebuffer(Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Frees the depth buffer with it: the graphics library knows what is attached.</summary>
    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(Id);
        Rlgl.UnloadTexture(Texture);
    }

    private void Attach(uint what, FramebufferAttachType place, FramebufferAttachTextureType kind) =>
        Rlgl.FramebufferAttach(Id, what, place, kind, 0);
}
