namespace Velmora;

/// <summary>Settings that a game has once. Content declares the asset; code finds it by its class.</summary>
public abstract class ConfigAssetSingleton<T> : ConfigAsset
    where T : ConfigAssetSingleton<T>, new()
{
    private static readonly PerGame<T> Only = new(static () => Assets.Single<T>() ?? MakeStandIn());

    public static T Instance => Only.Value;

    private static T MakeStandIn()
    {
        var name = typeof(T).Name;
        GameLog.Current.Warning($"The content has no {name}: one with its first values stands in.");
        return Assets.Create<T>(name);
    }
}
