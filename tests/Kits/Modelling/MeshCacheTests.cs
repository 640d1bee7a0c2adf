/*
 * Tests the disk cache for baked meshes: repair of damaged files, what makes two meshes share a
 * file, and which files are removed when space runs out. Each test bakes small crates into its own
 * temporary folder and judges the cache by the files found there.
 */
namespace Kits.Tests;

public sealed class MeshCacheTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("meshes").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void DamagedFilesAreBakedAgain()
    {
        var cache = new MeshCache(_folder);
        var baked = cache.GetOrBake("crate", Crate(), Shading.Prop);
        var file = Assert.Single(Directory.GetFiles(_folder));
        var whole = File.ReadAllBytes(file);

        // Tries a file that is cut short, an empty one, and one of the right length with byte 60
        // replaced. Each must be baked again and the file restored byte for byte.
        foreach (var damaged in new[] { whole[..^7], [], [.. whole[..60], 99, .. whole[61..]] })
        {
            File.WriteAllBytes(file, damaged);
            var again = cache.GetOrBake("crate", Crate(), Shading.Prop);
            Assert.Equal(baked.Vertices, again.Vertices);
            Assert.Equal(baked.Indices, again.Indices);
            Assert.Equal(whole, File.ReadAllBytes(file));
        }
    }

    [Fact]
    public void AnythingThatChangesTheMeshChangesItsPlace()
    {
        var cache = new MeshCache(_folder);
        cache.GetOrBake("a", Crate(), Shading.Prop);
        cache.GetOrBake("b", Crate().Glow(.2f), Shading.Prop);
        cache.GetOrBake("c", Crate().Move(0, .01f, 0), Shading.Prop);
        cache.GetOrBake("d", Crate(), Shading.None);
        // Five calls leave four files, because the name plays no part in the place: equal geometry
        // and shading share one file.
        cache.GetOrBake("same as a", Crate(), Shading.Prop);

        Assert.Equal(4, Directory.GetFiles(_folder).Length);
    }

    [Fact]
    public void WhatWasNotUsedForLongestMakesRoom()
    {
        var before = new MeshCache(_folder);
        // Each new file is found by comparing the folder before and after, then backdated so that
        // the three have clearly different ages.
        foreach (var (age, strength) in new[] { (30, .1f), (20, .2f), (10, .3f) })
        {
            var known = Directory.GetFiles(_folder);
            before.GetOrBake("crate", Crate(), Strong(strength));
            File.SetLastWriteTimeUtc(
                Assert.Single(Directory.GetFiles(_folder).Except(known)),
                DateTime.UtcNow.AddDays(-age)
            );
        }
        var size = new FileInfo(Directory.GetFiles(_folder)[0]).Length;
        // Using the oldest entry again has to renew its time. The entry of strength .2, aged 20
        // days, thereby becomes files[0], the one to be removed.
        before.GetOrBake("crate", Crate(), Strong(.1f));
        var files = Directory.GetFiles(_folder).OrderBy(File.GetLastWriteTimeUtc).ToList();

        new MeshCache(_folder, limit: 2 * size).GetOrBake("new", Crate(), Shading.None);

        // Intersect leaves out the newly baked file, so only the fate of the three older ones is
        // compared.
        Assert.Equal(files[1..].Order(), Directory.GetFiles(_folder).Intersect(files).Order());
    }

    private static Shading Strong(float strength) => Shading.Prop with { Strength = strength };

    private static Geometry Crate() => Shape.Cube(1, 1, 1, Color.White);
}
