/*
 * Draws the triangle lists that ImGui leaves after a frame, through rlgl and with buffers of its
 * own. The public Draw sets the state that overlays need, passes the lists on one by one and then
 * puts back state for raylib. For each list, Upload copies vertices and indices into buffers that
 * grow when needed, and each visible command then gets its clip, blend mode, shader and texture.
 * Buffers and vertex array live on between frames, so the graphics context must exist from
 * construction to Dispose.
 */
using ImGuiNET;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Brings the library's triangles to the graphics card.</summary>
internal sealed unsafe class ImGuiMesh : IDisposable
{
    private const int Float = 0x1406;
    private const int Byte = 0x1401;

    private readonly CanvasShader _shader = new();
    private readonly CanvasShader _plainShader = new(isPlain: true);
    private readonly uint _layout = Rlgl.LoadVertexArray();
    private uint _vertices;
    private uint _corners;
    /// <summary>
    /// Both rooms count bytes, not vertices or indices. 0 means that no buffer has been made yet.
    /// </summary>
    private int _vertexRoom;
    private int _cornerRoom;
    private uint _premultiplied;

    /// <param name="premultiplied">The texture whose colours already count their opacity.</param>
    public void Draw(ImDrawDataPtr picture, uint premultiplied)
    {
        _premultiplied = premultiplied;
        // Raylib gathers its own drawing in a batch. It goes out first, so that it lies under the
        // overlays and isn't drawn with the state set below.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();
        Rlgl.ActiveTextureSlot(0);
        // The binding of an index buffer belongs to the bound vertex array, so this must come
        // before Upload.
        Rlgl.EnableVertexArray(_layout);
        for (var i = 0; i < picture.CmdListsCount; i++)
            Draw(picture.NativePtr->CmdLists[i], picture.DisplaySize);

        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableVertexBufferElement();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_corners);
        _shader.Dispose();
        _plainShader.Dispose();
    }

    private void Draw(ImDrawList* list, Vector2 screen)
    {
        Upload(list);
        // No command starts at this vertex, so the first one drawn describes the attributes anew.
        // Each list needs that, because Upload may have replaced the buffer they point to.
        var described = uint.MaxValue;
        var commands = (ImDrawCmd*)list->CmdBuffer.Data;
        for (var i = 0; i < list->CmdBuffer.Size; i++)
        {
            ref var command = ref commands[i];
            var (left, top) = ((int)command.ClipRect.X, (int)command.ClipRect.Y);
            var (width, height) = ((int)command.ClipRect.Z - left, (int)command.ClipRect.W - top);
            if (command.ElemCount == 0 || width <= 0 || height <= 0)
                continue;

            if (described != command.VtxOffset)
                Describe((int)(described = command.VtxOffset) * sizeof(ImDrawVert));
            // ImGui counts from the top, OpenGL's scissor from the bottom: on a screen 720 high, a
            // clip from 100 to 300 starts at 720 - 100 - 200 = 420.
            Rlgl.Scissor(left, (int)screen.Y - top - height, width, height);
            Use((uint)command.TextureId, screen);
            Rlgl.DrawVertexArrayElements((int)command.IdxOffset, (int)command.ElemCount, null);
        }
    }

    /// <param name="texture">0 for plain colours.</param>
    private void Use(uint texture, Vector2 screen)
    {
        // Colours that already count their opacity would be darkened a second time by the usual
        // mode.
        Rlgl.SetBlendMode(texture != 0 && texture == _premultiplied ? BlendMode.AlphaPremultiply : BlendMode.Alpha);
        // The window library lets go of the vertex array whenever the mode changes.
        Rlgl.EnableVertexArray(_layout);
        if (texture == 0)
        {
            _plainShader.Use(screen);
            return;
        }
        _shader.Use(screen);
        Rlgl.EnableTexture(texture);
    }

    private void Upload(ImDrawList* list)
    {
        var vertexSize = list->VtxBuffer.Size * sizeof(ImDrawVert);
        if (vertexSize > _vertexRoom)
        {
            Rlgl.UnloadVertexBuffer(_vertices);
            // Twice the need, so that a slowly growing list doesn't cause a new buffer in each
            // frame: 20,000 bytes make room for 40,000.
            _vertexRoom = vertexSize * 2;
            _vertices = Rlgl.LoadVertexBuffer(null, _vertexRoom, true);
        }
        var cornerSize = list->IdxBuffer.Size * sizeof(ushort);
        if (cornerSize > _cornerRoom)
        {
            Rlgl.UnloadVertexBuffer(_corners);
            _cornerRoom = cornerSize * 2;
            _corners = Rlgl.LoadVertexBufferElement(null, _cornerRoom, true);
        }
        Rlgl.EnableVertexBuffer(_vertices);
        Rlgl.EnableVertexBufferElement(_corners);
        Rlgl.UpdateVertexBuffer(_vertices, (void*)list->VtxBuffer.Data, vertexSize, 0);
        Rlgl.UpdateVertexBufferElements(_corners, (void*)list->IdxBuffer.Data, cornerSize, 0);
    }

    /// <summary>
    /// A vertex holds its position at byte 0, its texture coordinates at 8 and its colour at 16,
    /// whose bytes are scaled to 0..1. Moving the start lets 16-bit indices reach vertices beyond
    /// the first 65,536.
    /// </summary>
    private static void Describe(int start)
    {
        Rlgl.SetVertexAttribute(0, 2, Float, false, sizeof(ImDrawVert), start);
        Rlgl.SetVertexAttribute(1, 2, Float, false, sizeof(ImDrawVert), start + 8);
        Rlgl.SetVertexAttribute(2, 4, Byte, true, sizeof(ImDrawVert), start + 16);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.EnableVertexAttribute(1);
        Rlgl.EnableVertexAttribute(2);
    }
}
