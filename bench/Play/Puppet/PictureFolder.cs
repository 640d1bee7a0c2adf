using SkiaSharp;

namespace Bench.Play;

/// <summary>A folder for pictures to look at afterwards.</summary>
internal sealed class PictureFolder
{
    private readonly string _path;

    /// <param name="path">The folder's path. It is emptied first.</param>
    public PictureFolder(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        _path = Directory.CreateDirectory(path).FullName;
    }

    public void Save(SKSurface surface, string name)
    {
        using var picture = surface.Snapshot();
        using var file = File.Create(Path.Combine(_path, name + ".jpg"));
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, 85);
        data.SaveTo(file);
    }
}
