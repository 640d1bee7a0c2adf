/*
 * Mirrors one atlas in a texture: Update uploads each changed picture to its place and then clears
 * the atlas's list of changes, so a second texture following the same atlas would miss them.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The atlas on the graphics card. Only its changed parts are sent.</summary>
internal sealed unsafe class AtlasTexture(Atlas atlas) : IDisposable
{
    public uint Handle { get; } = CanvasTextures.Create(atlas.Size, atlas.Size);

    public bool Shows(Atlas other) => atlas == other;

    public void Update()
    {
        foreach (var (x, y, picture) in atlas.Changes)
        {
            var area = new PixelArea(x, y, picture.Width, picture.Height);
            CanvasTextures.Update(Handle, area, (byte*)picture.GetPixels());
        }
        atlas.ForgetChanges();
    }

    public void Dispose() => Rlgl.UnloadTexture(Handle);
}
