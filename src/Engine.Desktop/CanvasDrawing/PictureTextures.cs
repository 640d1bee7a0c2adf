/*
 * Finds the texture handle for an image: render textures bring their own, while pixel textures get
 * a copy that is uploaded again only when their version changes. The weak table finds a copy
 * without keeping its image alive, and the list keeps the handles, so they can still be unloaded
 * after the image was collected.
 */
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The pictures of raw images on the graphics card, freed when the game has forgotten them.</summary>
internal sealed unsafe class PictureTextures : IDisposable
{
    private readonly ConditionalWeakTable<ITexture, Copy> _copies = [];
    private readonly List<(WeakReference<ITexture> Source, uint Handle)> _all = [];

    /// <returns>0 while there is nothing to show yet.</returns>
    public uint Find(ITexture texture) =>
        texture switch
        {
            RenderTexture picture => picture.Handle,
            PixelTexture pixels => Upload(pixels),
            _ => 0,
        };

    public void Dispose()
    {
        foreach (var (_, handle) in _all)
            Rlgl.UnloadTexture(handle);
    }

    private uint Upload(PixelTexture texture)
    {
        if (!_copies.TryGetValue(texture, out var copy))
        {
            // Runs only when a new image arrives, so the handles of collected images stay until
            // then or until Dispose.
            FreeForgotten();
            copy = new Copy(CanvasTextures.Create(texture.Width, texture.Height));
            if (texture.Repeats)
                Textures.Repeat(copy.Handle);
            _copies.Add(texture, copy);
            _all.Add((new WeakReference<ITexture>(texture), copy.Handle));
        }

        if (copy.Version != texture.Version)
        {
            copy.Version = texture.Version;
            fixed (byte* pixels = texture.Pixels)
                CanvasTextures.Update(copy.Handle, new PixelArea(0, 0, texture.Width, texture.Height), pixels);
        }

        return copy.Handle;
    }

    private void FreeForgotten()
    {
        // Goes from the end, so that removing an entry does not move those still to be checked.
        for (var i = _all.Count - 1; i >= 0; i--)
            if (!_all[i].Source.TryGetTarget(out _))
            {
                Rlgl.UnloadTexture(_all[i].Handle);
                _all.RemoveAt(i);
            }
    }

    private sealed class Copy(uint handle)
    {
        public uint Handle => handle;

        /// <summary>
        /// No version that counts up from 0 equals -1, so the first Find uploads the pixels.
        /// </summary>
        public int Version { get; set; } = -1;
    }
}
