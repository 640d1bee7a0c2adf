using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Kits;

/// <summary>
/// A folder of computed clips. Everything in it can be made again, so a damaged or outdated file counts as missing.
/// </summary>
public sealed class ClipCache(string folder)
{
    private const int Mark = 0x31504C43;

    public bool Contains(ClipRecipe recipe) => File.Exists(GetPath(recipe));

    public AudioClip? Read(ClipRecipe recipe)
    {
        try
        {
            string path = GetPath(recipe);
            using var file = File.OpenRead(path);
            using var reader = new BinaryReader(file);
            if (reader.ReadInt32() != Mark)
                return null;

            int channels = reader.ReadInt32();
            byte[] hash = reader.ReadBytes(SHA256.HashSizeInBytes);
            long begin = file.Position;
            long count = (file.Length - begin) / sizeof(short);
            if (count > AudioClip.MostInMemory)
                return SHA256.HashData(file).AsSpan().SequenceEqual(hash)
                    ? new AudioClip(recipe.Name, File.OpenHandle(path), begin, channels, Sampling.Hz, recipe.IsSeamless)
                    : null;

            var samples = new short[count];
            var data = MemoryMarshal.AsBytes(samples.AsSpan());
            file.ReadExactly(data);
            return SHA256.HashData(data).AsSpan().SequenceEqual(hash)
                ? new AudioClip(recipe.Name, samples, channels, Sampling.Hz, recipe.IsSeamless)
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public void Write(ClipRecipe recipe, AudioClip clip)
    {
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string outdated in Directory.EnumerateFiles(folder, $"{recipe.Name}-*.clip"))
                File.Delete(outdated);

            var data = MemoryMarshal.AsBytes(clip.Data);
            CacheFile.Write(
                GetPath(recipe),
                [.. BitConverter.GetBytes(Mark), .. BitConverter.GetBytes(clip.Channels), .. SHA256.HashData(data)],
                data
            );
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // With a read-only disk the clip has to be computed again at the next start.
        }
    }

    /// <summary>A new build of the program may compute other sounds, so each has files of its own.</summary>
    private string GetPath(ClipRecipe recipe)
    {
        Span<byte> versions = stackalloc byte[32];
        recipe.Version.TryWriteBytes(versions);
        typeof(ClipCache).Module.ModuleVersionId.TryWriteBytes(versions[16..]);
        string version = Convert.ToHexStringLower(SHA256.HashData(versions).AsSpan(0, 6));
        return Path.Combine(folder, $"{recipe.Name}-{version}.clip");
    }
}
