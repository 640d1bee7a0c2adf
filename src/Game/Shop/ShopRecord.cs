/*
 * Keeps the shop's flags and whole numbers by string key in one container, under the data key
 * "shop".
 */
namespace Torvik.Shop;

/// <summary>What the shop remembers of its wares, saved as one value.</summary>
internal sealed class ShopRecord : SaveContainerBase
{
    private static readonly PerGame<ShopRecord> Only = new(static () => new ShopRecord());

    public static ShopRecord Instance => Only.Value;

    protected override string DataKey => "shop";

    public bool GetBool(string key) => Container.GetBool(key);

    public int GetInt(string key) => Container.GetInt(key);

    public void Set(string key, bool value)
    {
        Container.SetBool(key, value);
        // Called after the write, so that whatever the base class does then finds the new value.
        Changed();
    }

    public void Set(string key, int value)
    {
        Container.SetInt(key, value);
        Changed();
    }
}
