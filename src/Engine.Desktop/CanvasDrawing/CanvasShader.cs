using Raylib_cs;

namespace Engine.Desktop;

/// <param name="isPlain">
/// True if it colours without looking at a picture, which is half the work for software rasterisers.
/// </param>
internal sealed class CanvasShader(bool isPlain = false) : IDisposable
{
    private const string Corners = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 share;
        layout(location = 2) in vec4 tint;
        uniform vec4 screen;
        out vec2 uv;
        out vec4 color;
        void main()
        {
            uv = share;
            color = tint;
            gl_Position = vec4(position * screen.xy + screen.zw, 0.0, 1.0);
        }
        """;

    private const string Pixels = """
        #version 330
        in vec2 uv;
        in vec4 color;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
            result = texture(picture, uv) * color;
        }
        """;

    private const string PlainPixels = """
        #version 330
        in vec4 color;
        out vec4 result;
        void main()
        {
            result = color;
        }
        """;

    private readonly Shader _shader = new(Raylib.LoadShaderFromMemory(Corners, isPlain ? PlainPixels : Pixels).Id);

    /// <summary>Maps pixels, y down, to what the graphics card calls the screen.</summary>
    public void Use(Vector2 pixels)
    {
        _shader.Use();
        _shader.Set("screen", new Vector4(2 / pixels.X, -2 / pixels.Y, -1, 1));
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_shader.Id);
}
