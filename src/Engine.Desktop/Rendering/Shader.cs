/*
 * Wraps one program and sets its inputs. The overloads of Set hand a pointer to the private one,
 * which asks Find for the location and skips the upload if it is negative. OpenGL writes uniforms
 * to the program in use, so Use has to come before any Set. The program is not freed here;
 * ShaderLibrary does that.
 */
using System.Text;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// A program on the graphics card and its inputs by name. Names that the program does not use are ignored.
/// </summary>
internal sealed unsafe class Shader(uint id)
{
    private readonly Dictionary<string, int> _locations = [];

    public uint Id => id;

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>
    /// The parameter lies on the stack, so its address can be taken without pinning. The spans
    /// below may point into arrays and have to be pinned during the call.
    /// </summary>
    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, in Matrix4x4 value)
    {
        var location = Find(name);
        // System.Numerics keeps the translation in M41 to M43, raylib in the last column, so the
        // matrix is turned over here. SetTransposed skips this step and relies on its caller.
        if (location >= 0)
            Rlgl.SetUniformMatrix(location, Matrix4x4.Transpose(value));
    }

    /// <param name="values">The matrices, transposed already, as the graphics card reads them.</param>
    public void SetTransposed(string name, ReadOnlySpan<Matrix4x4> values)
    {
        var location = Find(name);
        if (location < 0)
            return;

        fixed (Matrix4x4* first = values)
            Rlgl.SetUniformMatrices(location, first, values.Length);
    }

    public void SetTexture(string name, int slot, uint texture)
    {
        // A sampler input holds the number of the texture slot, not the texture's id. The texture
        // is bound to that slot even if the program lacks the name, and the slot stays active.
        Set(name, &slot, ShaderUniformDataType.Int);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    private void Set(string name, void* value, ShaderUniformDataType type, int count = 1)
    {
        var location = Find(name);
        if (location >= 0)
            Rlgl.SetUniform(location, value, (int)type, count);
    }

    private int Find(string name)
    {
        if (_locations.TryGetValue(name, out var location))
            return location;

        // The C function reads up to a zero byte, which GetBytes does not add by itself. Names
        // have to be ASCII, or their letters turn into question marks.
        fixed (byte* bytes = Encoding.ASCII.GetBytes(name + '\0'))
            location = Rlgl.GetLocationUniform(id, (sbyte*)bytes);
        // A location of -1 is kept too, so a name that the program lacks is looked up in the
        // driver only once.
        return _locations[name] = location;
    }
}
