/*
 * Owns the renderer's graphics resources and wires them together, so that the painters share one
 * ShaderLibrary and one MeshStore. Begin fits the meshes and the shadow map to the wanted quality
 * and frees what is no longer used. The framebuffers are made on demand and kept until the wanted
 * size changes. Dispose ends all of it; a new instance must be made afterwards.
 */
namespace Engine.Desktop;

/// <summary>
/// Everything of the renderer on the graphics card, so that it can be thrown away and made anew as a whole.
/// </summary>
internal sealed class RendererParts : IDisposable
{
    private const int CleaningInterval = 600;

    private readonly ShaderLibrary _shaders = new();
    private readonly MeshStore _meshes;
    private readonly Dictionary<RenderTexture, (Framebuffer World, Framebuffer Result)> _textures = [];
    private Framebuffer? _window;

    public RendererParts(bool waitsForModels)
    {
        _meshes = new MeshStore(waitsForModels);
        Grid = new GridTextures();
        Content = new SceneContent(_meshes);
        Objects = new ObjectPainter(new ObjectShaders(_shaders), _meshes, Grid);
        Effects = new EffectPainter(_shaders);
        Finisher = new Finisher(_shaders);
        // Pictures is set by its initializer before this body runs, so Find can be bound here. The
        // binding lasts, because MakeRoom swaps the atlas inside the same PictureAtlas.
        Batch = new EffectBatch { Pictures = Pictures.Find };
    }

    public GridTextures Grid { get; }
    public PictureAtlas Pictures { get; } = new();
    public SceneContent Content { get; }
    public ObjectPainter Objects { get; }
    public EffectPainter Effects { get; }
    public Finisher Finisher { get; }
    public EffectBatch Batch { get; }

    /// <summary>False if a model was needed that is still being built, or a picture had no room yet.</summary>
    public bool IsComplete
    {
        get => _meshes.HasAll && !Pictures.IsFull;
        // Sets the mesh half alone: while the atlas is full, IsComplete still reads false after it
        // was set to true.
        set => _meshes.HasAll = value;
    }

    public ShadowMap? Shadows { get; private set; }

    public void Begin(Tier tier, Detail detail)
    {
        _meshes.Use(detail);
        // A missing map counts as size 0, so a tier without shadows changes nothing from call to
        // call. Going from 2048 to 0 disposes the map and leaves null.
        if ((Shadows?.Size ?? 0) != tier.ShadowSize)
        {
            Shadows?.Dispose();
            Shadows = tier.ShadowSize > 0 ? new ShadowMap(tier.ShadowSize) : null;
        }
        // If the world is still at frame 600, that cleaning is left out and the next chance is
        // frame 1200.
        if (Time.Frame % CleaningInterval == 0 && !Display.Current.IsWorldStill)
            _meshes.FreeUnused(Time.Frame);
        FreeReleasedTextures();
    }

    public Framebuffer WindowBuffer(Vector2 size)
    {
        // A size of 0 still gives a buffer of one pixel. Fractions are cut off: 800.9 becomes 800.
        var width = Math.Max(1, (int)size.X);
        var height = Math.Max(1, (int)size.Y);
        if (_window?.Width == width && _window.Height == height)
            return _window;

        _window?.Dispose();
        return _window = new Framebuffer(width, height, depth: true);
    }

    public (Framebuffer World, Framebuffer Result) TextureBuffers(RenderTexture texture, int scale)
    {
        if (_textures.TryGetValue(texture, out var buffers))
        {
            // A new scale shows in the width of World, which is scale times the texture on each
            // side. A texture of 256 by 128 at scale 2 gets a World of 512 by 256 and a Result of
            // 256 by 128.
            if (buffers.World.Width == texture.Width * scale)
                return buffers;

            Free(buffers);
        }

        buffers = (
            new Framebuffer(texture.Width * scale, texture.Height * scale, depth: true),
            new Framebuffer(texture.Width, texture.Height, depth: false)
        );
        return _textures[texture] = buffers;
    }

    public void Dispose()
    {
        foreach (var buffers in _textures.Values)
            Free(buffers);
        _textures.Clear();
        _window?.Dispose();
        Shadows?.Dispose();
        Finisher.Dispose();
        Effects.Dispose();
        Grid.Dispose();
        Pictures.Dispose();
        _meshes.Dispose();
        _shaders.Dispose();
    }

    private void FreeReleasedTextures()
    {
        // Removing entries during this loop is allowed for a Dictionary in current .NET; adding
        // one here would make the loop throw.
        foreach (var (texture, buffers) in _textures)
        {
            if (!texture.IsReleased)
                continue;

            Free(buffers);
            texture.Handle = 0;
            _textures.Remove(texture);
        }
    }

    private static void Free((Framebuffer World, Framebuffer Result) buffers)
    {
        buffers.World.Dispose();
        buffers.Result.Dispose();
    }
}
