/*
 * Maps serialization keys to factories that build a clip picker from a list of clips. The static
 * constructor registers the five pickers named in it, and KeyOf adds any other picker type when
 * its key is asked for. OskelClipReferencePickerData.Of goes through KeyOf, so a key obtained
 * there has a factory in the table.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Oskel;

/// <summary>
/// Makes the picker that an asset names by its key. A class of your own joins with the first asset that names it.
/// </summary>
public static class ClipReferencePickerGeneratedTable
{
    private static readonly ConcurrentDictionary<
        string,
        Func<IReadOnlyList<AudioClipReference>, OskelClipReferencePicker>
    > Factories = [];

    static ClipReferencePickerGeneratedTable()
    {
        KeyOf<SingleClipReferencePicker>();
        KeyOf<RandomClipReferencePicker>();
        KeyOf<RandomNonRepetitiveClipReferencePicker>();
        KeyOf<LoopClipReferencePicker>();
        KeyOf<PingPongClipReferencePicker>();
    }

    public static IReadOnlyDictionary<
        string,
        Func<IReadOnlyList<AudioClipReference>, OskelClipReferencePicker>
    > PickerFactoriesTable => Factories;

    internal static string KeyOf<TPicker>()
        where TPicker : OskelClipReferencePicker
    {
        string key =
            typeof(TPicker).GetCustomAttribute<SerializeClipPickerAsAttribute>()?.SerializationKey
            ?? throw new InvalidOperationException(
                OskelLogger.FormatExceptionMessage($"{typeof(TPicker).Name} lacks [SerializeClipPickerAs].")
            );
        // GetOrAdd keeps the first factory registered under a key, so repeated calls change
        // nothing.
        Factories.GetOrAdd(key, static _ => MakeFactory(typeof(TPicker)));
        return key;
    }

    private static Func<IReadOnlyList<AudioClipReference>, OskelClipReferencePicker> MakeFactory(Type picker)
    {
        // The first public constructor is used, so it must take the clip list as its only
        // argument.
        var constructor = ConstructorInvoker.Create(picker.GetConstructors()[0]);
        return clips => (OskelClipReferencePicker)constructor.Invoke(clips);
    }
}
