using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The atlas on the graphics card; only what was drawn anew is sent.</summary>
internal sealed unsafe class AtlasTexture(Atlas atlas) : IDisposable
{
    private byte[] _packed = [];

    public uint Handle { get; } = CanvasTextures.Create(atlas.Size, atlas.Size);

    public bool Shows(Atlas other) => atlas == other;

    public void Update()
    {
        foreach (var change in atlas.Changes)
            Send(change);
        atlas.Changes.Clear();
    }

    public void Dispose() => Rlgl.UnloadTexture(Handle);

    private void Send(PixelArea area)
    {
        var rowLength = area.Width * 4;
        if (_packed.Length < rowLength * area.Height)
            _packed = new byte[rowLength * area.Height * 2];
        for (var row = 0; row < area.Height; row++)
            atlas.Row(area.X, area.Y + row, area.Width).CopyTo(_packed.AsSpan(row * rowLength));
        fixed (byte* pixels = _packed)
            CanvasTextures.Update(Handle, area, pixels);
    }
}
