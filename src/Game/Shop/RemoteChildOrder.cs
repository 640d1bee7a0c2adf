namespace Torvik.Shop;

/// <summary>Lets the remote configuration say in which order things stand beside each other.</summary>
public sealed class RemoteChildOrder : Component
{
    /// <summary>
    /// The key of the value, as {"records":[{"name":"Gems","order":0}]}. What it doesn't name stays where it is.
    /// </summary>
    public required string Key { get; init; }

    /// <summary>By their names.</summary>
    public required IReadOnlyDictionary<string, GameObject> Children { get; init; }

    /// <returns>What the value would say to leave all as it is now.</returns>
    public OrderData HierarchyToData() =>
        new()
        {
            Records = [.. Children.Select(static child => new OrderRecord(child.Key, child.Value.Transform.Index))],
        };

    protected override void OnCreate()
    {
        var order = new JsonRemoteValue<OrderData>(Key, new OrderData()).Value;
        foreach (var record in order.Records.OrderBy(static record => record.Order))
        {
            if (Children.TryGetValue(record.Name, out var child))
                child.Transform.Index = record.Order;
        }
    }
}

public sealed class OrderData
{
    public List<OrderRecord> Records { get; set; } = [];
}

public sealed record OrderRecord(string Name, int Order);
