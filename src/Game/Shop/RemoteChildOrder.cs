namespace Torvik.Shop;

/// <summary>Lets the remote configuration change the order of objects beside each other.</summary>
public sealed class RemoteChildOrder : Component
{
    /// <summary>
    /// The key of the remote value, as in {"records":[{"name":"Gems","order":0}]}. Objects that it doesn't name stay
    /// where they are.
    /// </summary>
    public required string Key { get; init; }

    /// <summary>The objects by their names.</summary>
    public required IReadOnlyDictionary<string, GameObject> Children { get; init; }

    /// <returns>The remote value that would change nothing.</returns>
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
