using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A small blurred copy of a picture.</summary>
internal sealed class SoftPicture(ShaderLibrary shaders) : IDisposable
{
    private const int Shrink = 4;

    /// <summary>
    /// The height of a picture that is blurred by <see cref="Spread"/>. On higher pictures the blur grows with the
    /// height.
    /// </summary>
    private const float Lines = 720;

    /// <summary>The width of the blur in pixels of the small copy.</summary>
    private const float Spread = 2.6f;

    /// <summary>How much farther each blur may reach than the one before it. With more, dots would show.</summary>
    private const float Growth = 2.4f;

    private Framebuffer? _picture;
    private Framebuffer? _other;

    public uint Texture => _picture!.Texture;

    /// <param name="brightOnly">True if it keeps what glows and leaves the rest black.</param>
    /// <param name="corners">A vertex array without content: the picture is covered by one large triangle.</param>
    public void Take(Framebuffer from, bool brightOnly, uint corners)
    {
        Resize(Math.Max(1, from.Width / Shrink), Math.Max(1, from.Height / Shrink));
        Rlgl.EnableVertexArray(corners);
        _picture!.Use();
        var first = shaders.Get("screen.vert", brightOnly ? "bloom.frag" : "copy.frag", brightOnly ? "BRIGHT" : "");
        Draw(first, from, new(1f / from.Width, 1f / from.Height));
        var left = MathF.Pow(Spread * MathF.Max(1, from.Height / Lines), 2);
        for (var reach = 1f; left > .1f; reach *= Growth)
        {
            var part = MathF.Min(reach * reach, left);
            Blur(MathF.Sqrt(part));
            left -= part;
        }
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _other?.Dispose();
    }

    private void Resize(int width, int height)
    {
        if (_picture?.Width == width && _picture.Height == height)
            return;

        Dispose();
        _picture = new Framebuffer(width, height, depth: false);
        _other = new Framebuffer(width, height, depth: false);
    }

    private void Blur(float reach)
    {
        var blur = shaders.Get("screen.vert", "bloom.frag", "");
        _other!.Use();
        Draw(blur, _picture!, new(reach / _picture!.Width, 0));
        _picture.Use();
        Draw(blur, _other, new(0, reach / _picture.Height));
    }

    private static void Draw(Shader shader, Framebuffer from, Vector2 step)
    {
        shader.Use();
        shader.SetTexture("uPicture", 0, from.Texture);
        shader.Set("uStep", step);
        Rlgl.DrawVertexArray(0, 3);
    }
}
