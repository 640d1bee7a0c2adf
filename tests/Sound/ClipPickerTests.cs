/*
 * Checks in which order the pickers hand out the clips of an asset, and how an asset is tied to
 * its picker. Make builds a picker by its key in the factory table; the other tests name the
 * picker as a type argument of OskelSoundAsset.New.
 */
namespace Oskel.Tests;

public sealed class ClipPickerTests
{
    private static OskelClipReferencePicker Make(string key, int clips)
    {
        // Clips are named by their index, so a row of picks reads as a string of digits.
        var references = SoundFixture.Clips([.. Enumerable.Range(0, clips).Select(i => i.ToString())]);
        return ClipReferencePickerGeneratedTable.PickerFactoriesTable[key](references);
    }

    [Theory]
    [InlineData("Single", 3, "0000")]
    [InlineData("Loop", 3, "0120120")]
    [InlineData("Ping-Pong", 1, "0000")]
    [InlineData("Ping-Pong", 2, "010101")]
    [InlineData("Ping-Pong", 3, "0121012")]
    [InlineData("Ping-Pong", 4, "0123210123")]
    public void ClipsComeInOrder(string key, int clips, string expected)
    {
        // One pick is made for each expected digit. Ping-Pong does not repeat its ends: 4 clips
        // give 0 1 2 3 2 1 and then 0 again, a period of 6, while a single clip has nowhere to
        // turn and just repeats.
        var picker = Make(key, clips);
        Assert.Equal(expected, string.Concat(expected.Select(_ => picker.Pick().Name)));
    }

    [Theory]
    [InlineData("Random", 3, true)]
    [InlineData("Random Non Repetitive", 3, false)]
    [InlineData("Random Non Repetitive", 2, false)]
    [InlineData("Random Non Repetitive", 1, true)]
    public void RandomClipsAllComeAndRepeatOnlyWhereTheyMay(string key, int clips, bool mayRepeat)
    {
        using var game = new TestGame();
        var picker = Make(key, clips);
        // With 300 picks a missing clip, or a free choice that never repeats, is too unlikely to
        // matter. Without repetition two clips must alternate, and one clip has to repeat because
        // there is no other.
        string[] picks = [.. Enumerable.Range(0, 300).Select(_ => picker.Pick().Name)];

        Assert.Equal(clips, picks.Distinct().Count());
        Assert.Equal(mayRepeat, picks.Zip(picks.Skip(1)).Any(pair => pair.First == pair.Second));
    }

    [Fact]
    public void AnAssetMadeInCodeNamesItsPicker()
    {
        var asset = OskelSoundAsset.New<LoopClipReferencePicker>(SoundFixture.Clips("a", "b"), -3);

        // The key comes from the type argument and is compared with regard to case. The negative
        // limit of -3 is stored as 0.
        Assert.Equal(new OskelClipReferencePickerData("Loop"), asset.PickerData);
        Assert.NotEqual(new OskelClipReferencePickerData("loop"), asset.PickerData);
        Assert.Equal(0, asset.SimultaneousPlaybackLimit);
        Assert.False(asset.IsNullOrEmpty());
        Assert.True(new OskelSoundAsset().IsNullOrEmpty());
        Assert.True(((ISoundAsset?)null).IsNullOrEmpty());
    }

    [SerializeClipPickerAs("Last", 5)]
    private sealed class LastClip(IReadOnlyList<AudioClipReference> clips) : OskelClipReferencePicker(clips)
    {
        /// <summary>
        /// This needs at least one clip, since an index from the end fails on an empty list.
        /// </summary>
        public override AudioClipReference Pick() => Clips[^1];
    }

    [Fact]
    public void AnAssetMayChooseByARuleOfItsOwn()
    {
        using var game = new SoundFixture();
        game.Play(game.AddSource(OskelSoundAsset.New<LastClip>(SoundFixture.Clips("a", "b", "c"))));
        game.Step();
        Assert.Equal("c", Assert.Single(game.Log.Playing));
    }
}
