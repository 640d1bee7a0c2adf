using System.Collections.Frozen;

namespace Oskel;

/// <summary>Makes the picker that an asset names by its key.</summary>
public static class ClipReferencePickerGeneratedTable
{
    public static readonly FrozenDictionary<
        string,
        Func<IReadOnlyList<AudioClipReference>, OskelClipReferencePicker>
    > PickerFactoriesTable = new Dictionary<string, Func<IReadOnlyList<AudioClipReference>, OskelClipReferencePicker>>
    {
        [KeyOf<SingleClipReferencePicker>()] = clips => new SingleClipReferencePicker(clips),
        [KeyOf<RandomClipReferencePicker>()] = clips => new RandomClipReferencePicker(clips),
        [KeyOf<RandomNonRepetitiveClipReferencePicker>()] = clips => new RandomNonRepetitiveClipReferencePicker(clips),
        [KeyOf<LoopClipReferencePicker>()] = clips => new LoopClipReferencePicker(clips),
        [KeyOf<PingPongClipReferencePicker>()] = clips => new PingPongClipReferencePicker(clips),
    }.ToFrozenDictionary();

    private static string KeyOf<TPicker>()
        where TPicker : OskelClipReferencePicker => OskelClipReferencePickerData.Of<TPicker>().SerializationKey;
}
