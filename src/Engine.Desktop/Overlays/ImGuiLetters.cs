using System.Runtime.InteropServices;
using ImGuiNET;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The interface font in the sizes that overlays need. It is drawn for exactly these pixels, so that it is crisp.
/// </summary>
internal sealed unsafe class ImGuiLetters : IDisposable
{
    private const float UsualHeight = 16;
    private const float SmallHeight = 13;
    private const int Smallest = 9;
    private const int Largest = 64;

    /// <summary>
    /// The first and last letter of each range: Latin, Greek, Cyrillic, punctuation, currencies, arrows, signs,
    /// figures.
    /// </summary>
    private static readonly ushort[] Ranges =
    [
        0x20,
        0x24F,
        0x370,
        0x4FF,
        0x2010,
        0x205E,
        0x20A0,
        0x20BF,
        0x2190,
        0x21FF,
        0x2200,
        0x22FF,
        0x25A0,
        0x25FF,
        0,
    ];

    /// <summary>All letters that the font draws.</summary>
    public static IEnumerable<char> Known
    {
        get
        {
            for (var i = 0; Ranges[i] != 0; i += 2)
            for (int letter = Ranges[i]; letter <= Ranges[i + 1]; letter++)
                yield return (char)letter;
        }
    }

    private int _height;
    private uint _texture;

    public ImFontPtr Usual { get; private set; }
    public ImFontPtr Strong { get; private set; }
    public ImFontPtr Small { get; private set; }

    /// <returns>The unit that whole pixels allow.</returns>
    public float Fit(ImFontAtlasPtr atlas, float unit)
    {
        var height = Math.Clamp((int)MathF.Round(UsualHeight * unit), Smallest, Largest);
        if (height != _height)
        {
            _height = height;
            Draw(atlas, height / UsualHeight);
        }
        return height / UsualHeight;
    }

    public void Dispose() => Rlgl.UnloadTexture(_texture);

    private void Draw(ImFontAtlasPtr atlas, float unit)
    {
        atlas.Clear();
        fixed (ushort* ranges = Ranges)
        {
            Usual = Add(atlas, "Medium", _height, ranges);
            Strong = Add(atlas, "Bold", _height, ranges);
            Small = Add(atlas, "Medium", MathF.Round(SmallHeight * unit), ranges);
            atlas.GetTexDataAsRGBA32(out byte* pixels, out var width, out var height);
            Rlgl.UnloadTexture(_texture);
            _texture = CanvasTextures.Create(width, height);
            CanvasTextures.Update(_texture, new PixelArea(0, 0, width, height), pixels);
        }
        atlas.SetTexID((nint)_texture);
    }

    private static ImFontPtr Add(ImFontAtlasPtr atlas, string weight, float height, ushort* ranges)
    {
        if (Fonts.ReadResource($"/Assets/Inter-{weight}.ttf") is not { } file)
            return atlas.AddFontDefault();

        // The library frees it with its own means.
        var content = ImGui.MemAlloc((uint)file.Length);
        Marshal.Copy(file, 0, content, file.Length);
        return atlas.AddFontFromMemoryTTF(content, file.Length, height, default, (nint)ranges);
    }
}
