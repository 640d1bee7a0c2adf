/*
 * Compiles shader programs on demand and owns them. Get keeps one Shader for each pair of files
 * and text of defines; Compile reads the sources through ShaderSource and falls back to a plain
 * program if the driver rejects them. Dispose unloads the programs, after which no Shader that was
 * handed out may be used.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Compiles each variant of a shader when it is first needed.</summary>
internal sealed class ShaderLibrary : IDisposable
{
    private readonly Dictionary<(string Vertex, string Pixel, string Defines), Shader> _shaders = [];

    /// <param name="defines">The names that are switched on, separated by commas: "SKINNED,LIGHTS 4".</param>
    public Shader Get(string vertexFile, string pixelFile, string defines)
    {
        // The defines are compared as text: "A,B" and "B,A" would be compiled twice, so callers
        // should keep one order.
        var key = (vertexFile, pixelFile, defines);
        if (!_shaders.TryGetValue(key, out var shader))
            _shaders[key] = shader = Compile(vertexFile, pixelFile, defines);
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in _shaders.Values)
            Rlgl.UnloadShaderProgram(shader.Id);
        // Emptied so that a second Dispose does not unload the same ids again.
        _shaders.Clear();
    }

    private static Shader Compile(string vertexFile, string pixelFile, string defines)
    {
        // An empty text gives no names at all; without the option it would give one empty name and
        // a bare #define line.
        var names = defines.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (TryCompile(ShaderSource.Read(vertexFile, names), ShaderSource.Read(pixelFile, names)) is { } shader)
            return shader;

        Console.Error.WriteLine(
            $"SHADER FAILED: {vertexFile} + {pixelFile} [{defines}]. A plain one takes its place; the picture will look poor."
        );
        // Objects change both stages, the others keep their vertex file, so a broken one there
        // fails again and ends in the exception. Get stores the plain program under the key that
        // failed, so the message comes once per variant.
        var (plainVertex, plainPixel) = vertexFile switch
        {
            "object.vert" => ("plain.vert", "plain.frag"),
            "screen.vert" => (vertexFile, "copy.frag"),
            _ => (vertexFile, "plain.frag"),
        };
        return TryCompile(ShaderSource.Read(plainVertex, names), ShaderSource.Read(plainPixel, names))
            ?? throw new WindowException("This machine's graphics driver compiles no shader at all.");
    }

    /// <summary>After a failure the window library returns its own default program.</summary>
    public static Shader? TryCompile(string vertex, string pixel)
    {
        var id = Raylib.LoadShaderFromMemory(vertex, pixel).Id;
        // The default program belongs to raylib. If it were wrapped here, Dispose would unload it.
        return id == 0 || id == Rlgl.GetShaderIdDefault() ? null : new Shader(id);
    }
}
